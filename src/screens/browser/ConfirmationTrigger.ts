import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { _AssetType } from '@/chain-registry/types';
import { useAppSelector } from '@/core/store/store';

/** A site that wants the wallet to know a token is answered on the import screens. A new network comes first. */
export function ConfirmationTrigger() {
  const navigation = useNavigation();
  const isLocked = useAppSelector(({ appState }) => appState.isLocked);
  const isAddingNetwork = useAppSelector(({ requestState }) => Object.keys(requestState.addNetworkRequest).length > 0);
  const request = useAppSelector(({ requestState }) => Object.values(requestState.addTokenRequest)[0]);

  // Again after an unlock, which closes the import screen.
  useEffect(() => {
    if (isLocked || isAddingNetwork || !request) return;
    const screen = request.payload.type === _AssetType.ERC721 ? 'ImportNft' : 'ImportToken';
    navigation.navigate(screen, { payload: request });
  }, [navigation, isLocked, isAddingNetwork, request]);

  return null;
}
