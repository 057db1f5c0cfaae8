import { chainLists } from './chainLists.ts';
import { startChains } from './chains/startChains.ts';
import { listen, serve } from './http.ts';
import { servePictures } from './pictures.ts';
import { createPriceService } from './prices.ts';
import { localWorld } from './settings.ts';
import { staticContent } from './staticContent.ts';
import { createTroubles } from './troubles.ts';
import { createUserService } from './userService.ts';

/** The local chains, and on one port the services that the app calls. */
export async function startWorld() {
  const { welcome, settled } = startChains();
  const troubles = createTroubles();
  const server = serve([
    troubles.control,
    troubles.intercept,
    createUserService(welcome).answer,
    createPriceService(),
    staticContent,
    chainLists,
    servePictures,
  ]);
  await listen(server, localWorld.servicesPort);
  return { chainsAreThere: settled };
}
