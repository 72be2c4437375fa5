import type { IncomingMessage } from 'node:http';
import { text } from 'node:stream/consumers';
import { escape } from './drawings';
import { deedsOf, deedsWith } from './partners';
import { isHere } from './world/apps';
import { roomIdOf } from './world/callRooms';
import { callsOf, callsOfTwo, type Call } from './world/calls';
import { othersIn, roomsOf } from './world/chats';
import { isStaff, nameOf, type Person } from './world/people';
import { administratorOfSchool, schoolsAskedBy } from './world/schools';
import { visitsOf } from './world/visits';
import type { World } from './world/world';

export const style = `<style>
  body { font: 16px/1.5 system-ui, sans-serif; max-width: 46rem; margin: 2rem auto; padding: 0 1rem; color: #222; background: #f3f3f6 }
  article { background: #fff; border-radius: 12px; padding: 1rem; margin: 1rem 0 }
  h2 { font-size: 1.1rem; margin: 0 0 .5rem } small { font-weight: normal; color: #666 }
  p { margin: .75rem 0 .25rem } img { width: 2.5rem; height: 2.5rem; border-radius: 50%; vertical-align: middle }
  button, input, select { font: inherit; padding: .35rem .75rem; margin: .15rem .15rem .15rem 0; border-radius: 8px; border: 1px solid #c9c9d0; background: #fff; max-width: 100% }
  button { cursor: pointer } button:hover { border-color: #c3262f; color: #c3262f } input { width: 18rem }
</style>`;

/** Presses change the page in place, so that it doesn't scroll. */
export const script = `<script>addEventListener('submit', async event => {
  if (event.target.method !== 'post') return;
  event.preventDefault();
  const answer = await fetch(event.submitter.formAction, { method: 'POST', body: new URLSearchParams(new FormData(event.target)) });
  const page = new DOMParser().parseFromString(await answer.text(), 'text/html');
  document.querySelector('main').replaceWith(page.querySelector('main'));
});</script>`;

const roleOf = (person: Person) => (isStaff(person) ? 'staff' : person.record.teachId ? 'teacher' : 'student');
export const capital = (words: string) => words[0].toUpperCase() + words.slice(1);
const dateOf = (date: string) =>
  new Date(date).toLocaleString('en', {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
    hour: 'numeric',
    minute: '2-digit',
  });

const titleOf = (world: World, call: Call, person: Person) =>
  [
    `${call.type === 'bs' ? 'Lesson' : 'Group lesson'} on ${dateOf(call.start_date_time)}`,
    visitsOf(world, roomIdOf(call), person.record.id),
  ]
    .filter(Boolean)
    .join(', ');

/**
 * The buttons of a card: a person's deeds, also those with each lesson that the two have before them. Of those that are
 * over it tells when the person was there.
 */
function deedsFor(world: World, person: Person, user: Person, words = '') {
  const coming = callsOfTwo(world, person, user);
  const over = callsOf(world, user).filter(
    call => !coming.includes(call) && visitsOf(world, roomIdOf(call), person.record.id),
  );
  return [
    { call: '', title: '', deeds: deedsOf(world, person, user, words) },
    ...[...coming, ...over].map(call => ({
      call: String(call.id),
      title: titleOf(world, call, person),
      deeds: coming.includes(call) ? deedsWith(world, person, user, call) : {},
    })),
  ];
}

function cardOf(world: World, person: Person, user: Person) {
  const name = escape(nameOf(person));
  const groups = deedsFor(world, person, user).map(({ call, title, deeds }) => {
    const buttons = Object.keys(deeds).map(deed => {
      const query = new URLSearchParams({ to: String(user.record.id), call, deed });
      return `<button formaction="/stand-in/people/${person.record.id}?${escape(String(query))}">${capital(deed)}</button>`;
    });
    return `<p>${title}</p>${buttons.join('')}`;
  });
  return `<article><form method="post">
    <h2><img src="${person.record.avatarUrl ?? `/drawings/portrait-${name}`}" alt=""> ${name}
      <small>${roleOf(person)}${isHere(world, person) ? ', uses the app' : ''}</small></h2>
    <input name="words" placeholder="What to write" aria-label="What ${name} writes">${groups.join('')}
  </form></article>`;
}

/** Whom a user writes to, and whose school the user has asked to join. */
const partnersOf = (world: World, user: Person) =>
  new Set([
    ...roomsOf(world, user).flatMap(room => othersIn(world, room, user)),
    ...schoolsAskedBy(world, user).map(school => administratorOfSchool(world, school)),
  ]);

/** Everybody whom a user of the app knows, with buttons for what they can do towards that user. A press comes back here. */
export async function peoplePage(world: World, request: IncomingMessage, id: string, query: URLSearchParams) {
  const user =
    world.personById(Number(query.get('to'))) ?? world.people.find(person => isHere(world, person)) ?? world.people[0];
  const person = world.personById(Number(id));
  let news = '';
  if (person && request.method === 'POST') {
    const words = new URLSearchParams(await text(request)).get('words') ?? '';
    const deed = query.get('deed') ?? '';
    const group = deedsFor(world, person, user, words).find(({ call }) => call === (query.get('call') ?? ''));
    const act = group?.deeds[deed];
    news = `${nameOf(person)}: ${deed}. ${act && isDone(act) ? 'Done.' : "This can't be done now."}`;
  }
  const people = world.people.map(each => {
    const isUser = each === user ? ' selected' : '';
    return `<option value="${each.record.id}"${isUser}>${escape(`${nameOf(each)}, ${each.record.email}`)}</option>`;
  });
  const { peopleAnswer } = world.settings;
  const setting = escape(JSON.stringify({ peopleAnswer: !peopleAnswer }));
  return `${style}${script}
    <form><label>I use the app as <select name="to" onchange="this.form.submit()">${people.join('')}</select></label></form>
    <p>${peopleAnswer ? 'Who hasn’t had the app open for five minutes answers messages and takes calls after a moment.' : 'People answer only when you ask them to.'}
      <button onclick="fetch('/stand-in/settings', { method: 'POST', body: '${setting}' }).then(() => location.reload())">${peopleAnswer ? 'Only when I ask' : 'Also by themselves'}</button></p>
    <main><p role="status">${escape(news)}</p>${[...partnersOf(world, user)].map(other => cardOf(world, other, user)).join('')}</main>`;
}

/** Whether it is allowed now. */
export function isDone(act: () => unknown) {
  try {
    act();
    return true;
  } catch (refusal) {
    if (typeof refusal !== 'number') throw refusal;
    return false;
  }
}
