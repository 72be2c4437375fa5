import type { ComponentRef, ReactNode, Ref } from 'react';
import { ScrollView, View, type ScrollViewProps, type ViewProps } from 'react-native';

// Browsers themselves keep the focused field in sight.
export const KeyboardProvider = ({ children }: { children: ReactNode }) => children;
export const KeyboardAwareScrollView = ({
  bottomOffset,
  ...rest
}: ScrollViewProps & { ref?: Ref<ComponentRef<typeof ScrollView>>; bottomOffset?: number }) => <ScrollView {...rest} />;
export const KeyboardAvoidingView = ({
  behavior,
  automaticOffset,
  enabled,
  ...rest
}: ViewProps & { behavior?: 'padding' | 'height' | 'position'; automaticOffset?: boolean; enabled?: boolean }) => (
  <View {...rest} />
);
export const KeyboardStickyView = ({ offset, ...rest }: ViewProps & { offset?: { opened?: number } }) => (
  <View {...rest} />
);
export const useKeyboardHeight = () => 0;
