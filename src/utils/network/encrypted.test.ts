import { encrypted } from './encrypted';

test.each([
  ['http://chat.example', 'https://chat.example'],
  ['http://chat.example/a:1', 'https://chat.example/a:1'],
  ['http://chat.example:3011', 'http://chat.example:3011'],
  ['https://chat.example:3011', 'https://chat.example:3011'],
])('a server at %s is reached at %s', (address, reached) => expect(encrypted(address)).toBe(reached));
