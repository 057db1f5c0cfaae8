import { StyleSheet } from 'react-native';

/** The side paddings of headers. */
export const SpaceStyle = StyleSheet.create({
  container: { paddingLeft: 8, paddingRight: 8 },
  oneContainer: { paddingLeft: 16, paddingRight: 16 },
});
