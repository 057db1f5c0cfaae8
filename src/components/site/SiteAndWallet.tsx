import { useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { ImageLogosMap } from '@/assets/ImageLogosMap';
import { Image, Typography } from '@/components/design-system-ui';
import { DualLogo } from '@/components/dual-logo/DualLogo';
import { useAppSelector } from '@/core/store/store';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { findDAppPicture, getFavicon, getSiteDomain, getSiteName } from './sitePicture';

export interface SiteAndWalletProps {
  /** Of the site; the wallet's own requests have none. */
  url: string;
  /** What joins the two. */
  linkIcon?: ReactNode;
  linkIconBg?: string;
  style?: StyleProp<ViewStyle>;
}

/** In points: on lower screens smaller frames leave room for what is asked. */
const LOW_SCREEN = 640;

/** The wallet and a site side by side, with the site's domain below. */
export function SiteAndWallet({ url, linkIcon, linkIconBg, style }: SiteAndWalletProps) {
  const { colorTextTertiary, fontSizeHeading6, lineHeightHeading6 } = useQuilletTheme().qlThemes;
  const { height } = useWindowDimensions();
  const domain = getSiteDomain(url);
  return (
    <View style={[styles.column, style]}>
      <DualLogo
        size={height < LOW_SCREEN ? 72 : undefined}
        leftLogo={<Image src={ImageLogosMap.quillet} shape="squircle" squircleSize={56} />}
        linkIcon={linkIcon}
        linkIconBg={linkIconBg}
        rightLogo={domain ? <SitePicture url={url} domain={domain} /> : undefined}
      />
      <Typography.Text
        ellipsis="start"
        style={{
          color: colorTextTertiary,
          fontSize: fontSizeHeading6,
          lineHeight: fontSizeHeading6 * lineHeightHeading6,
          textAlign: 'center',
        }}
      >
        {getSiteName(url)}
      </Typography.Text>
    </View>
  );
}

function SitePicture({ url, domain }: { url: string; domain: string }) {
  const dApps = useAppSelector(({ settings }) => settings.browserDApps.dApps);
  const [hasFailed, setHasFailed] = useState(false);
  const picture = findDAppPicture(url, dApps) ?? getFavicon(domain, hasFailed ? 'png' : 'ico');
  return (
    <Image
      key={picture}
      src={picture}
      shape="squircle"
      squircleSize={56}
      onError={() => picture.includes('.ico') && setHasFailed(true)}
    />
  );
}

const styles = StyleSheet.create({ column: { alignItems: 'center' } });
