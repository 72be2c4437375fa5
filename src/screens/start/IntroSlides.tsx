import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Header, HeaderButton } from '@/components/screen/Header';
import { Text } from '@/components/basics/Text';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import { ZoomableView } from '@/components/media/ZoomableView';
import { COLOR, MAX_CONTENT_WIDTH, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { IntroPicture } from '@/img/IntroPicture';
import { Logo } from '@/img/Logo';
import { onBack } from '@/utils/platform/back';
import { inLine } from '@/utils/punctuation';

type IntroSlidesProps = { onDone: () => void; hideSkip?: boolean };

/** What the app offers, to learners or to teachers. */
export function IntroSlides({ onDone, hideSkip = false }: IntroSlidesProps) {
  const { width } = useWindowDimensions();
  const [purpose, setPurpose] = useState<'learning' | 'teaching'>();
  const leave = () => (purpose ? setPurpose(undefined) : onDone());
  const goBack = useEffectEvent(leave);
  useEffect(
    () =>
      onBack(() => {
        goBack();
        return true;
      }),
    [],
  );

  return (
    <View style={styles.screen}>
      <Header
        isTransparent
        left={
          <HeaderButton
            title={(purpose ? labels.back : labels.done).toUpperCase()}
            color={COLOR.BLACK}
            onPress={leave}
            canRepeat
          />
        }
      />
      {purpose ? (
        <ZoomableView isFitted minScale={1} maxScale={2} style={styles.picture}>
          <IntroPicture purpose={purpose} />
        </ZoomableView>
      ) : (
        <ScrollView contentContainerStyle={styles.choice}>
          <Logo size={Math.min(width - 2 * space.l, 300)} withName />
          {hideSkip ? null : (
            <TouchableOpacityDebounce onPress={onDone} style={styles.skip}>
              <Text kind="link">{inLine(labels.skip, labels.thisTutorial)}</Text>
            </TouchableOpacityDebounce>
          )}
          <Button title={labels.inLearning} onPress={() => setPurpose('learning')} style={styles.button} />
          <Button
            title={labels.inTeaching}
            color={COLOR.LIGHT_BLACK}
            onPress={() => setPurpose('teaching')}
            style={styles.button}
          />
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.WHITE },
  picture: { flex: 1 },
  choice: {
    flexGrow: 1,
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.l,
    gap: space.m,
  },
  skip: { minHeight: TOUCH_SIZE, justifyContent: 'center', paddingHorizontal: space.m },
  button: { alignSelf: 'stretch' },
});
