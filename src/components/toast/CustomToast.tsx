import {
  CheckCircleIcon,
  type Icon as PhosphorIcon,
  InfoIcon,
  WarningCircleIcon,
  XCircleIcon,
} from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Icon, Typography } from '@/components/design-system-ui';
import type { Toast } from '@/core/toast/toast';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** What a node says may be long, and the screen below has to stay in reach. */
const MOST_LINES = 12;

const looks: Partial<
  Record<Toast['type'], { icon: PhosphorIcon; color: `color${'Success' | 'Primary' | 'Error' | 'Warning'}` }>
> = {
  success: { icon: CheckCircleIcon, color: 'colorSuccess' },
  normal: { icon: InfoIcon, color: 'colorPrimary' },
  danger: { icon: XCircleIcon, color: 'colorError' },
  warning: { icon: WarningCircleIcon, color: 'colorWarning' },
};

export interface CustomToastProps {
  toast: Pick<Toast, 'message' | 'type'>;
  direction?: 'horizontal' | 'vertical';
}

/** One toast. A message that is an element takes the whole panel. */
export function CustomToast({ toast: { message, type }, direction = 'horizontal' }: CustomToastProps) {
  const { qlThemes } = useQuilletTheme();
  const look = looks[type];
  const color = look && qlThemes[look.color];
  const isVertical = direction === 'vertical';

  return (
    <View
      style={[
        styles.box,
        { paddingHorizontal: qlThemes.paddingContentHorizontal, paddingVertical: qlThemes.paddingContentVerticalSM },
      ]}
    >
      <View
        style={[
          styles.panel,
          { borderRadius: qlThemes.borderRadiusLG, padding: qlThemes.padding },
          isVertical && styles.vertical,
          look && { borderWidth: 2, borderColor: color },
        ]}
      >
        {typeof message === 'string' ? (
          <>
            {look && (
              // A long message would squeeze the bare icon.
              <View>
                <Icon phosphorIcon={look.icon} weight="fill" size="xl" iconColor={color} />
              </View>
            )}
            <Typography.Text
              ellipsis
              numberOfLines={MOST_LINES}
              style={[styles.text, { color: qlThemes.colorTextHeading }]}
            >
              {message}
            </Typography.Text>
          </>
        ) : (
          message
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginHorizontal: 24 },
  panel: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  vertical: { width: 200, alignSelf: 'center', flexDirection: 'column' },
  text: { flexShrink: 1, minWidth: 0, paddingHorizontal: 4, paddingTop: 4 },
});
