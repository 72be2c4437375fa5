import * as api from '@/api/lessonSession';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { lessonSession } from '@/reducers/lessonSession';
import { loader, wait } from '@/actions/request';
import { endWith, result, task } from '@/actions/results';

export const { resetJitsiConfigState, updateJitsiConfigIndividualSetting, updateJitsiConfigState } =
  lessonSession.actions;

const latest = loader();
/** How the user sounds in calls. */
export const getJitsiConfigurations = () =>
  latest(api.getJitsiConfigs, ({ jitsiSettingDetails, jitsiSettings, jitsiPresets }, dispatch) => {
    dispatch(updateJitsiConfigState({ prop: 'settingDetails', value: jitsiSettingDetails }));
    dispatch(updateJitsiConfigState({ prop: 'settings', value: jitsiSettings }));
    dispatch(updateJitsiConfigState({ prop: 'presets', value: jitsiPresets }));
  });

export const saveJitsiConfigurations = () =>
  task(async (dispatch, getState) => {
    const { settings } = getState().lessonSession.jitsiConfig;
    await dispatch(wait(api.saveJitsiConfigs({ settings }))).catch(endWith(labels.error, messages.somethingWrong));
    dispatch(updateJitsiConfigState({ prop: 'isChanged', value: false }));
    return result('success', labels.success, messages.settingsSavedSuccessfully);
  });
