import { settings } from '@/constants/settings';
import {
  generateProfileDeepLinking,
  getDeepLinkComponents,
  isValidInviteLessonLink,
  isValidInviteMeetLink,
  siteOf,
  splitAtLinks,
  toAddress,
  trimLessonUrl,
} from './links';

const nothing = { kind: '', key: '', token: '', query: {} };
const { webUrl, webUrlCn, webUrlDev } = settings;

test.each([
  [`${webUrl}t/abc12345`, { kind: 't', key: 'abc12345' }],
  [`${webUrlCn}video/a%2Fb%2541?x=1#top`, { kind: 'video', key: 'a/b%41', query: { x: '1' } }],
  [`${webUrlDev}school/key#top?x=1`, { kind: 'school', key: 'key' }],
  [
    'lumarisapp://applink/password/reset/secret?lang=en',
    { kind: 'password', key: 'reset', token: 'secret', query: { lang: 'en' } },
  ],
  [
    ` ${webUrl.toUpperCase()}invite/meet?u=a%26b&m=1+2 `,
    { kind: 'invite', key: 'meet', query: { u: 'a&b', m: '1 2' } },
  ],
  [`${webUrl.replace('https', 'lumarisapp')}s/abc/more`, { kind: 's', key: 'abc', token: 'more' }],
  [`${webUrl}t/50%`, { kind: 't', key: '50%' }],
  [`${webUrl.replace('www.', '')}t/abc`, { kind: 't', key: 'abc' }],
  [webUrl, {}],
  [`${webUrl.slice(0, -1)}.evil.com/t/abc`, {}],
  [`https://evil.com/?${webUrl}t/abc`, {}],
  [webUrl.replace('https', 'http') + 't/abc', {}],
  ['lumarisapp://elsewhere/t/abc', {}],
  ['', {}],
])('%s', (url, parts) => expect(getDeepLinkComponents(url)).toEqual({ ...nothing, ...parts }));

test.each([
  [`${webUrlCn.toUpperCase()}api/`, webUrlCn],
  [`${webUrl}api/`, webUrl],
  [`${webUrlCn.replace('www.', '')}api/`, webUrlCn],
  ['https://elsewhere.com/', webUrl],
  ['', webUrl],
])('the web site of %s', (address, site) => expect(siteOf(address)).toBe(site));

test('a built link is read back', () => {
  const build = (ids: Parameters<typeof generateProfileDeepLinking>[0]) =>
    getDeepLinkComponents(generateProfileDeepLinking(ids, webUrl) ?? '');
  expect(build({ tidHashed: 'a/b?', lidHashed: 'c' })).toEqual({ ...nothing, kind: 't', key: 'a/b?' });
  expect(build({ lidHashed: 'c' })).toEqual({ ...nothing, kind: 's', key: 'c' });
  expect(build({ oidHashed: 'd' })).toEqual({ ...nothing, kind: 'school', key: 'd' });
});

test.each([
  [`${webUrl}invite/aB3_x.-9`, 'aB3_x.-9'],
  ['short', ''],
  ['12345678?', ''],
  [null, ''],
])('the code of %s', (link, code) => {
  expect(trimLessonUrl(link)).toBe(code);
});

test.each([
  ['Read (https://a.example/b?c=1&d=2), then write.', ['https://a.example/b?c=1&d=2']],
  ['联系我：https://a.example/t/p0000002。谢谢http://b.example', ['https://a.example/t/p0000002', 'http://b.example']],
  ['(see https://a.example/Piece_(Satie))', ['https://a.example/Piece_(Satie)']],
  [
    'https://a.example/x_(y). https://a.example/x(y/z)w（https://a.example/x)y）',
    ['https://a.example/x_(y)', 'https://a.example/x(y/z)w', 'https://a.example/x)y'],
  ],
  ["'https://a.example/L'Arlesienne', it says", ["https://a.example/L'Arlesienne"]],
  ['https:// javascript://a.example ftp://a.example', []],
])('the links in “%s”', (text, links) => {
  const parts = splitAtLinks(text);
  expect(parts.filter(({ isLink }) => isLink).map(({ part }) => part)).toEqual(links);
  expect(parts.map(({ part }) => part).join('')).toBe(text);
});

test.each([
  ['https://a.example/wide hall/é.png?x=1#y', 'https://a.example/wide%20hall/%C3%A9.png?x=1#y'],
  ['https://a.example/wide%20hall/%c3%a9.png', 'https://a.example/wide%20hall/%c3%a9.png'],
  ['https://a.example/100% sure.png', 'https://a.example/100%25%20sure.png'],
])('the address %s', (url, address) => expect(toAddress(url)).toBe(address));

test.each([
  [`${webUrl}invite/meet?u=abcd1234`, true, true],
  [`${webUrl}invite/abcd1234`, true, false],
  [`${webUrl}invite`, true, false],
  ['https://other.example/invite/meet', false, false],
])('%s invites to a lesson or meet: %s, to a meet: %s', (url, isInvitation, isToMeet) =>
  expect([isValidInviteLessonLink({ url }), isValidInviteMeetLink({ url })]).toEqual([isInvitation, isToMeet]),
);
