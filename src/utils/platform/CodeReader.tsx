import { useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { CameraView } from 'expo-camera';
import './codeReading';

type CodeReaderProps = {
  /** Runs for every sight of a code, again and again. */ onRead: (text: string) => void;
  style?: StyleProp<ViewStyle>;
};

const onlyQrCodes = { barcodeTypes: ['qr' as const] };

/** What the camera at the back sees, with its QR codes read. */
export function CodeReader({ onRead, style }: CodeReaderProps) {
  // In a browser the camera keeps to the function that it was given first.
  const latest = useRef(onRead);
  useEffect(() => {
    latest.current = onRead;
  });
  return (
    <CameraView
      facing="back"
      barcodeScannerSettings={onlyQrCodes}
      onBarcodeScanned={({ data }) => latest.current(data)}
      style={style}
    />
  );
}
