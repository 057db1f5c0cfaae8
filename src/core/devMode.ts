import { kvStore } from './kvStore';

const DEV_MODE_KEY = 'DEV_MODE';

/** A switch of the debugger screen, open to every user: it grants nothing, it only chooses other content. */
export const devMode = (isOn: boolean) => kvStore.set(DEV_MODE_KEY, isOn);

export const getDevMode = (): boolean => kvStore.getBoolean(DEV_MODE_KEY) ?? false;

/** The variant of the static content's files that the app fetches. */
export const getStaticContentByDevMode = (): 'preview' | 'list' => (getDevMode() ? 'preview' : 'list');
