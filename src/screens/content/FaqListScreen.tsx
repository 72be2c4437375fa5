import { getFrequentlyAskedQuestions } from '@/actions/common';
import { Await } from '@/components/screen/Await';
import { LinkGroups } from '@/components/list/LinkGroups';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { open } from '@/utils/navigation';

/** What people often ask, by subject. */
export function FaqListScreen() {
  const dispatch = useAppDispatch();
  const faqs = useAppSelector(state => state.common.faqs);
  return (
    <Screen title={labels.faq}>
      <Await isThere={faqs.length > 0} load={() => dispatch(getFrequentlyAskedQuestions())}>
        <Text kind="note">{labels.categories}</Text>
        <LinkGroups
          groups={[
            faqs.map(({ section, data }) => ({
              title: section,
              onPress: () => open('fAQAccordionScreen', { centerLabel: section, dataArray: data }),
            })),
          ]}
        />
      </Await>
    </Screen>
  );
}
