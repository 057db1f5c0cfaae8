/**
 * Describes the sites, tabs, visited pages and bookmarks that the `browser` slice keeps.
 */
export interface SiteInfo {
  url: string;
  name: string;
}

export interface BrowserTabEntry {
  id: string;
  url: string;
  /** Picture address; absent unless taken. */
  screenshot?: string;
}

export interface BrowserHistoryEntry extends SiteInfo {
  id: string;
}

export type BrowserBookmarkEntry = BrowserHistoryEntry;
