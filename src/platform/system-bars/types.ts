export interface SystemBars {
  /** Colour of the icons and texts in the status and navigation bars: "light" on a dark app. The app draws beneath them. */
  style: 'light' | 'dark';
}
