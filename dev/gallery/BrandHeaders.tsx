import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { HomeHeader } from '@/screens/home/HomeHeader';
import { LogoHeader } from '@/components/screen/LogoHeader';
import { StaffHeader } from '@/screens/staff/StaffHeader';
import { labels } from '@/i18n/labels';
import { user } from '@/reducers/user';
import { useAppDispatch } from '@/store';
import { startNavigation } from '@/utils/navigation';

startNavigation(() => true);

const roles = [['Student'], ['Teacher'], ['Teacher', 'Admin'], ['Student', 'Support']];
const log = (text: string) => () => console.log(text);

export function BrandHeaders() {
  const dispatch = useAppDispatch();
  const [vmxRole, setRole] = useState(roles[0]);
  const [hasNews, setNews] = useState(false);
  const [basic, setBasic] = useState(0);
  useEffect(() => {
    dispatch(user.actions.setUserProfile({ id: 2, email: '', firstName: 'Mia', lastName: 'Chen', vmxRole, basic }));
  }, [dispatch, vmxRole, basic]);

  return (
    <ScrollView contentContainerStyle={{ gap: 24 }}>
      <HomeHeader
        onMenu={log('menu')}
        onNotifications={log('notifications')}
        hasNewNotification={hasNews}
        onLoginAsAdmin={log('admin')}
        onLoginAsSupport={log('support')}
      />
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
        {roles.map(each => (
          <Button key={String(each)} kind="outline" title={each.join(' + ')} onPress={() => setRole(each)} canRepeat />
        ))}
        <Button kind="outline" title={`new: ${hasNews}`} onPress={() => setNews(!hasNews)} canRepeat />
        <Button kind="outline" title={`basic: ${basic}`} onPress={() => setBasic(1 - basic)} canRepeat />
      </View>
      <StaffHeader
        role="admin"
        onMenu={log('menu')}
        onNotifications={log('notifications')}
        hasNewNotification={hasNews}
        onSwitchBack={log('back')}
      />
      <StaffHeader
        role="support"
        onMenu={log('menu')}
        onNotifications={log('notifications')}
        hasNewNotification={!hasNews}
        onSwitchBack={log('back')}
      />
      <LogoHeader />
      <LogoHeader title={labels.searchResult} />
    </ScrollView>
  );
}
