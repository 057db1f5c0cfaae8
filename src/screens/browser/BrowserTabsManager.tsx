import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenContainer } from '@/components/screen-frame/ScreenContainer';
import { useCheckEmptyAccounts } from '@/core/accounts/useCheckEmptyAccounts';
import type { ScreenProps } from '@/core/navigation/routes';
import { useGoHome } from '@/core/navigation/useGoHome';
import type { BrowserTabEntry } from '@/core/store/records/browser';
import { clearAllTabScreenshots, createNewTabIfEmpty, updateActiveTab } from '@/core/store/slices/browser';
import { dispatch, useAppSelector } from '@/core/store/store';
import { ConfirmationTrigger } from './ConfirmationTrigger';
import { ConnectionTrigger } from './connection/ConnectionTrigger';
import { ConnectWebsiteModal } from './connection/ConnectWebsiteModal';
import { getSiteStatus, SiteConnectionStatus, useGetCurrentAuth } from './connection/siteConnection';
import { BrowserTabs } from './overview/BrowserTabs';
import { BrowserTab, type BrowserTabHandle } from './tab/BrowserTab';
import { useRestingSite } from './useRestingSite';

/** The browser: all tabs, of which one is shown, and their overview. */
export function BrowserTabsManager({ route, navigation }: ScreenProps<'BrowserTabsManager'>) {
  const { params } = route;
  const tabs = useAppSelector(({ browser }) => browser.tabs);
  const activeTab = useAppSelector(({ browser }) => browser.activeTab);
  useRestingSite();
  const goHome = useGoHome();
  const hasNoAccounts = useCheckEmptyAccounts();
  const tab = useRef<BrowserTabHandle>(null);
  /** What the user has done with the overview since the screen was last asked for. */
  const [overview, setOverview] = useState<{ since: unknown; isShown: boolean }>();
  const isOverviewShown =
    tabs.length === 0 || (overview?.since === params && overview ? overview.isShown : (params?.isOpenTabs ?? false));
  const showOverview = (isShown: boolean) => setOverview({ since: params, isShown });
  const [isSheetShown, setIsSheetShown] = useState(false);

  const url = tabs.find(({ id }) => id === activeTab)?.url ?? '';
  const site = useGetCurrentAuth(url);
  const status = useAppSelector(({ accountState: { accounts, currentAccount, isAllAccount } }) =>
    getSiteStatus(site, accounts, isAllAccount ? undefined : (currentAccount?.address ?? '')),
  );

  useEffect(() => () => void dispatch(clearAllTabScreenshots()), []);

  const leave = useEffectEvent(goHome);
  useEffect(() => {
    if (hasNoAccounts) leave();
  }, [hasNoAccounts]);

  // A first tab begins with its address by itself. The same link, opened again, leads back to its page.
  useLayoutEffect(() => {
    if (!params?.url) return;
    dispatch(createNewTabIfEmpty(params.url));
    tab.current?.goToSite(params.url);
  }, [params]);

  const show = ({ id }: BrowserTabEntry) => {
    dispatch(updateActiveTab(id));
    showOverview(false);
  };

  return (
    <ScreenContainer>
      {tabs.map(({ id, url: address }) => (
        <BrowserTab
          key={id}
          ref={id === activeTab ? tab : undefined}
          tabId={id}
          firstUrl={(id === activeTab && overview?.since !== params && params?.url) || address}
          isShown={id === activeTab && !isOverviewShown}
          onOpenBrowserTabs={() => showOverview(true)}
          connectionTrigger={<ConnectionTrigger status={status} onPress={() => setIsSheetShown(true)} />}
        />
      ))}
      <ConfirmationTrigger />
      {isOverviewShown && (
        <View style={styles.overview}>
          <BrowserTabs
            activeTab={activeTab}
            tabs={tabs}
            navigation={navigation}
            onClose={() => showOverview(false)}
            onPressTabItem={show}
          />
        </View>
      )}
      <ConnectWebsiteModal
        isBlocked={status === SiteConnectionStatus.BLOCKED}
        isNotConnected={status === SiteConnectionStatus.NOT_CONNECTED}
        modalVisible={isSheetShown}
        setVisible={setIsSheetShown}
        authInfo={site}
        url={url}
      />
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({ overview: { ...StyleSheet.absoluteFill } });
