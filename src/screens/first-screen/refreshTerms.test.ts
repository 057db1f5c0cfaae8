/*
 * Checks which terms refreshTerms leaves under TERMS_KEY when the service fails or answers out of
 * order. Global fetch is mocked, while the store is the real module, so each test reads back what
 * was written.
 */
import { kvStore } from '@/core/kvStore';
import { refreshTerms, TERMS_KEY } from './refreshTerms';

const shown = () => kvStore.getString(TERMS_KEY);
const answer = (body: unknown, status = 200) =>
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(Response.json(body, { status }));

// Without this, a text stored for a language by an earlier case would win over the built-in terms.
beforeEach(() => kvStore.clearAll());

test.each([
  ['no network', () => jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'))],
  ['an error status', () => answer({ content: 'An error' }, 500)],
  ['a content that is no text', () => answer({ content: { text: 'a' } })],
])('%s: the last terms in that language stay, else the built-in ones', async (_, fail) => {
  // English gets a stored text first; Vietnamese has none, so after the failure it falls back to
  // the built-in text, recognised by its closing line. Back in English, the failure leaves the
  // stored text in use.
  answer({ content: 'Newer terms' });
  await refreshTerms('en');
  fail();
  await refreshTerms('vi');
  expect(shown()).toContain('Sửa đổi lần cuối ngày 11 tháng 1 năm 2024.');
  await refreshTerms('en');
  expect(shown()).toBe('Newer terms');
});

test('a late answer in an earlier language is not shown', async () => {
  // Holds the resolvers in call order, 0 for English and 1 for Japanese, so that the test can
  // answer the later call first. English then finds that a newer turn has begun and leaves
  // TERMS_KEY alone.
  const answers: ((response: Response) => void)[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const refreshes = [refreshTerms('en'), refreshTerms('ja')];
  answers[1]?.(Response.json({ content: 'ja' }));
  await refreshes[1];
  answers[0]?.(Response.json({ content: 'en' }));
  await refreshes[0];
  expect(shown()).toBe('ja');
});
