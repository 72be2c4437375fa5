import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MAX_CONTENT_WIDTH } from '@/constants/theme';

/** Margins by which a coloured ground leaves the column of its page and runs to both edges of the screen. */
export function useToEdges() {
  const { width } = useWindowDimensions();
  const { left, right } = useSafeAreaInsets();
  return { marginHorizontal: Math.min(0, (MAX_CONTENT_WIDTH - (width - left - right)) / 2) };
}
