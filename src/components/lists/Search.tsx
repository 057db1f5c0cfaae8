/*
 * Draws a text input with a magnifier on its left and up to two buttons on its right. It keeps no
 * text of its own: `searchText` comes from the parent, typed text goes back through `onSearch`,
 * and clearing is left to the parent as well.
 */
import { MagnifyingGlassIcon, SlidersHorizontalIcon, XCircleIcon } from 'phosphor-react-native';
import { useDeferredValue, useRef, type RefObject } from 'react';
import {
  Pressable,
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputInstance,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import { ALLOW_FONT_SCALING } from '@/base/constants';
import { Button, Icon } from '@/components/design-system-ui';
import { i18n } from '@/i18n/i18n';
import { platformName } from '@/platform/platform-name';
import { ColorMap } from '@/theme/colorMap';
import { FontMedium } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

const BUTTON_COLOR = '#A6A6A6';

/**
 * The omitted props are set by the box itself. Other input props are passed on and win over the
 * defaults for correction, font scaling and placeholder colour.
 */
export interface SearchProps extends Omit<TextInputProps, 'value' | 'onChangeText' | 'style'> {
  searchText: string;
  onSearch: (text: string) => void;
  /**
   * Has to empty `searchText` itself, as the cross does nothing but call this.
   */
  onClearSearchString?: () => void;
  searchRef?: RefObject<TextInputInstance | null>;
  isShowFilterBtn?: boolean;
  onPressFilterBtn?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The search box of lists. */
export function Search({
  searchText,
  onSearch,
  onClearSearchString,
  searchRef,
  isShowFilterBtn = false,
  onPressFilterBtn,
  style,
  ...inputProps
}: SearchProps) {
  const { colorWhite, colorTextTertiary } = useQuilletTheme().qlThemes;
  const ownRef = useRef<TextInputInstance>(null);
  // `ownRef` lets a press on the box focus the input when no ref is given.
  const inputRef = searchRef ?? ownRef;
  // The answer to the first letter doesn't wait for the button.
  const isClearable = useDeferredValue(searchText !== '');
  // On iOS the input is lower than the box, so a press above or below it is caught here and
  // focuses it. With `accessible` false, screen readers still reach the input and the buttons one
  // by one.
  return (
    <Pressable accessible={false} onPress={() => inputRef.current?.focus()} style={[styles.box, style]}>
      <View style={styles.icon}>
        <Icon phosphorIcon={MagnifyingGlassIcon} size="md" iconColor={colorWhite} />
      </View>
      <TextInput
        ref={inputRef}
        autoCorrect={false}
        allowFontScaling={ALLOW_FONT_SCALING}
        placeholderTextColor={colorTextTertiary}
        {...inputProps}
        value={searchText}
        onChangeText={onSearch}
        style={[styles.input, { paddingRight: isShowFilterBtn ? 84 : 44 }]}
      />
      <View style={styles.buttons}>
        {isClearable && (
          <Button
            type="ghost"
            size="xs"
            accessibilityLabel={i18n.buttonTitles.remove}
            icon={<Icon phosphorIcon={XCircleIcon} size="sm" iconColor={BUTTON_COLOR} />}
            onPress={onClearSearchString}
          />
        )}
        {isShowFilterBtn && (
          <Button
            type="ghost"
            size="xs"
            accessibilityLabel={i18n.header.filter}
            icon={<Icon phosphorIcon={SlidersHorizontalIcon} size="sm" iconColor={BUTTON_COLOR} />}
            onPress={onPressFilterBtn}
          />
        )}
      </View>
    </Pressable>
  );
}

/**
 * Icon and buttons lie over the input, whose padding keeps the text clear of them: 44 on the left,
 * and on the right 44 for the cross or 84 with the filter button. The room for the cross stays
 * while it is hidden, so the text doesn't shift.
 */
const styles = StyleSheet.create({
  box: { height: 48, justifyContent: 'center', borderRadius: 8, backgroundColor: ColorMap.backgroundSecondary },
  icon: { position: 'absolute', left: 10 },
  input: {
    ...FontMedium,
    fontSize: 14,
    color: ColorMap.light,
    paddingLeft: 44,
    paddingVertical: 0,
    height: platformName === 'ios' ? 20 : 48,
  },
  buttons: { position: 'absolute', right: 2, flexDirection: 'row' },
});
