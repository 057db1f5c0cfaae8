import { hasAction, requestReview as request } from 'expo-store-review';

/** The system decides whether it shows the question at all. */
export async function requestReview(): Promise<void> {
  if (await hasAction()) await request();
}
