import { useEffect, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { SplashLogo } from '@/screens/start/SplashLogo';
import { loadPart } from '@/utils/loadPart';
import { splashTime } from '@/utils/splashTime';

const loadShell = () => loadPart(() => import('./AppShell'));

/** Shows the splash at once; everything else loads behind it. */
export function AppRoot() {
  const [Shell, setShell] = useState<ComponentType>();

  useEffect(() => {
    const load = () => loadShell().then(({ AppShell }) => setShell(() => AppShell));
    void splashTime();
    // The splash is drawn first.
    requestAnimationFrame(() => setTimeout(load));
  }, []);

  return (
    <View role="main" style={styles.whole}>
      {Shell ? <Shell /> : <SplashLogo />}
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
