import { render, screen } from '@testing-library/react';
import { YouTube } from './YouTube';

test("a video's id can't leave its quotes in the page", () => {
  const id = `'"\\</script><script>`;
  render(<YouTube title="Film" id={id} />);
  const page = screen.getByTitle('Film').getAttribute('srcdoc')!;
  const quoted = /videoId: (.*),/.exec(page)![1];
  expect(quoted).not.toContain('<');
  expect(JSON.parse(quoted)).toBe(id);
});
