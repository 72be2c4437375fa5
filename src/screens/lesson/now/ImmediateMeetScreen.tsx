import { useState } from 'react';
import { View } from 'react-native';
import {
  cancelImmediateMeet,
  createImmediateMeet,
  enterImmediateMeet,
  loadImmediateMeet,
  resetImmediateMeetState,
  updateImmediateMeetState,
} from '@/actions/lesson/now';
import { getTeacherMeetSettings } from '@/actions/lesson/meetSchedule';
import type { Meet, MeetSettings } from '@/api/meet';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { MaxStudents } from '@/screens/lesson/form/MaxStudents';
import { Students } from '@/screens/lesson/form/Students';
import { canBookFree } from '@/screens/lesson/form/useStudents';
import { useAppDispatch, useAppSelector } from '@/store';
import { getMyFullName } from '@/store/selectors';
import { confirm } from '@/utils/confirm';
import { hasLeft } from '@/utils/lesson/bookingRules';
import { termsOfMeet } from '@/utils/lesson/lessonTerms';
import { open } from '@/utils/navigation';
import { inLine, listed } from '@/utils/punctuation';
import { BegunLesson } from './BegunLesson';
import { NowForm } from './NowForm';
import { NowScreen } from './NowScreen';

/** A teacher begins a meet at once, or comes back to the one that is open. */
export function ImmediateMeetScreen() {
  const dispatch = useAppDispatch();
  return (
    <NowScreen
      begun={useAppSelector(state => state.meet.immediateMeet.meet)}
      load={() => dispatch(loadImmediateMeet())}
      reset={resetImmediateMeetState}
      getTerms={async () => (await getTeacherMeetSettings({})).meetSettings}
      renderBegun={(meet, renew) => <BegunMeet meet={meet} renew={renew} />}
      renderForm={settings => <NewMeet {...settings} />}
    />
  );
}

function BegunMeet({ meet, renew }: { meet: Meet; renew: () => Promise<unknown> }) {
  const dispatch = useAppDispatch();
  const { meet_id: meetId, start_date_time, end_date_time, inviteUrl } = meet;
  const openDetails = () => open('scheduledMeetDetailScreen', { meetId });
  const guests = [...meet.participants, ...meet.invitees].filter(
    guest => guest.user_id !== meet.creator_user_id && !hasLeft(guest),
  );
  return (
    <BegunLesson
      text={labels.wantToReturn}
      enter={() => void dispatch(enterImmediateMeet(meet))}
      people={guests.map(({ first_name: firstName, last_name: lastName, avatar_url: avatarUrl }) => ({
        firstName,
        lastName,
        avatarUrl,
      }))}
      start_date_time={start_date_time}
      end_date_time={end_date_time}
      note={
        <Text kind="small">
          {guests.length}/{meet.max_participants ?? 10} {guests.length < 2 ? labels.invitee : labels.invitees}
        </Text>
      }
      onPress={openDetails}
      invitation={{ title: labels.invite, url: inviteUrl }}
      onRefresh={renew}
    >
      <Button kind="outline" title={labels.viewMoreDetails} onPress={openDetails} />
      <Button
        kind="plain"
        title={labels.cancelLesson}
        onPress={() =>
          confirm(
            labels.cancelLesson,
            messages.areYouSureHostCancelMeet,
            () => dispatch(cancelImmediateMeet({ meetId })),
            { yes: labels.yes, isDestructive: true },
          )
        }
      />
    </BegunLesson>
  );
}

function NewMeet(settings: MeetSettings) {
  const dispatch = useAppDispatch();
  const { invitees } = useAppSelector(state => state.meet.immediateMeet);
  const { limits, ...terms } = termsOfMeet(
    settings,
    useAppSelector(state => state.fund.fundSummary.currencyCode),
  );
  const fullName = useAppSelector(getMyFullName);
  const invited = invitees.length;
  const [places, setPlaces] = useState({ of: invitees, max: Math.max(1, settings.min_participant), isTooLow: false });
  // Whenever others are invited there is a place for each of them, and no further one.
  if (places.of !== invitees) setPlaces({ of: invitees, max: invited || places.max, isTooLow: false });
  const choose = (isFree: boolean) => {
    dispatch(updateImmediateMeetState({ prop: 'maxInvitees', value: settings.max_participant }));
    dispatch(updateImmediateMeetState({ prop: 'isFree', value: isFree }));
    open('addInviteeModal');
  };
  return (
    <NowForm
      // Where a meet can be free, it can also cost less than others.
      terms={{ ...terms, limits: limits.canBeZero ? { ...limits, min: 0 } : limits }}
      button={labels.create}
      canBeFree={() => canBookFree(invitees, value => dispatch(updateImmediateMeetState({ prop: 'invitees', value })))}
      send={offer => createImmediateMeet({ ...offer, terms, invitees, maxParticipants: places.max })}
    >
      {({ isFree }) => (
        <>
          <View>
            <Text kind="subtitle">{listed(labels.hey, fullName)}</Text>
            <Text>{inLine(labels.checkYour, labels.lessonDetails)}</Text>
          </View>
          <Students
            title={labels.selectInvitees}
            students={invitees}
            text={invited ? undefined : labels.anyoneCanJoin}
            button={invited ? labels.edit : labels.add}
            choose={() => choose(isFree)}
          />
          <View>
            <MaxStudents
              label={labels.maxParticipants}
              value={places.max}
              onChange={max => setPlaces({ ...places, max, isTooLow: false })}
              onTooLow={invited < settings.min_participant ? undefined : () => setPlaces({ ...places, isTooLow: true })}
              settings={settings}
              invited={invited}
            />
            {places.isTooLow ? (
              <Text kind="error" role="alert">
                {fillIn(labels.errorMax, invited, invited)}
              </Text>
            ) : null}
          </View>
        </>
      )}
    </NowForm>
  );
}
