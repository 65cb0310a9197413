import { CardConnectionContainer, useExecuteCardCommandsRef } from 'card/connection/CardConnectionContainer';
import { FirmwareUpdateRequiredAlert } from 'card/firmware/FirmwareUpdateRequiredAlert';
import { checkFirmwareVersionThrowError, FirmwareNeedUpdate } from 'card/firmware/firmwareVersionCheck';
import { getCardServiceByCardId } from 'card/registry';
import { type RefObject, useLayoutEffect } from 'react';
import { type Accounts, readAccounts } from '@/chains/accounts';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { canHold } from '@/services/wallets/canHold';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { Alert, useAlertControllerRef } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { useShowCoinAddedToast } from '@/ui/toast/useShowCoinAddedToast';
import { CardTypeMapper, getQDFlowTypeByCardId, QDFlowType } from '@/utils/cardId';
import { findStoredKeys } from './accountKeys';
import type { AddCoins, TokenInfoMap } from './addCoinsRef';
import {
  CustomEvmMigrationRequiredAlert,
  callShowAlert,
  useShowEvmMigrationAlertRef,
} from './CustomEvmMigrationRequiredAlert';
import { getCustomEvmChainIdsRequiredMigration, migrateCustomEvm } from './officialNetworks';
import { useRecoverWalletsUseCase } from './useRecoverWalletsUseCase';

interface Props {
  addCoinsRef: RefObject<AddCoins | undefined>;
  /** Called once the coins are added. */
  onCompleted?: () => void;
  /** Called after an error, which the user has already seen. */
  onFailed?: () => void;
  isCoinAddedToastDisabled?: boolean;
  isLoadingViewDisabled?: boolean;
}

/**
 * Adds coins to the current wallet and shows any errors. Only asks for the card or the recovery phrase if the
 * wallet has no suitable key yet.
 */
export function RecoverCoinsTokensContainer({
  addCoinsRef,
  onCompleted,
  onFailed,
  isCoinAddedToastDisabled = false,
  isLoadingViewDisabled = false,
}: Props) {
  const { t } = useTranslation();
  const { setLoading } = useRootLoadingView();
  const { recoverWallets } = useRecoverWalletsUseCase();
  const showAddedToast = useShowCoinAddedToast(!isCoinAddedToastDisabled);
  const executeRef = useExecuteCardCommandsRef();
  const migrationAlertRef = useShowEvmMigrationAlertRef();
  const failureAlertRef = useAlertControllerRef();
  const firmwareAlertRef = useAlertControllerRef();

  const showLoading = () => {
    if (!isLoadingViewDisabled) setLoading(true);
  };

  /** Undefined if reading the card failed. The connection has already shown the error. */
  const askCard = (cardId: string, coinTypes: CoinType[]): Promise<Accounts | undefined> => {
    getCardServiceByCardId(cardId);
    return executeRef
      .current(
        () => {
          // It would cover the NFC sheet of a Ro card, which shows the progress itself.
          if (!CardTypeMapper.isRoCard(cardId)) showLoading();
          return readAccounts(cardId, coinTypes).catch(error => {
            // It would also cover the alert that offers to try again.
            setLoading(false);
            throw error;
          });
        },
        { cardId, disconnectBleCardWhenDone: true },
      )
      .catch(error => {
        console.warn('RecoverCoinsTokensContainer >>> the card gave no keys', error);
        return undefined;
      });
  };

  const askPhrase = (cardId: string, coinTypes: CoinType[]): Promise<Accounts> => {
    showLoading();
    return readAccounts(cardId, coinTypes);
  };

  const findAccounts = async (
    cardId: string,
    coinTypes: readonly CoinType[],
  ): Promise<Accounts | undefined> => {
    const mainCoinTypes = [...new Set(coinTypes.map(getMainCoin))];
    // Check all networks, even those with a known key: signing may need newer firmware.
    checkFirmwareVersionThrowError(mainCoinTypes);
    const stored = findStoredKeys(cardId, mainCoinTypes);
    const missing = mainCoinTypes.filter(coinType => !(coinType in stored));
    if (!missing.length) return { extendedKeyMap: stored, addressMap: {} };
    const flow = getQDFlowTypeByCardId(cardId);
    const unserved = missing.find(coinType => !canHold(coinType, flow));
    if (unserved) throw new Error(`This wallet has no account for coinType=${unserved}`);
    const ask = flow === QDFlowType.SWFlow ? askPhrase : askCard;
    const read = await ask(cardId, missing);
    return read && { ...read, extendedKeyMap: { ...stored, ...read.extendedKeyMap } };
  };

  const addCoins = async (
    coinTypes: readonly CoinType[],
    tokenInfos?: TokenInfoMap,
    migratedChainIds: readonly number[] = [],
  ): Promise<void> => {
    try {
      if (migratedChainIds.length) migrateCustomEvm(migratedChainIds);
      const cardId = requireCurrentCardId(getStore().getState(), 'RecoverCoinsTokensContainer');
      const accounts = await findAccounts(cardId, coinTypes);
      if (!accounts) return onFailed?.();
      await recoverWallets(cardId, coinTypes, tokenInfos, accounts);
    } catch (error) {
      console.warn('RecoverCoinsTokensContainer >>> not added', error);
      const alertRef = error instanceof FirmwareNeedUpdate ? firmwareAlertRef : failureAlertRef;
      alertRef.current?.showAlert();
      return onFailed?.();
    } finally {
      setLoading(false);
    }
    showAddedToast();
    onCompleted?.();
  };

  useLayoutEffect(() => {
    addCoinsRef.current = (coinTypes, tokenInfos) => {
      const chainIds = getCustomEvmChainIdsRequiredMigration(coinTypes);
      if (!chainIds.length) return void addCoins(coinTypes, tokenInfos);
      callShowAlert(migrationAlertRef, () => void addCoins(coinTypes, tokenInfos, chainIds), chainIds);
    };
  });

  return (
    <>
      <CardConnectionContainer executeCardCommandsRef={executeRef} />
      <CustomEvmMigrationRequiredAlert showAlertRef={migrationAlertRef} onCanceled={onFailed} />
      <FirmwareUpdateRequiredAlert
        alertControllerRef={firmwareAlertRef}
        onDismissed={() => firmwareAlertRef.current?.dismissAlert()}
      />
      <Alert
        alertControllerRef={failureAlertRef}
        message={t('addCoin_error_failed')}
        centerButtonText={t('cmm_gotIt')}
        onCenterButtonClicked={() => failureAlertRef.current?.dismissAlert()}
      />
    </>
  );
}
