import { useWindowDimensions } from 'react-native';

/** Whether the phone is held sideways, or the window is wider than high: height is what lacks then. */
export function useIsSideways() {
  const { width, height } = useWindowDimensions();
  return width > height;
}
