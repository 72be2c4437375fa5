import { oval, type Art } from '@/img/vectorAnimation';

/** A line with round ends. */
function bar(x: number, y: number, toX: number, toY: number, width: number) {
  const half = width / 2 / Math.hypot(toX - x, toY - y);
  const [across, down] = [(toY - y) * half, (x - toX) * half];
  return `M${x + across} ${y + down}L${toX + across} ${toY + down}L${toX - across} ${toY - down}L${x - across} ${y - down}Z${oval(x, y, width)}${oval(toX, toY, width)}`;
}

/** A star, or rays: corners by turns far from the middle and near it. */
export const star = (count: number, far: number, near: number, x = 50, y = 50) =>
  `M${Array.from({ length: 2 * count }, (_, place) => {
    const [angle, reach] = [(Math.PI * place) / count, place % 2 ? near : far];
    return `${(x + reach * Math.sin(angle)).toFixed(1)} ${(y - reach * Math.cos(angle)).toFixed(1)}`;
  }).join('L')}Z`;

const hand = (x: number, turn: 1 | -1) =>
  [
    bar(x - 10 * turn, 46, x - 16 * turn, 22, 9),
    bar(x - 2 * turn, 44, x - 5 * turn, 14, 9),
    bar(x + 7 * turn, 44, x + 7 * turn, 15, 9),
    bar(x + 15 * turn, 48, x + 18 * turn, 24, 8),
    bar(x - 12 * turn, 66, x - 24 * turn, 50, 9),
    oval(x + 2 * turn, 60, 36, 44),
  ].join('');

/** What the gifts look like, each in a square of 100. */
export const giftArt: readonly Art[] = [
  // Rose
  [
    ['#4E7D3A', bar(50, 60, 50, 95, 4)],
    ['#67A04D', 'M50 84C56 68 68 66 78 68C74 80 62 86 50 84ZM50 92C44 78 34 74 24 75C27 87 38 94 50 92Z'],
    ['#9E1C25', 'M24 30C24 56 36 68 50 68C64 68 76 56 76 30C66 24 58 30 50 30C42 30 34 24 24 30Z'],
    ['#C3262F', 'M24 30C30 30 46 44 50 68C34 68 22 54 24 30ZM76 30C70 30 54 44 50 68C66 68 78 54 76 30Z'],
    ['#E2535B', oval(50, 28, 38, 34)],
    [
      '#C3262F',
      'M36 26C40 16 60 16 64 26C66 36 54 42 48 38C42 34 46 26 52 28C48 32 52 34 55 32C60 26 50 20 42 26C38 30 40 38 44 42C38 40 34 32 36 26Z',
    ],
  ],
  // Applause
  [
    ['#E4B363', `${bar(50, 8, 50, 2, 4)}${bar(28, 12, 24, 6, 4)}${bar(72, 12, 76, 6, 4)}`],
    ['#D9975B', hand(62, 1)],
    ['#F2BE8D', hand(40, -1)],
  ],
  // Golden note
  [
    ['#B8860B', `${oval(34, 78, 32, 24)}${bar(48, 76, 48, 18, 5)}M46 14C56 30 78 28 76 56C72 42 58 42 46 38Z`],
    ['#F2C230', `${oval(33, 76, 27, 19)}${bar(47, 74, 47, 18, 2)}M47 18C57 32 74 30 75 48C68 38 58 38 47 33Z`],
    ['#FFF3C4', oval(27, 72, 8, 5)],
  ],
  // Star
  [
    ['#E09A1A', star(5, 48, 22, 50, 53)],
    ['#FFCF3F', star(5, 39, 18, 50, 53)],
    ['#FFF3C4', star(5, 14, 6, 42, 46)],
  ],
  // Trophy
  [
    ['#B8860B', 'M22 20C2 18 10 54 36 52L34 45C20 46 14 28 24 28ZM78 20C98 18 90 54 64 52L66 45C80 46 86 28 76 28Z'],
    ['#F2C230', 'M22 12L78 12C78 42 70 62 56 64L56 76L44 76L44 64C30 62 22 42 22 12Z'],
    ['#FFF3C4', 'M30 17L38 17C38 34 40 46 45 56C35 50 30 36 30 17Z'],
    ['#7A4B22', 'M34 76L66 76L70 92L30 92Z'],
  ],
  // Cake
  [
    ['#F2A03D', 'M50 4C58 14 56 22 50 22C44 22 42 14 50 4Z'],
    ['#447AD0', bar(50, 26, 50, 38, 5)],
    ['#E58FA5', 'M16 50C16 42 24 40 50 40C76 40 84 42 84 50L84 88L16 88Z'],
    [
      '#FFF6EC',
      'M16 50C16 40 24 38 50 38C76 38 84 40 84 50C84 62 74 62 73 54C72 66 60 66 59 55C58 70 44 70 42 55C41 64 29 64 28 54C26 62 16 62 16 50Z',
    ],
    ['#C3262F', `${oval(30, 41, 9)}${oval(70, 41, 9)}`],
    ['#C9CED6', 'M8 88L92 88C90 95 84 95 80 95L20 95C16 95 10 95 8 88Z'],
  ],
  // Grand piano
  [
    ['#2B2E34', `M20 40L58 6L90 34L82 40Z${bar(24, 60, 24, 92, 6)}${bar(80, 60, 80, 92, 6)}${bar(52, 60, 52, 88, 4)}`],
    ['#50555E', 'M28 38L58 12L82 34L78 38Z'],
    ['#17191D', 'M8 42L88 38C96 38 96 64 84 64L8 64Z'],
    ['#FFFFFF', 'M6 52L44 52L44 59L6 59Z'],
    ['#17191D', [12, 18, 28, 34, 40].map(x => `M${x} 52L${x + 3} 52L${x + 3} 56L${x} 56Z`).join('')],
  ],
  // Fireworks
  [
    ['#447AD0', star(12, 46, 8, 50, 48)],
    ['#C3262F', star(12, 34, 8, 50, 48)],
    ['#FFCF3F', star(12, 20, 7, 50, 48)],
    ['#E4B363', `${oval(16, 80, 8)}${oval(84, 84, 10)}${oval(88, 14, 7)}${oval(10, 18, 9)}`],
  ],
];
