import { Screen } from '@/components/screen/Screen';
import { Tabs } from '@/components/screen/Tabs';
import { Text } from '@/components/basics/Text';
import { labels } from '@/i18n/labels';

export function TabPages() {
  return (
    <Screen title={labels.myLessons} canScroll={false}>
      <Tabs
        kind="footer"
        tabs={[
          {
            name: labels.home,
            icon: 'home',
            page: (
              <Tabs
                tabs={[
                  { name: labels.teacher, page: <Text>1</Text> },
                  { name: labels.favourite, page: <Text>2</Text> },
                  { name: labels.privateInSearch.slice(0, 30), page: <Text>3</Text> },
                ]}
              />
            ),
          },
          {
            name: labels.explore,
            icon: 'search',
            page: (
              <Tabs
                tabs={[
                  { name: labels.teacher, icon: 'school', page: <Text>1</Text> },
                  { name: labels.favourite, icon: 'favorite', page: <Text>2</Text> },
                ]}
              />
            ),
          },
          { name: labels.chat, icon: 'forum', hasDot: true, page: <Text>chat</Text> },
          { name: labels.wallet, icon: 'account-balance-wallet', page: <Text>wallet</Text> },
          { name: labels.me, icon: 'person', page: <Text>me</Text> },
        ]}
      />
    </Screen>
  );
}
