import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { ConfirmationKind, RequestByConfirmationKind } from '@/core/messages/records/confirmations';
import type { RootStackParamList } from '@/core/navigation/routes';

export type PopupNavigation = NativeStackNavigationProp<RootStackParamList>;

/** What the popup gives to each body. A body lives as long as its request is in view. */
export interface BodyProps<Kind extends ConfirmationKind = ConfirmationKind> {
  type: Kind;
  request: RequestByConfirmationKind[Kind];
  navigation: PopupNavigation;
}

/** Shows a request and answers it. It never closes the popup: the engine takes the answered request off the queue. */
export type ConfirmationBody<Kind extends ConfirmationKind = ConfirmationKind> = ComponentType<BodyProps<Kind>>;
