import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { DataContext, DataRegistry } from '@/core/feeds/DataContext';
import { PageWrapper } from './PageWrapper';

const Page = PageWrapper(({ title }: { title: string }) => <Text>{title}</Text>, ['transactionHistory']);

test.each([
  ['have answered', (answer: PromiseWithResolvers<void>) => answer.resolve()],
  ['have failed', (answer: PromiseWithResolvers<void>) => answer.reject(new Error('No answer'))],
])('the screen comes once its feeds %s', async (_, settle) => {
  const answer = Promise.withResolvers<void>();
  const registry = new DataRegistry();
  const start = jest.fn();
  registry.addHandler({ name: 'history', relatedStores: ['transactionHistory'], promise: answer.promise, start });

  await render(
    <DataContext value={registry}>
      <Page title="History" />
    </DataContext>,
  );
  expect(start).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('History')).toBeNull();

  await act(async () => settle(answer));
  expect(screen.getByText('History')).toBeTruthy();
});
