import { hasAction, requestReview as request } from 'expo-store-review';

/** Whether it was asked for; the system decides whether it shows the question at all. */
export async function requestReview(): Promise<boolean> {
  if (!(await hasAction())) return false;
  await request();
  return true;
}
