import { fireEvent, render, screen } from '@testing-library/react';
import { WebPage } from './WebPage';

test('only the page itself is heard', () => {
  const hear = jest.fn();
  render(<WebPage title="Call" source={{ uri: 'https://call.example/room' }} onMessage={hear} />);
  const page = screen.getByTitle<HTMLIFrameElement>('Call').contentWindow;
  const data = JSON.stringify({ type: 'joined' });

  for (const message of [
    { source: window, origin: 'https://call.example', data },
    { source: page, origin: 'https://elsewhere.example', data },
    { source: page, origin: 'https://call.example', data: 'not JSON' },
    { source: page, origin: 'https://call.example', data: 'null' },
  ])
    fireEvent(window, new MessageEvent('message', message));
  expect(hear).not.toHaveBeenCalled();

  fireEvent(window, new MessageEvent('message', { source: page, origin: 'https://call.example', data }));
  expect(hear).toHaveBeenCalledWith({ type: 'joined' });
});
