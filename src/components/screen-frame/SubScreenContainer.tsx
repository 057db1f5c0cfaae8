import { ContainerWithSubHeader, type ContainerWithSubHeaderProps } from './ContainerWithSubHeader';

export interface SubScreenContainerProps extends Omit<ContainerWithSubHeaderProps, 'onPressBack'> {
  navigation: { goBack: () => void };
  /** In place of one step back. */
  onPressLeftBtn?: () => void;
}

/** The frame of a screen with a title and a way back. */
export function SubScreenContainer({ navigation, onPressLeftBtn, ...frameProps }: SubScreenContainerProps) {
  return <ContainerWithSubHeader {...frameProps} onPressBack={onPressLeftBtn ?? (() => navigation.goBack())} />;
}
