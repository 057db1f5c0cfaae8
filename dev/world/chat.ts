import type { Server } from 'node:http';
import { Server as SocketServer } from 'socket.io';
import { ok, type Answer, type Request } from './http.ts';

interface Chat {
  sender: string;
  receiver: string;
  /** Encrypted by the writer's app. */
  chat: string;
}

/** What the app sends, and hears on the events named by the two addresses. */
interface Envelope {
  user: string;
  sender: string;
  receiver: string;
  chats: Chat | Chat[];
}

/** The chat service: it keeps conversations, and passes on what is written to whoever listens. */
export function createChatService() {
  const chats: Chat[] = [];
  const other = ({ sender, receiver }: Chat, address: string) => (sender === address ? receiver : sender);

  function answer({ method, path }: Request): Answer {
    const [, root, one = '', two] = path.split('/');
    if (method !== 'GET' || root !== 'chats' || !one) return null;
    const own = chats.filter(({ sender, receiver }) => sender === one || receiver === one);
    if (two) return ok({ data: { chats: own.filter((chat) => other(chat, one) === two) } });
    const receivers = [...new Set(own.toReversed().map((chat) => other(chat, one)))];
    return ok({
      data: receivers.map((receiver) => ({ receiver, chats: own.filter((chat) => other(chat, one) === receiver) })),
    });
  }

  function listenOn(server: Server) {
    const sockets = new SocketServer(server, { cors: { origin: '*' }, serveClient: false });
    sockets.on('connection', (socket) =>
      socket.on('new_msg', (envelope: Envelope) => {
        chats.push(...[envelope.chats].flat());
        for (const address of new Set([envelope.sender, envelope.receiver])) sockets.emit(address, envelope);
      }),
    );
  }
  return { answer, listenOn };
}
