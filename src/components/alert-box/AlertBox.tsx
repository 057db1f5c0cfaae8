import { InfoIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { ownValue } from '@/base/ownValue';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { AlertBoxBase } from './AlertBoxBase';

export interface AlertBoxProps {
  title?: string | null;
  description: ReactNode;
  /** Notices from the server may name a type that the app doesn't know: they look like "info". */
  type?: 'info' | 'warning' | 'error';
}

/** A notice inside a screen. */
export function AlertBox({ title, description, type = 'info' }: AlertBoxProps) {
  const { colorPrimary, colorTextBase, colorWarning, colorError } = useQuilletTheme().qlThemes;
  const info = [colorPrimary, colorTextBase] as const;
  const colors = { info, warning: [colorWarning, colorWarning] as const, error: [colorError, colorError] as const };
  const [iconColor, titleColor] = ownValue(colors, type) ?? info;
  return (
    <AlertBoxBase
      icon={InfoIcon}
      iconColor={iconColor}
      titleColor={titleColor}
      title={title}
      description={description}
    />
  );
}
