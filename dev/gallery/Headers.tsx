import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Header, HeaderButton } from '@/components/screen/Header';
import { SearchHeader } from '@/components/screen/SearchHeader';
import { labels } from '@/i18n/labels';

const nothing = () => undefined;

export function Headers() {
  const [term, setTerm] = useState('');
  return (
    <ScrollView contentContainerStyle={{ gap: 24 }}>
      <Header title={labels.wallet} />
      <Header
        title={labels.examReportChineseTranslationService}
        right={<HeaderButton title={labels.save} onPress={nothing} />}
      />
      <Header
        title={labels.myStudents}
        left={<HeaderButton title={labels.cancel} onPress={nothing} />}
        right={<HeaderButton title={labels.save} isDisabled />}
      />
      <Header
        title={labels.home}
        left={null}
        right={
          <>
            <HeaderButton icon="notifications" title={labels.notifications} onPress={nothing} />
            <HeaderButton icon="menu" title={labels.menu} onPress={nothing} />
          </>
        }
      />
      <View style={{ height: 80, backgroundColor: '#345' }}>
        <Header
          title={labels.myProfile}
          isTransparent
          color="#fff"
          right={<HeaderButton icon="share" color="#fff" title={labels.share} onPress={nothing} />}
        />
      </View>
      <SearchHeader value={term} onChange={setTerm} onSearch={nothing} isSearchDisabled={!term} />
    </ScrollView>
  );
}
