import { RederiveAddressFailError } from 'card/errors/cardErrors';
import { useRef, useState } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { useAlertControllerRef } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { rederiveAddress } from './rederiveAddress';

/** The keys that a card makes anew after an update, and the alert that names those that it didn't. */
export function useRederiveAddress(cardId: string) {
  const { t } = useTranslation();
  const { setLoading } = useRootLoadingView();
  const [rederiveFailedCoinTypes, setRederiveFailedCoinTypes] = useState<readonly CoinType[]>([]);
  const isRederivingAddressRef = useRef(false);
  const rederiveAddressFailedAlertControllerRef = useAlertControllerRef();

  return {
    isRederivingAddressRef,
    rederiveFailedCoinTypes,
    rederiveAddressFailedAlertControllerRef,
    /** While the card is connected. */
    async rederiveAddress(mainCoinTypes: readonly CoinType[]): Promise<void> {
      setLoading(true, t('firmwareUpdate_des_syncingWalletData'));
      try {
        const failedCoinTypes = await rederiveAddress(cardId, mainCoinTypes);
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
