/**
 * Answers can come out of order. Callers that still wait get the answer to the newest question, so that the last one to
 * be applied is right.
 */
export function answerNewest<Question extends unknown[], Answer>(
  ask: (...question: Question) => Promise<Answer>,
): (...question: Question) => Promise<Answer> {
  let newest: Promise<Answer>;
  return async (...question) => {
    newest = ask(...question);
    let answered: Promise<Answer>;
    let answer: Answer;
    do {
      answered = newest;
      answer = await answered;
    } while (answered !== newest);
    return answer;
  };
}
