/*
 * Shows the chosen service in a field row, or a placeholder while there is none. `value` alone
 * decides: without it the name and picture are ignored, even if given, and the text takes another
 * colour.
 */
import type { ReactNode } from 'react';
import type { FieldBaseProps } from '@/components/fields/FieldBase';
import { FieldRow } from '@/components/fields/FieldRow';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface ServiceSelectFieldProps extends Omit<FieldBaseProps, 'children'> {
  /** The key of the chosen service. */
  value?: string;
  serviceName: string;
  /** Its picture. */
  source?: ReactNode;
  /**
   * Switches the caret of the row. The picture does not depend on it.
   */
  showIcon?: boolean;
}

export function ServiceSelectField({ value, serviceName, source, showIcon, ...frameProps }: ServiceSelectFieldProps) {
  const { colorTextLight1, colorTextLight4 } = useQuilletTheme().qlThemes;
  return (
    <FieldRow
      {...frameProps}
      picture={value ? source : undefined}
      content={value ? serviceName : i18n.placeholder.selectService}
      textColor={value ? colorTextLight1 : colorTextLight4}
      showCaret={showIcon}
    />
  );
}
