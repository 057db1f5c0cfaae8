import { listen, serve } from '../http.ts';
import { localWorld, substrateChains } from '../settings.ts';
import { createTroubles } from '../troubles.ts';
import { startBridge } from './bridge.ts';
import { createChainflip } from './chainflip.ts';
import { evmHistory } from './evmHistory.ts';
import { followBlocks, openChain } from './followBlocks.ts';
import { createSubstrateHistory } from './substrateHistory.ts';

const history = createSubstrateHistory();

/** Has the index of a chain that has just started read its blocks. */
export async function indexChain(slug: keyof typeof substrateChains) {
  const api = await openChain(substrateChains[slug].port);
  await followBlocks(api, history.add(slug, api));
}

/** What follows the chains, or acts on them in the users' name. */
export async function startChainServices() {
  const troubles = createTroubles();
  await listen(
    serve([troubles.control, troubles.intercept, history.answer, evmHistory, createChainflip()]),
    localWorld.chainServicesPort,
  );
  const api = await openChain(substrateChains.halvernDevelopment.port);
  const addToHistory = history.add('halvernDevelopment', api);
  const carryHome = await startBridge(api);
  await followBlocks(api, async (block) => {
    carryHome(block.events);
    await addToHistory(block);
  });
}
