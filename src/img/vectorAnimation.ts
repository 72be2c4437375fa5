/** Coloured areas from back to front. Their outlines know the commands M, L, C and Z, in this case, each with its own letter. */
export type Art = readonly [color: string, outline: string][];

/** Where a drawing is at a frame, and how large, turned and visible it is there: in the animation's space, per cent and degrees. */
type Pose = { at: number; place: readonly [number, number]; size: number; turn?: number; opacity?: number };

/** Lies in a square of 100, whose middle goes from pose to pose. */
export type Actor = { art: Art; poses: readonly Pose[] };

/** The JSON text of an animation of so many frames at 60 a second, in a square of `size`. The first actor is in front. */
export const vectorAnimation = (size: number, frames: number, actors: readonly Actor[]) =>
  JSON.stringify({
    v: '5.7.0',
    fr: 60,
    ip: 0,
    op: frames,
    w: size,
    h: size,
    layers: actors.map(({ art, poses }, place) => ({
      ty: 4,
      ind: place + 1,
      ip: 0,
      op: frames,
      st: 0,
      ks: {
        a: { a: 0, k: [50, 50] },
        p: moving(poses, pose => pose.place),
        s: moving(poses, pose => [pose.size, pose.size]),
        r: moving(poses, ({ turn = 0 }) => [turn]),
        o: moving(poses, ({ opacity = 100 }) => [opacity]),
      },
      // The first shape is in front.
      shapes: art.map(([color, outline]) => area(color, outline)).reverse(),
    })),
  });

const moving = (poses: readonly Pose[], valueOf: (pose: Pose) => readonly number[]) => ({
  a: 1,
  k: poses.map(pose => ({ t: pose.at, s: valueOf(pose), o: { x: [0.3], y: [0] }, i: { x: [0.4], y: [1] } })),
});

const area = (color: string, outline: string) => ({
  ty: 'gr',
  it: [
    ...(outline.match(/M[^M]*/g) ?? []).map(part => ({ ty: 'sh', ks: { a: 0, k: lineOf(part) } })),
    { ty: 'fl', c: { a: 0, k: partsOf(color) }, o: { a: 0, k: 100 }, r: 1 },
    {
      ty: 'tr',
      p: { a: 0, k: [0, 0] },
      a: { a: 0, k: [0, 0] },
      s: { a: 0, k: [100, 100] },
      r: { a: 0, k: 0 },
      o: { a: 0, k: 100 },
    },
  ],
});

type Point = [number, number];

/** Corners, and how the line comes to each and leaves it. */
function lineOf(outline: string) {
  const line = { v: [] as Point[], i: [] as Point[], o: [] as Point[], c: outline.includes('Z') };
  for (const [, command, numbers] of outline.matchAll(/([MLC])([^MLCZ]*)/g)) {
    const [x, y, ...rest] = numbers.match(/-?[\d.]+/g)!.map(Number);
    const [comesX, comesY, endX, endY] = command === 'C' ? rest : [x, y, x, y];
    const last = line.v.at(-1);
    if (command === 'C' && last) line.o[line.o.length - 1] = [x - last[0], y - last[1]];
    line.v.push([endX, endY]);
    line.i.push([comesX - endX, comesY - endY]);
    line.o.push([0, 0]);
  }
  return line;
}

/** "#FF8000" as shares of red, green and blue, and fully opaque. */
const partsOf = (color: string) => [...[1, 3, 5].map(start => parseInt(color.slice(start, start + 2), 16) / 255), 1];

/** The outline of a circle, or of an oval. */
export function oval(x: number, y: number, width: number, height = width) {
  const [w, h, bendX, bendY] = [width / 2, height / 2, width * 0.276, height * 0.276];
  return `M${x - w} ${y}C${x - w} ${y - bendY} ${x - bendX} ${y - h} ${x} ${y - h}C${x + bendX} ${y - h} ${x + w} ${y - bendY} ${x + w} ${y}C${x + w} ${y + bendY} ${x + bendX} ${y + h} ${x} ${y + h}C${x - bendX} ${y + h} ${x - w} ${y + bendY} ${x - w} ${y}Z`;
}
