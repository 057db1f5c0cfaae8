import type { QlModalProps } from './QlModalProps';
import { QlModalV1 } from './QlModalV1';
import { QlModalV2 } from './QlModalV2';

/** The bottom sheet, in either of its two generations. */
export function QlModal(props: QlModalProps) {
  return props.isUseModalV2 ? <QlModalV2 {...props} /> : <QlModalV1 {...props} />;
}
