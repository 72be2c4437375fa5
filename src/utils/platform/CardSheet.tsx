import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { settings } from '@/constants/settings';
import { COLOR, fontSize, INPUT, space, TOUCH_SIZE } from '@/constants/theme';
import { STRING } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { addWindow } from '@/utils/openWindows';
import { getCardPage } from './cardPage';
import { WebPage } from './WebPage';
import type { PageHandle, PageMessage } from './webPageTypes';
import { Window } from './Window';

type Payment = { clientToken: string; finish: (nonce: string | null) => void; fail: (reason: Error) => void };

let payment: Payment | null = null;
const listeners = new Set<() => void>();

function update(next: Payment | null) {
  payment = next;
  listeners.forEach(listener => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/**
 * Asks for a card or a PayPal account. Gives the nonce by which the server charges it, or null if the person gave up;
 * fails if the gateway does.
 */
export const askForCard = (clientToken: string) =>
  new Promise<string | null>((finish, fail) => {
    payment?.finish(null);
    update({ clientToken, finish, fail });
  });

/** Stands once at the root and shows itself while a card is asked for. */
export function CardSheet() {
  const current = useSyncExternalStore(subscribe, () => payment);
  useEffect(() => () => update(null), []);
  return current && <CardForm key={current.clientToken} {...current} />;
}

/** Where the form belongs. Under https it couldn't load the scripts of the stand-in server. */
const site = settings.environment === 'prod' ? settings.webUrl : settings.webUrlDev;
const returnLink = `${STRING.PAYPAL_URL_SCHEME}://popupbridgev1/`;

function CardForm({ clientToken, finish, fail }: Payment) {
  const page = useRef<PageHandle>(null);
  const [isReady, setReady] = useState(false);
  const { top, bottom } = useSafeAreaInsets();

  const close = (end: () => void) => {
    update(null);
    end();
  };
  const giveUp = () => close(() => finish(null));
  // Whoever pays in front of another scene would never read how that has ended.
  const yieldWay = useEffectEvent(giveUp);
  useEffect(() => addWindow(() => yieldWay()), []);
  const receive = async (message: PageMessage) => {
    if (message.type === 'ready') setReady(true);
    if (message.type === 'nonce') close(() => finish(String(message.nonce)));
    if (message.type === 'failed') close(() => fail(new Error(`The card gateway failed: ${message.code}`)));
    if (message.type === 'open') page.current?.post({ returned: await openPayPal(String(message.url)) });
  };

  return (
    <Window aria-label={labels.paymentDetail} animationType="slide" onRequestClose={giveUp}>
      <View style={[styles.sheet, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={styles.bar}>
          <Pressable role="button" style={styles.cancel} onPress={giveUp}>
            <Text maxFontSizeMultiplier={1.2} style={styles.cancelText}>
              {labels.cancel}
            </Text>
          </Pressable>
          <Text role="heading" numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.title}>
            {labels.paymentDetail}
          </Text>
        </View>
        <WebPage
          ref={page}
          title={labels.paymentDetail}
          source={{ html: getCardPage(clientToken, returnLink), baseUrl: site }}
          onMessage={receive}
          onGone={() => close(() => fail(new Error('The phone has ended the card form.')))}
        />
        {isReady ? null : (
          <ActivityIndicator
            accessibilityLabel={labels.loading}
            size="large"
            color={COLOR.SYSTEM_GRAY}
            style={styles.waiting}
          />
        )}
      </View>
    </Window>
  );
}

/** PayPal asks for the password in the phone's browser and comes back by link; null if the person closed it. */
async function openPayPal(address: string) {
  const { openAuthSessionAsync } = await import('expo-web-browser');
  const answer = address.startsWith('https://') && (await openAuthSessionAsync(address, returnLink));
  if (!answer || answer.type !== 'success') return null;
  const { pathname, searchParams } = new URL(answer.url);
  return { path: pathname, queryItems: Object.fromEntries(searchParams) };
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: COLOR.WHITE },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_SIZE,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_MID_GRAY,
  },
  cancel: {
    position: 'absolute',
    left: 0,
    zIndex: 1,
    minHeight: TOUCH_SIZE,
    justifyContent: 'center',
    paddingHorizontal: space.m,
  },
  cancelText: { fontSize: fontSize.body, color: INPUT.EDIT_BLUE },
  title: { maxWidth: '50%', fontSize: fontSize.body, fontWeight: '600', color: COLOR.BLACK },
  waiting: { position: 'absolute', top: '40%', alignSelf: 'center' },
});
