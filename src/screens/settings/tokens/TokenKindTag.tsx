import { PencilSimpleLineIcon, SunIcon } from 'phosphor-react-native';
import { _isCustomAsset } from '@/chain-registry/keys';
import type { ChainAsset } from '@/chain-registry/types';
import { Icon, Tag } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** Warns of tokens that are not what their symbol says: those of test networks, and those that the user has added. */
export function TokenKindTag({ asset: { slug, hasValue } }: { asset: ChainAsset }) {
  const { cyan, lime } = useQuilletTheme().qlThemes;
  if (!hasValue) {
    return (
      <Tag color="lime" bgType="default" icon={<Icon phosphorIcon={SunIcon} customSize={12} iconColor={lime} />}>
        Testnet
      </Tag>
    );
  }
  if (!_isCustomAsset(slug)) return null;
  return (
    <Tag
      color="cyan"
      bgType="default"
      icon={<Icon phosphorIcon={PencilSimpleLineIcon} customSize={12} iconColor={cyan} />}
    >
      Custom
    </Tag>
  );
}
