type Point = [number, number];
type AlertMode = keyof typeof alertSigns;

/** The colour and the strokes of each sign, in a square of 100. */
// prettier-ignore
export const alertSigns = {
  success: { color: '#007D3E', strokes: [[[32, 52], [44.5, 64], [68, 38]]] },
  error: { color: '#C01B1B', strokes: [[[37, 37], [63, 63]], [[63, 37], [37, 63]]] },
  alert: { color: '#B45F00', strokes: [[[50, 27], [50, 56]], [[50, 71], [50, 71.1]]] },
} satisfies Record<string, { color: string; strokes: Point[][] }>;

/** The JSON text of a vector animation of 0.8 seconds: the disc grows, then its sign is written. */
export function alertAnimation(mode: AlertMode) {
  const { color, strokes } = alertSigns[mode];
  return JSON.stringify({
    v: '5.7.0',
    fr: 60,
    ip: 0,
    op: 48,
    w: 100,
    h: 100,
    layers: [
      layer(
        1,
        fixed([100, 100]),
        strokes.map((points, place) =>
          group(
            { ty: 'sh', ks: fixed({ v: points, i: points.map(() => [0, 0]), o: points.map(() => [0, 0]), c: false }) },
            { ty: 'tm', s: fixed(0), e: moving(16 + place * 10, 0, 28 + place * 10, 100), o: fixed(0), m: 1 },
            {
              ty: 'st',
              c: fixed([1, 1, 1, 1]),
              o: moving(15 + place * 10, 0, 16 + place * 10, 100),
              w: fixed(8),
              lc: 2,
              lj: 2,
            },
          ),
        ),
      ),
      layer(2, moving(0, [40, 40], 18, [100, 100]), [
        group(
          { ty: 'el', p: fixed([50, 50]), s: fixed([92, 92]) },
          { ty: 'fl', c: fixed(partsOf(color)), o: moving(0, 0, 8, 100), r: 1 },
        ),
      ]),
    ],
  });
}

const fixed = <Value>(value: Value) => ({ a: 0, k: value });

/** From one value at one frame to another at a later one, slowing down. */
const moving = <Value extends number | number[]>(start: number, from: Value, end: number, to: Value) => ({
  a: 1,
  k: [
    { t: start, s: [from].flat(), o: { x: [0.2], y: [0] }, i: { x: [0.3], y: [1] } },
    { t: end, s: [to].flat() },
  ],
});

const middle = fixed([50, 50]);

const layer = (ind: number, scale: object, shapes: object[]) => ({
  ty: 4,
  ind,
  ip: 0,
  op: 48,
  st: 0,
  shapes,
  ks: { o: fixed(100), r: fixed(0), p: middle, a: middle, s: scale },
});

const group = (...parts: object[]) => ({
  ty: 'gr',
  it: [...parts, { ty: 'tr', p: fixed([0, 0]), a: fixed([0, 0]), s: fixed([100, 100]), r: fixed(0), o: fixed(100) }],
});

/** "#FF8000" as shares of red, green and blue, and fully opaque. */
const partsOf = (color: string) => [...[1, 3, 5].map(start => parseInt(color.slice(start, start + 2), 16) / 255), 1];
