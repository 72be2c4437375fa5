import { oval, vectorAnimation, type Actor, type Art } from './vectorAnimation';

const box: Art = [
  ['#C3262F', 'M14 34L86 34L86 92C86 96 84 98 80 98L20 98C16 98 14 96 14 92Z'],
  ['#A81C25', 'M14 34L86 34L86 42L14 42Z'],
  ['#E4B363', 'M42 34L58 34L58 98L42 98Z'],
];
const lid: Art = [
  ['#EF6461', 'M10 44L90 44C92 44 94 46 94 48L94 60C94 62 92 64 90 64L10 64C8 64 6 62 6 60L6 48C6 46 8 44 10 44Z'],
  ['#E4B363', 'M42 44L58 44L58 64L42 64Z'],
  ['#E4B363', 'M50 45C20 45 16 18 30 16C42 14 50 32 50 45ZM50 45C80 45 84 18 70 16C58 14 50 32 50 45Z'],
  ['#C3262F', 'M45 40C33 39 26 26 32 24C38 22 44 32 45 40ZM55 40C67 39 74 26 68 24C62 22 56 32 55 40Z'],
  ['#D09A45', oval(50, 42, 16, 14)],
];

const note = (color: string): Art => [
  [color, `${oval(32, 80, 34, 26)}M44 12L50 12L50 80L44 80ZM48 12C58 32 82 30 78 62C72 46 58 44 48 40Z`],
];
const heart = (color: string): Art => [[color, 'M50 90C-10 50 16 4 50 32C84 4 110 50 50 90Z']];
const ball = (color: string): Art => [[color, oval(50, 50, 70)]];

const OPENS = 42;

/** Flies out of the box and stays in the air. */
const flying = (art: Art, place: [number, number], size: number, turn = 0, delay = 0): Actor => ({
  art,
  poses: [
    { at: OPENS + delay, place: [150, 190], size: 0, turn: turn - 120 },
    { at: OPENS + delay + 34, place: [place[0], place[1] - 14], size, turn: turn + 12 },
    { at: OPENS + delay + 62, place, size, turn },
  ],
});

/** A present drops down, opens, and music flies out. */
export const giftAnimation = vectorAnimation(300, 130, [
  {
    art: lid,
    poses: [
      { at: 0, place: [150, -90], size: 130 },
      { at: 22, place: [150, 185], size: 130 },
      { at: 32, place: [150, 190], size: 130 },
      { at: OPENS, place: [150, 192], size: 130 },
      { at: OPENS + 20, place: [172, 122], size: 130, turn: 24 },
      { at: OPENS + 44, place: [168, 134], size: 130, turn: 16 },
    ],
  },
  {
    art: box,
    poses: [
      { at: 0, place: [150, -60], size: 120 },
      { at: 22, place: [150, 222], size: 120 },
      { at: 32, place: [150, 218], size: 120 },
      { at: OPENS, place: [150, 222], size: 120 },
    ],
  },
  flying(note('#447AD0'), [62, 110], 44, -12),
  flying(note('#E4B363'), [252, 96], 50, 14, 6),
  flying(heart('#EF6461'), [104, 52], 34, -10, 10),
  flying(note('#C3262F'), [196, 40], 38, 8, 4),
  flying(heart('#C3262F'), [30, 178], 24, -16, 12),
  flying(ball('#E4B363'), [40, 58], 12, 0, 8),
  flying(ball('#447AD0'), [270, 172], 14, 0, 10),
  flying(ball('#EF6461'), [150, 18], 10, 0, 14),
]);
