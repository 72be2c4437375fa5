import { LinkGroups } from '@/components/list/LinkGroups';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { open } from '@/utils/navigation';

export function SettingScreen() {
  return (
    <Screen title={labels.settings}>
      <LinkGroups
        groups={[
          [
            {
              title: labels.advancedAudioSetting,
              picture: 'settings-voice',
              onPress: () => open('jitsiAudioSettingScreen'),
            },
          ],
        ]}
      />
    </Screen>
  );
}
