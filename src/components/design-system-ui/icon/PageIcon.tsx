import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from './Icon';

export interface PageIconProps {
  icon?: PhosphorIcon;
  /** Six hexadecimal digits after "#"; other forms of colour need a `backgroundColor` too. */
  color?: string;
  backgroundColor?: string;
  customIcon?: ReactNode;
  customSize?: number;
}

/** The large round icon at the head of result, empty and notice screens. */
export function PageIcon({ icon, color, backgroundColor, customIcon, customSize }: PageIconProps) {
  const side = customSize || 112;
  const tint = color && `${color}1A`;
  return (
    <View style={[styles.plate, { width: side, height: side, backgroundColor: backgroundColor ?? tint }]}>
      {customIcon ?? (
        <Icon phosphorIcon={icon} iconColor={color} weight="fill" customSize={customSize ? customSize / 2 : 64} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  plate: { alignItems: 'center', justifyContent: 'center', borderRadius: 999 },
});
