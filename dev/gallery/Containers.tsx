import { View } from 'react-native';
import { Avatar } from '@/components/people/Avatar';
import { AvatarGroup } from '@/components/people/AvatarGroup';
import { CollapsibleCard } from '@/components/list/CollapsibleCard';
import { EditButton } from '@/components/basics/EditButton';
import { HeaderButton } from '@/components/screen/Header';
import { Icon } from '@/components/basics/Icon';
import { LinkGroups } from '@/components/list/LinkGroups';
import { Notice } from '@/components/screen/Notice';
import { Popover } from '@/components/window/Popover';
import { ProfileImage } from '@/components/people/ProfileImage';
import { RoundButtonWithIcon, RoundMenu } from '@/components/basics/RoundButtonWithIcon';
import { RoundSocialMediaButton } from '@/screens/account/RoundSocialMediaButton';
import { Screen } from '@/components/screen/Screen';
import { SearchBar } from '@/components/form/SearchBar';
import { SectionHeader } from '@/components/list/SectionHeader';
import { SeparatorWithLabel } from '@/components/basics/SeparatorWithLabel';
import { Skeleton } from '@/components/basics/Skeleton';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { ViewMoreText } from '@/components/basics/ViewMoreText';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { picture } from './picture';

const nothing = () => undefined;

const people = [
  'Mei Lindqvist',
  '王小明',
  'Ólafur',
  '欧阳娜娜',
  'Anna Maria Rossi',
  'John smith',
  'Priya N',
  'Ming 李',
  'Zoë',
].map((name, place) => ({ name, uri: place % 4 === 2 ? picture(`portrait-female-${name}`) : null }));

export function Containers() {
  return (
    <Screen title={labels.manageMySchoolOrg} right={<HeaderButton title={labels.save} onPress={nothing} />}>
      <SearchBar value="Mei" onChange={nothing} style={{ padding: 0 }} />
      <SectionHeader title={labels.areaOfFocus} right={<EditButton onPress={nothing} />} />
      <SolidItemContainer>
        <TextDisplayWithLabel label={labels.qualification} value={messages.userLevelInfoMessage} />
        <TextDisplayWithLabel
          label={labels.sampleVideoLink}
          value="https://example.com/a-rather-long-address/of-a-video"
          link="https://example.com/a"
        />
        <ViewMoreText text={messages.userLevelInfoMessage} />
        <ViewMoreText text={messages.unsavedChangesWillBeLost} />
      </SolidItemContainer>
      <SeparatorWithLabel label={labels.or} />
      <View style={{ flexDirection: 'row', gap: 16, alignItems: 'center' }}>
        <Avatar />
        <ProfileImage name="Mei Lindqvist" />
        <Popover
          label={labels.share}
          trigger={<Icon name="share" />}
          options={[
            { key: 1, label: labels.shareMyProfile, icon: 'share' },
            { key: 2, label: labels.scan, icon: 'qr-code-scanner' },
          ]}
          onSelect={console.log}
        />
      </View>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
        {people.map(person => (
          <Avatar key={person.name} {...person} />
        ))}
      </View>
      <View style={{ flexDirection: 'row', gap: 16 }}>
        <AvatarGroup people={people.slice(2, 5)} />
        <AvatarGroup people={people} />
        <AvatarGroup people={people.slice(0, 2)} size="s" />
      </View>
      <RoundMenu>
        <RoundButtonWithIcon title={labels.newPerformanceEvaluation} icon="edit" onPress={nothing} />
        <RoundButtonWithIcon title={labels.exams} icon="school" color={COLOR.PURPLE} onPress={nothing} />
        <RoundButtonWithIcon title={labels.musicLibrary} icon="library-music" onPress={nothing} />
      </RoundMenu>
      <View style={{ flexDirection: 'row', gap: 8 }}>
        {(['facebook', 'googlePlus', 'weChat', 'apple'] as const).map(media => (
          <RoundSocialMediaButton key={media} socialMedia={media} onPress={nothing} />
        ))}
      </View>
      <CollapsibleCard title={messages.giftReceived}>
        <Skeleton width="60%" />
        <Skeleton />
        <Skeleton width={44} height={44} isRound />
      </CollapsibleCard>
      <LinkGroups
        groups={[
          [
            { title: labels.termsAndConditions, picture: 'article', onPress: nothing },
            { title: labels.licenses, onPress: nothing },
          ],
          [{ title: labels.copyright }],
        ]}
      />
      <Notice icon="cloud-off" text={messages.unableToLoadContent} action={labels.retry} onPress={nothing} />
    </Screen>
  );
}
