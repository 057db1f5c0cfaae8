import type { Icon } from 'phosphor-react-native';
import { useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { AlertBoxBase } from '@/components/alert-box/AlertBoxBase';
import { getBannerButtonIcon } from './getBannerButtonIcon';

/** One step of an instruction, as the service writes it. */
export interface Instruction {
  title?: string | null;
  description: ReactNode;
  /** By its name in the icon set, such as "Coins". */
  icon?: string | null;
  icon_color: string;
}

/** Keeps the icon's place while the icons are being loaded. */
const IconPlace: Icon = ({ size }) => <View style={{ width: Number(size), height: Number(size) }} />;

export function InstructionBox({ title, description, icon: name, icon_color }: Instruction) {
  const [icon, setIcon] = useState<Icon | undefined>(() => IconPlace);
  useEffect(() => {
    let isCurrent = true;
    const show = (found?: Icon) => isCurrent && setIcon(() => found);
    getBannerButtonIcon(name ?? '').then(show, () => show());
    return () => {
      isCurrent = false;
    };
  }, [name]);
  return <AlertBoxBase title={title} description={description} icon={icon} iconColor={icon_color} />;
}
