/** A page is always as new as its last load. */
export async function syncUpdate(): Promise<void> {}
