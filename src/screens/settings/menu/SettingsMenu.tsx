/*
 * Draws the settings menu, either inside a drawer or as a screen of its own. Rows for the app's
 * own screens navigate through the root stack, while outside rows are given a URL to open. Both
 * header buttons share one way of closing, which depends on whether a drawer was passed in. The
 * footer counts taps as a hidden entrance to a debugging screen.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import {
  BookBookmarkIcon,
  BookIcon,
  ChatTextIcon,
  ClockIcon,
  CoinIcon,
  EnvelopeSimpleIcon,
  GlobeHemisphereWestIcon,
  LockIcon,
  ShareNetworkIcon,
  ShieldCheckIcon,
  XIcon,
} from 'phosphor-react-native';
import { type ReactNode, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { SVGImages } from '@/assets/SVGImages';
import { CONTACT_URL, SOCIAL_SERVICE_URL, SUPPORT_EMAIL, WIKI_URL } from '@/base/settings';
import { Button, Icon, Typography } from '@/components/design-system-ui';
import { SubScreenContainer } from '@/components/screen-frame/SubScreenContainer';
import { useAppLock } from '@/core/lock/useAppLock';
import type { RootStackParamList } from '@/core/navigation/routes';
import { i18n } from '@/i18n/i18n';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { OutsideRow, SettingsRow } from '../SettingsRow';

const { Logo } = SVGImages;

/** This many taps on the maker's name do nothing; each one after them opens the developers' screen. */
const HIDDEN_TAPS = 10;

/**
 * Leave `navigation` out when the menu is not inside a drawer; closing then goes back one screen.
 */
export interface SettingsMenuProps {
  /** The drawer that holds the menu. */
  navigation?: { closeDrawer: () => void };
}

/** The way to all settings, and to the maker. */
export function SettingsMenu({ navigation: drawer }: SettingsMenuProps) {
  // The prop of the same name can only close the drawer, so it is renamed to `drawer`, and the
  // navigation that reaches the other screens comes from the hook.
  const navigation = useNavigation<NavigationProp<RootStackParamList>>();
  const theme = useQuilletTheme().qlThemes;
  const { lock } = useAppLock();
  // A ref, because counting need not redraw the menu. It is not set back to 0 while the menu stays
  // mounted, so taps add up even with long pauses between them.
  const taps = useRef(0);
  // Used for the left and the right header button alike, so both leave the menu in the same way.
  const close = () => (drawer ? drawer.closeDrawer() : navigation.goBack());

  // The test comes before the increment: taps 1 to 10 see the counts 0 to 9 and do nothing, and
  // tap 11 sees 10 and navigates. Counting first would open the screen one tap earlier.
  const countTap = () => {
    if (taps.current >= HIDDEN_TAPS) navigation.navigate('WebViewDebugger');
    taps.current += 1;
  };

  // The rows do not close the drawer themselves. History and NetworksSetting are given an empty
  // object so that their route params are defined even though nothing is preset. The support
  // address goes through an outside row as a `mailto:` link, just like the web pages. The footer
  // sits outside the scroll view, so it stays in place while the groups scroll.
  return (
    <SubScreenContainer
      navigation={navigation}
      title={i18n.header.settings}
      icon={<Logo width={24} height={24} />}
      onPressLeftBtn={close}
      rightIcon={XIcon}
      rightIconLabel={i18n.common.close}
      onPressRightIcon={close}
    >
      <ScrollView contentContainerStyle={[styles.content, { gap: theme.size }]} showsVerticalScrollIndicator={false}>
        <Group>
          <SettingsRow
            icon={GlobeHemisphereWestIcon}
            color={theme['geekblue-7']}
            label={i18n.settings.generalSettings}
            onPress={() => navigation.navigate('GeneralSettings')}
          />
          <SettingsRow
            icon={ShieldCheckIcon}
            color={theme['green-6']}
            label={i18n.settings.securitySettings}
            onPress={() => navigation.navigate('Security')}
          />
          <SettingsRow
            icon={ClockIcon}
            color={theme['gold-5']}
            label={i18n.title.history}
            onPress={() => navigation.navigate('History', {})}
          />
          <OutsideRow
            icon={ShareNetworkIcon}
            color={theme['magenta-6']}
            label="Orvantic Social"
            url={SOCIAL_SERVICE_URL}
          />
        </Group>
        <Group title="ASSETS & ADDRESSES">
          <SettingsRow
            icon={ShareNetworkIcon}
            color={theme['purple-7']}
            label={i18n.settings.manageNetworks}
            onPress={() => navigation.navigate('NetworksSetting', {})}
          />
          <SettingsRow
            icon={CoinIcon}
            color={theme['orange-6']}
            label={i18n.settings.manageTokens}
            onPress={() => navigation.navigate('CustomTokenSetting')}
          />
          <SettingsRow
            icon={BookBookmarkIcon}
            color={theme['blue-7']}
            label={i18n.settings.manageAddressBook}
            onPress={() => navigation.navigate('ManageAddressBook')}
          />
        </Group>
        <Group title={i18n.settings.communityAndSupport.toUpperCase()}>
          <OutsideRow
            icon={EnvelopeSimpleIcon}
            color={theme['geekblue-7']}
            label={i18n.settings.contactSupport}
            url={CONTACT_URL}
          />
          <OutsideRow icon={BookIcon} color={theme['green-6']} label={i18n.settings.userGuide} url={WIKI_URL} />
          <OutsideRow
            icon={ChatTextIcon}
            color={theme['magenta-6']}
            label={i18n.settings.requestAFeature}
            url={`mailto:${SUPPORT_EMAIL}`}
          />
          <SettingsRow
            icon={ClockIcon}
            color={theme['gold-5']}
            label={i18n.settings.aboutQuillet}
            onPress={() => navigation.navigate('AboutQuillet')}
          />
        </Group>
        <Button type="secondary" icon={<Icon phosphorIcon={LockIcon} weight="fill" size="lg" />} onPress={lock}>
          {i18n.settings.lock}
        </Button>
      </ScrollView>
      <Pressable onPress={countTap} style={styles.footer}>
        <Typography.Text size="sm" style={{ color: theme.colorTextLight4 }}>
          Orvantic
        </Typography.Text>
      </Pressable>
    </SubScreenContainer>
  );
}

/**
 * Sets related rows closer together than the groups themselves: `sizeXS` between rows here, `size`
 * between groups in the scroll view. The title is compared with undefined because a plain `title
 * &&` would put a bare empty string into the View, and React Native accepts strings only inside
 * Text.
 */
function Group({ title, children }: { title?: string; children: ReactNode }) {
  const { colorTextLight3, sizeXS } = useQuilletTheme().qlThemes;
  return (
    <View style={{ gap: sizeXS }}>
      {title !== undefined && (
        <Typography.Text size="sm" style={[FontSemiBold, { color: colorTextLight3 }]}>
          {title}
        </Typography.Text>
      )}
      {children}
    </View>
  );
}

/**
 * The gap between the groups is added where the scroll view is drawn, since it comes from the
 * theme and a hook cannot be called here.
 */
const styles = StyleSheet.create({
  content: { padding: 16 },
  footer: { alignItems: 'center', paddingVertical: 12 },
});
