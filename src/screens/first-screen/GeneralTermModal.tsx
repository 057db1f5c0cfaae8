/*
 * Fills the shared terms dialog with the stored text, which is read on each render and is empty
 * while none is stored.
 */
import { useEffect } from 'react';
import { TermModal, type TermModalProps } from '@/components/terms/TermModal';
import { kvStore } from '@/core/kvStore';
import { i18n } from '@/i18n/i18n';
import { TERMS_KEY } from './refreshTerms';
import { useGetTermAndCondition } from './useGetTermAndCondition';

/**
 * Title, content and checkbox label are left out, as they are set here.
 */
export type GeneralTermModalProps = Pick<
  TermModalProps,
  'modalVisible' | 'setVisible' | 'onPressAcceptBtn' | 'disabledOnPressBackDrop'
>;

/** The app's terms of use; their text is fetched again whether or not they are shown. */
export function GeneralTermModal(props: GeneralTermModalProps) {
  const { getTermAndCondition } = useGetTermAndCondition();
  // Passed directly as the effect, the function may return nothing or a cleanup; a new identity
  // makes it run again.
  useEffect(getTermAndCondition, [getTermAndCondition]);
  return (
    <TermModal
      {...props}
      title={i18n.header.generalTermTitle}
      content={kvStore.getString(TERMS_KEY) ?? ''}
      checkboxLabel={i18n.buttonTitles.generalTermCheckbox}
    />
  );
}
