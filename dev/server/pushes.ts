import type { ServerResponse } from 'node:http';
import { notificationTypeId } from '@/utils/notifications';
import { openApp } from './world/apps';
import { hear } from './world/news';
import { subjects, type Notice } from './world/notices';
import { inLang, type Lang } from './world/texts';
import type { World } from './world/world';

/** What a push carries beside its text, by the short names that phones know. */
const dataOf = ({ id, type, subject }: Notice) => ({
  id,
  t: notificationTypeId(type),
  ...Object.fromEntries(
    Object.entries(subjects).map(([name, short]) => [short, subject[name as keyof typeof subjects]]),
  ),
});

/** Stands in for the push services: a browser hears here, as long as it is open, what they would bring to a phone. */
export function sendPushes(world: World, response: ServerResponse, pushId: string, lang: Lang) {
  response.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store' }).flushHeaders();
  const leave = openApp(world, person => world.isReachedBy(person, pushId));
  const stop = hear(world, {
    notice: (person, notice) => {
      if (!world.isReachedBy(person, pushId)) return;
      const push = { text: inLang(lang, notice.texts), data: dataOf(notice) };
      response.write(`data: ${JSON.stringify(push)}\n\n`);
    },
    end: () => response.end(),
  });
  response.on('close', () => {
    stop();
    leave();
  });
  return true;
}
