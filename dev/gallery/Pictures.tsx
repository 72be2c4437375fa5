import { View } from 'react-native';
import { Screen } from '@/components/screen/Screen';
import { AlertSign } from '@/img/AlertSign';
import { Astronaut } from '@/img/Astronaut';
import { AvatarPicture } from '@/img/AvatarPicture';
import { EmptyPicture } from '@/img/EmptyPicture';
import { IntroPicture } from '@/img/IntroPicture';
import { LevelBadge } from '@/img/LevelBadge';
import { LoginBackground } from '@/img/LoginBackground';
import { Logo } from '@/img/Logo';
import { PaymentMark } from '@/img/PaymentMark';
import { PeoplePicture } from '@/img/PeoplePicture';
import { Planet } from '@/img/Planet';
import { COLOR } from '@/constants/theme';

const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const;

export function Pictures() {
  return (
    <Screen title="LUMARIS">
      <View style={row}>
        <Logo size={16} />
        <Logo size={24} />
        <Logo />
        <Logo size={28} withName="beside" />
        <Logo size={176} withName />
      </View>
      <View style={[row, { padding: 12, backgroundColor: COLOR.LUMARIS_RED }]}>
        <Logo size={24} color={COLOR.WHITE} />
        <Logo size={32} withName="beside" color={COLOR.WHITE} />
      </View>
      <View style={row}>
        {Array.from({ length: 14 }, (_, level) => (
          <LevelBadge key={level} level={level} />
        ))}
      </View>
      <View style={row}>
        {(['success', 'error', 'alert'] as const).map(mode => (
          <AlertSign key={mode} mode={mode} />
        ))}
      </View>
      <View style={row}>
        {(['card', 'paypal', 'alipay', 'wechatpay', 'bank'] as const).map(method => (
          <PaymentMark key={method} method={method} />
        ))}
      </View>
      <View style={row}>
        <AvatarPicture />
        <AvatarPicture of="school" />
        <AvatarPicture of="school" color={COLOR.COBALT_BLUE} />
        <EmptyPicture />
      </View>
      <View style={row}>
        {(['student', 'teacher', 'support', 'team'] as const).map(kind => (
          <PeoplePicture key={kind} kind={kind} />
        ))}
      </View>
      <View style={[row, { backgroundColor: '#1a1a24' }]}>
        <Astronaut holds="cable" />
        <Astronaut holds="trumpet" />
        <Planet size={100} />
      </View>
      <View style={{ height: 640 }}>
        <IntroPicture purpose="learning" />
      </View>
      <View style={{ height: 640 }}>
        <IntroPicture purpose="teaching" />
      </View>
      <View style={{ height: 640 }}>
        <LoginBackground />
      </View>
    </Screen>
  );
}
