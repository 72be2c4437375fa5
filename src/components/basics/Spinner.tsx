import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { labels } from '@/i18n/labels';

/** The sign of a wait, which says so to screen readers. */
export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator accessibilityLabel={labels.loading} {...props} />
);
