import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { CallRoom, LessonRoom } from '@/api/lessonSession';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppSelector } from '@/store';
import { isOwnPhoto } from '@/utils/form/checks';
import { formatName } from '@/utils/people/names';
import { WebPage } from '@/utils/platform/WebPage';
import type { PageHandle } from '@/utils/platform/webPageTypes';
import { html } from '../../../conference/page';
import type { Start } from '../../../conference/start';

type ConferenceProps = {
  room: CallRoom & Partial<Pick<LessonRoom, 'otherUser'>>;
  /** Who the other person is, or what the meet is called. */
  title: string;
  onConferenceWillJoin?: (event: { url: string }) => void;
  onConferenceJoined: (event: { url: string }) => void;
  /** With an `error` if nobody hung up. */
  onConferenceTerminated: (event: { url: string; error?: string }) => void;
  /** The host has sent the user away, who has yet to read it there. */
  onConferenceDismissed: () => void;
  /** The call's own controls have appeared or gone, perhaps below its chat. */
  onToggleConferenceControl: (event: { visible: boolean; hasChat: boolean }) => void;
  onLaunchSmartboard: () => void;
  onLaunchGift: () => void;
};

/** What the page tells by CONFERENCE_JOINED is heard by onConferenceJoined. */
const listenerOf = (type: string) =>
  `on${type.toLowerCase().replace(/(?:^|_)(.)/g, (_, letter: string) => letter.toUpperCase())}`;

/** A value as the page's script reads it; it can't end the script. */
const quote = (value: Start) => JSON.stringify(value).replace(/</g, '\\u003c');

const photoOf = (url?: string | null) => (isOwnPhoto(url) ? url! : '');

/** The call itself, which is joined at once. It may use camera and microphone if the app may. */
export function Conference({ room, title, ...listeners }: ConferenceProps) {
  const { firstName, lastName, avatarUrl } = useAppSelector(state => state.user.user);
  const { width: hostWidth } = useWindowDimensions();
  const page = useRef<PageHandle>(null);
  useEffect(() => page.current?.post({ type: 'resize', hostWidth }), [hostWidth]);

  // Anybody may join a lesson that was offered to all.
  const callee = formatName(room.otherUser?.firstName, room.otherUser?.lastName);
  // Stays the same: another text would load another page, and end the call.
  const [source] = useState(() => ({
    // On phones the page belongs to the conference server's site: a safe one, which may use the camera and ask the server.
    baseUrl: room.jitsi_server_url,
    html: html.replace('{start}', () =>
      quote({
        server: room.jitsi_server_url,
        room: room.room_id,
        params: room.jitsi_config_param_string,
        token: room.jitoken,
        name: formatName(firstName, lastName),
        avatarUrl: photoOf(avatarUrl),
        title,
        callee: callee ? { name: callee, avatarUrl: photoOf(room.otherUser?.avatarUrl) } : null,
        hostWidth,
        texts: {
          ...messages.conference,
          camera: labels.camera,
          smartboard: labels.smartBoard,
          gift: labels.gift,
          hangUp: labels.exit,
          chat: labels.chat,
          send: labels.send,
          close: labels.close,
          yes: labels.yes,
          no: labels.no,
          decline: labels.decline,
        },
      }),
    ),
  }));

  return (
    <WebPage
      ref={page}
      title={labels.videoCall}
      isCall
      isDark
      source={source}
      onMessage={({ type, ...event }) =>
        (listeners as Partial<Record<string, (event: object) => void>>)[listenerOf(type)]?.(event)
      }
      onGone={() => listeners.onConferenceTerminated({ url: room.jitsi_server_url, error: 'out of memory' })}
    />
  );
}
