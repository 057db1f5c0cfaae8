import type { TextStyle } from 'react-native';

/** What a text needs, besides `ellipsizeMode`, to be cut at its start. On phones nothing. */
export const startEllipsis: TextStyle = {};
