import type { SchoolProfile } from '@/api/organisation';
import { useAppSelector } from '@/store';

/** The school that the store holds, if it is this one and has loaded. */
export function useSchool(orgId: number) {
  const { schoolProfile } = useAppSelector(state => state.organisation);
  return schoolProfile.id === orgId ? (schoolProfile as SchoolProfile) : undefined;
}
