import { substrateChains } from '../settings.ts';
import { startBridge } from './bridge.ts';
import { followBlocks, openChain } from './followBlocks.ts';

// What follows the chains, or acts on them in the users' name.
const halvern = await openChain(substrateChains.halvernDevelopment.port);
const carryHome = await startBridge(halvern);
await followBlocks(halvern, ({ events }) => carryHome(events));
