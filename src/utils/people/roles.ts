import { labels } from '@/i18n/labels';
import { STRING } from '@/constants/values';

/** A user's role as the server sends it: one text or a list. */
export type VmxRole = string | readonly string[] | null | undefined;
export type RoleName = (typeof STRING.ROLE)[keyof typeof STRING.ROLE];

/** Whether a role is this one or holds it in its name: a LumarisAdmin is an Admin too. */
export const holdsRole = (vmxRole: VmxRole, role: RoleName) =>
  [vmxRole].flat().some(each => String(each).includes(role));

export const isTeacher = (role: VmxRole) => holdsRole(role, STRING.ROLE.TEACHER);
/** The role as people read it. */
export const formatRole = (role?: string | null) =>
  role?.replace(/examiner/gi, '').replace(/Teacher|Student|Admin|Support/g, word => {
    const name = word.toLowerCase() as 'teacher' | 'student' | 'admin' | 'support';
    return labels[name];
  });

/** Whoever is no teacher learns. No screen uses it. */
export const isStudent = (role: VmxRole) => !isTeacher(role);
