import { Subscribers } from './subscribers';

/** Each touch that begins anywhere in the app's window, be it on a screen or on a sheet above it. */
export const touches = new Subscribers<[]>();
