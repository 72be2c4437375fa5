import type { Ref } from 'react';

export type PageMessage = { type: string; [field: string]: unknown };

export type PageHandle = {
  /** The page receives it as the `data` of a `message` event. */
  post: (message: object) => void;
  /** To the page that was open before, and forward again. */
  goBack: () => void;
  goForward: () => void;
};

/** Where a person is on the way through linked pages. */
export type PageState = { isLoading: boolean; canGoBack: boolean; canGoForward: boolean };

export type WebPageProps = {
  /** What a screen reader calls the page. */
  title: string;
  /** A page's address, or its text together with the site it belongs to. Browsers send no headers for a page. */
  source: { uri: string; headers?: Record<string, string> } | { html: string; baseUrl: string };
  /** Called for messages of this page only. A page sends them with the function of `sender`. */
  onMessage?: (message: PageMessage) => void;
  onNavigate?: (state: PageState) => void;
  /** The page can't be loaded. A browser doesn't tell. */
  onError?: () => void;
  /** The phone has ended the page, for want of memory: nothing of it is left. Without this it counts as an error. */
  onGone?: () => void;
  /** The page stays, and its links open in the phone's browser. */
  opensLinksOutside?: boolean;
  /** A call: it may use camera and microphone as the app itself does. Others ask first, and get none on Android. */
  isCall?: boolean;
  /** Black in place of white until it is drawn. */
  isDark?: boolean;
  ref?: Ref<PageHandle>;
};

/** Gives a page the function `send(message)`. */
export const sender = `function send(message) {
  var text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else parent.postMessage(text, '*');
}`;

/** A text as the page's script reads it: neither the quotes nor the script end in it. */
export const quote = (text: string) => JSON.stringify(text).replace(/</g, '\\u003c');

/** What the page sent, or nothing if it isn't one of its messages. */
export function readMessage(data: unknown): PageMessage | undefined {
  try {
    const message = JSON.parse(String(data));
    return typeof message?.type === 'string' ? message : undefined;
  } catch {
    return undefined;
  }
}
