import { render, screen, userEvent } from '@testing-library/react-native';
import { Tag } from './Tag';

test('a closed tag is gone, and reports it once, only after the close', async () => {
  const events: string[] = [];
  const tag = (version: number) => (
    <Tag closable onClose={() => events.push('close')} afterClose={() => events.push('closed')}>
      {`Version ${version}`}
    </Tag>
  );
  await render(tag(1));
  await screen.rerender(tag(2));
  expect(events).toEqual([]);

  await userEvent.press(screen.getByRole('button'));
  await screen.rerender(tag(3));

  expect(events).toEqual(['close', 'closed']);
  expect(screen.queryByText(/Version/)).toBeNull();
});
