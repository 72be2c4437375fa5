import * as api from '.';
import type { Row } from './endpoint';
import { inShape } from './inShape';
import type { VmxRole } from '@/utils/people/roles';

const room = { room_id: 'a', room_name: '', users: [], has_admin: false, updated_at: '' };
const { slot: lesson } = inShape(api.getPrivateLessonSlot, { slot: { id: 1 } }) as { slot: object };
const teacher = { id: 1, firstName: 'Mia', lastName: 'Chen', subjects: [], price: {} };

const userWith = (vmxRole: VmxRole) => ({ data: { email: '', firstName: '', lastName: '', vmxRole } });

test.each<[string, Row, object, object]>([
  [
    'an entry that is null, and a list and a text that lack',
    api.getChatRoomList,
    { chatRooms: [null, { room_id: 'a', users: null, has_admin: false }] },
    { chatRooms: [room] },
  ],
  [
    'a text that was sent as a number',
    api.getChatRoomList,
    { chatRooms: [{ ...room, room_id: 5 }] },
    { chatRooms: [{ ...room, room_id: '5' }] },
  ],
  [
    'ids in a list, some of them words',
    api.getSchoolFeeCategory,
    { orgFeeCategory: { teachProfileIds: ['t1', '7'] } },
    { orgFeeCategory: { teachProfileIds: ['t1', 7], teach_profiles: [], currencyCode: '', label: '', params: {} } },
  ],
  [
    'numbers that were sent as texts or as a truth, and an id that is a word',
    api.searchTeacherByCriteria,
    {
      teachers: {
        data: ['1,250.50', 'AUD $1,250.50', '1250.5 AUD'].map(profileDisplayAmountPerHour => ({
          ...teacher,
          id: '12e4',
          rating: true,
          price: { profileDisplayAmountPerHour },
        })),
      },
    },
    {
      teachers: {
        data: Array(3).fill({ ...teacher, id: '12e4', rating: 1, price: { profileDisplayAmountPerHour: 1250.5 } }),
      },
    },
  ],
  [
    'a share of a price',
    api.validateAffiliationCodeV2,
    { affiliateValidationResult: { isValid: true, discount: '10%', type: '1' } },
    { affiliateValidationResult: { isValid: true, discount: 10, type: 1 } },
  ],
  [
    'ids that are named keys',
    api.getStudentListForExamEnrolment,
    { studentList: [{ key: 'c10', label: 'Noah' }] },
    { studentList: [{ key: 'c10', label: 'Noah' }] },
  ],
  [
    'what is true or false, such as whether an opinion is anonymous, also where it was sent as a number or a text',
    api.getChatRoomList,
    { chatRooms: [false, 0, '0', 'false', true, 1, '1', null].map(has_admin => ({ ...room, has_admin })) },
    {
      chatRooms: [false, false, false, false, true, true, true, null].map(has_admin => ({ ...room, has_admin })),
    },
  ],
  [
    'a list that was sent as a record',
    api.getChatRoomList,
    { chatRooms: { 3: room, 7: { ...room, room_id: 'b' } } },
    { chatRooms: [room, { ...room, room_id: 'b' }] },
  ],
  [
    'what is either a number or a record, such as the price of a lesson for its student',
    api.getPrivateLessonSlot,
    { slot: { ...lesson, price: { currencyCode: 'AUD', totalFee: '1,250.00' } } },
    { slot: { ...lesson, price: { currencyCode: 'AUD', totalFee: 1250 } } },
  ],
  [
    'the same for its teacher',
    api.getPrivateLessonSlot,
    { slot: { ...lesson, price: '1,250.00' } },
    { slot: { ...lesson, price: 1250 } },
  ],
  ['a list where a text may stand', api.getUserProfile, { data: { vmxRole: { 1: 'Teacher' } } }, userWith(['Teacher'])],
  ['the text', api.getUserProfile, { data: { vmxRole: 'Teacher' } }, userWith('Teacher')],
  ['an empty record in the place of none', api.getImmediateMeet, { meet: {} }, {}],
  [
    'an empty record in a list, whose places may count',
    api.getChatRoomList,
    { chatRooms: [{}, room] },
    { chatRooms: [{ room_id: '', room_name: '', users: [], updated_at: '' }, room] },
  ],
  ['a list that may lack', api.getChatRoomList, { chatRooms: null }, { chatRooms: null }],
  ['something else in its place', api.getChatRoomList, { chatRooms: 'none' }, {}],
  [
    'a record within a record',
    api.searchTeacherByCriteria,
    { teachers: { data: [{ ...teacher, subjects: [null], price: null }] } },
    { teachers: { data: [teacher] } },
  ],
  ['what may be anything', api.verifyReferralCode, { referralCode: 'MIA0001' }, { referralCode: 'MIA0001' }],
  // What is asked for at the same address is another matter.
  ['an answer that nobody reads', api.submitAppealExam, { done: null }, { done: null }],
])('reads %s', (_, row, answer, read) => {
  expect(inShape(row, answer)).toEqual(read);
});

test('an answer without the record that it is about is none', () => {
  expect(() => inShape(api.getScheduledMeet, { meet: null, meetChangeRequests: [] })).toThrow();
  expect(() => inShape(api.getScheduledMeet, null)).toThrow();
});
