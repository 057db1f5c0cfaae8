import { ownValue } from '@/base/ownValue';
import { Icon, Tag } from '@/components/design-system-ui';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { createEarningTypeTags } from '@/earning/createEarningTypeTags';
import { FontBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** Says of what kind a pool is; a kind that is not known has no tag. */
export function EarningTypeTag({ type, chain }: { type: string; chain: string }) {
  const { qlThemes } = useQuilletTheme();
  const look = ownValue(createEarningTypeTags(qlThemes, chain), type);
  if (!look) return null;
  const { label, icon, color, bgColor, weight } = look;
  const text = { ...FontBold, color, fontSize: qlThemes.fontSizeXS, paddingLeft: 4 };
  return (
    <Tag
      color="default"
      bgColor={bgColor}
      icon={<Icon phosphorIcon={icon} size="xxs" weight={weight} iconColor={color} />}
    >
      <TextComponent style={text}>{label}</TextComponent>
    </Tag>
  );
}
