import * as api from '@/api';
import { answer, refuse } from '../answer';

answer(api.unhashSchoolId, ({ world, args }) => ({
  oid: (world.schools.find(({ oidHashed }) => oidHashed === args.oidHashed) ?? refuse(404)).id,
}));
answer(api.getManagingSchoolList, () => ({ organisations: [], orgMemberships: [] }));
