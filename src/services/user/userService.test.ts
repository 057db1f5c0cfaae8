import * as userService from './userService';

const sent: { url: string; init: RequestInit }[] = [];

function answer(response: () => Response) {
  sent.length = 0;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    sent.push({ url: url as string, init: init ?? {} });
    return response();
  });
}
const reply = (status: number, body: unknown) => () => new Response(JSON.stringify(body), { status });

const email = 'ada+1@orvantic.example';
const NETWORK_ERROR = { success: false, message: 'Network error. Please try again later.' };

test.each([
  ['POST /login', () => userService.loginUser({ email, password: ' a"b ' }), { email, password: ' a"b ' }],
  ['PUT /reset-password/done', () => userService.completePasswordReset({ email }), { email }],
  ['PUT /user/verify', () => userService.verifyUser({ email, type: 'KYC' }), { email, type: 'KYC' }],
  ['PUT /user/5Gr', () => userService.updateUserAddresses('5Gr', { evmAddress: '0x1' }), { evmAddress: '0x1' }],
  ['DELETE /user/5Gr/address', () => userService.deleteUserAddresses('5Gr', {}), {}],
  ['GET /user/email/ada+1@orvantic.example', () => userService.getUserByEmail(email), undefined],
  ['GET /user/..%2Flogin%3Fa', () => userService.getUserBySS58Address('../login?a'), undefined],
])('%s', async (request, call, body) => {
  answer(reply(200, { success: true }));
  await call();
  const [{ url, init } = { url: '', init: {} }] = sent;
  expect(`${init.method} ${url.split('/api')[1]}`).toBe(request);
  expect(init.body).toEqual(body && JSON.stringify(body));
  expect(Object.keys(init.headers ?? {})).toEqual(['Content-Type', 'x-client-id', 'x-client-secret']);
});

const login = () => userService.loginUser({ email, password: '' });
const finish = () => userService.completePasswordReset({ email });
const find = () => userService.getUserByEmail(email);

test.each([
  [
    'a success',
    login,
    reply(200, { success: true, message: 'Hi', data: { referralCode: 'A' } }),
    { success: true, message: 'Hi', data: { referralCode: 'A' } },
  ],
  [
    'a lookup has no message',
    find,
    reply(200, { success: true, message: 'Hi', data: {} }),
    { success: true, data: {} },
  ],
  [
    'an OK status that refuses',
    login,
    reply(200, { success: false, message: 'No' }),
    { success: false, message: 'No' },
  ],
  [
    'an OK status ends the sign-up',
    finish,
    reply(200, { success: false, message: 'No' }),
    { success: true, message: 'No' },
  ],
  ['a refusal with a reason', login, reply(401, { message: 'Locked' }), { success: false, message: 'Locked' }],
  [
    'a refusal without one',
    login,
    reply(401, { message: '' }),
    { success: false, message: 'Incorrect email or password' },
  ],
  [
    'a reason that is no text',
    finish,
    reply(400, { message: ['a'] }),
    { success: false, message: 'Failed to complete password setup' },
  ],
  ['an error page', login, () => new Response('<html>', { status: 502 }), NETWORK_ERROR],
  [
    'a dead network',
    login,
    () => {
      throw new TypeError('Failed to fetch');
    },
    NETWORK_ERROR,
  ],
])('%s', async (_, call, response, result) => {
  answer(response);
  expect(JSON.parse(JSON.stringify(await call()))).toEqual(result);
});
