import { io, type Socket } from 'socket.io-client';
import { fetchWithin } from '@/base/fetchWithin';
import { listOf, record, text } from '@/base/forms';
import { isRecord } from '@/base/isRecord';
import { CHAT_API_URL } from '@/base/settings';
import { encrypt } from './cipher';

export interface ChatMessage {
  sender: string;
  receiver: string;
  /** Encrypted. */
  chat: string;
}

export interface ChatConversation {
  /** The other party. */
  receiver: string;
  /** The latest one comes last. */
  chats: ChatMessage[];
}

const isMessage = record({ sender: text, receiver: text, chat: text });
const isConversation = record({ receiver: text, chats: listOf(isMessage) });

/** In ms: the chat waits for the answer with a spinner. */
const TIME_LIMIT = 10_000;

async function get(...addresses: string[]): Promise<unknown> {
  // The time makes each address unique, so that no cache on the way answers.
  const path = `/chats/${addresses.map(encodeURIComponent).join('/')}?${Date.now()}`;
  const answer = await fetchWithin(TIME_LIMIT, CHAT_API_URL + path);
  if (!answer.ok) throw new Error(`The chat service answers with the status ${answer.status}`);
  const body: unknown = JSON.parse(answer.text);
  return isRecord(body) ? body['data'] : undefined;
}

export async function fetchConversations(address: string): Promise<ChatConversation[]> {
  const conversations = await get(address);
  return Array.isArray(conversations) ? conversations.filter(isConversation) : [];
}

/** The oldest message comes first. */
export async function fetchHistory(sender: string, receiver: string): Promise<ChatMessage[]> {
  const conversation = await get(sender, receiver);
  const chats = isRecord(conversation) ? conversation['chats'] : undefined;
  if (!Array.isArray(chats)) throw new Error('The chat service has sent no messages');
  return chats.filter(isMessage);
}

let socket: Socket | undefined;

/** Opened by the first chat: screens are loaded long before anybody visits them. It comes back by itself when cut. */
const getSocket = () => (socket ??= io(CHAT_API_URL));

/** Follows what the address writes, on any device, and what is written to it. Returns the function that ends this. */
export function onChatMessage(address: string, onMessage: (message: ChatMessage, writer: unknown) => void): () => void {
  const read = (envelope: unknown) => {
    const { user, chats } = isRecord(envelope) ? envelope : {};
    const message: unknown = Array.isArray(chats) ? chats[0] : undefined;
    if (isMessage(message)) onMessage(message as ChatMessage, user);
  };
  getSocket().on(address, read);
  return () => void getSocket().off(address, read);
}

/** While the line is cut, the message waits for it. */
export function sendChatMessage(sender: string, receiver: string, message: string): void {
  const chats: ChatMessage[] = [{ sender, receiver, chat: encrypt(message) }];
  getSocket().emit('new_msg', { user: sender, sender, receiver, chats });
}
