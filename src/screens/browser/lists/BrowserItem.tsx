import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { Tag, Typography } from '@/components/design-system-ui';
import { browserListItemHeight } from '@/components/listSizes';
import { searchDomain } from '@/core/links/getValidURL';
import { useGetDAppList } from '@/core/store/useGetDAppList';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { BookmarkItem } from './BookmarkItem';
import { BrowserItemPicture } from './BrowserItemPicture';

export interface BrowserItemProps {
  /** Address of the picture. Without one the site's own is looked for. */
  logo?: string;
  title: string;
  url: string;
  /** Slugs of categories. */
  tags?: string[];
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** A dApp or a site. */
export function BrowserItem({ logo, title, url, tags = [], style, onPress }: BrowserItemProps) {
  const { colorTextLight1, fontSizeHeading5, lineHeightHeading5 } = useQuilletTheme().qlThemes;
  const lines = { fontSize: fontSizeHeading5, lineHeight: fontSizeHeading5 * lineHeightHeading5 };
  return (
    <View style={[styles.row, style]}>
      <TouchableOpacity accessibilityRole="button" style={styles.site} onPress={onPress}>
        <BrowserItemPicture key={`${logo} ${url}`} logo={logo} url={url} />
        <View style={styles.texts}>
          <Typography.Text ellipsis style={[FontSemiBold, lines, { color: colorTextLight1 }]}>
            {title}
          </Typography.Text>
          {tags.length > 0 && <CategoryTags slugs={tags} />}
        </View>
      </TouchableOpacity>
      {!url.startsWith(`https://${searchDomain}`) && <BookmarkItem url={url} title={title} />}
    </View>
  );
}

function CategoryTags({ slugs }: { slugs: string[] }) {
  const { dAppCategories = [] } = useGetDAppList().browserDApps;
  return (
    <View style={styles.tags}>
      {slugs.map((slug) => {
        const category = dAppCategories.find((known) => known.slug === slug);
        return category ? (
          <Tag key={slug} color={category.color || 'default'} bgType="default">
            {category.name}
          </Tag>
        ) : (
          <Tag key={slug} color="default" bgType="gray">
            {slug}
          </Tag>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: browserListItemHeight, flexDirection: 'row', alignItems: 'center' },
  site: { flex: 1, height: browserListItemHeight, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  tags: { flexDirection: 'row', gap: 4, overflow: 'hidden' },
});
