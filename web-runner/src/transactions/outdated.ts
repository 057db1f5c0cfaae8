const NAME = 'OutdatedDraft';

/** Of a code that another device has signed. */
export const NUMBER_TAKEN = 'Another transaction was sent meanwhile. Let your device sign the new code';

/** What the user was shown can't be carried out as it is any more: it is to be made and shown again. */
export const outdated = (why: string): Error => Object.assign(new Error(why), { name: NAME });

/** By its name: each of the engine's scripts has classes of its own. */
export const isOutdated = (error: unknown): error is Error => error instanceof Error && error.name === NAME;
