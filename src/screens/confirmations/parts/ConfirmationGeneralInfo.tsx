import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ImageLogosMap } from '@/assets/ImageLogosMap';
import { SVGImages } from '@/assets/SVGImages';
import { Image, Typography } from '@/components/design-system-ui';
import { DualLogo } from '@/components/dual-logo/DualLogo';
import { isWalletConnectRequest } from '@/core/links/isWalletConnectRequest';
import { useAppSelector } from '@/core/store/store';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { findDAppPicture, getFavicon, getSiteDomain } from './sitePicture';

export interface ConfirmationGeneralInfoProps {
  request: { id: string; url: string };
  gap?: number;
}

/** In points: on lower screens smaller frames leave room for what is asked. */
const LOW_SCREEN = 640;

/** Who asks. */
export function ConfirmationGeneralInfo({ request, gap = 0 }: ConfirmationGeneralInfoProps) {
  const { colorTextTertiary, fontSizeHeading6, lineHeightHeading6 } = useQuilletTheme().qlThemes;
  const { height } = useWindowDimensions();
  const domain = getSiteDomain(request.url);
  return (
    <View style={[styles.column, { paddingTop: gap }]}>
      <DualLogo
        size={height < LOW_SCREEN ? 72 : undefined}
        leftLogo={<Image src={ImageLogosMap.quillet} shape="squircle" squircleSize={56} />}
        linkIcon={
          isWalletConnectRequest(request.id) ? (
            <SVGImages.WalletConnect width={24} height={24} color="white" />
          ) : undefined
        }
        // The wallet's own requests have no address.
        rightLogo={domain ? <SitePicture url={request.url} domain={domain} /> : undefined}
      />
      <Typography.Text
        style={{
          color: colorTextTertiary,
          fontSize: fontSizeHeading6,
          lineHeight: fontSizeHeading6 * lineHeightHeading6,
          textAlign: 'center',
        }}
      >
        {domain}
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
