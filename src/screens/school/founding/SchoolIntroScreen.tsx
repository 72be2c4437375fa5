import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getManagingSchools, openManagedSchool, registerSchool } from '@/actions/school/managedSchools';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { Carousel } from '@/components/list/Carousel';
import { Screen } from '@/components/screen/Screen';
import { COLOR, pictureSize, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { AvatarPicture } from '@/img/AvatarPicture';
import { useAppDispatch, useAppSelector } from '@/store';
import type { SceneProps } from '@/utils/navigation';
import { schoolColors } from './schoolColors';

/** Leads students to the search for a school. */
export const StudentSchoolIntroScreen = ({ route: { params } }: SceneProps<'schoolIntroScreen'>) => (
  <Intro>
    <Text kind="subtitle" style={styles.text}>
      {messages.studentJoinSchoolInfo}
    </Text>
    <Schools />
    <Button title={labels.searchForSchool} onPress={params.onJoinSchoolPress} />
  </Intro>
);

const reasons = [messages.doYouOwnASchool, messages.searchForSchool];

/** Leads teachers to their own school, or lets them register or find one. */
export function TeacherSchoolIntroScreen({ route: { params } }: SceneProps<'schoolIntroScreen'>) {
  const dispatch = useAppDispatch();
  const runsSchool = useAppSelector(state => state.organisation.managingSchools.length > 0);
  useEffect(() => {
    void dispatch(getManagingSchools());
  }, [dispatch]);

  return (
    <Intro>
      <Carousel
        data={reasons}
        keyExtractor={text => text}
        renderItem={text => <Reason text={text} />}
        style={styles.reasons}
      />
      <Schools />
      {runsSchool ? (
        <Button title={labels.manageMySchoolOrg} onPress={() => dispatch(openManagedSchool())} />
      ) : (
        <View style={styles.ways}>
          <Button title={labels.registerMySchoolOrg} onPress={() => dispatch(registerSchool())} />
          <Button kind="outline" title={labels.searchForSchool} onPress={params.onJoinSchoolPress} />
        </View>
      )}
    </Intro>
  );
}

const Intro = ({ children }: { children: ReactNode }) => (
  <Screen title={labels.schoolOrg} style={styles.page}>
    {children}
  </Screen>
);

const Reason = ({ text }: { text: string }) => (
  <View style={styles.reason}>
    <Text kind="subtitle" maxFontSizeMultiplier={1.2} style={styles.text}>
      {text}
    </Text>
  </View>
);

const Schools = () => (
  <View aria-hidden style={styles.schools}>
    {schoolColors.map(color => (
      <AvatarPicture key={color} of="school" size={pictureSize.l} color={color} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { justifyContent: 'center', gap: space.xl },
  reasons: { flexGrow: 0, height: 260 },
  reason: {
    flexGrow: 1,
    maxHeight: 260,
    justifyContent: 'center',
    padding: space.xl,
    borderRadius: radius.l,
    backgroundColor: COLOR.WHITE,
  },
  text: { textAlign: 'center' },
  schools: { flexDirection: 'row', justifyContent: 'space-evenly' },
  ways: { gap: space.m },
});
