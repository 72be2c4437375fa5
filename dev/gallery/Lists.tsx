import { useState } from 'react';
import { Avatar } from '@/components/people/Avatar';
import { Badge } from '@/components/basics/Badge';
import { Button } from '@/components/basics/Button';
import { FloatingMenu } from '@/components/list/FloatingMenu';
import { ListRow, type ListRowProps } from '@/components/list/ListRow';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';

import { COLOR } from '@/constants/theme';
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
          renderItem={({ item, index }) => <ListRow {...rows[index % rows.length]} notes={[item]} />}
        />
      </FloatingMenu>
    </Screen>
  );
}

const entries = (page: number) => Array.from({ length: 20 }, (_, place) => `${page} / ${place + 1}`);

const nothing = () => undefined;
const rows: ListRowProps[] = [
  { title: labels.lesson },
  { title: labels.lesson, value: '$45', onPress: nothing },
  { picture: 'music-note', title: labels.lesson, onPress: nothing },
  {
    picture: <Avatar name="Mei Lindqvist" />,
    title: 'Maximiliana Konstantinopolou-Featherstonehaugh',
    value: <Badge text={labels.joined} color={COLOR.GREEN} />,
    onPress: nothing,
  },
  {
    picture: <Avatar name="王小雨" />,
    title: '王小雨',
    onPress: nothing,
    leadsOn: false,
    controls: <Button kind="outline" title={labels.send} onPress={nothing} />,
  },
];
