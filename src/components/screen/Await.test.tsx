import { act, screen } from '@testing-library/react';
import { useState } from 'react';
import { renderInApp } from '@dev/renderInApp';
import { Await } from './Await';
import { SceneInFront } from './SceneInFront';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

test('of two scenes that hold their record in one place the one in front gets it', async () => {
  const asked: string[] = [];
  let show = (_scene: string) => {};
  function Scenes() {
    const [inFront, setInFront] = useState('first');
    const [held, setHeld] = useState('');
    show = setInFront;
    const scene = (name: string) => (
      <SceneInFront value={inFront === name}>
        <Await
          isThere={held === name}
          load={async () => {
            asked.push(name);
            if (asked.length < 10) setHeld(name);
          }}
        >
          {`the ${name} record`}
        </Await>
      </SceneInFront>
    );
    return (
      <>
        {scene('first')}
        {scene('second')}
      </>
    );
  }
  await act(async () => renderInApp(<Scenes />));
  for (const name of ['second', 'first']) {
    await act(async () => show(name));
    expect(screen.getByText(`the ${name} record`)).toBeTruthy();
  }
  expect(asked).toEqual(['first', 'second', 'first']);
});
