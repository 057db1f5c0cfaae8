import { View } from 'react-native';
import { Avatar } from '@/components/design-system-ui/avatar/Avatar';
import { LatePicture } from './LatePicture';

/** An account's picture, which follows the texts of its row. */
export function LateAvatar({ address, size }: { address: string; size: number }) {
  return (
    <View style={{ width: size, height: size }}>
      <LatePicture left={0}>
        <Avatar value={address} size={size} />
      </LatePicture>
    </View>
  );
}
