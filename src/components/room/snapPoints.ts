type Size = { width: number; height: number };

/** Where a box may rest: pairs of points down the left and right edge of its parent, from the top. */
export function snapPoints(parent: Size, box: Size) {
  const right = parent.width - box.width;
  const points = [
    { x: 0, y: 0 },
    { x: right, y: 0 },
  ];
  const step = right / 5;
  // A box as wide as its parent has no room between the edges, and so no step.
  if (step > 0) for (let y = step; y < parent.height - box.height; y += step) points.push({ x: 0, y }, { x: right, y });
  return points;
}
