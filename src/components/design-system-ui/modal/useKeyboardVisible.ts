import { useEffect, useState } from 'react';
import { onKeyboardChange } from '@/platform/keyboard';

export function useKeyboardVisible(): { isKeyboardVisible: boolean; keyboardHeight: number } {
  const [keyboardHeight, setKeyboardHeight] = useState(0);
  useEffect(() => onKeyboardChange(setKeyboardHeight), []);
  return { isKeyboardVisible: keyboardHeight > 0, keyboardHeight };
}
