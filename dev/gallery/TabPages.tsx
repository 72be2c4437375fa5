import { useRef, useState } from 'react';
import { Button } from '@/components/basics/Button';
import type { ScreenRef } from '@/components/form/useFaults';
import { LabelledInput } from '@/components/form/LabelledInput';
import { Notice } from '@/components/screen/Notice';
import { Page } from '@/components/screen/Page';
import { Screen } from '@/components/screen/Screen';
import { Tabs } from '@/components/screen/Tabs';
import { Text } from '@/components/basics/Text';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';

/** Tabs within tabs. The first holds a form, which is sent with an error in its fifth field. */
export function TabPages() {
  const screen = useRef<ScreenRef>(null);
  const [hasFault, setFault] = useState(false);
  const send = () => {
    setFault(true);
    screen.current?.showFault();
  };
  const form = (
    <Page action={<Button title={labels.save} onPress={send} canRepeat />}>
      {Array.from({ length: 9 }, (_, place) => (
        <LabelledInput
          key={place}
          label={`${labels.musicTitle} ${place + 1}`}
          error={hasFault && place === 4 ? messages.fieldCannotEmpty : ''}
        />
      ))}
    </Page>
  );
  return (
    <Screen ref={screen} title={labels.myLessons} canScroll={false}>
      <Tabs
        kind="footer"
        tabs={[
          {
            name: labels.home,
            icon: 'home',
            page: (
              <Tabs
                tabs={[
                  { name: labels.teacher, page: form },
                  { name: labels.favourite, page: <Notice text={labels.noRecordFound} /> },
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
