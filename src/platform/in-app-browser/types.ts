/*
 * The options of expo-web-browser, less the two that describe a browser window.
 */
import type { WebBrowserOpenOptions } from 'expo-web-browser';

export type InAppBrowserOptions = Omit<WebBrowserOpenOptions, 'windowName' | 'windowFeatures'>;
