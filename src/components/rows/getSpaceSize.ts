import type { ThemeTokens } from '@/theme/tokens/themeTokens';

export type SpaceSize = 'xs' | 'sm' | 'ms' | 'none';

/** The gap between the rows of a block. */
export function getSpaceSize(spaceSize: SpaceSize, theme: ThemeTokens): number {
  switch (spaceSize) {
    case 'xs':
      return theme.sizeXS;
    case 'sm':
      return theme.sizeSM;
    case 'none':
      return 0;
    default:
      return theme.size;
  }
}
