import { useEffect, useImperativeHandle, useRef } from 'react';
import { readMessage, type WebPageProps } from './webPageTypes';

/** A web page inside the app. */
export function WebPage({ title, source, onMessage, onNavigate, isCall, isDark, ref }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  // The pages seen so far: the browser tells only that another one is there.
  const way = useRef<{ place: number; last: number; step?: 1 | -1 }>({ place: -1, last: -1 });
  // A page given as text belongs to the app's own site here.
  const origin = 'uri' in source ? new URL(source.uri, window.location.href).origin : window.location.origin;

  const go = (step: 1 | -1) => {
    way.current.step = step;
    window.history.go(step);
  };
  const arrive = () => {
    const { place, last, step } = way.current;
    const next = place + (step ?? 1);
    way.current = { place: next, last: step ? last : next, step: undefined };
    onNavigate?.({ isLoading: false, canGoBack: next > 0, canGoForward: next < way.current.last });
  };
  useImperativeHandle(ref, () => ({
    post: message => frame.current?.contentWindow?.postMessage(message, origin),
    goBack: () => go(-1),
    goForward: () => go(1),
  }));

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
      // A window that gives the focus back would else take it from the keyboard for good.
      tabIndex={0}
      onLoad={arrive}
      {...('uri' in source ? { src: source.uri } : { srcDoc: source.html })}
      allow={`${isCall ? 'camera; microphone; display-capture; ' : ''}autoplay; fullscreen; payment`}
      style={isDark ? { ...style, backgroundColor: 'black' } : style}
    />
  );
}

const style = { flex: 1, width: '100%', height: '100%', border: 0, backgroundColor: 'white' } as const;
