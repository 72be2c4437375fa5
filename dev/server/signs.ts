/** Signs of subjects and languages in a square of 100. */

const note = (x: number, y: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="9" ry="7" transform="rotate(-20 ${x} ${y})"/><path d="M${x + 6} ${y - 40}h5v40h-5z"/>`;
const bowed = (size: number, more = '') =>
  `<g transform="rotate(30 50 50) translate(50 52) scale(${size}) translate(-50 -52)"><path d="M50 88c-17 0-21-11-18-20 2-6 2-8 0-13-3-9 4-19 18-19s21 10 18 19c-2 5-2 7 0 13 3 9-1 20-18 20z"/><path d="M47 10h6v34h-6z"/><path d="M47 44h6v34h-6z" fill="#fff" opacity=".45"/>${more}</g>`;
const bow = '<path d="M78 14l3 2-6 74-3-1z"/>';
const tube = (holes: number, more = '') =>
  `<g transform="rotate(-35 50 50)"><rect x="8" y="45" width="84" height="10" rx="4"/><g fill="#fff" opacity=".7">${Array.from({ length: holes }, (_, place) => `<circle cx="${40 + place * 8}" cy="50" r="2.6"/>`).join('')}</g>${more}</g>`;
const letters = (text: string) =>
  `<text x="50" y="66" text-anchor="middle" font-family="system-ui, sans-serif" font-size="${text.length > 1 ? 42 : 50}" font-weight="600">${text}</text>`;

const signs: Record<string, string> = {
  Piano:
    '<rect x="18" y="28" width="64" height="44" rx="4"/><path d="M21 31h12v38H21zM35 31h14v38H35zM51 31h14v38H51zM67 31h12v38H67z" fill="#fff"/><path d="M30 31h8v22h-8zM46 31h8v22h-8zM62 31h8v22h-8z"/>',
  Violin: bowed(0.86, bow),
  Viola: bowed(0.98, bow),
  Cello: bowed(1.08, '<path d="M49 88h2v12h-2z"/>'),
  Flute: tube(6, '<circle cx="20" cy="50" r="3.5" fill="#fff"/>'),
  Clarinet: tube(5, '<path d="M84 45l12-7v24l-12-7z"/><path d="M2 48h8v4H2z"/>'),
  Guitar: bowed(1, '<circle cx="50" cy="58" r="7" fill="#fff"/><path d="M44 6h12v10H44z"/>'),
  Singing:
    '<g transform="rotate(35 50 50)"><circle cx="50" cy="30" r="16"/><path d="M41 49h18l-5 38h-8z"/><path d="M35 30h30M38 22h24M38 38h24" stroke="#fff" stroke-width="1.5" opacity=".6"/></g>',
  Guzheng:
    '<path d="M12 62l66-36 12 12-66 36z"/><path d="M18 62l62-34M21 65l62-34M24 68l62-34" stroke="#fff" stroke-width="1.5"/>',
  Erhu: '<path d="M47 8h5v64h-5zM40 16h16v4H40zM40 26h16v4H40z"/><rect x="36" y="66" width="28" height="20" rx="4"/><path d="M30 18c-8 22-6 40 6 56" fill="none" stroke="currentColor" stroke-width="3"/>',
  Saxophone:
    '<path d="M72 16l-14 3v42a15 15 0 0 1-30 0V48" fill="none" stroke="currentColor" stroke-width="9" stroke-linejoin="round"/><ellipse cx="28" cy="46" rx="11" ry="5"/>',
  Drums:
    '<path d="M22 44v26c0 14 56 14 56 0V44z"/><ellipse cx="50" cy="44" rx="28" ry="10" fill="#fff" stroke="currentColor" stroke-width="3"/><path d="M24 14l28 28M76 14L50 42" stroke="currentColor" stroke-width="4" stroke-linecap="round"/>',
  'Music theory': `${note(34, 70)}${note(66, 64)}<path d="M40 26l37-6v9l-37 6z"/>`,
  Composition: `${note(36, 68)}<path d="M58 72l4-14 22-28 9 7-22 28z"/>`,
  Science:
    '<path d="M42 14h16v4h-3v22l22 40c2 4 0 7-4 7H27c-4 0-6-3-4-7l22-40V18h-3z"/><path d="M38 62h24l9 17H29z" fill="#fff" opacity=".7"/>',
  Drawing:
    '<path d="M50 18c-22 0-36 14-36 32s14 32 32 32c8 0 8-6 5-10-4-7 1-12 9-12h12c9 0 14-6 14-13 0-17-16-29-36-29z"/><g fill="#fff"><circle cx="32" cy="46" r="5"/><circle cx="46" cy="33" r="5"/><circle cx="64" cy="36" r="5"/></g>',
  English: letters('Aa'),
  Chinese: letters('文'),
  Japanese: letters('あ'),
  Mathematics: letters('√x'),
  Mandarin: letters('普'),
  Cantonese: letters('粵'),
  Korean: letters('한'),
  German: letters('ß'),
  French: letters('ç'),
  Italian: letters('è'),
  Vietnamese: letters('ơ'),
  Greek: letters('λ'),
};

export const signOf = (name: string, color: string) =>
  (signs[name] ?? signs['Music theory']).replaceAll('currentColor', color);
