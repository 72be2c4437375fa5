import { EventEmitter } from 'node:events';
import type { ChatAlert } from '@/api/chatEvents';
import type { Message, Room } from './chats';
import type { Notice } from './notices';
import type { Person } from './people';
import type { World } from './world';

/** What reaches connected apps at once. */
type News = {
  message: [Room, Message];
  alert: [Room, ChatAlert];
  notice: [Person, Notice];
  board: [roomId: string, event: string, data: object, from?: string];
  /** The world is over, and with it every connection. */
  end: [];
};
type Listeners = { [Name in keyof News]?: (...news: News[Name]) => void };

export const createNews = () => new EventEmitter<News>().setMaxListeners(0);

/** Gives the function that stops listening. */
export function hear({ news }: World, listeners: Listeners) {
  const all = Object.entries(listeners) as [keyof News, () => void][];
  for (const [name, listener] of all) news.on(name, listener);
  return () => {
    for (const [name, listener] of all) news.off(name, listener);
  };
}
