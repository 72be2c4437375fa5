import { settings } from '@/constants/settings';

/** Tells the stand-in server that an order was paid, as the payment service tells the real one. Only for the browser build. */
export const reportPaid = (order: string) =>
  fetch(`${settings.chatServerUrl.dev}/stand-in/paid/${encodeURIComponent(order)}`, { method: 'POST' }).catch(() => {});
