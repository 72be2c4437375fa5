import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  getJitsiConfigurations,
  resetJitsiConfigState,
  saveJitsiConfigurations,
  updateJitsiConfigIndividualSetting,
  updateJitsiConfigState,
} from '@/actions/room/audioSettings';
import { Button } from '@/components/basics/Button';
import { Switch } from '@/components/form/Switch';
import { useTask } from '@/components/form/useTask';
import { LinkGroups } from '@/components/list/LinkGroups';
import { SectionHeader } from '@/components/list/SectionHeader';
import { Await } from '@/components/screen/Await';
import { Screen } from '@/components/screen/Screen';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { back } from '@/utils/navigation';

/** How the user sounds in calls: teachers of singing need other settings than those who mostly talk. */
export function JitsiAudioSettingScreen() {
  const dispatch = useAppDispatch();
  const { settingDetails, settings, presets, isChanged } = useAppSelector(state => state.lessonSession.jitsiConfig);
  const { run, frame } = useTask(back);
  useEffect(
    () => () => {
      dispatch(resetJitsiConfigState());
    },
    [dispatch],
  );
  const choose = (value: typeof settings) => {
    dispatch(updateJitsiConfigState({ prop: 'settings', value }));
    dispatch(updateJitsiConfigState({ prop: 'isChanged', value: true }));
  };
  return (
    <Screen
      {...frame}
      title={labels.advancedAudioSetting}
      hasChanges={isChanged}
      action={isChanged ? <Button title={labels.save} onPress={() => void run(saveJitsiConfigurations())} /> : null}
    >
      <Await isThere={settingDetails.length > 0} load={() => dispatch(getJitsiConfigurations())}>
        {presets.length ? (
          <>
            <SectionHeader title={labels.presets} />
            <View style={styles.presets}>
              {presets.map(preset => (
                <Button
                  key={preset.label}
                  kind="outline"
                  title={preset.label}
                  canRepeat
                  onPress={() => choose(preset.settings)}
                />
              ))}
            </View>
          </>
        ) : null}
        <LinkGroups
          groups={[
            settingDetails.map(({ key, title, desc, inverted }) => {
              const isSet = settings[key] ?? false;
              return {
                title,
                notes: [desc],
                controls: (
                  <Switch
                    label={title}
                    value={inverted ? !isSet : isSet}
                    onChange={() => dispatch(updateJitsiConfigIndividualSetting({ prop: key, value: !isSet }))}
                  />
                ),
              };
            }),
          ]}
        />
      </Await>
    </Screen>
  );
}

const styles = StyleSheet.create({ presets: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s } });
