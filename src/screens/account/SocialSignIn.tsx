import { StyleSheet, View } from 'react-native';
import { signInWithApple, signInWithFB, signInWithGoogle, signInWithWeChat } from '@/actions/account/auth';
import type { Task } from '@/actions/results';
import { RoundSocialMediaButton } from './RoundSocialMediaButton';
import { space } from '@/constants/theme';
import { useAppSelector } from '@/store';
import { shouldUserConnectToCNServer } from '@/store/selectors';
import { hasAppleSignIn } from '@/utils/platform/social';

/** The other services that sign in here: in China neither Facebook nor Google. */
export function SocialSignIn({ run }: { run: (task: Task) => unknown }) {
  const isGlobal = !useAppSelector(shouldUserConnectToCNServer);
  const isWXInstalled = useAppSelector(state => state.common.isWXInstalled);

  return (
    <View style={styles.row}>
      {isGlobal ? <RoundSocialMediaButton socialMedia="facebook" onPress={() => run(signInWithFB())} /> : null}
      {isGlobal ? <RoundSocialMediaButton socialMedia="googlePlus" onPress={() => run(signInWithGoogle())} /> : null}
      {isWXInstalled ? <RoundSocialMediaButton socialMedia="weChat" onPress={() => run(signInWithWeChat())} /> : null}
      {hasAppleSignIn ? <RoundSocialMediaButton socialMedia="apple" onPress={() => run(signInWithApple())} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s, minHeight: 50 } });
