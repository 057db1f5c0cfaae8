import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { Server as NetServer } from 'node:net';

export interface Request {
  method: string;
  /** Path without the query, as sent: addresses and e-mails are not decoded. */
  path: string;
  query: string;
  headers: IncomingMessage['headers'];
  body: unknown;
}

export interface Reply {
  status: number;
  body: unknown;
  type?: string;
}

/** "hang up" closes the connection without an answer, as a dead network does. */
export type Answer = Reply | 'hang up' | null;

export const ok = (body: unknown): Reply => ({ status: 200, body });

// The app runs on another port than the services, so the browser asks for permission first.
const crossOrigin = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET,POST,PUT,DELETE',
  'Access-Control-Allow-Headers': '*, Content-Type, x-client-id, x-client-secret',
  'Access-Control-Max-Age': '600',
};

async function readBody(message: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  for await (const chunk of message) chunks.push(chunk as Buffer);
  const text = Buffer.concat(chunks).toString('utf8');
  if (text === '') return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

function send(response: ServerResponse, answer: Answer) {
  if (answer === 'hang up') {
    response.destroy();
    return;
  }
  const { status, body, type } = answer ?? { status: 404, body: { message: 'Not found' } };
  response.writeHead(status, { ...crossOrigin, 'Content-Type': type ?? 'application/json' });
  response.end(type ? (body as string | Buffer) : JSON.stringify(body));
}

/** Serves the first answer that is not null; a path without one is a 404. */
export function serve(handlers: ((request: Request) => Answer | Promise<Answer>)[]): Server {
  return createServer((message, response) => {
    void (async () => {
      if (message.method === 'OPTIONS') {
        response.writeHead(204, crossOrigin).end();
        return;
      }
      const [path = '/', query = ''] = (message.url ?? '/').split('?');
      const request = {
        method: message.method ?? 'GET',
        path,
        query,
        headers: message.headers,
        body: await readBody(message),
      };
      for (const handler of handlers) {
        const answer = await handler(request);
        if (answer) {
          send(response, answer);
          return;
        }
      }
      send(response, null);
    })().catch((error: Error) => send(response, { status: 500, body: { message: error.message } }));
  });
}

export const listen = (server: NetServer, port: number, host = 'localhost') =>
  new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, resolve);
  });
