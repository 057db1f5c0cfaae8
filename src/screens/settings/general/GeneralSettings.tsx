/*
 * Leads to the theme, currency, language and notification settings, of which theme and
 * notifications only show a notice for now. Currency is chosen in a sheet on this screen, language
 * on a screen of its own. Going back tries to reopen the drawer on the screen beneath, so that the
 * user returns to the menu they came from.
 */
import { DrawerActions, type NavigationState } from '@react-navigation/native';
import { BellRingingIcon, CurrencyCircleDollarIcon, GlobeHemisphereWestIcon, ImageIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Typography } from '@/components/design-system-ui';
import { SubScreenContainer } from '@/components/screen-frame/SubScreenContainer';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { SettingsRow } from '../SettingsRow';
import { CurrencySheet } from './CurrencySheet';

/**
 * Earlier toasts are removed first, so repeated taps do not pile up copies of the notice.
 */
function showComingSoon(): void {
  toast.hideAll();
  toast.show(i18n.notificationMessage.comingSoon);
}

/** The drawer of the screen beneath the one in front. */
function getDrawerBeneath({ routes, index }: NavigationState): string | undefined {
  // With `index` 1 and the routes Home and GeneralSettings, this reads the state of Home. At index
  // 0 there is no such route, and a route may have no nested state yet; both give undefined.
  const state = routes[index - 1]?.state;
  return state?.type === 'drawer' ? state.key : undefined;
}

/** How the wallet speaks to its user. */
export function GeneralSettings({ navigation }: ScreenProps<'GeneralSettings'>) {
  const theme = useQuilletTheme().qlThemes;
  // The sheet below reads the same value from the store, so the row and the sheet's mark change
  // together.
  const currency = useAppSelector(({ price }) => price.currency);
  const [isChoosingCurrency, setIsChoosingCurrency] = useState(false);

  // The state is read and the drawer opened while this screen is still in front; after `goBack`
  // the index would no longer point at it.
  const returnToMenu = () => {
    // Without its key, only drawers around this screen would hear the action.
    const target = getDrawerBeneath(navigation.getState());
    // The spread keeps the action as it is and adds the drawer's key as its target. Without a
    // drawer beneath, this step is skipped and the screen simply goes back.
    if (target) navigation.dispatch({ ...DrawerActions.openDrawer(), target });
    navigation.goBack();
  };

  return (
    <SubScreenContainer navigation={navigation} title={i18n.header.generalSettings} onPressLeftBtn={returnToMenu}>
      <ScrollView contentContainerStyle={styles.rows}>
        <SettingsRow
          icon={ImageIcon}
          color={theme['geekblue-7']}
          label={i18n.settings.walletTheme}
          onPress={showComingSoon}
        />
        <SettingsRow
          icon={CurrencyCircleDollarIcon}
          color={theme['gold-5']}
          label={i18n.settings.currency}
          rightItem={<Typography.Text style={{ color: theme.colorTextLight4 }}>{currency}</Typography.Text>}
          onPress={() => setIsChoosingCurrency(true)}
        />
        <SettingsRow
          icon={GlobeHemisphereWestIcon}
          color={theme['green-6']}
          label={i18n.settings.language}
          onPress={() => navigation.navigate('Languages')}
        />
        <SettingsRow
          icon={BellRingingIcon}
          color={theme['volcano-6']}
          label={i18n.settings.notifications}
          onPress={showComingSoon}
        />
      </ScrollView>
      <CurrencySheet isOpen={isChoosingCurrency} setIsOpen={setIsChoosingCurrency} />
    </SubScreenContainer>
  );
}

const styles = StyleSheet.create({ rows: { padding: 16, gap: 8 } });
