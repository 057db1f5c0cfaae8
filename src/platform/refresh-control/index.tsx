/** Pull to refresh, as the `refreshControl` of a list or scroll view. */
export { RefreshControl } from 'react-native';
