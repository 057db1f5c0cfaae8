/** A browser has no app store to review in. */
export const requestReview = async (): Promise<boolean> => false;
