/*
 * Draws a mission's tag, an icon and a name in the colours of one theme.
 */
import { Icon, Tag } from '@/components/design-system-ui';
import { findColorToken } from '@/theme/tokens/themeTokens';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { MissionTagInfo } from './missionTags';

export function MissionPoolTag({ data: { theme, name, icon, iconWeight } }: { data: MissionTagInfo }) {
  const { qlThemes } = useQuilletTheme();
  // The theme named "success" is read from its own colour; other names, such as "gold" for a lucky
  // draw, are looked up among the colour tokens.
  const iconColor = theme === 'success' ? qlThemes.colorSuccess : findColorToken(qlThemes, theme);
  return (
    <Tag
      color={theme}
      bgType="default"
      // The theme has no pale gray.
      bgColor={theme === 'gray' ? 'rgba(217, 217, 217, 0.1)' : undefined}
      shape="round"
      icon={<Icon phosphorIcon={icon} size="xxs" weight={iconWeight} iconColor={iconColor} />}
    >
      {name}
    </Tag>
  );
}
