/*
 * Keeps one scan in step with the focus of the screen: focus starts it, and leaving stops it.
 * Starting means letting go of an idle card, checking that Bluetooth is on and then passing
 * throttled deliveries into state. The counter in scan ties this together: startScan and stopScan
 * both raise it, and work that began under an older number gives up after its await or when its
 * news arrive. If Bluetooth is off, isOff makes goOn ask again until it's on, and then a new scan
 * starts.
 */
import { BleErrorUtils } from 'card/bluetooth/bleErrorUtils';
import { getBleService } from 'card/bluetooth/bleService';
import { isQuendalionCardBleDeviceName } from 'card/bluetooth/deviceName';
import { disconnectIdleCard } from 'card/connection/cardConnection';
import { useCallback, useRef, useState } from 'react';
import type { NearbyDevice } from '@/platform/bluetooth/central';
import { flowActions } from '@/state/flow';
import { getStore } from '@/state/store';
import { useScreenFocusEffect } from '@/ui/hooks/screenFocus';
import { useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { SECOND } from '@/utils/time';
import { throttle } from './throttle';

const DELIVERY_INTERVAL_MS = 3000;

const isPairableCard = ({ name }: NearbyDevice) => isQuendalionCardBleDeviceName(name);

/** Scans for cards while the screen is focused. */
export function useScanBleUseCase(onError?: (error: Error) => void) {
  const [isScaning, setIsScaning] = useState(false);
  // stopScan leaves these in place, so the list stays visible while a card is set up.
  const [scannedDevices, setScannedDevices] = useState<NearbyDevice[]>([]);
  const [scanError, setScanError] = useState<Error>();
  const [isOff, setIsOff] = useState(false);
  const latestOnError = useLatestRef(onError);
  /** Counts the scans, so that one that was stopped before it began never begins. */
  const scan = useRef(0);

  const startScan = useCallback(async () => {
    const own = ++scan.current;
    setIsScaning(true);
    setIsOff(false);
    setScanError(undefined);
    // A connected card can't be found by a scan.
    await disconnectIdleCard();
    const isPoweredOff = await getBleService().isPoweredOff();
    // During the two awaits, stopScan or a newer startScan may have taken over.
    if (own !== scan.current) return;
    if (isPoweredOff) {
      setIsScaning(false);
      setIsOff(true);
      getStore().dispatch(flowActions.bluetoothPoweredOffAlertShown());
      return;
    }
    const onBleDeviceScanned = (devices: NearbyDevice[], error?: Error) => {
      // News wait for some seconds, and a card may be connected by then.
      if (own !== scan.current) return;
      if (error) {
        console.log('useScanBleUseCase.listener onBleDeviceScanned >>> bleError = ', error);
        setScanError(error);
        setIsOff(BleErrorUtils.isPoweredOff(error));
        setIsScaning(false);
        latestOnError.current?.(error);
        return;
      }
      console.debug('useScanBleUseCase.listener onBleDeviceScanned >>> devices = ', devices);
      setScannedDevices(devices.filter(isPairableCard));
    };
    getBleService().startScanning(throttle(onBleDeviceScanned, DELIVERY_INTERVAL_MS));
  }, [latestOnError]);

  const stopScan = useCallback(() => {
    scan.current++;
    setIsScaning(false);
    // Also ends the repeated question in goOn, which could otherwise start a scan while a card is
    // being connected.
    setIsOff(false);
    setScanError(undefined);
    getBleService().stopScanning();
  }, []);

  /** People turn it on above this page, in the phone's own panel. */
  const goOn = async () => {
    // Read without raising it: this only notices whether a scan was started or stopped during the
    // question.
    const own = scan.current;
    if ((await getBleService().isPoweredOff()) || own !== scan.current) return;
    getStore().dispatch(flowActions.bluetoothPoweredOffAlertHidden());
    await startScan();
  };
  useRepeatInSight(goOn, isOff ? 'off' : undefined, { waitMs: SECOND, pauseMs: SECOND });

  useScreenFocusEffect(isFocused => {
    if (isFocused) void startScan();
    else stopScan();
  });

  return { scanError, isScaning, scannedDevices, startScan, stopScan };
}
