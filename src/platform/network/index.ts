/*
 * Reduces the state that expo-network reports to one boolean, for a single query and for changes
 * alike.
 */
import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

/**
 * An explicit false counts: unreachable but connected gives false. Only when both are unknown is
 * the network taken as reachable.
 */
const isReachable = ({ isInternetReachable, isConnected }: NetworkState): boolean =>
  isInternetReachable ?? isConnected ?? true;

export const getIsInternetReachable = async (): Promise<boolean> => isReachable(await getNetworkStateAsync());

export function onNetworkChange(listener: (reachable: boolean) => void): () => void {
  const subscription = addNetworkStateListener((state) => listener(isReachable(state)));
  return () => subscription.remove();
}
