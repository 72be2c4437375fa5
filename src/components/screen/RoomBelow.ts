import { createContext, use } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Given by what lies over or below the end of a page: the room that its content leaves there. */
export const RoomBelow = createContext<number | null>(null);

/** Content runs to the phone's lower edge and leaves this room after its end. */
export function useRoomBelow() {
  const { bottom } = useSafeAreaInsets();
  return use(RoomBelow) ?? bottom;
}
