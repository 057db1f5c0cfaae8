/*
 * Shows a thin globe with a fixed notice below it; it takes no props and checks nothing, so
 * whoever renders it decides when the connection counts as lost.
 */
import { GlobeIcon } from 'phosphor-react-native';
import { View } from 'react-native';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { ColorMap } from '@/theme/colorMap';
import { centerStyle, emptyListTextStyle } from '@/theme/sharedStyles';

/** The text stays English in every language. */
export function NoInternetScreen() {
  return (
    <View style={centerStyle}>
      <GlobeIcon size={80} weight="thin" color={ColorMap.disabled} />
      <TextComponent style={emptyListTextStyle}>No internet connection</TextComponent>
    </View>
  );
}
