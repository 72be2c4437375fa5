import { StyleSheet, View } from 'react-native';
import storage from '@react-native-async-storage/async-storage/package.json';
import icons from '@expo/vector-icons/package.json';
import video from 'expo-video/package.json';
import native from 'react-native/package.json';
import { writeIssueReport } from '@/actions/help';
import { getEndpointUrlWithLang } from '@/api/client';
import { Button } from '@/components/basics/Button';
import { LinkGroups } from '@/components/list/LinkGroups';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { openURL } from '@/utils/platform/links';

type Package = { version: string; license: string };
/** All others have the licence of the heading. */
const ofPackage = ({ version, license }: Package) => `v${version} (${license})`;

const libraries: [name: string, version: string, link: string][] = [
  ['Apache', 'v2.0', 'https://www.apache.org/licenses/LICENSE-2.0'],
  ['Jitsi Meet', 'v2.1.0', 'https://github.com/jitsi/jitsi-meet'],
  ['Async Storage', ofPackage(storage), 'https://github.com/react-native-async-storage/async-storage'],
  ['Material Icons', 'by Google', 'https://fonts.google.com/icons'],
  ['Expo Video', ofPackage(video), 'https://github.com/expo/expo'],
  ['React Native', ofPackage(native), 'https://reactnative.dev'],
  ['Expo Vector Icons', ofPackage(icons), 'https://icons.expo.fyi'],
];

/** What the app is made with, the terms, and a way to tell of a fault. */
export const AcknowledgementScreen = () => (
  <Screen title={labels.licenses}>
    <View style={styles.line}>
      <Text>{labels.bugReport.trim()}</Text>
      <Button kind="outline" icon="mail" title={labels.feedback} color={COLOR.LUMARIS_RED} onPress={writeIssueReport} />
    </View>
    <Text>
      {labels.agreeTC}
      <Text kind="link" role="link" onPress={() => openURL(getEndpointUrlWithLang('terms'))}>
        {labels.theTerms}
      </Text>
    </Text>
    <Text kind="strong">{labels.libraries}</Text>
    <LinkGroups
      groups={[
        libraries.map(([name, version, link]) => ({
          role: 'link' as const,
          title: `${name} ${version}`,
          notes: [
            <Text key={link} kind="link">
              {link}
            </Text>,
          ],
          leadsOn: false,
          onPress: () => void openURL(link),
        })),
      ]}
    />
  </Screen>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s },
});
