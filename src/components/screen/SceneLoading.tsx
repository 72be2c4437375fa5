import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';

/** Fills the screen while a scene's code arrives. A short wait shows nothing. */
export function SceneLoading() {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), 200);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.screen}>
      {isLong ? (
        <ActivityIndicator size="large" color={COLOR.LUMARIS_RED} role="progressbar" aria-label={labels.loading} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY },
});
