import { StarIcon } from 'phosphor-react-native';
import { Button, Icon } from '@/components/design-system-ui';
import { addBookmark, removeBookmark } from '@/core/store/slices/browser';
import { dispatch, useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface BookmarkItemProps {
  url: string;
  title: string;
}

/** The star that makes a site a favourite, and takes that back. */
export function BookmarkItem({ url, title }: BookmarkItemProps) {
  const { colorTextLight1, colorTextLight4 } = useQuilletTheme().qlThemes;
  const isBookmarked = useAppSelector(({ browser }) => browser.bookmarks.some((bookmark) => bookmark.url === url));
  const site = { name: title, url };
  return (
    <Button
      type="ghost"
      size="xs"
      accessibilityLabel={isBookmarked ? i18n.common.removeFromFavourites : i18n.common.addToFavourites}
      icon={
        <Icon
          phosphorIcon={StarIcon}
          size="sm"
          weight={isBookmarked ? 'fill' : 'regular'}
          iconColor={isBookmarked ? colorTextLight1 : colorTextLight4}
        />
      }
      onPress={() => dispatch(isBookmarked ? removeBookmark(site) : addBookmark(site))}
    />
  );
}
