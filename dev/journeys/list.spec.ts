import { expect, test } from './app';

test('whoever has scrolled a list and then searches in it sees the first match first', async ({
  app: { page, openAs },
}) => {
  const press = (name: string | RegExp) => page.getByRole('button', { name }).last().click();
  const find = async (term: string, first: string) => {
    const match = page.getByText(first, { exact: true }).filter({ visible: true }).first();
    await expect(match).toBeInViewport({ ratio: 1 });
    await page.mouse.move(200, 400);
    await page.mouse.wheel(0, 5000);
    await expect(match).not.toBeInViewport();
    await page.getByPlaceholder('Search here...').filter({ visible: true }).fill(term);
    await expect(match).toBeInViewport({ ratio: 1 });
  };
  await page.setViewportSize({ width: 390, height: 560 });
  await openAs('teacher@example.com');

  await page.getByRole('tab', { name: /^Chat/ }).click();
  await find('a', 'Mia Chen');

  // Who has more than ten students can search among them.
  await page.route('**/teacher/students?*', async route => {
    const { studentList } = await (await route.fetch()).json();
    await route.fulfill({ json: { studentList: [...studentList, ...studentList] } });
  });
  await page.getByRole('tab', { name: 'Home' }).click();
  await press('Exams');
  await press('New Exam');
  await press(/^Candidate Name/);
  await find('a', 'Daniel Okafor');
  await press('Cancel');
  await press('Back');
  await press('Back');

  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  await press('Profile Photo');
  await press(/^Country/);
  await find('n', 'Afghanistan');
});
