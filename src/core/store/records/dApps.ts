/** A site of the published dApp list. */
export interface DAppInfo {
  id: string;
  title: string;
  subtitle: string;
  url: string;
  icon: string;
  /** Slugs of the categories that the dApp belongs to. */
  categories: string[];
  /** Open the site in desktop mode unless the user decided otherwise. */
  desktop_mode: boolean;
}

export interface DAppCategory {
  slug: string;
  name: string;
  /** A colour of the kit's tag palette. */
  color: string;
}
