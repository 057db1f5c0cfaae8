/*
 * Draws a round, framed face for an address. Face picks one of three pictures: blocks for an
 * Ethereum address, dots for an address that decodes to a public key, and a placeholder for the
 * rest. Both identicons arrive as plain shapes from their drawing functions, and the SVG view box
 * scales them to size.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { Images } from '@/assets/Images';
import { isEthereumAddress, tryDecodeAddress } from '@/base/addresses/codec';
import { Picture } from '@/platform/picture';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { BLOCKS_PER_SIDE, drawBlockIdenticon } from './blockIdenticon';
import { drawPolkadotIdenticon } from './polkadotIdenticon';

export interface AvatarProps {
  /** An address; any other text shows the placeholder. */
  value?: string | null;
  size?: number;
  /** Accepted for owners that know the kind; the address decides. */
  theme?: 'polkadot' | 'ethereum';
}

export function Avatar({ value, size = 40 }: AvatarProps) {
  const { colorPrimary, colorBgSecondary } = useQuilletTheme().qlThemes;
  const frame = {
    width: size,
    height: size,
    borderWidth: size / 20,
    borderColor: colorPrimary,
    backgroundColor: colorBgSecondary,
  };
  // At the default size of 40 the border of 2 and the padding of 2 on both sides take exactly the
  // 8 subtracted here, which leaves a face of 32.
  return (
    <View style={[styles.frame, frame]}>
      <Face address={value ?? ''} size={size - 8} />
    </View>
  );
}

function Face({ address, size }: { address: string; size: number }) {
  if (isEthereumAddress(address)) return <BlockFace address={address} size={size} />;
  // The face follows from the key and not from the text, so one account looks the same under
  // different SS58 prefixes.
  const publicKey = tryDecodeAddress(address);
  if (publicKey) return <DotFace publicKey={publicKey} size={size} />;
  return <Picture source={Images.avatarPlaceholder} style={[styles.round, { width: size, height: size }]} />;
}

function BlockFace({ address, size }: { address: string; size: number }) {
  const { background, inks } = drawBlockIdenticon(address);
  // One cell is one unit of the view box. The drawing is square, and the round wrapper with its
  // hidden overflow cuts the corners.
  return (
    <View style={styles.round}>
      <Svg width={size} height={size} viewBox={`0 0 ${BLOCKS_PER_SIDE} ${BLOCKS_PER_SIDE}`}>
        <Rect width={BLOCKS_PER_SIDE} height={BLOCKS_PER_SIDE} fill={background} />
        {inks.map(({ color, outline }) => (
          <Path key={color} d={outline} fill={color} />
        ))}
      </Svg>
    </View>
  );
}

function DotFace({ publicKey, size }: { publicKey: Uint8Array; size: number }) {
  // No two dots share a centre, so the centre can serve as the key.
  return (
    <Svg width={size} height={size} viewBox="0 0 64 64">
      <Circle cx={32} cy={32} r={32} fill="#eee" />
      {drawPolkadotIdenticon(publicKey).map((dot) => (
        <Circle key={`${dot.cx} ${dot.cy}`} {...dot} />
      ))}
    </Svg>
  );
}

const styles = StyleSheet.create({
  frame: { padding: 2, borderRadius: 999, alignItems: 'center', justifyContent: 'center' },
  round: { borderRadius: 999, overflow: 'hidden' },
});
