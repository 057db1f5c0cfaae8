import { InfoIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { AlertBoxBase } from './AlertBoxBase';

export interface AlertBoxProps {
  title: string;
  description: ReactNode;
  type?: 'info' | 'warning' | 'error';
}

/** A notice inside a screen. */
export function AlertBox({ title, description, type = 'info' }: AlertBoxProps) {
  const { colorPrimary, colorTextBase, colorWarning, colorError } = useQuilletTheme().qlThemes;
  const [iconColor, titleColor] = {
    info: [colorPrimary, colorTextBase] as const,
    warning: [colorWarning, colorWarning] as const,
    error: [colorError, colorError] as const,
  }[type];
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
