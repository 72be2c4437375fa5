import type { ExamVideo } from '@/api/exam';
import { diceOf } from './chance';
import { grades, instrumentNames } from './reference';
import type { Lang } from './texts';
import { daysAgo } from './times';
import { FILM } from './works';

type Performance = Omit<ExamVideo, 'grade'> & { level: 1 | 2 | 3; gradeId: number; instrumentId: number };

const students = 'Aisha K.,Ben T.,Chloe W.,Dylan R.,Emily Z.,Finn O.,Grace L.,Harry N.,Isla M.,Jun H.'.split(',');
const pieces = [
  ['Minuet in G', 'The Happy Farmer', 'Ode to Joy', 'Jasmine Flower'],
  ['Sonatina in C, first movement', 'Gavotte', 'Für Elise', 'Horse Racing'],
  ['Nocturne in E flat', 'Partita No. 3: Gigue', 'Moonlight on the Spring River', 'Fantaisie-Impromptu'],
];

/** The best marked performances, the newest first. */
const performances: Performance[] = Array.from({ length: 360 }, (_, place) => {
  const { dice } = diceOf(place + 900);
  const level = (place % 3) as 0 | 1 | 2;
  return {
    id: 900 - place,
    level: (level + 1) as 1 | 2 | 3,
    piece_name: pieces[level][Math.floor(place / 3) % 4],
    student_name: students[(place * 7) % students.length],
    gradeId: 1 + level * 3 + dice(3),
    instrumentId: 1 + dice(instrumentNames.length),
    createdAt: daysAgo((place + 1) * 4),
    imageUrl: `/drawings/wide-performance-${place}`,
    videoUrl: FILM.file,
    shareUrl: FILM.file,
  };
});

type Filter = { levels?: readonly number[]; instrumentIds?: readonly number[] };

/** Those of some levels and instruments; all where none are named. */
export const examVideos = (lang: Lang, { levels = [], instrumentIds = [] }: Filter = {}): ExamVideo[] => {
  const names = grades(lang);
  return performances
    .filter(({ level }) => !levels.length || levels.includes(level))
    .filter(({ instrumentId }) => !instrumentIds.length || instrumentIds.includes(instrumentId))
    .map(({ level: _, gradeId, instrumentId: __, ...video }) => ({
      ...video,
      grade: names.find(({ id }) => id === gradeId)?.gradeName ?? '',
    }));
};
