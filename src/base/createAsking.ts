/**
 * For answers that belong to what is on the screen. One is applied only if no newer question was asked meanwhile, and
 * the question was not dropped. See `answerNewest` for those who wait for an answer in any case.
 */
export function createAsking() {
  let newest: object | undefined;
  return {
    ask: async <Answer>(question: Promise<Answer>, apply: (answer: Answer) => void): Promise<void> => {
      const own = {};
      newest = own;
      const answer = await question;
      if (newest === own) apply(answer);
    },
    drop: (): void => {
      newest = undefined;
    },
  };
}
