/*
 * Lists the reasons why a contract can't be looked up at the moment: no internet, a web runner
 * that isn't ready, or a network that is switched off. The first two come from the runner's
 * context, the third from the owner.
 */
import { PlusCircleIcon } from 'phosphor-react-native';
import { useContext } from 'react';
import { View } from 'react-native';
import { AlertBox } from '@/components/alert-box/AlertBox';
import { Button } from '@/components/design-system-ui';
import { Warning } from '@/components/design-system-ui/warning/Warning';
import { getButtonIcon } from '@/components/getButtonIcon';
import { WebRunnerContext } from '@/core/web-runner/WebRunnerContext';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface ImportObstaclesProps {
  /** The chosen network is switched off. */
  isChainOff: boolean;
  /**
   * The press is just reported; the box and its button stay until `isChainOff` turns false.
   */
  onEnableChain: () => void;
}

/** What keeps a contract from being looked at. */
export function ImportObstacles({ isChainOff, onEnableChain }: ImportObstaclesProps) {
  // A value missing from the context counts as false, so the warning shows rather than being left
  // out.
  const { isNetConnected = false, isReady = false } = useContext(WebRunnerContext);
  const { size } = useQuilletTheme().qlThemes;
  // The checks are independent: offline with the network off and the runner ready shows the
  // internet warning and the network box.
  return (
    <View style={{ gap: size }}>
      {!isNetConnected && <Warning isDanger message={i18n.warningMessage.noInternetMessage} />}
      {!isReady && <Warning isDanger message={i18n.warningMessage.webRunnerDeadMessage} />}
      {isChainOff && (
        <>
          <AlertBox
            type="warning"
            title={i18n.warningTitle.updateNetwork}
            description={i18n.warningMessage.enableNetworkMessage}
          />
          <Button type="ghost" icon={getButtonIcon(PlusCircleIcon)} onPress={onEnableChain}>
            {i18n.buttonTitles.enableNetwork}
          </Button>
        </>
      )}
    </View>
  );
}
