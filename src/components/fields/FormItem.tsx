import type { ReactElement } from 'react';
import { Controller, type ControllerProps, type FieldPath, type FieldValues } from 'react-hook-form';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Warning } from '@/components/design-system-ui/warning/Warning';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

type Binding<Values extends FieldValues, Name extends FieldPath<Values>> = ControllerProps<Values, Name>;

export interface FormItemProps<Values extends FieldValues, Name extends FieldPath<Values>> {
  name: Name;
  control: NonNullable<Binding<Values, Name>['control']>;
  /** `validate` gives the error's text, or nothing; also as a promise. */
  rules?: Binding<Values, Name>['rules'];
  /** The form forgets the value as soon as the input is gone. */
  shouldUnregister?: boolean;
  render: (binding: Parameters<Binding<Values, Name>['render']>[0]) => ReactElement;
  showError?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Ties an input to one value of a form, and shows what is wrong with that value. */
export function FormItem<Values extends FieldValues, Name extends FieldPath<Values>>({
  render,
  showError = true,
  style,
  ...registration
}: FormItemProps<Values, Name>) {
  const { sizeXS } = useQuilletTheme().qlThemes;
  return (
    <Controller
      {...registration}
      render={(binding) => {
        const message = showError && binding.fieldState.error?.message;
        return (
          <View style={style}>
            {render(binding)}
            {!!message && <Warning isDanger message={message} style={{ marginTop: sizeXS }} />}
          </View>
        );
      }}
    />
  );
}
