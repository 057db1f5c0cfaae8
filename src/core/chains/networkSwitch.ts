import { updateChainActiveState } from '@/core/messages/requests';
import { createSwitches } from '@/core/switches/createSwitches';

/** Whether the wallet talks to a network. */
export const networkSwitch = createSwitches(updateChainActiveState);
