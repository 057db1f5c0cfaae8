/*
 * Draws one row with a round icon, the step's number and its name. The status picks a text colour,
 * a background and an icon from one table, and the text takes the same colour as the icon.
 */
import { CheckCircleIcon, PlusCircleIcon, XCircleIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { ActivityIndicator, BackgroundIcon, Typography } from '@/components/design-system-ui';
import { EarningStepStatus } from '@/core/steps/earningProcess';
import { convertHexColorToRGBA } from '@/theme/convertHexColorToRGBA';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

interface EarningProcessItemProps {
  /** From 0 on. */
  index: number;
  stepName: string;
  /**
   * Without a result for the step yet, it counts as queued.
   */
  stepStatus?: EarningStepStatus;
}

/** How far the user has come on the way into the pool: "Step 1: Fill information". */
export function EarningProcessItem({ index, stepName, stepStatus = 'QUEUED' }: EarningProcessItemProps) {
  const theme = useQuilletTheme().qlThemes;
  // A tenth of the opacity, so the circle is a pale shade of its icon.
  const tint = (color: string) => convertHexColorToRGBA(color, 0.1);
  // Each status that can be passed needs an entry here, because destructuring undefined would
  // throw. Submitting has no icon on purpose of the check below: an undefined `icon` brings the
  // spinner instead.
  const { color, backgroundColor, icon } = {
    [EarningStepStatus.SUBMITTING]: { color: theme['gold-6'], backgroundColor: tint(theme['gold-6']), icon: undefined },
    [EarningStepStatus.ERROR]: { color: theme.colorError, backgroundColor: theme.colorErrorBg, icon: XCircleIcon },
    [EarningStepStatus.SUCCESS]: {
      color: theme.colorSuccess,
      backgroundColor: tint(theme.colorSuccess),
      icon: CheckCircleIcon,
    },
    [EarningStepStatus.PROCESSING]: {
      color: theme['gray-6'],
      backgroundColor: tint(theme['gray-6']),
      icon: PlusCircleIcon,
    },
    [EarningStepStatus.QUEUED]: {
      color: theme['gray-3'],
      backgroundColor: tint(theme['gray-6']),
      icon: PlusCircleIcon,
    },
  }[stepStatus];

  // The index counts from 0 and the label from 1, so index 0 reads "Step 1:".
  const text = [FontSemiBold, { color }];
  return (
    <View style={styles.row}>
      <BackgroundIcon
        shape="circle"
        size="md"
        weight="fill"
        phosphorIcon={icon}
        customIcon={icon ? undefined : <ActivityIndicator size={20} indicatorColor={color} />}
        iconColor={color}
        backgroundColor={backgroundColor}
      />
      <Typography.Text style={text}>{`Step ${index + 1}:`}</Typography.Text>
      <Typography.Text ellipsis style={[text, styles.name]}>
        {stepName}
      </Typography.Text>
    </View>
  );
}

/**
 * Only the name may shrink: a long one is cut with an ellipsis while the number stays whole.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
});
