import type { Addresses } from './chains/startChains.ts';
import { ok, type Answer, type Reply, type Request } from './http.ts';
import { localWorld } from './settings.ts';

interface User extends Addresses {
  email: string;
  password: string;
  isPasswordSet?: boolean;
  isVerified?: boolean;
}

const success = (data: unknown = null): Reply => ok({ success: true, message: '', data });
const refused = (status: number, message: string): Reply => ({ status, body: { success: false, message, data: null } });

const referralCode = (email: string) => `ORV${Buffer.from(email).toString('hex').slice(0, 6).toUpperCase()}`;

/**
 * The maker's user service: who may sign in, and which addresses belong to whom.
 * Any e-mail that ends like the test user's may sign in with the test password, so that each journey has a user
 * of its own.
 */
export function createUserService(onNewAddresses: (addresses: Addresses) => void) {
  const users = new Map<string, User>();
  const [, testDomain] = localWorld.testUser.email.split('@');

  const byEmail = (email: string): User | undefined => {
    if (!users.has(email) && email.endsWith(`@${testDomain}`))
      users.set(email, { email, password: localWorld.testUser.password });
    return users.get(email);
  };
  const byAddress = (address: string) => [...users.values()].find((user) => user.ss58Address === address);

  function route(method: string, path: string, body: Record<string, string>): Answer {
    const user = byEmail(body['email'] ?? '');
    const [, first, second, third] = path.split('/');

    if (method === 'POST' && path === '/login')
      return user && user.password === body['password'] ? success() : refused(401, 'Incorrect email or password');
    if (path === '/reset-password/done' || path === '/reset-password/request' || path === '/user/verify') {
      if (!user) return refused(404, 'User not found');
      if (path === '/reset-password/done') user.isPasswordSet = true;
      if (path === '/user/verify') user.isVerified = true;
      return success();
    }
    if (method === 'POST' && path === '/user/referral-code')
      return user ? success({ referralCode: referralCode(user.email) }) : refused(404, 'User not found');
    if (method === 'POST' && path === '/user') {
      if (!user) return refused(404, 'User not found');
      const { ss58Address } = body;
      user.ss58Address = ss58Address;
      onNewAddresses({ ss58Address });
      return success();
    }
    if (first !== 'user' || !second) return null;

    const found = second === 'email' ? byEmail(third ?? '') : byAddress(second);
    if (!found) return refused(404, 'User not found');
    if (method === 'PUT') {
      Object.assign(found, body);
      onNewAddresses(body);
    }
    if (method === 'DELETE') delete found.ss58Address;
    const { password: _, ...shown } = found;
    return success(shown);
  }

  return ({ method, path, headers, body }: Request): Answer => {
    if (!path.startsWith('/api/')) return null;
    if (headers['x-client-id'] !== localWorld.clientId || headers['x-client-secret'] !== localWorld.clientSecret)
      return refused(401, 'Unknown client');
    return route(method, path.slice('/api'.length), (body ?? {}) as Record<string, string>);
  };
}
