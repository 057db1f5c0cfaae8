import { localWorld } from '../settings.ts';
import type { Holder } from '../userService.ts';

/** Whose address this is, according to the user service; null for a stranger. */
export async function findHolder(address: string): Promise<Omit<Holder, 'user'> | null> {
  const headers = { 'x-client-id': localWorld.clientId, 'x-client-secret': localWorld.clientSecret };
  const response = await fetch(`http://localhost:${localWorld.servicesPort}/api/user/${address}`, { headers });
  return response.ok ? ((await response.json()) as { data: Holder }).data : null;
}
