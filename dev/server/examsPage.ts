import { escape } from './drawings';
import { examinerDeeds } from './examiner';
import { capital, isDone, script, style } from './peoplePage';
import { describeWork } from './world/exams';
import type { World } from './world/world';

/** Every exam and piece, with buttons for what the examiner can do. A press comes back here. */
export function examsPage(world: World, id: string | undefined, deed: string | null) {
  const works = [...world.examBoard.exams, ...world.examBoard.evaluations].reverse();
  const chosen = works.find(work => work.id === Number(id));
  const act = chosen && examinerDeeds(world, chosen)[deed ?? ''];
  const news = deed ? `${capital(deed)}: ${act && isDone(act) ? 'done.' : "this can't be done now."}` : '';
  const cards = works.map(work => {
    const buttons = Object.keys(examinerDeeds(world, work)).map(
      name =>
        `<button formaction="/stand-in/exams/${work.id}?deed=${encodeURIComponent(name)}">${capital(name)}</button>`,
    );
    const state = [work.status, work.mark].filter(Boolean).join(' ');
    return `<article><form method="post"><h2>${escape(describeWork(world, work))} <small>${work.id}, ${state}</small></h2>${buttons.join('')}</form></article>`;
  });
  return `${style}${script}<main><p role="status">${escape(news)}</p>${cards.join('')}</main>`;
}
