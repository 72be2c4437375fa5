import { useEffect } from 'react';
import {
  getMusicLibraryGrades,
  getMusicLibraryInstruments,
  getMusicLibraryMusicTypes,
  musicSearchForm,
} from '@/actions/exam/musicLibrary';
import { CheckBoxWithText } from '@/components/form/CheckBoxWithText';
import { ImageRadioGroupWithLabel } from './ImageRadioGroupWithLabel';
import { PickerWithLabel } from '@/components/form/PickerWithLabel';
import { useFields } from '@/components/form/useFields';
import { Await } from '@/components/screen/Await';
import { labels } from '@/i18n/labels';
import { useAppDispatch } from '@/store';

/** Instrument, grade and type of the music that is searched for. */
export function InstrumentFields() {
  const dispatch = useAppDispatch();
  const { values, change, choice } = useFields(musicSearchForm);
  const { instruments, instrumentId, grades, gradeId, musicTypes, hasRecommended, isRecommendedChecked } = values;
  const grade = choice('gradeId');
  useEffect(() => {
    void dispatch(getMusicLibraryGrades());
  }, [dispatch]);

  return (
    <Await isThere={instruments.length > 0} load={() => dispatch(getMusicLibraryInstruments())}>
      <ImageRadioGroupWithLabel
        label={labels.instrument}
        isRequired
        options={instruments.map(({ id, label, source }) => ({ key: id, label, image: source }))}
        value={instrumentId ?? undefined}
        onChange={id => {
          change('instrumentId', id);
          void dispatch(getMusicLibraryMusicTypes());
        }}
      />
      <PickerWithLabel
        {...grade}
        label={labels.grade}
        isRequired
        options={grades}
        placeholder={labels.selectGrade}
        onChange={id => {
          grade.onChange(id);
          void dispatch(getMusicLibraryMusicTypes());
        }}
        onEmpty={() => dispatch(getMusicLibraryGrades())}
      />
      {hasRecommended ? (
        <CheckBoxWithText
          label={labels.vmxRecommendedPieces}
          value={isRecommendedChecked}
          onChange={value => change('isRecommendedChecked', value)}
        />
      ) : null}
      {hasRecommended && isRecommendedChecked ? null : (
        <PickerWithLabel
          {...choice('musicTypeId')}
          label={labels.musicType}
          isRequired
          options={musicTypes}
          placeholder={labels.selectMusicType}
          onEmpty={() => dispatch(gradeId === null ? musicSearchForm.check('gradeId') : getMusicLibraryMusicTypes())}
        />
      )}
    </Await>
  );
}
