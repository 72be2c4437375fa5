import * as api from '@/api';
import { STRING } from '@/constants/values';
import { formatName } from '@/utils/people/names';
import { holdsRole } from '@/utils/people/roles';
import { answer, refuse, type Request } from '../answer';
import { isStaff, studentsOf, type Person } from '../world/people';
import { pageOf } from '../world/pages';

/** Until people publish videos here, their figures are made up. */
const figuresOf = ({ record: { id } }: Person) => ({ totalVideos: id % 5, totalLikes: (id % 5) * 17 });

answer(api.getLumarisProfile, ({ user }) => ({
  ...figuresOf(user),
  userLevel: { level: user.record.userLevel?.level ?? 0 },
}));
answer(api.getUserLumarisProfile, ({ world, args }) => {
  const person = world.personById(Number(args.userId)) ?? refuse(404);
  const { firstName, lastName, avatarUrl = null, userLevel, qualification = null } = person.record;
  return {
    ...figuresOf(person),
    user: { level: userLevel?.level ?? 0, firstName, lastName, avatarUrl },
    qualification,
  };
});

/** Staff find any account by a part of its name. */
answer(api.searchUserByName, ({ world, user, args, origin }) => {
  if (!isStaff(user)) refuse(403);
  const wanted = args.name.trim().toLowerCase();
  const found = world.people
    .map(({ record }) => record)
    .filter(({ firstName, lastName }) =>
      [`${firstName} ${lastName}`, formatName(firstName, lastName)].some(name => name.toLowerCase().includes(wanted)),
    );
  return {
    users: pageOf(
      found.map(
        ({
          id,
          firstName,
          lastName,
          avatarUrl = null,
          vmxRole,
          email,
          teachId,
          basic,
          lumarisProfileId,
          pidHashed,
        }) => {
          const learnId = holdsRole(vmxRole, STRING.ROLE.STUDENT) && Number(basic) === 0 ? lumarisProfileId : null;
          return {
            ID: id,
            firstName,
            lastName,
            avatarUrl,
            VMXRole: [vmxRole ?? []].flat().join(', '),
            email,
            teach_profile: teachId ? { id: teachId } : null,
            learn_profile: learnId ? { id: learnId } : null,
            teach_profile_url: teachId ? `${origin}/lumaris/t/${pidHashed}` : null,
            learn_profile_url: learnId ? `${origin}/lumaris/s/${pidHashed}` : null,
          };
        },
      ),
      args.page,
    ),
  };
});

answer(api.getMyNotifyOption, ({ world, user }: Pick<Request, 'world' | 'user'>) => ({
  contacts: studentsOf(world, user)
    .map(({ record: { id, firstName, lastName, avatarUrl = null } }) => ({
      id,
      FirstName: firstName,
      LastName: lastName,
      avatarUrl,
      canBookFreeLesson: id % 3 !== 0,
      fixedTeacherPrice: null,
    }))
    .sort((one, other) => one.FirstName.localeCompare(other.FirstName)),
}));
