import { getBundleLabel } from './bundleVersion';
import { createCrashReport } from './crashReport';

it('holds what an error says of itself, and nothing of a request', () => {
  const request = { headers: { 'client-secret': 's3cret' }, body: '{"password":"s3cret"}' };
  const error = Object.assign(new Error('Request failed'), { status: 500, code: 'E_HTTP', request, config: request });
  Object.assign(error, { cause: error, requestBody: request.body, headers: 'client-secret: s3cret' });

  const report = createCrashReport(error, ['Home', 'History']);
  expect(report).toMatchObject({ short_message: 'Request failed', current_routes: '["Home","History"]' });
  expect(JSON.parse(report.content)).toEqual({ status: 500, code: 'E_HTTP' });
});

it('can be made of anything that is thrown', () => {
  const report = JSON.stringify(createCrashReport(undefined, undefined));
  expect(JSON.parse(report)).toMatchObject({ content: '{}', short_message: 'undefined' });
  expect(report).not.toContain('current_routes');
});

it.each([
  ['PRODUCTION', 'android', 'v11'],
  ['PRODUCTION', 'ios', 'v7'],
  ['', 'ios', 'v16'],
] as const)('names the script bundle of %s on %s', (environment, platform, label) => {
  expect(getBundleLabel(environment, platform)).toBe(label);
});
