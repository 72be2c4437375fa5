type Size = { width: number; height: number };

/** Where a box may rest: pairs of points down the left and right edge of its parent, from the top. */
export function snapPoints(parent: Size, box: Size, xMargin = 0, yMargin = 0) {
  const right = parent.width - box.width - xMargin;
  const lowest = parent.height - box.height - yMargin;
  const points = [{ x: xMargin, y: yMargin }, { x: right, y: yMargin }];
  const step = right / 5;
  // A box as wide as its parent has no room between the edges, and so no step.
  if (step > 0) for (let y = yMargin + step; y < lowest; y += step) points.push({ x: xMargin, y }, { x: right, y });
  return points;
}
