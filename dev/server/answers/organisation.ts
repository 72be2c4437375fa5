import * as api from '@/api';
import { answer, refuse } from '../answer';

answer(api.unhashSchoolId, ({ args }) => (args.oidHashed === 'southbnk' ? { oid: 1 } : refuse(404)));
answer(api.getManagingSchoolList, () => ({ organisations: [], orgMemberships: [] }));
