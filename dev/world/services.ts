/*
 * Puts a few request handlers behind one server, waits until `listen` is through with the services
 * port, and hands the server to the caller.
 */
import { listen, serve } from './http.ts';
import { localWorld } from './settings.ts';
import { staticContent } from './staticContent.ts';
import { createTroubles } from './troubles.ts';
import { createUserService } from './userService.ts';

/** The services that the app calls, on one port. */
export async function startServices() {
  const troubles = createTroubles();
  const server = serve([troubles.control, troubles.intercept, createUserService(), staticContent]);
  await listen(server, localWorld.servicesPort);
  return server;
}
