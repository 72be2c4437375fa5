import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

// React Native's own would come out as coarse as it is on the screen.
export const CapturedPicture = ({ uri, onLoaded }: { uri: string; onLoaded: () => void }) => (
  <Image
    accessibilityLabel=""
    source={uri}
    contentFit="cover"
    onLoad={onLoaded}
    onError={onLoaded}
    style={StyleSheet.absoluteFill}
  />
);
