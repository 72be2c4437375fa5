import { useKeyboardState } from 'react-native-keyboard-controller';

/** Stands once at the root; the two views below follow the keyboard only inside it. */
export { KeyboardProvider } from 'react-native-keyboard-controller';

/** A scroll view that keeps the focused field above the keyboard. */
export { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

/** Its content moves up with the keyboard. */
export { KeyboardAvoidingView } from 'react-native-keyboard-controller';

/** Moves as a whole with the keyboard. `offset.opened` is how much less it moves. */
export { KeyboardStickyView } from 'react-native-keyboard-controller';

/** How much of the screen the keyboard covers. */
export const useKeyboardHeight = () => useKeyboardState(state => state.height);
