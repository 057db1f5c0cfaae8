/** In ms, between the unlocked keyring and the approval: the last moment to see what is being signed. */
export const APPROVAL_DELAY = 1000;
