import { LinkGroups } from '@/components/LinkGroups';
import { Screen } from '@/components/Screen';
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
              icon: 'settings-voice',
              onPress: () => open('jitsiAudioSettingScreen'),
            },
          ],
        ]}
      />
    </Screen>
  );
}
