/*
 * Draws a value as nested rows by calling itself for each entry of an array or object. Plain
 * values and empty arrays end the recursion as a single text. Nothing here limits depth or length,
 * so the caller has to pass a value of a size that can be drawn.
 */
import { StyleSheet, View } from 'react-native';
import { cutLongText } from '@/base/cutLongText';
import { Typography } from '@/components/design-system-ui';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/**
 * The typeof null is 'object' too; without the second check Object.entries would throw on it.
 */
const isBranch = (value: unknown): value is object => typeof value === 'object' && value !== null;
/**
 * The first item decides for the whole array: [1, {}] counts as plain, [{}, 1] does not. An empty
 * array counts as plain, an empty object as a branch.
 */
const holdsObjects = (value: unknown): boolean => isBranch(value) && (!Array.isArray(value) || isBranch(value[0]));

/** Typed data as it is signed: its hex texts are numbers and bytes, and stay hex. */
export function TypedDataTree({ value }: { value: unknown }) {
  const theme = useQuilletTheme().qlThemes;
  const textStyle = [styles.whole, { color: theme.colorTextLight4 }];

  // Handled before the other arrays, which would leave an empty View with nothing to read.
  const isEmpty = Array.isArray(value) && value.length === 0;
  if (!isBranch(value) || isEmpty)
    return <Typography.Text style={textStyle}>{isEmpty ? '[]' : cutLongText(String(value))}</Typography.Text>;
  if (Array.isArray(value)) {
    const items = value.map((item: unknown, index) => (
      // oxlint-disable-next-line react/no-array-index-key -- the list never changes
      <TypedDataTree key={index} value={item} />
    ));
    if (!isBranch(value[0])) return <View style={styles.whole}>{items}</View>;
    return (
      <View style={styles.full}>
        <Typography.Text style={textStyle}>[</Typography.Text>
        {items}
        <Typography.Text style={textStyle}>]</Typography.Text>
      </View>
    );
  }
  return (
    <View style={[styles.full, { gap: theme.sizeXS, paddingLeft: theme.marginXS }]}>
      {Object.entries(value).map(([key, entry]) => {
        // Only the first letter is raised: 'chainId' becomes 'ChainId'.
        const label = cutLongText(key.charAt(0).toUpperCase() + key.slice(1));
        const tree = <TypedDataTree value={entry} />;
        return holdsObjects(entry) ? (
          <MetaInfo.Data key={key} label={label}>
            {tree}
          </MetaInfo.Data>
        ) : (
          <MetaInfo.Default key={key} label={label} labelAlign="top">
            {tree}
          </MetaInfo.Default>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ full: { width: '100%' }, whole: { maxWidth: '100%' } });
