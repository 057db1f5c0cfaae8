import { type ReactNode, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { packagedLogos } from '@/assets/packagedLogos';
import { Image, type ImageShape } from '../image/Image';
import { useLogo } from '../walletState';

export interface LogoProps {
  /** Asset slug in lower case. */
  token?: string;
  /** Chain slug; counts only without a `token`. */
  network?: string;
  size?: number;
  shape?: ImageShape;
  defaultLogoKey?: string;
  /** Draws a small logo in the lower right corner, for example that of the token's chain. */
  isShowSubLogo?: boolean;
  subToken?: string;
  subNetwork?: string;
  subLogoShape?: ImageShape;
  /** Draws `subIcon` in the corner, unless a small logo is there. */
  isShowSubIcon?: boolean;
  subIcon?: ReactNode;
}

export function Logo({
  token,
  network,
  size,
  shape = 'default',
  defaultLogoKey = 'default',
  isShowSubLogo = false,
  subToken,
  subNetwork,
  subLogoShape = 'circle',
  isShowSubIcon = false,
  subIcon,
}: LogoProps) {
  const subLogo = isShowSubLogo && (
    <LogoPicture
      token={subToken}
      network={subNetwork}
      defaultLogoKey={defaultLogoKey}
      size={size && size / 2.5}
      shape={subLogoShape}
      containerStyle={styles.corner}
    />
  );
  return (
    <View>
      <LogoPicture token={token} network={network} defaultLogoKey={defaultLogoKey} size={size} shape={shape} />
      {subLogo || (isShowSubIcon && <View style={styles.corner}>{subIcon}</View>)}
    </View>
  );
}

type LogoPictureProps = Pick<LogoProps, 'token' | 'network' | 'size' | 'shape'> & {
  defaultLogoKey: string;
  containerStyle?: ViewStyle;
};

function LogoPicture({ token, network, defaultLogoKey, size, shape, containerStyle }: LogoPictureProps) {
  const logo = useLogo({ token, network, defaultLogoKey }) ?? packagedLogos.default;
  const [failedLogo, setFailedLogo] = useState<typeof logo>();
  const shownLogo = logo === failedLogo ? packagedLogos.default : logo;
  return (
    <Image
      src={typeof shownLogo === 'string' ? { uri: shownLogo } : shownLogo}
      shape={shape}
      squircleSize={size}
      containerStyle={containerStyle}
      onError={() => setFailedLogo(logo)}
    />
  );
}

const styles = StyleSheet.create({ corner: { position: 'absolute', right: -1, bottom: -1 } });
