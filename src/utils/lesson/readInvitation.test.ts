import { settings } from '@/constants/settings';
import { readInvitation } from './readInvitation';

const { webUrl } = settings;

test.each([
  [`${webUrl}invite/meet?u=abcd1234`, { query: { u: 'abcd1234' } }],
  [` ${webUrl}invite/abcd1234\n`, { lesson: 'abcd1234' }],
  [`Hi! Join my lesson via the following link:\n${webUrl}invite/abcd1234`, { lesson: 'abcd1234' }],
  [`您好！请加入我的课程：${webUrl}invite/meet?u=abcd1234。谢谢`, { query: { u: 'abcd1234' } }],
  ['lumarisapp://applink/invite/meet?m=7', { query: { m: '7' } }],
  ['abcd1234', { query: { u: 'abcd1234' } }],
  ['ab-d1234', null],
  [`${webUrl}invite`, null],
  [`${webUrl}t/abcd1234`, null],
  ['https://other.example/invite/meet?u=abcd1234', null],
  ['', null],
])('%j', (text, invitation) => {
  expect(readInvitation(text)).toEqual(invitation);
});
