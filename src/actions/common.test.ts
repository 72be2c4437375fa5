import { back, currentScene } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { checkForUnsavedData } from './common';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));
jest.mock('@/utils/navigation', () => ({ back: jest.fn(), currentScene: jest.fn(() => 'editEmailScreen') }));

test('two quick presses on the way back close one scene', () => {
  jest.mocked(back).mockImplementation(() => {
    jest.mocked(currentScene).mockReturnValue('settingScreen');
  });
  checkForUnsavedData({ hasChanges: true });
  checkForUnsavedData({ hasChanges: true });
  expect(back).not.toHaveBeenCalled();
  for (const [, , buttons] of jest.mocked(alert).mock.calls) buttons?.at(-1)?.onPress?.();
  expect(back).toHaveBeenCalledTimes(1);
});
