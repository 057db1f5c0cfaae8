import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SiteAndWallet } from '@/components/site/SiteAndWallet';

export interface ConnectWebsiteGeneralInfoProps {
  request: { id: string; url: string };
  /** The pair's own when absent. */
  linkIcon?: ReactNode;
  linkIconBg?: string;
  style?: StyleProp<ViewStyle>;
}

/** Which site the sheet is about. */
export const ConnectWebsiteGeneralInfo = ({ request, ...look }: ConnectWebsiteGeneralInfoProps) => (
  <SiteAndWallet url={request.url} {...look} />
);
