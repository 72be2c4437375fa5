/** A whole number from `min` to `max`, both included. */
export const getRandomInteger = (min: number, max: number) => min + Math.floor(Math.random() * (max - min + 1));

const characters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** A key for an item of a list that the server doesn't know yet. */
export const makeid = () =>
  Array.from({ length: 5 }, () => characters[getRandomInteger(0, characters.length - 1)]).join('');
