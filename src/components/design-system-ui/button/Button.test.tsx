/*
 * Presses rendered buttons and counts the calls, then checks the colour that reaches an icon.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { themeTokens } from '@/theme/tokens/themeTokens';
import { Button } from './Button';
import type { ButtonType } from './buttonStyles';

// Only the disabled flag itself blocks a press. The cast lets in a type from outside the union.
test.each([
  ['loading', { loading: true }, 1],
  ['only looks disabled', { showDisableStyle: true }, 1],
  ['disabled', { disabled: true }, 0],
  ['of a type that only the server knows', { type: 'gold' as ButtonType }, 1],
])('presses on a button that is %s', async (_, props, presses) => {
  const onPress = jest.fn();
  await render(
    <Button {...props} onPress={onPress}>
      Send
    </Button>,
  );
  await userEvent.press(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(presses);
});

test('a disabled button gives its icon the disabled colour, whatever colour its label was given', async () => {
  // The icon prints the colour it is called with, so that the colour can be found as text.
  await render(
    <Button disabled externalTextStyle={{ color: 'red' }} icon={(color) => <Text>{color}</Text>}>
      Send
    </Button>,
  );
  expect(screen.getByText(themeTokens.colorTextLight5)).toBeOnTheScreen();
});
