import { useExecuteBleCardCommandsRef } from 'card/connection/BleCardConnectionContainer';
import { RederiveAddressFailError } from 'card/errors/cardErrors';
import {
  CardConnectionErrorMapper,
  CardConnectionErrorActionType as Type,
} from 'card/errors/connectionErrorMapper';
import type { FirmwareUpdateRouteParams } from 'card/firmware/firmwareUpdateRouteParams';
import type { CoinType } from '@/coins/coinType.table';
import { BleFirmwareUpdate } from '../BleFirmwareUpdate';
import { buildFirmwareUpdateConnectionOptions } from '../firmwareUpdateRunner';
import { RederiveAddressFailedAlert } from './RederiveAddressFailedAlert';
import { findMainCoinTypesToRederive } from './rederiveAddress';
import { useRederiveAddress } from './useRederiveAddress';

/** Whether the connection failed or was lost, so that a retry can be offered. */
function isCutOff(error: unknown): boolean {
  const { type } = CardConnectionErrorMapper.toBleAction(error);
  return type === Type.ShowConnectFailedPanel || type === Type.ShowMessageAlert;
}

/** Updates an M card, which must derive the keys of its wallets again afterwards. */
export function MFirmwareUpdateContainer(params: FirmwareUpdateRouteParams) {
  const { cardId = '', bleDeviceId } = params;
  const executeRef = useExecuteBleCardCommandsRef();
  const keys = useRederiveAddress(cardId);

  const rederive = async (coinTypes: readonly CoinType[]) => {
    // During the set-up, the card has no wallets yet.
    if (!coinTypes.length) return;
    keys.isRederivingAddressRef.current = true;
    try {
      await executeRef.current(
        () => keys.rederiveAddress(coinTypes),
        buildFirmwareUpdateConnectionOptions(cardId, bleDeviceId),
      );
    } catch (error) {
      if (error instanceof RederiveAddressFailError)
        keys.showRederiveAddressFailedAlert(error.failedCoinTypes);
      else if (isCutOff(error)) keys.showRederiveAddressFailedAlert(coinTypes);
    } finally {
      keys.isRederivingAddressRef.current = false;
    }
  };

  return (
    <>
      <BleFirmwareUpdate
        params={params}
        executeRef={executeRef}
        onUpdated={() => void rederive(findMainCoinTypesToRederive(cardId))}
        // The update itself succeeded, and the other alert lists the coins that failed.
        onError={error => keys.isRederivingAddressRef.current && isCutOff(error)}
      />
      <RederiveAddressFailedAlert
        alertControllerRef={keys.rederiveAddressFailedAlertControllerRef}
        failedCoinTypes={keys.rederiveFailedCoinTypes}
        onSkip={() => {}}
        onRetry={() => void rederive(keys.rederiveFailedCoinTypes)}
      />
    </>
  );
}
