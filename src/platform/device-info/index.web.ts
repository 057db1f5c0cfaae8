/*
 * Takes version and build number from the app's configuration, since a page has no installed
 * package to ask.
 */
import config from '../../../app.config';

export const appVersion: string = config.version ?? '';
export const buildNumber: string = String(config.android?.versionCode ?? '');
export const systemVersion: string = '';
export const deviceName: string = 'Browser';
export const deviceBrand: string = '';
