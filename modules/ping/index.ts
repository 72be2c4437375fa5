import { requireNativeModule } from 'expo';

type Ping = {
  /** How many milliseconds the host takes to send an echo, or null if none comes within `patience`. */
  ping: (host: string, patience: number) => Promise<number | null>;
};

export const ping: Ping['ping'] = (...question) => requireNativeModule<Ping>('Ping').ping(...question);
