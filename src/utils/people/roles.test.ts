import { holdsRole } from './roles';

test.each([
  ['Teacher', 'Teacher', true],
  [['Student', 'Teacher'], 'Teacher', true],
  ['LumarisAdmin', 'Admin', true],
  [['LumarisAdmin'], 'Admin', true],
  ['Admin', 'LumarisAdmin', false],
  ['', 'Student', false],
  [[], 'Student', false],
  [null, 'Student', false],
] as const)('%j holds %s: %s', (vmxRole, role, holds) => expect(holdsRole(vmxRole, role)).toBe(holds));
