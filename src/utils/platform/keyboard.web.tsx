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

// As on phones, pressing a control leaves the focus in the text field. If the field were left first, its error could
// appear or go and move the control away before the press has ended.
document.addEventListener('mousedown', event => {
  const isControl = event.target instanceof Element && event.target.closest('[tabindex="0"]');
  if (isControl && document.activeElement?.matches('input, textarea')) event.preventDefault();
});
