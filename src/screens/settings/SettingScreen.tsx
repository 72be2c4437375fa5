import { Screen } from '@/components/Screen';
import { SectionList } from '@/components/SectionList';
import { labels } from '@/i18n/labels';
import { open } from '@/utils/navigation';

export function SettingScreen() {
  return (
    <Screen title={labels.settings}>
      <SectionList sections={[[{ title: labels.advancedAudioSetting, icon: 'settings-voice', onPress: () => open('jitsiAudioSettingScreen') }]]} />
    </Screen>
  );
}
