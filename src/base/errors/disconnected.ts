/** For every failure without an answer: the messages of libraries help nobody, and contain addresses with keys. */
export const disconnected = () => new Error('Network is disconnected');
