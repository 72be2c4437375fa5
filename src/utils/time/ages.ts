import { labels } from '@/i18n/labels';
import { day, type DateValue } from './day';
import { bracketed, inLine } from '@/utils/punctuation';

/** Whole years since the birth date; 0 for one that lies ahead. */
export const calculateAge = (birthDate: DateValue, now: Date) => Math.max(0, day(now).diff(day(birthDate), 'year'));

type Age = string | number | null | undefined;

/** An age group with its limits: "Junior (8-12 years old)" */
export function getAgeGroupString(min: Age, max: Age, name: string) {
  const [from, to] = [min, max].map(age => parseInt(String(age), 10));
  if (from && to) return bracketed(name, inLine(`${from}-${to}`, labels.yearsOld));
  if (from) return bracketed(name, inLine(from, labels.yearsOldAndAbove));
  if (to) return bracketed(name, inLine(to, labels.yearsOldAndBelow));
  return from === 0 && to === 0 ? name : '';
}
