import { wait } from '@/base/wait';

/** In ms. */
const SHORTEST = 300;

/** The answer, but not before the button could be seen to work. */
export async function showSubmission<Answer>(answer: Promise<Answer>): Promise<Answer> {
  await Promise.allSettled([answer, wait(SHORTEST)]);
  return answer;
}
