import type { Icon } from 'phosphor-react-native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { AlertBoxBase } from '@/components/alert-box/AlertBoxBase';
import type { EarningInstruction } from '@/core/store/records/staticContent';
import { getBannerButtonIcon } from './getBannerButtonIcon';

/** Keeps the icon's place while the icons are being loaded. */
const IconPlace: Icon = ({ size }) => <View style={{ width: Number(size), height: Number(size) }} />;

/** One step of an instruction. */
export function InstructionBox({ title, description, icon: name, icon_color }: EarningInstruction) {
  const [icon, setIcon] = useState<Icon | undefined>(() => IconPlace);
  useEffect(() => {
    let isCurrent = true;
    const show = (found?: Icon) => isCurrent && setIcon(() => found);
    getBannerButtonIcon(name).then(show, () => show());
    return () => {
      isCurrent = false;
    };
  }, [name]);
  return <AlertBoxBase title={title} description={description} icon={icon} iconColor={icon_color} />;
}
