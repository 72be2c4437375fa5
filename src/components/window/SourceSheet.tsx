import { useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Spinner } from '@/components/basics/Spinner';
import { Button } from '@/components/basics/Button';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Modal } from './Modal';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import type { OpeningProps } from './useOpening';

/** What `onPress` promises shows as waiting until it is there: a phone may have to load a long video first. */
type Source = { label: string; picture: IconName | ReactElement; onPress: () => void | Promise<void> };

type SourceSheetProps = OpeningProps & {
  sources: Source[];
  /** Every press counts, also a quick second one. */
  canRepeat?: boolean;
};

/** Asks where a file comes from: camera, album and the like. Its owner closes it once there is a file. */
export function SourceSheet({ sources, canRepeat = false, ...opening }: SourceSheetProps) {
  const Area = canRepeat ? Touchable : TouchableOpacityDebounce;
  const [awaited, setAwaited] = useState('');
  const ask = async ({ label, onPress }: Source) => {
    setAwaited(label);
    await onPress();
    setAwaited('');
  };
  return (
    <Modal {...opening} kind="sheet" isLocked canScroll={false}>
      {close => (
        <>
          <View style={styles.tiles}>
            {sources.map(source => {
              const { label, picture } = source;
              return (
                <Area key={label} onPress={() => void ask(source)} style={styles.tile}>
                  <View style={styles.picture}>
                    {label === awaited ? (
                      <Spinner color={COLOR.QUIET_TEXT} />
                    ) : typeof picture === 'string' ? (
                      <Icon name={picture} size={32} />
                    ) : (
                      picture
                    )}
                  </View>
                  <Text kind="small" style={styles.label}>
                    {label}
                  </Text>
                </Area>
              );
            })}
          </View>
          <Button kind="plain" title={labels.cancel} onPress={close} canRepeat style={styles.cancel} />
        </>
      )}
    </Modal>
  );
}

const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: space.m,
    paddingHorizontal: space.m,
    paddingBottom: space.l,
  },
  tile: { flex: 1, maxWidth: 140, alignItems: 'center', gap: space.s },
  picture: {
    width: 72,
    height: 72,
    borderRadius: radius.l,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY,
  },
  label: { textAlign: 'center' },
  cancel: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: COLOR.SYSTEM_MID_GRAY, borderRadius: 0 },
});
