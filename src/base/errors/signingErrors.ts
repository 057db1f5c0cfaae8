/** The engine's answers to another device's signature that came too late. The request has a new code then. */
export const CODE_OUTDATED = 'Another transaction was sent in the meantime. Let your device sign the new code';
export const CODE_EXPIRED = 'The code has expired. Let your device sign the new one';

/** The engine's answer to a transaction's request that came before its last start, and has led to nothing. */
export const NOTHING_SENT = 'The wallet had to restart. Nothing was sent. Please try again';
