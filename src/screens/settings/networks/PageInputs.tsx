/*
 * Renders the inputs for a network's block explorer and crowdloan pages, and provides the test
 * that decides whether both can be saved. The parent owns the values: each input reports its text
 * through onChange and gets it back through pages, with an error as long as isPageAddress rejects
 * it. An empty address passes, since both pages are optional.
 */
import { GlobeHemisphereWestIcon, RocketLaunchIcon } from 'phosphor-react-native';
import { type Ref, useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { InputText } from '@/components/fields/InputText';
import { i18n } from '@/i18n/i18n';
import { isPageAddress } from './networkFacts';

export interface NetworkPages {
  blockExplorer: string;
  crowdloanUrl: string;
}

export const arePagesSound = ({ blockExplorer, crowdloanUrl }: NetworkPages): boolean =>
  isPageAddress(blockExplorer) && isPageAddress(crowdloanUrl);

export interface PageInputsProps {
  /** The first input. */
  ref?: Ref<TextInputInstance>;
  pages: NetworkPages;
  /**
   * Receives only the field that changed, so the parent has to merge it into the values it holds.
   */
  onChange: (pages: Partial<NetworkPages>) => void;
  /**
   * True by default. False leaves out the crowdloan input, and the return key of the block
   * explorer then submits instead of moving the focus on.
   */
  hasCrowdloans?: boolean;
  /** The return key of the last input. */
  onSubmit: () => void;
}

/** The addresses of the pages that others keep about a network. */
export function PageInputs({ ref, pages, onChange, hasCrowdloans = true, onSubmit }: PageInputsProps) {
  const crowdloanInput = useRef<TextInputInstance>(null);
  return (
    <>
      <InputText
        ref={ref}
        leftIcon={GlobeHemisphereWestIcon}
        placeholder={i18n.placeholder.blockExplorer}
        value={pages.blockExplorer}
        onChangeText={(blockExplorer) => onChange({ blockExplorer })}
        errorMessages={isPageAddress(pages.blockExplorer) ? [] : [i18n.errorMessage.blockExplorerMustBeAValidUrl]}
        onSubmitField={hasCrowdloans ? () => crowdloanInput.current?.focus() : onSubmit}
      />
      {hasCrowdloans && (
        <InputText
          ref={crowdloanInput}
          leftIcon={RocketLaunchIcon}
          placeholder={i18n.placeholder.crowdloanUrl}
          value={pages.crowdloanUrl}
          onChangeText={(crowdloanUrl) => onChange({ crowdloanUrl })}
          errorMessages={isPageAddress(pages.crowdloanUrl) ? [] : [i18n.errorMessage.crowdloanUrlMustBeAValidUrl]}
          onSubmitField={onSubmit}
        />
      )}
    </>
  );
}
