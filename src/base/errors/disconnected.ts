/** For every failure without an answer: what the browser and libraries say of it helps nobody, and names addresses with keys. */
export const disconnected = () => new Error('Network is disconnected');
