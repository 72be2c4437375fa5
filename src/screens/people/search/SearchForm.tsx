import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { launchAdminChatRoomScreen } from '@/actions/help';
import {
  awaitSearchCriteria,
  changeSavedSearchCriteriaState,
  getSearchCriteria,
  limitsOf,
  resetSavedSearchCriteriaState,
  searchByCriteria,
  switchToSearch,
} from '@/actions/people/findTeacherByCriteria';
import { Badge } from '@/components/basics/Badge';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { LabelledInput } from '@/components/form/LabelledInput';
import { RadioGroupWithLabel } from '@/components/form/RadioGroupWithLabel';
import { LinkGroups } from '@/components/list/LinkGroups';
import { Header, HeaderButton } from '@/components/screen/Header';
import { Page } from '@/components/screen/Page';
import { useCurrency } from '@/components/wallet/useCurrency';
import { OptionSheet } from '@/components/window/OptionSheet';
import type { Opening } from '@/components/window/useOpening';
import { COLOR, space } from '@/constants/theme';
import { ANY } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { formatRateLimit } from '@/utils/money/money';
import { open } from '@/utils/navigation';
import { nameOf } from './nameOf';

/** What kind of teacher somebody looks for. */
export function SearchForm({ onBack }: { onBack?: () => void }) {
  const dispatch = useAppDispatch();
  const criteria = useAppSelector(state => state.findTeacher.savedSearchCriteria);
  const { gender, languages, subjects, regions, hourlyRate, keyword, foundBy } = criteria;
  const rates = useAppSelector(state => state.findTeacher.searchCriteria?.hourlyRate);
  const currencyCode = useCurrency();
  const rateSheet = useRef<Opening>(null);
  useEffect(() => {
    void dispatch(getSearchCriteria());
  }, [dispatch]);

  const chooseRate = async () => {
    if (rates || (await dispatch(awaitSearchCriteria()))) rateSheet.current?.open();
  };
  const search = () => void dispatch(searchByCriteria());
  const rateLabel = (rate: number | string) => (rate === ANY ? labels.any : formatRateLimit(rate, currencyCode));

  return (
    <>
      <Header
        title={labels.searchCriteria}
        onBack={onBack}
        left={
          foundBy ? (
            <HeaderButton icon="close" title={labels.close} onPress={() => dispatch(switchToSearch(false))} />
          ) : onBack ? undefined : null
        }
        right={
          <HeaderButton
            title={labels.reset}
            onPress={() => dispatch(resetSavedSearchCriteriaState())}
            isDisabled={!limitsOf(criteria).length}
            canRepeat
          />
        }
      />
      <Page
        action={<Button icon="search" title={labels.search} onPress={search} canRepeat />}
        onSubmit={search}
        style={styles.form}
      >
        <RadioGroupWithLabel
          label={labels.gender}
          options={[
            { key: 0, label: labels.male },
            { key: 1, label: labels.female },
            { key: 2, label: labels.any },
          ]}
          value={gender}
          onChange={value => dispatch(changeSavedSearchCriteriaState({ prop: 'gender', value }))}
        />
        <LinkGroups
          groups={[
            [
              {
                picture: 'translate',
                title: labels.spokenLanguage,
                ...choiceOf(languages),
                onPress: () => open('editLanguageCriteriaScreen', { selected: languages }),
              },
              {
                picture: 'music-note',
                title: labels.subjects,
                ...choiceOf(subjects),
                onPress: () => open('editSubjectCriteriaScreen', { selected: subjects }),
              },
              {
                picture: 'place',
                title: labels.region,
                ...choiceOf(regions),
                onPress: () => open('editRegionCriteriaScreen', { selected: regions }),
              },
              {
                picture: 'payments',
                title: labels.hourlyRate,
                value: <Text kind="note">{rateLabel(hourlyRate)}</Text>,
                onPress: chooseRate,
              },
            ],
          ]}
        />
        <LabelledInput
          label={labels.keyword}
          placeholder={labels.keywordExamples}
          value={keyword}
          onChange={value => dispatch(changeSavedSearchCriteriaState({ prop: 'keyword', value }))}
          maxLength={99}
          hasCounter
          canClear
          returnKeyType="search"
        />
        <View style={styles.help}>
          <Text kind="note">{messages.moreHelp}</Text>
          <Button
            kind="plain"
            icon="group-add"
            title={labels.teacherRequest}
            onPress={() => open('subjectRequestScreen')}
          />
          <Button kind="plain" icon="forum" title={labels.askAdmin} onPress={launchAdminChatRoomScreen} />
        </View>
      </Page>
      <OptionSheet
        ref={rateSheet}
        title={labels.hourlyRate}
        options={[ANY, ...(rates ?? [])].map(key => ({ key, label: rateLabel(key) }))}
        selectedKey={hourlyRate}
        onSelect={({ key }) => dispatch(changeSavedSearchCriteriaState({ prop: 'hourlyRate', value: key }))}
      />
    </>
  );
}

/** What was chosen of a list, as its row tells it. */
function choiceOf(chosen: typeof ANY | Parameters<typeof nameOf>[0][]) {
  if (chosen === ANY) return { value: <Text kind="note">{labels.any}</Text> };
  const names = chosen.slice(0, SHOWN).map(nameOf);
  if (chosen.length > SHOWN) names.push('…');
  return {
    notes: [
      <View key="chosen" style={styles.chosen}>
        {names.map(name => (
          <Badge key={name} text={name} color={COLOR.SYSTEM_LIGHT_GRAY} />
        ))}
      </View>,
    ],
  };
}

const SHOWN = 3;

const styles = StyleSheet.create({
  // Small phones show all of it.
  form: { gap: space.s },
  chosen: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs },
  help: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', columnGap: space.s },
});
