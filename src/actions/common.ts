import * as api from '@/api/startUp';
import { getTeachLocations } from '@/api/registration';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { common, type Listed } from '@/reducers/common';
import { confirm } from '@/utils/confirm';
import { back, currentScene } from '@/utils/navigation';
import { getDeviceInfo, isTablet } from '@/utils/platform/device';
import { load, request } from './request';

export const {
  openDrawer,
  closeDrawer,
  appStartsLoading,
  appDoneLoading,
  loadAnew,
  updateCommonStates,
  logoutUserSuccess,
} = common.actions;

type Unsaved = {
  hasChanges?: boolean;
  /** They are edits of what stays as it was. */
  isEdit?: boolean;
  leave?: () => void;
};

/** Leaves the scene, but asks first when that would lose changes. */
export const checkForUnsavedData = ({ hasChanges, isEdit = false, leave = back }: Unsaved) => {
  if (!hasChanges) return leave();
  // iPhones ask twice after two quick presses. The second answer mustn't close the scene below.
  const scene = currentScene();
  confirm(
    isEdit ? '' : labels.unsavedChanges,
    isEdit ? messages.exitEdit : messages.unsavedChangesWillBeLost,
    () => {
      if (currentScene() === scene) leave();
    },
    { yes: labels.exit, isDestructive: true },
  );
};

/** Records with the key and the label that the pickers show. */
const listed = <Entry extends { id: number | string }>(
  entries: Entry[],
  labelOf: (entry: Entry) => string,
): Listed<Entry>[] => entries.map(entry => ({ ...entry, key: entry.id, label: labelOf(entry) }));

export const getCountryList = () =>
  load(async dispatch => {
    const { countries } = await api.getCountries();
    dispatch(updateCommonStates({ prop: 'countries', value: listed(countries, ({ country }) => country) }));
  });

export const getTeachLocationList = () =>
  load(async dispatch => {
    const { teachLocations } = await getTeachLocations();
    dispatch(updateCommonStates({ prop: 'institutionTypes', value: teachLocations }));
  });

export const getInstrumentList = () =>
  request(null, async dispatch => {
    const { instruments } = await api.getInstruments();
    dispatch(
      updateCommonStates({ prop: 'instruments', value: listed(instruments, ({ instrumentName }) => instrumentName) }),
    );
  });

export const getGradeAboveList = ({ instrumentId, studentId }: { instrumentId: number; studentId?: number | null }) =>
  request(null, async dispatch => {
    const { grades } = await api.getGradesAbove({ instrumentId, studentId });
    dispatch(updateCommonStates({ prop: 'gradesAbove', value: listed(grades, ({ gradeName }) => gradeName) }));
  });

export const getGradesList = () =>
  request(null, async dispatch => {
    const { grades } = await api.getGrades();
    dispatch(updateCommonStates({ prop: 'grades', value: listed(grades, ({ gradeName }) => gradeName) }));
  });

export const getFrequentlyAskedQuestions = () =>
  load(async dispatch => {
    const { faq } = await api.getFaq();
    dispatch(updateCommonStates({ prop: 'faqs', value: faq }));
  });

export const retrieveDeviceInfo = () => updateCommonStates({ prop: 'deviceInfo', value: getDeviceInfo() });

export const getBannerSources = () =>
  load(async dispatch => {
    const { banners } = await api.getBanners({ deviceType: isTablet() ? 1 : 2 });
    dispatch(updateCommonStates({ prop: 'banners', value: banners }));
  });
