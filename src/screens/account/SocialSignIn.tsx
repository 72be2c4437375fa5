import { StyleSheet, View } from 'react-native';
import { signInWithApple, signInWithFB, signInWithGoogle, signInWithWeChat } from '@/actions/account/auth';
import { RoundSocialMediaButton } from '@/components/account/RoundSocialMediaButton';
import { space } from '@/constants/theme';
import { useAppDispatch, useAppSelector } from '@/store';
import { shouldUserConnectToCNServer } from '@/store/selectors';
import { hasAppleSignIn } from '@/utils/platform/social';

/** The other services that sign in here: in China neither Facebook nor Google. */
export function SocialSignIn() {
  const dispatch = useAppDispatch();
  const isGlobal = !useAppSelector(shouldUserConnectToCNServer);
  const isWXInstalled = useAppSelector(state => state.common.isWXInstalled);

  return (
    <View style={styles.row}>
      {isGlobal ? <RoundSocialMediaButton socialMedia="facebook" onPress={() => dispatch(signInWithFB())} /> : null}
      {isGlobal ? (
        <RoundSocialMediaButton socialMedia="googlePlus" onPress={() => dispatch(signInWithGoogle())} />
      ) : null}
      {isWXInstalled ? (
        <RoundSocialMediaButton socialMedia="weChat" onPress={() => dispatch(signInWithWeChat())} />
      ) : null}
      {hasAppleSignIn ? (
        <RoundSocialMediaButton socialMedia="apple" onPress={() => dispatch(signInWithApple())} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s, minHeight: 50 } });
