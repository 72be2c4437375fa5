import { CollapsibleCard } from '@/components/list/CollapsibleCard';
import { LinkedText } from '@/components/content/LinkedText';
import { Screen } from '@/components/screen/Screen';
import type { SceneProps } from '@/utils/navigation';

/** Questions that unfold to their answers. */
export const FaqAccordionScreen = ({ route: { params } }: SceneProps<'fAQAccordionScreen'>) => (
  <Screen title={params.centerLabel}>
    {params.dataArray.map(({ title, content }, place) => (
      <CollapsibleCard key={place} title={title} isOpenAtFirst={place === 0}>
        <LinkedText text={content} />
      </CollapsibleCard>
    ))}
  </Screen>
);
