/** What a push carries beside its text. */
export type PushData = Record<string, unknown>;

export type PushListeners = {
  /** The id by which OneSignal reaches this phone. */
  onPlayerId: (id: string) => void;
  onGetuiId: (id: string) => void;
  onReceived: (data?: PushData) => void;
  /** The person opened a notification. */
  onOpened: (data?: PushData) => void;
  /** Getui sent a message of any kind. Those that open something carry data. */
  onGetuiMessage: (data?: PushData) => void;
};
