import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { WebView, type WebViewProps } from 'react-native-webview';
import { originOf } from '@/utils/links';
import { os } from './device';
import { KeyboardAvoidingView } from './keyboard';
import { openURL } from './links';
import { readMessage, type WebPageProps } from './webPageTypes';

/** Old Android web views don't know where a page that was given as text comes from. */
const isFrom = (url: string, source: WebPageProps['source']) =>
  'html' in source
    ? url === 'about:blank' || originOf(url) === originOf(source.baseUrl)
    : originOf(url) === originOf(source.uri);

/** Other addresses than those of the web open nothing: they could start any app. */
function openOutside(url: string) {
  if (originOf(url)) void openURL(url);
  return false;
}

const getLinkRules = (source: WebPageProps['source']): WebViewProps => ({
  originWhitelist: ['*'],
  onShouldStartLoadWithRequest: ({ url, isTopFrame }) =>
    isTopFrame === false || isFrom(url, source) || openOutside(url),
  onOpenWindow: ({ nativeEvent }) => {
    openOutside(nativeEvent.targetUrl);
  },
});

/** Android's web views give every page the camera as soon as the app has it, so others are left without a way to ask. */
const withoutCamera = `for (const way of ['mediaDevices', 'getUserMedia', 'webkitGetUserMedia'])
  Object.defineProperty(navigator, way, { value: undefined });
true;`;

/** A web page inside the app. */
export function WebPage({
  title,
  source,
  onMessage,
  onNavigate,
  onError,
  onGone = onError,
  opensLinksOutside = false,
  isCall = false,
  isDark = false,
  ref,
}: WebPageProps) {
  const view = useRef<WebView<object>>(null);

  useImperativeHandle(ref, () => ({
    post: message =>
      view.current?.injectJavaScript(
        `window.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(message)} })); true;`,
      ),
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
  }));

  return (
    // Android lays the keyboard over the page, and older web views don't know of it.
    <KeyboardAvoidingView behavior="padding" automaticOffset enabled={os === 'android'} style={styles.page}>
      <WebView<object>
        ref={view}
        aria-label={title}
        source={source}
        style={isDark && styles.dark}
        domStorageEnabled
        allowsInlineMediaPlayback
        allowsFullscreenVideo
        mediaPlaybackRequiresUserAction={false}
        mediaCapturePermissionGrantType={isCall ? 'grantIfSameHostElsePrompt' : 'prompt'}
        {...(os === 'android' && !isCall && { injectedJavaScriptBeforeContentLoaded: withoutCamera })}
        {...(opensLinksOutside && getLinkRules(source))}
        onNavigationStateChange={({ loading: isLoading, canGoBack, canGoForward }) =>
          onNavigate?.({ isLoading, canGoBack, canGoForward })
        }
        onError={onError}
        onContentProcessDidTerminate={onGone}
        onRenderProcessGone={onGone}
        onMessage={({ nativeEvent: { url, data } }) => {
          const message = isFrom(url, source) && readMessage(data);
          if (message) onMessage?.(message);
        }}
      />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, dark: { backgroundColor: 'black' } });
