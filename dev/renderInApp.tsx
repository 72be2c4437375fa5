import type { ReactElement } from 'react';
import { configure, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { store } from '@/store';

const phone = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

// What appears in a moment takes longer while the machine does other things.
configure({ asyncUtilTimeout: 4000 });

/** For tests: draws a component with what surrounds it in the app. */
export const renderInApp = (component: ReactElement) =>
  render(component, {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <SafeAreaProvider initialMetrics={phone}>{children}</SafeAreaProvider>
      </Provider>
    ),
  });
