/*
 * Runs the search for Bluetooth cards and starts the activation of the one the user presses. A
 * press stores the card in the global state, stops the scan and runs the activation, which asks
 * its questions and reports what it found through the callbacks given to it; the alerts then start
 * the next action. The actions started through withoutScan share one rule: no scan while they run,
 * and a new one afterwards if this screen is still in focus. The refs connect the hooks with the
 * components rendered below, so those stay mounted even while they show nothing.
 */
import { BleErrorUtils } from 'card/bluetooth/bleErrorUtils';
import { parseCardIdFromBleDeviceName } from 'card/bluetooth/deviceName';
import {
  BleCardConnectionContainer,
  useExecuteBleCardCommandsRef,
} from 'card/connection/BleCardConnectionContainer';
import { CardConnectionErrorMapper } from 'card/errors/connectionErrorMapper';
import { CardUtils } from 'card/services/cardUtils';
import { useState } from 'react';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import type { NearbyDevice } from '@/platform/bluetooth/central';
import { openAppSettings } from '@/platform/links';
import { openLocationSettings } from '@/platform/links/securitySettings';
import { setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { ErrorAlert, useErrorAlertControllerRef } from '@/ui/errors/ErrorAlert';
import { useScreenFocusEffect } from '@/ui/hooks/screenFocus';
import { RouteName } from '@/utils/routeName.table';
import { BlePairingHintAlert, useShowBlePairingHintRef } from '../activation/BlePairingHintAlert';
import {
  NewFirmwareAvailableAlert,
  useShowFirmwareUpdateAlert,
} from '../activation/NewFirmwareAvailableAlert';
import { UncheckedSeedAlert } from '../activation/UncheckedSeedAlert';
import { useActivateBleCardUseCase } from '../activation/useActivateBleCardUseCase';
import { OccupiedCardAlert } from '../emptyCard/OccupiedCardAlert';
import { useOccupiedCard } from '../emptyCard/useOccupiedCard';
import {
  AddHardwareDefaultCoinsContainer,
  useAddHardwareDefaultCoinsRef,
} from '../onboarding/AddHardwareDefaultCoinsContainer';
import { BleSearchDeviceView } from './BleSearchDeviceView';
import { useErrorText } from './useErrorText';
import { useScanBleUseCase } from './useScanBleUseCase';

/** Stores the card for all later steps of the set-up. */
function dispatchTemporaryCardIdAndBleDeviceId({ id, name }: NearbyDevice): void {
  const cardId = parseCardIdFromBleDeviceName(name ?? '');
  getStore().dispatch(setupActions.userPairedBleCard({ cardId, bleDeviceId: id }));
}

/** Errors from the card are only shown after a firmware check, because the firmware may be missing. */
const { isRefusal } = CardUtils;

/** The next scan says that Bluetooth is off. */
const isToldHere = (error: unknown): boolean => isRefusal(error) || BleErrorUtils.isPoweredOff(error);

/**
 * Picks the settings that can remove the cause of a failed scan. For other errors it's undefined,
 * and the view falls back to the error text.
 */
function findObstacle(error: unknown) {
  if (BleErrorUtils.isUnauthorized(error)) {
    return { textKey: 'cardSearch_error_forbidden', openSettings: openAppSettings } as const;
  }
  if (BleErrorUtils.isLocationOff(error)) {
    return { textKey: 'cardSearch_error_locationOff', openSettings: openLocationSettings } as const;
  }
  return undefined;
}

/** The first screen of the set-up of Bluetooth cards: searches for cards and sets up the selected one. */
export function BleSearchDeviceContainer() {
  const navigation = useRootNavigation();
  const goBack = useGoBack();
  const { scanError, isScaning, scannedDevices, startScan, stopScan } = useScanBleUseCase();
  const errorText = useErrorText(scanError);
  // Stays set after the activation ends, which is what lets the view offer a reset for this card.
  const [selected, setSelected] = useState<NearbyDevice>();
  // True from the stop of the scan until the action has settled. It blocks another selection and
  // hides the buttons for a reset and a new scan.
  const [isBusy, setIsBusy] = useState(false);
  // One state for two alerts, so they can't both be open.
  const [found, setFound] = useState<'unchecked' | 'wallet'>();

  const executeRef = useExecuteBleCardCommandsRef();
  const addHardwareDefaultCoinsRef = useAddHardwareDefaultCoinsRef();
  const pairingHint = useShowBlePairingHintRef();
  const firmwareAlert = useShowFirmwareUpdateAlert();
  const refusalAlert = useErrorAlertControllerRef();
  const occupied = useOccupiedCard(executeRef);
  const activation = useActivateBleCardUseCase({
    executeRef,
    addHardwareDefaultCoinsRef,
    // If the alert isn't there or gives no answer, that counts as a no.
    showPairingHint: async () => (await pairingHint.current?.()) ?? false,
    showFirmwareUpdate: isForced => firmwareAlert.current?.(isForced),
    showWhatIsThere: setFound,
  });

  // Otherwise the next steps would connect to the card of a cancelled repair.
  useScreenFocusEffect(isFocused => {
    if (!isFocused) return;
    getStore().dispatch(setupActions.repairCleared());
    getStore().dispatch(setupActions.userSelectedOnboardMethod(undefined));
  });

  /** Stop scanning first, because connections often fail during a scan. */
  const withoutScan = async (action: () => Promise<unknown>) => {
    // This also invalidates a scan that is still starting, so it can't begin during the action.
    stopScan();
    setIsBusy(true);
    try {
      await action();
    } catch (error) {
      console.log('BleSearchDeviceContainer >>> error: ', error);
      // All other errors have already been shown.
      const { message } = CardConnectionErrorMapper.toBleAction(error);
      if (isRefusal(error) && message) refusalAlert.current?.showAlert(new Error(message));
    }
    // Reached after a failure too, because the catch block doesn't throw the error again;
    // otherwise the list would stay blocked.
    setIsBusy(false);
    // The action may have led to another screen, where a scan would run unseen. useScanBleUseCase
    // starts one itself when the focus returns.
    if (navigation.isFocused()) await startScan();
  };

  const select = (index: number) => {
    const device = scannedDevices[index];
    // The list stays visible during an action, so presses still arrive here.
    if (!device || isBusy) return;
    setSelected(device);
    // Must come before the activation, which isn't told the card by an argument.
    dispatchTemporaryCardIdAndBleDeviceId(device);
    void withoutScan(activation.activate);
  };

  const close = () => setFound(undefined);
  // Serves both alerts and the button at the foot of the view. With no alert open, close changes
  // nothing.
  const reset = () => {
    close();
    void withoutScan(() => occupied.reset(RouteName.SETUP_BLE_SEARCH_DEVICE));
  };

  const enterSum = () => {
    close();
    occupied.enterSum();
  };

  const openWallet = () => {
    close();
    void withoutScan(activation.openWallet);
  };

  // Found by id, since each delivery replaces the devices and may order them differently. It's -1
  // while nothing is selected or the card is no longer among them.
  const selectedIndex = scannedDevices.findIndex(({ id }) => id === selected?.id);
  return (
    <>
      <BleSearchDeviceView
        items={scannedDevices.map(({ id, name }) => ({ id, deviceName: name ?? '' }))}
        isScaning={isScaning}
        isBusy={isBusy}
        errorText={errorText}
        obstacle={findObstacle(scanError)}
        selectedIndex={selectedIndex}
        onSelected={select}
        onPressBack={goBack}
        onPressAgain={startScan}
        resettableCardId={selected && !isBusy ? parseCardIdFromBleDeviceName(selected.name ?? '') : undefined}
        onPressReset={reset}
      />
      <BleCardConnectionContainer executeRef={executeRef} onError={isToldHere} />
      <AddHardwareDefaultCoinsContainer addHardwareDefaultCoinsRef={addHardwareDefaultCoinsRef} />
      <BlePairingHintAlert showAlertRef={pairingHint} />
      <NewFirmwareAvailableAlert
        showAlertRef={firmwareAlert}
        onSkip={() => void withoutScan(activation.skipUpdate)}
        onConfirm={activation.update}
      />
      <UncheckedSeedAlert
        isVisible={found === 'unchecked'}
        onCancel={close}
        onEnterSum={enterSum}
        onReset={reset}
      />
      <OccupiedCardAlert
        isVisible={found === 'wallet'}
        onCancel={close}
        onOpen={openWallet}
        onReset={reset}
      />
      <ErrorAlert errorAlertControllerRef={refusalAlert} />
    </>
  );
}
