import type { PackagedPicture } from '@/assets/packagedPicture';

/** A logo's web address, or a picture that ships with the app. */
export type LogoPicture = string | PackagedPicture;

export interface LogoMaps {
  /** By chain slug, in exact case. */
  chainLogoMap: Record<string, LogoPicture>;
  /** By asset slug, in lower case. */
  assetLogoMap: Record<string, LogoPicture>;
}

export interface LogoKeys {
  token?: string;
  network?: string;
  defaultLogoKey: string;
}

const ownLogo = (logos: Record<string, LogoPicture>, key: string) =>
  (Object.hasOwn(logos, key) && logos[key]) || undefined;

/** The token's logo, or the network's when no token is named; each may fall back to the default entry of its map. */
export function findLogo(maps: LogoMaps, { token, network, defaultLogoKey }: LogoKeys): LogoPicture | undefined {
  if (token) return ownLogo(maps.assetLogoMap, token) ?? ownLogo(maps.assetLogoMap, defaultLogoKey);
  if (network) return ownLogo(maps.chainLogoMap, network) ?? ownLogo(maps.chainLogoMap, defaultLogoKey);
  return undefined;
}
