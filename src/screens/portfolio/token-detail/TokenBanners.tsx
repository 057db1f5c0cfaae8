import { BannerGenerator } from '@/components/remote-content/BannerGenerator';
import { useGetBannerByScreen } from '@/core/remote-content/useGetBannerByScreen';

/** A component of its own: the list above is not redrawn when the banners are looked up. */
export const TokenBanners = ({ slug }: { slug: string }) => (
  <BannerGenerator {...useGetBannerByScreen('token_detail', slug)} />
);
