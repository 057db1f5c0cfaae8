/*
 * Keeps users and address owners in memory, in two maps that last as long as the service. `answer`
 * checks path and client headers, `route` picks the reply, and `aboutAddress` handles requests
 * about a single address. Addresses of one owner point to the same holder object, so a change made
 * through one shows through the others.
 */
import { ok, type Answer, type Reply, type Request } from './http.ts';
import { localWorld } from './settings.ts';

interface User {
  email: string;
  password: string;
}

export type AddressKind = 'halvern' | 'evm' | 'bitcoin';

/** A Halvern address, and where its owner receives what leaves the network: the newest addresses that they reported. */
export interface Holder {
  user: User;
  ss58Address: string;
  evmAddress?: string;
  bitcoinAddress?: string[];
}

const success = (data: unknown = null): Reply => ok({ success: true, message: '', data });
const refused = (status: number, message: string): Reply => ({ status, body: { success: false, message, data: null } });

/**
 * The first six hex digits are the first three bytes of the e-mail: "ada@…" gives ORV616461.
 * E-mails that begin alike share a code.
 */
const referralCode = (email: string) => `ORV${Buffer.from(email).toString('hex').slice(0, 6).toUpperCase()}`;

/**
 * Case in a hex address is only a checksum, so it is dropped for lookups; in base58 addresses it
 * carries meaning and stays.
 */
const evmForm = (address: string) => (address.startsWith('0x') ? address.toLowerCase() : address);

/**
 * The maker's user service: who may sign in, and which addresses belong to whom.
 * Any e-mail that ends like the test user's may sign in with the test password, so that each journey has a user
 * of its own.
 */
export function createUserService(onNewAddress: (kind: AddressKind, address: string) => void) {
  const users = new Map<string, User>();
  /** Every address that was ever reported. One that comes again from somebody else has changed hands. */
  const holders = new Map<string, Holder>();
  const [, testDomain] = localWorld.testUser.email.split('@');

  // Users come into being at their first lookup, whichever route asks. An e-mail of another domain
  // yields undefined.
  const byEmail = (email: string): User | undefined => {
    if (!users.has(email) && email.endsWith(`@${testDomain}`))
      users.set(email, { email, password: localWorld.testUser.password });
    return users.get(email);
  };
  const byAddress = (address: string) => holders.get(evmForm(address));

  function remember(holder: Holder, kind: AddressKind, addresses: string[]) {
    for (const address of addresses.map(evmForm)) {
      // Has to come before `set`, or no address would ever count as new. One removed by DELETE
      // counts as new again.
      if (!holders.has(address)) onNewAddress(kind, address);
      holders.set(address, holder);
    }
  }

  function aboutAddress(method: string, address: string, body: Partial<Holder>): Answer {
    const holder = byAddress(address);
    if (!holder) return refused(404, 'User not found');
    if (method === 'PUT') {
      const { evmAddress, bitcoinAddress } = body;
      if (evmAddress) remember(Object.assign(holder, { evmAddress }), 'evm', [evmAddress]);
      if (bitcoinAddress) remember(Object.assign(holder, { bitcoinAddress }), 'bitcoin', bitcoinAddress);
    }
    if (method === 'DELETE') holders.delete(evmForm(address));
    // Takes the user out of the reply, so that only the e-mail leaves and not the password.
    const { user, ...addresses } = holder;
    return success({ email: user.email, ...addresses });
  }

  function route(method: string, path: string, body: Record<string, string>): Answer {
    const user = byEmail(body['email'] ?? '');
    const [, first, second, third] = path.split('/');

    if (method === 'POST' && path === '/login')
      return user && user.password === body['password'] ? success() : refused(401, 'Incorrect email or password');
    if (path === '/reset-password/done' || path === '/reset-password/request' || path === '/user/verify')
      return user ? success() : refused(404, 'User not found');
    if (method === 'POST' && path === '/user/referral-code')
      return user ? success({ referralCode: referralCode(user.email) }) : refused(404, 'User not found');
    if (method === 'POST' && path === '/user') {
      const { ss58Address } = body;
      if (!user || !ss58Address) return refused(404, 'User not found');
      // A known address keeps its holder, with the EVM and Bitcoin addresses in it; only the user
      // is replaced.
      remember(Object.assign(byAddress(ss58Address) ?? { ss58Address }, { user }), 'halvern', [ss58Address]);
      return success();
    }
    if (first !== 'user' || !second) return null;
    // Stands after the fixed /user/ routes, since it takes whatever follows as an address.
    if (second !== 'email') return aboutAddress(method, second, body);
    const found = byEmail(third ?? '');
    return found ? success({ email: found.email }) : refused(404, 'User not found');
  }

  const answer = ({ method, path, headers, body }: Request): Answer => {
    if (!path.startsWith('/api/')) return null;
    if (headers['x-client-id'] !== localWorld.clientId || headers['x-client-secret'] !== localWorld.clientSecret)
      return refused(401, 'Unknown client');
    // "/api/user/email/x" becomes "/user/email/x", and a missing body an empty object, so `route`
    // can read fields freely.
    return route(method, path.slice('/api'.length), (body ?? {}) as Record<string, string>);
  };
  return { answer, byAddress };
}
