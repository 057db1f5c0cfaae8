import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from './Image';

const isLoading = () => screen.queryByRole('progressbar') !== null;

test.each(['https://pictures.example/a.SVG', 'https://pictures.example/a.png'])(
  'a slow %s has a spinner until it fails',
  async (address) => {
    await render(<Image src={address} accessibilityLabel="picture" />);
    await screen.findByRole('progressbar');
    await fireEvent(screen.getByLabelText('picture'), 'error', { nativeEvent: { error: 'gone' } });
    expect(isLoading()).toBe(false);
  },
);

test('nothing is awaited without a picture', async () => {
  await render(<Image />);
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(isLoading()).toBe(false);
});
