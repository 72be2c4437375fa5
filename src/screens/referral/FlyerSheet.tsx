import type { ComponentRef, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, fontSize, radius, space } from '@/constants/theme';
import { messages } from '@/i18n/messages';
import { useAppSelector } from '@/store';
import { CapturedPicture } from '@/utils/platform/CapturedPicture';
import { Text } from '@/components/basics/Text';

type FlyerSheetProps = {
  /** For taking its picture. */
  ref: Ref<ComponentRef<typeof View>>;
  fileUrl: string;
  width: number;
  height: number;
  /** The picture is there, or won't come. */
  onLoaded: () => void;
};

/** At this width the texts have the size of others. They keep their place in the picture on every phone. */
const WIDTH = 264;

/** A flyer with the user's referral code on it. */
export function FlyerSheet({ ref, fileUrl, width, height, onLoaded }: FlyerSheetProps) {
  const { code, flyerTitleFrom, flyerTitleTo } = useAppSelector(state => state.user.referralCode);
  const scale = width / WIDTH;
  const sizeOf = (size: number, lineHeight: number) => ({ fontSize: size * scale, lineHeight: lineHeight * scale });
  return (
    <View ref={ref} collapsable={false} style={[styles.sheet, { width, height }]}>
      <CapturedPicture uri={fileUrl} onLoaded={onLoaded} />
      <Text allowFontScaling={false} style={[styles.banner, sizeOf(fontSize.small, 20), { padding: space.s * scale }]}>
        {flyerTitleFrom || messages.flyerTitleFrom}{' '}
        <Text kind="strong" allowFontScaling={false} style={[styles.code, sizeOf(fontSize.body, 20)]}>
          {code}
        </Text>{' '}
        {flyerTitleTo || messages.flyerTitleTo}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    justifyContent: 'flex-end',
    borderRadius: radius.m,
    overflow: 'hidden',
    backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY,
  },
  banner: { textAlign: 'center', color: COLOR.WHITE, backgroundColor: COLOR.LUMARIS_RED },
  code: { color: COLOR.WHITE },
});
