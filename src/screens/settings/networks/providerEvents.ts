/** Device event: a provider was added. Carries its key. */
export const CHANGE_RPC_SELECTOR = 'CHANGE_RPC_SELECTOR';
