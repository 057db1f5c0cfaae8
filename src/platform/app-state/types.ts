/** "inactive" is the short state of iOS while the app is covered, for example by a system dialog. */
export type AppPhase = 'active' | 'background' | 'inactive';
