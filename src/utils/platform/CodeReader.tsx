import type { StyleProp, ViewStyle } from 'react-native';
import { CameraView } from 'expo-camera';
import './codeReading';

type CodeReaderProps = {
  /** Runs for every sight of a code, again and again. */ onRead: (text: string) => void;
  style?: StyleProp<ViewStyle>;
};

const onlyQrCodes = { barcodeTypes: ['qr' as const] };

/** What the camera at the back sees, with its QR codes read. */
export const CodeReader = ({ onRead, style }: CodeReaderProps) => (
  <CameraView
    facing="back"
    barcodeScannerSettings={onlyQrCodes}
    onBarcodeScanned={({ data }) => onRead(data)}
    style={style}
  />
);
