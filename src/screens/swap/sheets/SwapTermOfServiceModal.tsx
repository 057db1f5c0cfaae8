import { TermModal, type TermModalProps } from '@/components/terms/TermModal';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

const SWAP_TERMS = `
  Quillet's interface is one way, but not the only one, to reach decentralised protocols on public blockchains. The protocols are distinct from Quillet: they can be reached without it, and they work without it.

  Quillet neither controls nor operates these protocols. It doesn't sell digital assets, runs no liquidity pools and has no control over how trades are executed.

  Blockchain transactions need network fees, also called gas fees. You pay them for every transaction that you start. They change all the time: check them again before you send a transaction.
`;

export interface SwapTermOfServiceModalProps extends Pick<TermModalProps, 'modalVisible' | 'onPressAcceptBtn'> {
  setModalVisible: (isVisible: boolean) => void;
}

/** What the user agrees to once. */
export function SwapTermOfServiceModal({ setModalVisible, ...props }: SwapTermOfServiceModalProps) {
  const { colorBgSecondary, borderRadiusLG, paddingSM } = useQuilletTheme().qlThemes;
  return (
    <TermModal
      {...props}
      setVisible={setModalVisible}
      disabledOnPressBackDrop
      title="Terms of service"
      beforeContent="You’re using third-party swap providers, which may contain inherent risks. Please read the following carefully:"
      content={SWAP_TERMS}
      checkboxLabel="I understand the associated risk and will act under caution"
      showAcceptBtn={false}
      externalContentStyle={{
        backgroundColor: colorBgSecondary,
        borderRadius: borderRadiusLG,
        paddingHorizontal: paddingSM,
        marginHorizontal: 0,
      }}
    />
  );
}
