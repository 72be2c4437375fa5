// Three people meet in the gallery's call and see and hear each other: node dev/gallery/call.mjs [port of the gallery]
import { chromium, expect } from '@playwright/test';

const port = process.argv[2] ?? 8310;
const browser = await chromium.launch({
  executablePath: process.env.CHROMIUM || undefined,
  args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
});

async function enter(user) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(`http://localhost:${port}/?topic=Call&user=${user}@example.com`);
  const call = page.frameLocator('iframe');
  await call.locator('video').first().waitFor({ timeout: 60_000 });
  return { page, call, press: name => call.getByRole('button', { name }).click(), names: call.locator('figcaption') };
}

/** How many people's pictures move, and how many voices sound: the made-up microphone beeps each second. */
const sense = ({ call }) =>
  call.locator('main').evaluate(async main => {
    const [videos, voices] = ['video', 'audio'].map(kind => [...main.querySelectorAll(kind)]);
    const frames = video => video.getVideoPlaybackQuality().totalVideoFrames;
    const before = videos.map(frames);
    const context = new AudioContext();
    const meters = voices.map(({ srcObject }) => {
      const meter = context.createAnalyser();
      context.createMediaStreamSource(srcObject).connect(meter);
      return { meter, isLoud: false };
    });
    const wave = new Uint8Array(1024);
    for (let step = 0; step < 75; step++) {
      await new Promise(resolve => setTimeout(resolve, 20));
      for (const each of meters) {
        each.meter.getByteTimeDomainData(wave);
        each.isLoud ||= wave.some(value => Math.abs(value - 128) > 20);
      }
    }
    await context.close();
    return {
      seen: videos.filter((video, place) => frames(video) > before[place]).length,
      heard: meters.filter(({ isLoud }) => isLoud).length,
    };
  });

const people = await Promise.all(['teacher', 'student', 'noah'].map(enter));
const [teacher, student, noah] = people;
for (const person of people) await expect.poll(() => sense(person), { timeout: 20_000 }).toEqual({ seen: 3, heard: 2 });

await teacher.press('Microphone');
await expect(student.names.getByText('Daniel Okafor − audio')).toBeVisible();
await expect.poll(() => sense(student)).toEqual({ seen: 3, heard: 1 });

// In the corner the call goes on without its controls.
await teacher.press('Smart Board');
await expect(teacher.call.getByRole('toolbar')).toHaveCount(0);
expect(await sense(teacher)).toEqual({ seen: 3, heard: 2 });

await noah.press('Exit');
await expect(student.names).toHaveCount(2);
await expect(noah.page.locator('iframe')).toHaveCount(0);
await student.page.close({ runBeforeUnload: true });
await expect(teacher.names).toHaveCount(1);
console.log('All saw and heard each other.');
await browser.close();
