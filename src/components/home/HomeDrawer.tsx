import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logoutUser } from '@/actions/account/session';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { Logo } from '@/img/Logo';
import { useAppDispatch } from '@/store';
import { confirm } from '@/utils/confirm';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Modal } from '@/components/window/Modal';
import { Text } from '@/components/basics/Text';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import type { OpeningProps } from '@/components/window/useOpening';

type Row = { icon: IconName; label: string; onPress: () => void };

type HomeDrawerProps = OpeningProps & {
  rows?: readonly Row[];
  side?: 'left' | 'right';
  /** In place of the platform's. */
  logo?: ReactNode;
  /** Behind the logo. */
  color?: string;
};

/** The menu beside a home. Its last row signs out, after a question. */
export function HomeDrawer({ rows = [], side = 'left', logo, color = COLOR.WHITE, ...opening }: HomeDrawerProps) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const askToLeave = () => confirm(labels.logout, messages.logoutConfirmation, () => dispatch(logoutUser()));
  const all = [...rows, { icon: 'logout', label: labels.logout, onPress: askToLeave } satisfies Row];

  return (
    <Modal {...opening} kind="drawer" side={side} title={labels.menu} style={styles.drawer}>
      {close => (
        <>
          <View style={[styles.logo, { backgroundColor: color, paddingTop: insets.top }]}>
            {logo ?? <Logo size={44} withName="beside" />}
          </View>
          <ScrollView
            alwaysBounceVertical={false}
            contentContainerStyle={{
              paddingLeft: side === 'left' ? insets.left : 0,
              paddingRight: side === 'right' ? insets.right : 0,
              paddingBottom: insets.bottom,
            }}
          >
            {all.map(({ icon, label, onPress }) => (
              <TouchableOpacityDebounce
                key={label}
                onPress={() => {
                  close();
                  onPress();
                }}
                style={styles.row}
              >
                <Icon name={icon} color={COLOR.WHITE} />
                <Text style={styles.label}>{label}</Text>
              </TouchableOpacityDebounce>
            ))}
          </ScrollView>
        </>
      )}
    </Modal>
  );
}

const styles = StyleSheet.create({
  drawer: { backgroundColor: COLOR.LIGHT_BLACK },
  logo: { minHeight: 152, alignItems: 'center', justifyContent: 'center' },
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_GRAY,
  },
  label: { flex: 1, color: COLOR.WHITE },
});
