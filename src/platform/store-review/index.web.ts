/** A browser has no app store to review in. */
export async function requestReview(): Promise<void> {}
