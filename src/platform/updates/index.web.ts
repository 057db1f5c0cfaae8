/** A page is always as new as its last load. */
export async function syncUpdate(_prepare: () => Promise<void>): Promise<void> {}
