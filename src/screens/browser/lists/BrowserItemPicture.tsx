import { DesktopIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getHost } from '@/base/links/getHost';
import { BackgroundIcon, Image } from '@/components/design-system-ui';
import { browserListItemHeight } from '@/components/listSizes';
import { useAppSelector } from '@/core/store/store';
import { useGetDesktopMode } from '@/core/store/useGetDesktopMode';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** What is shown in place of a picture that can't be loaded; undefined: the picture that always can. */
export const findNextPicture = (failed: string, url: string): string | undefined =>
  failed.includes('avicon.ico') ? `https://${getHost(url)}/favicon.png` : undefined;

interface BrowserItemPictureProps {
  logo?: string;
  url: string;
}

/** The picture of a site, with a mark for those that are shown as on a desktop. */
export function BrowserItemPicture({ logo, url }: BrowserItemPictureProps) {
  const { colorPrimary } = useQuilletTheme().qlThemes;
  const { desktopMode } = useGetDesktopMode(url);
  const defaultPicture = useAppSelector(({ logoMaps }) => logoMaps.assetLogoMap['default']);
  const [picture, setPicture] = useState<string | undefined>(logo || `https://${getHost(url)}/favicon.ico`);
  return (
    <View>
      <Image
        src={picture ?? defaultPicture}
        shape="squircle"
        squircleSize={browserListItemHeight}
        onError={() => setPicture(picture && findNextPicture(picture, url))}
      />
      {desktopMode && (
        <BackgroundIcon
          phosphorIcon={DesktopIcon}
          shape="circle"
          size="xxs"
          backgroundColor={colorPrimary}
          style={styles.mark}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ mark: { position: 'absolute', right: -2, bottom: -2 } });
