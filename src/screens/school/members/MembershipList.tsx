import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { loader } from '@/actions/request';
import type { MembershipProfile } from '@/api/organisation';
import { Badge } from '@/components/basics/Badge';
import { Icon } from '@/components/basics/Icon';
import { ListRow } from '@/components/list/ListRow';
import { PagedList } from '@/components/list/PagedList';
import { Avatar } from '@/components/people/Avatar';
import { LevelPill } from '@/components/people/LevelPill';
import { Screen } from '@/components/screen/Screen';
import { OptionSheet } from '@/components/window/OptionSheet';
import type { Option } from '@/components/window/OptionRow';
import type { Opening } from '@/components/window/useOpening';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, type Thunk } from '@/store';
import { confirm } from '@/utils/confirm';
import { open } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';

type Choice = Option<string> & {
  /** Gives true once it is done. Without a decision the choice shows the person's profile. */
  decision?: Thunk<Promise<unknown>>;
  /** Asked before. */
  question?: string;
};

type MembershipListProps = {
  title: string;
  ask: () => Promise<MembershipProfile[]>;
  emptyText: string;
  /** `name` stands for the person in the texts. */
  choicesFor: (membership: MembershipProfile, name: string) => Choice[];
};

/** People about whom the administrator of a school decides. Whoever is decided on leaves the list. */
export function MembershipList({ title, ask, emptyText, choicesFor }: MembershipListProps) {
  const dispatch = useAppDispatch();
  const [memberships, setMemberships] = useState<MembershipProfile[]>([]);
  const [bring] = useState(() => loader());
  const load = () => dispatch(bring(ask, answer => setMemberships(answer)));

  const menu = useRef<Opening>(null);
  const [chosen, setChosen] = useState<MembershipProfile>();

  const decide = async ({ id }: MembershipProfile, decision: Thunk<Promise<unknown>>) => {
    if (await dispatch(decision)) setMemberships(held => held.filter(each => each.id !== id));
    void load();
  };
  const follow = (membership: MembershipProfile, { label, decision, question }: Choice) => {
    if (!decision) return showProfile(membership);
    const goOn = () => void decide(membership, decision);
    if (question) confirm(label, question, goOn, { isDestructive: true });
    else goOn();
  };

  return (
    <Screen title={title} canScroll={false}>
      <PagedList
        data={memberships}
        load={load}
        emptyText={emptyText}
        renderItem={({ item }) => (
          <MembershipRow
            membership={item}
            onPress={() => {
              setChosen(item);
              menu.current?.open();
            }}
          />
        )}
      />
      <OptionSheet
        ref={menu}
        title={chosen && nameOf(chosen)}
        options={chosen ? choicesFor(chosen, chosen.lastName || chosen.firstName) : []}
        onSelect={choice => chosen && follow(chosen, choice)}
      />
    </Screen>
  );
}

const nameOf = ({ firstName, lastName }: MembershipProfile) => formatName(firstName, lastName);

function showProfile({ profile_type, pid, firstName, lastName, avatarUrl, level }: MembershipProfile) {
  const id = { teach: { teachId: pid }, learn: { learnId: pid } }[profile_type];
  if (id) open('profilePreviewScreen', { ...id, known: { firstName, lastName, avatarUrl, level } });
}

const MembershipRow = ({ membership, onPress }: { membership: MembershipProfile; onPress: () => void }) => {
  const { profile_type, avatarUrl, level } = membership;
  const name = nameOf(membership);
  return (
    <ListRow
      picture={<Avatar uri={avatarUrl} name={name} />}
      title={name}
      notes={[
        <View key="about" style={styles.about}>
          <Badge text={profile_type === 'teach' ? labels.teacher : labels.student} color={COLOR.LUMARIS_RED} />
          <LevelPill level={level} />
        </View>,
      ]}
      value={<Icon name="more-vert" color={COLOR.QUIET_TEXT} />}
      leadsOn={false}
      canRepeat
      onPress={onPress}
    />
  );
};

const styles = StyleSheet.create({
  about: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s, marginTop: space.xs },
});
