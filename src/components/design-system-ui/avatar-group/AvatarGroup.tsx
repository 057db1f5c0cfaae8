/*
 * Lays the avatars of several accounts over one another in a row. The entry for all accounts is
 * filtered out first, and the number that remains decides the default avatar size, the fading of
 * the first picture and the surplus count.
 */
import { StyleSheet, View } from 'react-native';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { Avatar } from '../avatar/Avatar';
import { useAccounts } from '../walletState';
import { SurplusCount } from './SurplusCount';

const SHOWN = 3;

export interface AvatarGroupProps {
  /** All accounts of the wallet when absent. */
  addresses?: string[];
  avatarSize?: number;
}

/** Up to three overlapping avatars, the last one under the count of those left out. */
export function AvatarGroup({ addresses, avatarSize }: AvatarGroupProps) {
  const accounts = useAccounts();
  const members = (addresses ?? accounts.map(({ address }) => address)).filter((address) => !isAccountAll(address));
  // An avatarSize of 0 counts as none: then three or more members get 20, fewer get 24.
  const size = avatarSize || (members.length > 2 ? 20 : 24);
  // Five members give 2, shown as +2; with three or fewer the result is not positive and no count
  // is drawn.
  const surplus = members.length - SHOWN;

  // The addresses serve as React keys, so they have to be distinct.
  return (
    <View style={[styles.container, surplus > 0 && styles.mlStrong]}>
      {members.slice(0, SHOWN).map((address, index) => (
        <View
          key={address}
          style={[styles.avatarContent, index === 0 && { marginLeft: 0, opacity: members.length === 1 ? 1 : 0.5 }]}
        >
          <Avatar value={address} size={size} />
        </View>
      ))}
      <SurplusCount surplus={surplus} size={size} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', position: 'relative' },
  avatarContent: { marginLeft: -12 },
  mlStrong: { marginLeft: -4 },
});
