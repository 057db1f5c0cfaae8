/*
 * Starts the chains, then joins the request handlers into one server and opens it together with
 * the relay and the dApp sites. The user service gets `welcome` from the chains, so that they hear
 * of each newly reported address.
 */
import { aboutSites } from './aboutSites.ts';
import { chainLists } from './chainLists.ts';
import { startChains } from './chains/startChains.ts';
import { createChatService } from './chat.ts';
import { serveDApps } from './dApps.ts';
import { listen, serve } from './http.ts';
import { servePictures } from './pictures.ts';
import { createPriceService } from './prices.ts';
import { startRelay } from './relay.ts';
import { localWorld } from './settings.ts';
import { staticCache } from './staticCache.ts';
import { staticContent } from './staticContent.ts';
import { createTroubles } from './troubles.ts';
import { createUserService } from './userService.ts';

/** The local chains, and on one port the services that the app calls. `news`: what the maker announces to users. */
export async function startWorld(news: Record<string, unknown[]> = {}) {
  const { welcome, settled } = startChains();
  const chat = createChatService();
  const troubles = createTroubles();
  const server = serve([
    troubles.control,
    troubles.intercept,
    createUserService(welcome).answer,
    createPriceService(),
    staticContent(news),
    staticCache,
    chainLists,
    servePictures,
    aboutSites,
    chat.answer,
  ]);
  // The chat needs the server itself besides its handler, and gets it before the port opens.
  chat.listenOn(server);
  await Promise.all([listen(server, localWorld.servicesPort), startRelay(localWorld.relayPort), serveDApps()]);
  // `settled` is passed on without waiting: the services can answer before the chains are ready.
  return { chainsAreThere: settled };
}
