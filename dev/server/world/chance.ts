/** Throws that fall the same way on each start: `dice(6)` gives 0 to 5. */
export function diceOf(seed: number) {
  let state = Math.imul(seed + 1, 0x9e3779b9);
  const dice = (sides: number) => {
    state = Math.imul(state ^ (state >>> 15), 0x85ebca6b) + 0x6d2b79f5;
    return ((state ^ (state >>> 13)) >>> 0) % sides;
  };
  return {
    dice,
    oneOf: <Entry>(entries: readonly Entry[]) => entries[dice(entries.length)],
    /** So many different ones, in their order. */
    someOf: <Entry>(entries: readonly Entry[], count: number) => {
      const left = entries.map((_, place) => place);
      const places = Array.from({ length: Math.min(count, left.length) }, () => left.splice(dice(left.length), 1)[0]);
      return places.sort((one, other) => one - other).map(place => entries[place]);
    },
  };
}
