import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { logoutUser } from '@/actions/account/session';
import { loadAnew } from '@/actions/common';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { COLOR, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { back, isAtHome, navigation } from '@/utils/navigation';

/** What is stored would fail again, so it is forgotten and loaded anew. A call goes on with what it has. */
const forget = () => {
  if (isAtHome()) store.dispatch(loadAnew());
};

/** Ends a fault in the scene or page where it happened, with a way on. React knows no function for it, hence the class. */
export class FaultBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  render() {
    if (!this.state.hasFailed) return this.props.children;
    const retry = () => {
      forget();
      this.setState({ hasFailed: false });
    };
    const ways: [string, () => void][] = [[labels.retry, retry]];
    if (navigation.canGoBack()) ways.push([labels.back, back]);
    else if (isAtHome()) ways.push([labels.logout, () => store.dispatch(logoutUser())]);
    return (
      <View role="alert" style={styles.screen}>
        <Text style={styles.text}>{messages.somethingWrong}</Text>
        {ways.map(([title, go]) => (
          <Touchable key={title} onPress={go} style={styles.button}>
            <Text kind="strong">{title}</Text>
          </Touchable>
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.l,
    gap: space.l,
    backgroundColor: COLOR.WHITE,
  },
  text: { textAlign: 'center' },
  button: {
    minHeight: TOUCH_SIZE,
    justifyContent: 'center',
    paddingHorizontal: space.l,
    borderWidth: 1,
    borderColor: COLOR.SYSTEM_GRAY,
    borderRadius: radius.round,
  },
});
