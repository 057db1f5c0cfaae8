import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from './Image';

const isLoading = () => screen.queryByRole('progressbar') !== null;

test.each(['https://pictures.example/a.SVG', 'https://pictures.example/a.png'])(
  'the spinner over %s ends when the picture fails',
  async (address) => {
    await render(<Image src={address} accessibilityLabel="picture" />);
    expect(isLoading()).toBe(true);
    await fireEvent(screen.getByLabelText('picture'), 'error', { nativeEvent: { error: 'gone' } });
    expect(isLoading()).toBe(false);
  },
);

test('nothing is awaited without a picture', async () => {
  await render(<Image />);
  expect(isLoading()).toBe(false);
});
