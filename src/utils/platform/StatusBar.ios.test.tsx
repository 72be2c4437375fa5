import { render, renderHook } from '@testing-library/react';
import { StatusBar, useStatusBarOptions } from './StatusBar.ios';

test('scenes learn what the latest status bar says, and what one before it says beside that', () => {
  const { result: options } = renderHook(useStatusBarOptions);
  const { rerender } = render(<StatusBar key="call" hidden />);
  const show = (isCallLarge: boolean, hasVideo: boolean) => {
    rerender(
      <>
        <StatusBar key="call" hidden={isCallLarge} />
        {hasVideo ? <StatusBar key="video" barStyle="light-content" /> : null}
      </>,
    );
    return options.current;
  };
  expect(show(true, true)).toEqual({ statusBarHidden: true, statusBarStyle: 'light' });
  expect(show(false, true)).toEqual({ statusBarHidden: false, statusBarStyle: 'light' });
  expect(show(true, false)).toEqual({ statusBarHidden: true, statusBarStyle: 'dark' });
});
