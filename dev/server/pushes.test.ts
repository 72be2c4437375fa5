/**
 * @jest-environment node
 * @jest-environment-options {"customExportConditions": ["node"]}
 */
import * as api from '@/api';
import { device, startServer } from './testServer';

const server = startServer();

/** Listens as the browser with this push id; each call gives the next push. */
async function listen(id: string) {
  const { body } = await fetch(`${server.origin}/stand-in/pushes/${id}?lang=en`);
  const reader = body!.pipeThrough(new TextDecoderStream()).getReader();
  return async () => JSON.parse((await reader.read()).value!.replace('data: ', ''));
}
const signIn = async (email: string, osPlayerId: string) => {
  ({ token: server.token } = await api.getToken({ email, password: 'music123', ...device, osPlayerId }));
};

test('what happens to a person reaches the phone that the person used last', async () => {
  const [next, elsewhere] = [await listen('phone'), await listen('tablet')];
  await signIn('student@example.com', 'phone');
  await signIn('noah@example.com', 'tablet');
  await signIn('teacher@example.com', 'phone');
  await api.teacherCompleteLessonBookingSlot({ id: 72 });
  expect(await next()).toMatchObject({ text: 'Lesson fee: AUD 40.50 arrived in your wallet.', data: { t: 10 } });
  expect(await elsewhere()).toMatchObject({ data: { t: 26, bs: 72 } });
});
