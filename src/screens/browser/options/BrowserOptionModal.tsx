import { ArrowSquareOutIcon, DesktopIcon, StarHalfIcon, StarIcon } from 'phosphor-react-native';
import type { RefObject } from 'react';
import { View } from 'react-native';
import { QlModal, SelectItem } from '@/components/design-system-ui';
import { ToggleItem } from '@/components/toggle-items/ToggleItem';
import { searchDomain } from '@/core/links/getValidURL';
import type { SiteInfo } from '@/core/store/records/browser';
import { addBookmark, removeBookmark } from '@/core/store/slices/browser';
import { dispatch, useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { openLink } from '@/platform/links';
import type { WebViewRef } from '@/platform/web-view/types';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface BrowserOptionModalProps {
  visibleModal: boolean;
  setVisibleModal: (isVisible: boolean) => void;
  /** What the tab shows. */
  site: SiteInfo;
  webviewRef: RefObject<Pick<WebViewRef, 'reload'> | null>;
  /** "" while the tab has no web view. */
  initWebViewSource: string;
  desktopMode: boolean;
  addToDesktopMode: () => void;
  removeFromDesktopMode: () => void;
}

/** In ms: the web view first has to get its new name. */
const RELOAD_DELAY = 100;

/** What can be done with the site of a tab. */
export function BrowserOptionModal({
  visibleModal,
  setVisibleModal,
  site,
  webviewRef,
  initWebViewSource,
  desktopMode,
  addToDesktopMode,
  removeFromDesktopMode,
}: BrowserOptionModalProps) {
  const { qlThemes } = useQuilletTheme();
  const isFavourite = useAppSelector(({ browser }) => browser.bookmarks.some(({ url }) => url === site.url));
  const close = () => setVisibleModal(false);

  const changeDesktopMode = (isDesktop: boolean) => {
    if (initWebViewSource === '') return;
    if (isDesktop) addToDesktopMode();
    else removeFromDesktopMode();
    setTimeout(() => webviewRef.current?.reload(), RELOAD_DELAY);
    close();
  };

  return (
    <QlModal
      isUseModalV2
      modalVisible={visibleModal}
      setVisible={setVisibleModal}
      modalTitle={i18n.title.moreOptions}
      onBackButtonPress={close}
    >
      <View style={{ gap: qlThemes.marginXS }}>
        <SelectItem
          label={isFavourite ? i18n.common.removeFromFavourites : i18n.common.addToFavourites}
          icon={isFavourite ? StarHalfIcon : StarIcon}
          backgroundColor={isFavourite ? qlThemes['gray-3'] : qlThemes['green-6']}
          disabled={site.url === '' || site.url.startsWith(`https://${searchDomain}`)}
          onPress={() => {
            dispatch(isFavourite ? removeBookmark(site) : addBookmark(site));
            close();
          }}
        />
        <SelectItem
          label={i18n.common.openInBrowser}
          icon={ArrowSquareOutIcon}
          backgroundColor={qlThemes['geekblue-7']}
          onPress={() => {
            if (site.url !== '') void openLink(site.url);
            close();
          }}
        />
        <ToggleItem
          label={i18n.common.desktopMode}
          backgroundIcon={DesktopIcon}
          backgroundIconColor={qlThemes['geekblue-7']}
          isEnabled={desktopMode}
          onValueChange={changeDesktopMode}
        />
      </View>
    </QlModal>
  );
}
