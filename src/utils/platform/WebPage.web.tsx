import { useEffect, useImperativeHandle, useRef } from 'react';
import { readMessage, type WebPageProps } from './webPageTypes';

/** A web page inside the app, which may use camera and microphone like the app itself. */
export function WebPage({ title, source, onMessage, ref }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  // A page given as text belongs to the app's own site here.
  const origin = 'uri' in source ? new URL(source.uri, window.location.href).origin : window.location.origin;

  useImperativeHandle(ref, () => ({ post: message => frame.current?.contentWindow?.postMessage(message, origin) }));

  useEffect(() => {
    const receive = (event: MessageEvent) => {
      const message =
        event.source === frame.current?.contentWindow && event.origin === origin && readMessage(event.data);
      if (message) onMessage?.(message);
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [origin, onMessage]);

  return (
    <iframe
      ref={frame}
      title={title}
      {...('uri' in source ? { src: source.uri } : { srcDoc: source.html })}
      allow="camera; microphone; display-capture; autoplay; fullscreen; payment"
      style={style}
    />
  );
}

const style = { flex: 1, width: '100%', height: '100%', border: 0 } as const;
