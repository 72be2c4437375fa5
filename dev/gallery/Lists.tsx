import { useState } from 'react';
import { FloatingMenu } from '@/components/list/FloatingMenu';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { labels } from '@/i18n/labels';

const pause = (time: number) =>
  new Promise(resolve => {
    setTimeout(resolve, time);
  });

export function Lists() {
  const [items, setItems] = useState<string[]>([]);
  const [hasFailed, setFailed] = useState(false);
  const load = async (page: number) => {
    await pause(600);
    if (page === 3 && !hasFailed) {
      setFailed(true);
      return false;
    }
    setItems(page === 1 ? entries(1) : [...items, ...entries(page)]);
  };
  return (
    <Screen title={labels.txnHistory} canScroll={false}>
      <FloatingMenu options={[{ key: 'add', icon: 'add', label: labels.deposit, onSelect: () => load(1) }]}>
        <PagedList
          data={items}
          load={load}
          maxPage={4}
          emptyText={labels.noRecordFound}
          renderItem={({ item }) => <Text style={{ padding: 16 }}>{item}</Text>}
        />
      </FloatingMenu>
    </Screen>
  );
}

const entries = (page: number) => Array.from({ length: 20 }, (_, place) => `${page} / ${place + 1}`);
