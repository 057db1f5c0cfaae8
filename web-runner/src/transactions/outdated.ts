const NAME = 'OutdatedDraft';

/** What the user was shown can't be carried out as it is any more: it is to be made and shown again. */
export const outdated = (why: string): Error => Object.assign(new Error(why), { name: NAME });

/** By its name: each of the engine's scripts has classes of its own. */
export const isOutdated = (error: unknown): error is Error => error instanceof Error && error.name === NAME;
