import { useEffect, useState } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { Typography } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** From here on the seconds are red. */
const LAST_SECONDS = 10;

export interface QuoteResetTimeProps {
  /** In ms since 1970. */
  quoteAliveUntilValue?: number;
  style?: StyleProp<TextStyle>;
}

const countSeconds = (aliveUntil: number): number => Math.max(0, Math.round((aliveUntil - Date.now()) / 1000));

/** Counts down to the end of the quotes. It ticks by itself: the rest of the screen is not redrawn. */
export function QuoteResetTime({ quoteAliveUntilValue = 0, style }: QuoteResetTimeProps) {
  const { colorWarning, colorError } = useQuilletTheme().qlThemes;
  const [seconds, setSeconds] = useState(() => countSeconds(quoteAliveUntilValue));
  useEffect(() => {
    const update = () => {
      const left = countSeconds(quoteAliveUntilValue);
      setSeconds(left);
      if (left === 0) clearInterval(ticking);
    };
    const ticking = setInterval(update, 1000);
    update();
    return () => clearInterval(ticking);
  }, [quoteAliveUntilValue]);

  return (
    <View style={styles.line}>
      <Typography.Text style={[{ color: colorWarning }, style]}>{'Quote reset in: '}</Typography.Text>
      <Typography.Text style={[{ color: seconds > LAST_SECONDS ? colorWarning : colorError }, style]}>
        {`${seconds}s`}
      </Typography.Text>
    </View>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row' } });
