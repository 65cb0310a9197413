/*
 * Runs the derivation under a loading view and holds the state behind the failure alert. If coins
 * fail, the run rejects with RederiveAddressFailError, and the caller passes its coins to
 * showRederiveAddressFailedAlert, which stores them for the message and for a retry.
 */
import { RederiveAddressFailError } from 'card/errors/cardErrors';
import { useRef, useState } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { useAlertControllerRef } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { rederiveAddress } from './rederiveAddress';

/** Derives a card's keys again after an update, with an alert for coins that failed. */
export function useRederiveAddress(cardId: string) {
  const { t } = useTranslation();
  const { setLoading } = useRootLoadingView();
  const [rederiveFailedCoinTypes, setRederiveFailedCoinTypes] = useState<readonly CoinType[]>([]);
  // The caller sets and clears this around the whole connection. As a ref, it gives error handlers
  // the current value without a render.
  const isRederivingAddressRef = useRef(false);
  const rederiveAddressFailedAlertControllerRef = useAlertControllerRef();

  return {
    isRederivingAddressRef,
    rederiveFailedCoinTypes,
    rederiveAddressFailedAlertControllerRef,
    /** The card must be connected. */
    async rederiveAddress(mainCoinTypes: readonly CoinType[]): Promise<void> {
      setLoading(true, t('firmwareUpdate_des_syncingWalletData'));
      try {
        const failedCoinTypes = await rederiveAddress(cardId, mainCoinTypes);
        // Thrown inside the try, so the loading view is closed before the caller can show the
        // alert.
        if (failedCoinTypes.length) throw new RederiveAddressFailError(failedCoinTypes);
      } finally {
        setLoading(false);
      }
    },
    showRederiveAddressFailedAlert(failedCoinTypes: readonly CoinType[]): void {
      setRederiveFailedCoinTypes(failedCoinTypes);
      rederiveAddressFailedAlertControllerRef.current?.showAlert();
    },
  };
}
