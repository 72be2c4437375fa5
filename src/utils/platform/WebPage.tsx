import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';
import { readMessage, type WebPageProps } from './webPageTypes';

const getSite = (url: string) => /^https?:\/\/[^/?#]+/i.exec(url)?.[0];

/** Old Android web views don't know where a page that was given as text comes from. */
const isFrom = (url: string, source: WebPageProps['source']) =>
  'html' in source ? url === 'about:blank' || getSite(url) === getSite(source.baseUrl) : getSite(url) === getSite(source.uri);

/** A web page inside the app, which may use camera and microphone like the app itself. */
export function WebPage({ title, source, onMessage, ref }: WebPageProps) {
  const view = useRef<WebView<object>>(null);

  useImperativeHandle(ref, () => ({
    post: message => view.current?.injectJavaScript(`window.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(message)} })); true;`),
  }));

  return (
    <WebView<object>
      ref={view}
      aria-label={title}
      source={source}
      domStorageEnabled
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      mediaCapturePermissionGrantType="grantIfSameHostElsePrompt"
      onMessage={({ nativeEvent: { url, data } }) => {
        const message = isFrom(url, source) && readMessage(data);
        if (message) onMessage?.(message);
      }}
    />
  );
}
