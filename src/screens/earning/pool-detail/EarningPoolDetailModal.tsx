import { QlFullSizeModal } from '@/components/design-system-ui';
import { PoolDetail, type PoolDetailContent } from './PoolDetail';

/** In ms: the sheet has left the screen by then. */
const CLOSING_TIME = 300;

export interface EarningPoolDetailModalProps extends PoolDetailContent {
  modalVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  /** Without it there is no start button. */
  onStakeMore?: (slug: string) => void;
  isShowStakeMoreBtn?: boolean;
  /** The user closes the sheet instead of starting. */
  onPressBack?: () => void;
  onPressExternalBack?: () => void;
  /** Only the sheet's own buttons close it. */
  redirectFromFirstScreen?: boolean;
}

/** Explains a pool before the user joins it. */
export function EarningPoolDetailModal({
  modalVisible,
  setVisible,
  onStakeMore,
  isShowStakeMoreBtn = true,
  onPressBack,
  onPressExternalBack,
  redirectFromFirstScreen = false,
  ...detailProps
}: EarningPoolDetailModalProps) {
  const close = () => setVisible(false);
  return (
    <QlFullSizeModal
      isUseModalV2
      modalVisible={modalVisible}
      setVisible={redirectFromFirstScreen ? () => undefined : setVisible}
      onBackButtonPress={redirectFromFirstScreen ? undefined : close}
    >
      <PoolDetail
        {...detailProps}
        hasStartButton={isShowStakeMoreBtn && !!onStakeMore}
        close={close}
        onPassed={() => {
          close();
          setTimeout(() => onStakeMore?.(detailProps.slug), CLOSING_TIME);
        }}
        onPressClose={() => {
          close();
          if (isShowStakeMoreBtn) onPressBack?.();
          else onPressExternalBack?.();
        }}
      />
    </QlFullSizeModal>
  );
}
