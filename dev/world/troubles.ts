import { ok, type Answer, type Request } from './http.ts';

/** What can go wrong with a service; a journey orders it for its own user or address only. */
const troubles = {
  refused: { status: 401, body: { success: false, message: '' } },
  gateway: { status: 502, body: '<html><body>Bad gateway</body></html>', type: 'text/html' },
  limited: { status: 429, body: { message: 'Too many requests' } },
  offline: 'hang up',
  /** The right answer, two seconds late. */
  slow: null,
} satisfies Record<string, Answer>;

interface LoggedRequest {
  method: string;
  path: string;
  query: string;
  body: unknown;
}

const mentions = (request: Request, text: string) =>
  `${request.path}?${request.query}`.includes(text) || JSON.stringify(request.body ?? '').includes(text);

/**
 * Journeys run side by side against one world. So a trouble belongs to the requests that mention a text
 * (an e-mail, an address), and the log is read by such a text too.
 */
export function createTroubles() {
  const ordered = new Map<string, keyof typeof troubles>();
  const log: LoggedRequest[] = [];

  return {
    control: ({ method, path, query, body }: Request): Answer => {
      if (path !== '/control/troubles' && path !== '/control/requests') return null;
      if (method === 'GET') {
        const text = decodeURIComponent(query);
        return ok(log.filter((entry) => JSON.stringify(entry).includes(text)));
      }
      const { match, kind } = body as { match: string; kind: keyof typeof troubles | 'none' };
      if (kind === 'none') ordered.delete(match);
      else ordered.set(match, kind);
      return ok({});
    },

    intercept: async (request: Request): Promise<Answer> => {
      log.push({ method: request.method, path: request.path, query: request.query, body: request.body });
      const found = [...ordered].find(([text]) => mentions(request, text));
      if (found?.[1] === 'slow') await new Promise((resolve) => setTimeout(resolve, 2000));
      return found ? troubles[found[1]] : null;
    },
  };
}
