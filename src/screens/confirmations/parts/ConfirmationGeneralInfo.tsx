/*
 * Shows the requesting site together with the wallet, and adds the WalletConnect picture when the
 * request's id is one of that protocol.
 */
import { SVGImages } from '@/assets/SVGImages';
import { SiteAndWallet } from '@/components/site/SiteAndWallet';
import { isWalletConnectRequest } from '@/core/links/isWalletConnectRequest';

export interface ConfirmationGeneralInfoProps {
  request: { id: string; url: string };
  /**
   * Space above the row, none by default.
   */
  gap?: number;
}

/** Who asks. */
export const ConfirmationGeneralInfo = ({ request, gap = 0 }: ConfirmationGeneralInfoProps) => (
  <SiteAndWallet
    url={request.url}
    linkIcon={
      isWalletConnectRequest(request.id) ? <SVGImages.WalletConnect width={24} height={24} color="white" /> : undefined
    }
    style={{ paddingTop: gap }}
  />
);
