import type { Art } from '@/img/vectorAnimation';
import { giftArt } from './giftArt';
import { signOf } from './signs';

const palettes = [
  ['#F7D9C4', '#C3262F'],
  ['#D4E4F1', '#2F5D8A'],
  ['#E3EBD3', '#4E7D3A'],
  ['#EFE0F0', '#7A4B86'],
  ['#FBEBC8', '#A8701A'],
  ['#D9EEEA', '#257A70'],
];

const hash = (text: string) => [...text].reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) >>> 0, 7);

export const escape = (text: string) => text.replace(/[&<>"]/g, sign => `&#${sign.charCodeAt(0)};`);

const sizes: Record<string, [width: number, height: number]> = {
  wide: [640, 360],
  banner: [640, 240],
  flyer: [360, 480],
  certificate: [640, 400],
};

/**
 * A picture for any name: `portrait-female-Mia` a face, `gift-1` and so on the gifts, `banner-…`, `flyer-…` and `certificate-…` their own text,
 * `subject-Violin`, `language-…` and `school-…` a sign, `photo-…` a concert, `wide-…` and anything else music, across or square.
 */
export function drawing(name: string) {
  const [kind, ...rest] = name.split('-');
  const number = hash(name);
  const [light, dark] = palettes[number % palettes.length];
  if (kind === 'portrait') return portrait(number, light, dark, rest[0] === 'female');
  if (kind === 'gift') return gift(giftArt[Number(rest[0]) - 1] ?? [], light);
  if (kind === 'subject' || kind === 'language' || kind === 'school') return sign(rest.join('-'), light, dark);
  if (kind === 'photo') return concert(number, light, dark);
  const [width, height] = sizes[kind] ?? [480, 480];
  const hasText = ['banner', 'flyer', 'certificate'].includes(kind);
  const top = height * (hasText ? 0.62 : 0.5) - 32;
  const lines = [0, 1, 2, 3, 4].map(
    line => `<path d="M0 ${top + line * 16}H${width}" stroke="${dark}" stroke-opacity=".35" stroke-width="2"/>`,
  );
  const notes = [0, 1, 2, 3, 4].map(place => {
    const x = width * (0.14 + place * 0.18),
      y = top + 16 + ((number >>> (place * 3)) % 6) * 8;
    return `<g fill="${dark}"><ellipse cx="${x}" cy="${y}" rx="11" ry="8" transform="rotate(-20 ${x} ${y})"/><rect x="${x + 8}" y="${y - 50}" width="3" height="50"/></g>`;
  });
  const text = hasText
    ? `<text x="50%" y="24%" text-anchor="middle" font-family="system-ui, sans-serif" font-size="30" font-weight="600" fill="${dark}">${escape(rest.join('-'))}</text>`
    : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}"><rect width="100%" height="100%" fill="${light}"/>${lines.join('')}${notes.join('')}${text}</svg>`;
}

const gift = (art: Art, light: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-25 -25 150 150" width="200" height="200"><path d="M-25-25h150v150h-150z" fill="${light}"/>${art.map(([color, outline]) => `<path d="${outline}" fill="${color}"/>`).join('')}</svg>`;

function portrait(number: number, light: string, dark: string, isLong: boolean) {
  const skin = ['#F2C9A5', '#D9A178', '#A8714B', '#F5D6BC'][number % 4];
  const hair = ['#2E2320', '#5B3A26', '#8A5A2B', '#1E1B22'][(number >>> 2) % 4];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="400" height="400"><rect width="200" height="200" fill="${light}"/>
${isLong ? `<path d="M52 92c0-60 96-60 96 0v64H52z" fill="${hair}"/>` : ''}
<path d="M30 200c4-42 36-50 70-50s66 8 70 50z" fill="${dark}"/><rect x="86" y="120" width="28" height="36" rx="12" fill="${skin}"/>
<ellipse cx="100" cy="96" rx="36" ry="42" fill="${skin}"/><path d="M62 92c-2-50 78-52 76 0-8-20-20-26-38-26s-30 6-38 26z" fill="${hair}"/>
<circle cx="87" cy="98" r="3.5" fill="#2a2a2a"/><circle cx="113" cy="98" r="3.5" fill="#2a2a2a"/><path d="M88 114q12 10 24 0" fill="none" stroke="#8c3b32" stroke-width="3" stroke-linecap="round"/></svg>`;
}

const sign = (name: string, light: string, dark: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="200" height="200"><rect width="100" height="100" fill="${light}"/><g transform="translate(10 10) scale(.8)" fill="${dark}">${signOf(name, dark)}</g></svg>`;

/** Somebody with an instrument in the light of a stage. */
function concert(number: number, light: string, dark: string) {
  const instrument = ['Violin', 'Cello', 'Guitar', 'Singing', 'Erhu', 'Saxophone'][number % 6];
  const x = 170 + ((number >>> 4) % 5) * 30;
  const heads = Array.from({ length: 7 }, (_, place) => {
    const [cx, cy] = [(place * 80 + (number % 60)) % 520, 452 + ((number >>> place) % 4) * 6];
    return `<circle cx="${cx}" cy="${cy}" r="30"/>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 480 480" width="480" height="480"><rect width="480" height="480" fill="#1f1a22"/>
<path d="M0 0h70c10 130-10 260-30 400H0zM480 0h-70c-10 130 10 260 30 400h40z" fill="${dark}"/><path d="M240 -20L${x - 110} 400h220z" fill="${light}" opacity=".35"/>
<ellipse cx="${x}" cy="400" rx="130" ry="24" fill="${light}" opacity=".8"/><g fill="#120f14"><circle cx="${x}" cy="196" r="27"/><path d="M${x - 40} 400c0-60-12-170 40-170s40 110 40 170z"/></g>
<g transform="translate(${x - 62} 222) scale(1.25)" fill="${light}">${signOf(instrument, light)}</g><g fill="#0c0a0d">${heads.join('')}</g></svg>`;
}
