import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { loginForm, validateAndLoginUser } from '@/actions/account/auth';
import { launchWaiting } from '@/actions/start/launcher';
import { Environment } from '@/api/environment';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { useForm } from '@/components/form/useForm';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Logo } from '@/img/Logo';
import { useAppDispatch } from '@/store';
import { open } from '@/utils/navigation';
import { appVersion } from '@/utils/platform/device';
import { StatusBar } from '@/utils/platform/StatusBar';
import { useUnfinished } from '@/utils/unfinished';
import { EmailInput } from './EmailInput';
import { SocialSignIn } from './SocialSignIn';

/** On a phone of this height all of it is in sight without the room around the logo. */
const SMALLEST = 560;

export function LoginScreen() {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const { field, submit, run, frame, values, isRunning } = useForm(loginForm, validateAndLoginUser);
  useUnfinished(isRunning || Boolean(values.email || values.password));
  useEffect(() => {
    dispatch(launchWaiting());
  }, [dispatch]);

  return (
    <Screen
      {...frame}
      // Nobody is asked about what they have typed.
      hasChanges={false}
      header={null}
      action={
        <>
          <View style={styles.ways}>
            <SocialSignIn run={run} />
            <Button title={labels.login.toUpperCase()} onPress={submit} canRepeat style={styles.login} />
          </View>
          <Button kind="outline" title={labels.register.toUpperCase()} onPress={() => open('quickRegisterScreen')} />
        </>
      }
      style={{ paddingTop: top + Math.max(space.m, (height - SMALLEST) * 0.4) }}
    >
      <StatusBar barStyle="dark-content" />
      <View style={[styles.version, { top: top + space.s }]}>
        <Text kind="caption">v{appVersion}</Text>
        {Environment.environment === 'dev' ? <Text kind="caption">DEV</Text> : null}
      </View>
      <View style={styles.logo}>
        <Logo size={Math.min(180, 72 + (height - SMALLEST) * 0.28)} withName />
      </View>
      <EmailInput
        {...field('email')}
        placeholder={labels.email.toUpperCase()}
        aria-label={labels.email}
        autoComplete="username"
      />
      <LabelledInput
        {...field('password')}
        placeholder={labels.password.toUpperCase()}
        aria-label={labels.password}
        autoComplete="current-password"
        isSecret
      />
      <Button
        kind="plain"
        color={COLOR.QUIET_TEXT}
        title={labels.forgotYourPassword.toUpperCase()}
        onPress={() => open('resetPasswordScreen')}
        style={styles.forgotten}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  version: { position: 'absolute', right: space.m, alignItems: 'flex-end' },
  logo: { alignItems: 'center', marginBottom: space.m },
  ways: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.m, marginBottom: space.s },
  login: { flexGrow: 1 },
  forgotten: { alignSelf: 'flex-end' },
});
