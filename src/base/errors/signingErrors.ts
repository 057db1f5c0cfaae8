/** The engine's answer to another device's signature that came too late. The request has a new code then. */
export const CODE_OUTDATED = 'Another transaction was sent in the meantime. Let your device sign the new code';
