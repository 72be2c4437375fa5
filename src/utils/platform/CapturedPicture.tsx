import { Image, StyleSheet } from 'react-native';

type CapturedPictureProps = {
  uri: string;
  /** It is there, or won't come. */
  onLoaded: () => void;
};

/** A picture that fills a view of which `capture` takes the picture. Android can't draw what `expo-image` shows. */
export const CapturedPicture = ({ uri, onLoaded }: CapturedPictureProps) => (
  <Image source={{ uri }} resizeMode="cover" onLoad={onLoaded} onError={onLoaded} style={StyleSheet.absoluteFill} />
);
