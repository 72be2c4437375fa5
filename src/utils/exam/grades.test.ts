import { labels } from '@/i18n/labels';
import { getPEResultGrade, getResultGrade, hasCertificate } from './grades';

const {
  pass,
  unsuccessful,
  passWithCredit,
  passWithDistinction,
  passWithHighDistinction,
  credit,
  distinction,
  highDistinction,
} = labels;

test.each([
  [90, passWithHighDistinction, passWithHighDistinction, highDistinction],
  [89.5, passWithDistinction, passWithDistinction, distinction],
  [65, passWithCredit, pass, credit],
  [64, pass, unsuccessful, pass],
  [49, unsuccessful, unsuccessful, unsuccessful],
  [0, unsuccessful, unsuccessful, unsuccessful],
  [undefined, '', '', ''],
])('the mark %s', (mark, grade, diploma, evaluation) => {
  expect([getResultGrade(0, mark), getResultGrade(9, mark), getPEResultGrade(mark)]).toEqual([
    grade,
    diploma,
    evaluation,
  ]);
});

test('the least mark that passes brings no certificate', () => {
  expect([hasCertificate(8, 50), hasCertificate(8, 51), hasCertificate(9, 65), hasCertificate(9, 66)]).toEqual([
    false,
    true,
    false,
    true,
  ]);
});
