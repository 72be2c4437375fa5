import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/basics/Spinner';
import { HeaderButton } from '@/components/screen/Header';
import { Notice } from '@/components/screen/Notice';
import { Screen } from '@/components/screen/Screen';
import { useRoomBelow } from '@/components/screen/RoomBelow';
import { COLOR, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { originOf } from '@/utils/links';
import type { SceneProps } from '@/utils/navigation';
import { WebPage } from '@/utils/platform/WebPage';
import type { PageHandle } from '@/utils/platform/webPageTypes';
import { useUnfinished } from '@/utils/unfinished';

const start = { isLoading: true, canGoBack: false, canGoForward: false, hasFailed: false };

/** Web pages inside the app, with a way back and forward through them. */
export function InAppBrowserScreen({ route: { params } }: SceneProps<'inAppBrowserScreen'>) {
  const { source } = params.webViewProps;
  // Any other kind of address could run a script or start another app.
  const isOnWeb = Boolean(originOf(source.uri));
  const title = params.headerProps?.centerLabel;
  const room = useRoomBelow();
  const page = useRef<PageHandle>(null);
  // Nobody can tell what has been typed there.
  useUnfinished(true);
  const [{ isLoading, canGoBack, canGoForward, hasFailed }, setState] = useState(start);

  return (
    <Screen
      canScroll={false}
      title={title}
      right={isLoading && isOnWeb ? <Spinner color={COLOR.SYSTEM_GRAY} style={styles.sign} /> : null}
    >
      {!isOnWeb ? (
        <Notice icon="cloud-off" text={messages.unableToLoadContent} />
      ) : hasFailed ? (
        <Notice
          icon="cloud-off"
          text={messages.unableToLoadContent}
          action={labels.retry}
          onPress={() => setState(start)}
        />
      ) : (
        <WebPage
          ref={page}
          title={title ?? labels.web}
          source={source}
          onNavigate={state => setState({ ...state, hasFailed: false })}
          onError={() => setState({ ...start, isLoading: false, hasFailed: true })}
        />
      )}
      <View style={[styles.bar, { paddingBottom: room }]}>
        <HeaderButton
          icon="chevron-left"
          title={labels.previous}
          isDisabled={!canGoBack}
          onPress={() => page.current?.goBack()}
          canRepeat
        />
        <HeaderButton
          icon="chevron-right"
          title={labels.next}
          isDisabled={!canGoForward}
          onPress={() => page.current?.goForward()}
          canRepeat
        />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  sign: { width: TOUCH_SIZE },
  bar: {
    flexDirection: 'row',
    marginTop: 'auto',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_MID_GRAY,
    backgroundColor: COLOR.WHITE,
  },
});
