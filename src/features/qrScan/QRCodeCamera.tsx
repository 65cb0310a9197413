import { type BarcodeScanningResult, CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect, useState } from 'react';
import { StyleSheet, Vibration } from 'react-native';
import { useIsScreenFocusedAndAppActive } from '@/ui/hooks/screenFocus';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';

interface Props {
  /** Called repeatedly while a code is visible. */
  onScanCompleted: (text: string) => void;
}

/** iOS reports this as an error, although it goes on. */
const IS_RESTARTED = 'Camera session was reset';

/** Android reports "null" for a code without text, and sometimes only a part of it as `data`. */
const readCode = ({ raw, data }: BarcodeScanningResult) => [raw, data].find(text => text && text !== 'null');

/** Scans codes while the screen is visible. Shows nothing without the camera permission. */
export function QRCodeCamera({ onScanCompleted }: Props) {
  const [permission, requestPermission] = useCameraPermissions();
  const isInSight = useIsScreenFocusedAndAppActive();
  const [hasNoCamera, setHasNoCamera] = useState(false);
  const isMissing = permission?.granted === false;
  useEffect(() => {
    if (isMissing) void requestPermission();
  }, [isMissing, requestPermission]);
  // Another app may have used the camera.
  useEffect(() => {
    if (!isInSight) setHasNoCamera(false);
  }, [isInSight]);

  if (!permission?.granted) return null;
  if (hasNoCamera) return <Text style={styles.note}>No camera device found</Text>;
  if (!isInSight) return null;
  return (
    <CameraView
      style={styles.camera}
      facing="back"
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onMountError={({ message }) => setHasNoCamera(message !== IS_RESTARTED)}
      onBarcodeScanned={result => {
        const text = readCode(result);
        if (!text) return;
        Vibration.vibrate();
        onScanCompleted(text);
      }}
    />
  );
}

const styles = StyleSheet.create({
  camera: { flex: 1 },
  note: { padding: space.l, textAlign: 'center' },
});
