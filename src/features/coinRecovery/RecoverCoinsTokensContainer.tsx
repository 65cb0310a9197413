/*
 * Runs a request to add coins from start to end, for one container that serves the callers of
 * `callAddCoins`. A request is first checked for guests, for obstacles and for custom networks to
 * replace; then the account keys are gathered, from the database where possible, the wallets are
 * stored, and their balances are loaded in the background. Each step can end the request with
 * false. The alerts drawn below are driven by two states, `refusal` and `failure`, while the card
 * connection and the migration question are reached through refs.
 */
import { CardConnectionContainer, useExecuteCardCommandsRef } from 'card/connection/CardConnectionContainer';
import { getCardServiceByCardId } from 'card/registry';
import { useLayoutEffect, useRef, useState } from 'react';
import { type Accounts, readAccounts } from '@/chains/accounts';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { useIsGuestUseCase } from '@/features/guest/guestContext';
import { toBalanceInput } from '@/services/balances/balanceMappers';
import { getCoinName } from '@/services/coins/coinLookup';
import { getMarketDataService } from '@/services/market/marketDataService';
import { refreshBalances } from '@/services/refresh/loadBalances';
import { PhraseMissingError, SecretUnreadableError } from '@/services/secrets/secureKeychainManager';
import { findObstacleOfCard, type HoldObstacle, isCardObstacle } from '@/services/wallets/canHold';
import { showAgain } from '@/services/wallets/showAgain';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { Alert } from '@/ui/alert/Alert';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { useShowCoinAddedToast } from '@/ui/toast/useShowCoinAddedToast';
import { CardTypeMapper, getQDFlowTypeByCardId, QDFlowType } from '@/utils/cardId';
import { AbortedError } from '@/utils/polling';
import { AddCoinAlert } from './AddCoinAlert';
import { findStoredKeys } from './accountKeys';
import { type AddCoins, provideAddCoins } from './addCoins';
import {
  CustomEvmMigrationRequiredAlert,
  callShowAlert,
  useShowEvmMigrationAlertRef,
} from './CustomEvmMigrationRequiredAlert';
import { getCustomEvmChainIdsRequiredMigration, migrateCustomEvm } from './officialNetworks';
import { useRecoverWalletsUseCase } from './useRecoverWalletsUseCase';

/**
 * Kept as one object, so the alert gets the obstacle and the name of the coin it belongs to in the
 * same render.
 */
interface Refusal {
  obstacle: HoldObstacle;
  coinName?: string;
}

/**
 * Adds coins for all pages (see `callAddCoins`), and shows what stands in the way. Only asks for the card or the recovery
 * phrase if the wallet has no suitable key yet.
 */
export function RecoverCoinsTokensContainer() {
  const { t } = useTranslation();
  const { setLoading, whileLoading } = useRootLoadingView();
  const { isGuest, showRecoveredAlert } = useIsGuestUseCase();
  const { recoverWallets } = useRecoverWalletsUseCase();
  const showAddedToast = useShowCoinAddedToast(true);
  const executeRef = useExecuteCardCommandsRef();
  const migrationAlertRef = useShowEvmMigrationAlertRef();
  // Holds what a cancelled migration alert has to do. Does nothing until the first question is
  // asked.
  const refuseMigration = useRef(() => {});
  const [refusal, setRefusal] = useState<Refusal>();
  const [failure, setFailure] = useState<TextKey>();

  /** Undefined if reading the card failed. The connection has already shown the error. */
  const askCard = (
    cardId: string,
    coinTypes: CoinType[],
    added: readonly CoinType[],
  ): Promise<Accounts | undefined> => {
    getCardServiceByCardId(cardId);
    return executeRef
      .current(
        () => {
          // It would cover the NFC sheet of a Ro card, which shows the progress itself.
          if (!CardTypeMapper.isRoCard(cardId)) setLoading(true);
          return readAccounts(cardId, coinTypes).catch(error => {
            // It would also cover the alert that offers to try again.
            setLoading(false);
            // Passed on, so that a failed read isn't taken for a successful one without keys.
            throw error;
          });
        },
        { cardId, copiesFor: added, disconnectBleCardWhenDone: true },
      )
      .catch(error => {
        console.warn('RecoverCoinsTokensContainer >>> the card gave no keys', error);
        return undefined;
      });
  };

  // Leaves the loading view on, as `askCard` does after a successful read. The `finally` in
  // `addCoins` ends it, once the wallets are stored or something has failed.
  const askPhrase = (cardId: string, coinTypes: CoinType[]): Promise<Accounts> => {
    setLoading(true);
    return readAccounts(cardId, coinTypes);
  };

  const findAccounts = async (
    cardId: string,
    coinTypes: readonly CoinType[],
  ): Promise<Accounts | undefined> => {
    // Keys belong to chains, not to tokens: a token and its chain's own coin lead to one entry
    // here, and the key is looked for once.
    const mainCoinTypes = [...new Set(coinTypes.map(getMainCoin))];
    const stored = findStoredKeys(cardId, mainCoinTypes);
    // Tests with `in` and not for a truthy key, because a stored key can be an empty string. Such
    // a chain would otherwise be asked for again on each request.
    const missing = mainCoinTypes.filter(coinType => !(coinType in stored));
    // Everything is known, so neither the card nor the phrase is needed. No addresses were read
    // either, hence the empty map.
    if (!missing.length) return { extendedKeyMap: stored, addressMap: {} };
    const ask = getQDFlowTypeByCardId(cardId) === QDFlowType.SWFlow ? askPhrase : askCard;
    const read = await ask(cardId, missing, coinTypes);
    // Stays undefined if the card gave nothing. Otherwise the stored keys are completed by those
    // just read, which win for a coin that is in both; the addresses are the ones just read.
    return read && { ...read, extendedKeyMap: { ...stored, ...read.extendedKeyMap } };
  };

  /** The user's networks that have become official are replaced, if the user agrees. */
  const adoptOfficialNetworks = async (coinTypes: readonly CoinType[]): Promise<boolean> => {
    const chainIds = getCustomEvmChainIdsRequiredMigration(coinTypes);
    if (!chainIds.length) return true;
    const agrees = await new Promise<boolean>(resolve => {
      // Has to be set before the alert opens, since cancelling reaches this promise only through
      // the ref. Without it, `addCoins` would wait forever after a refusal. Once one of the two
      // answers has resolved the promise, the other has no effect.
      refuseMigration.current = () => resolve(false);
      callShowAlert(migrationAlertRef, () => resolve(true), chainIds);
    });
    if (agrees) migrateCustomEvm(chainIds);
    return agrees;
  };

  /** Whether the wallet can't hold one of the coins. The user is told why. */
  const refuse = (cardId: string, coinTypes: readonly CoinType[], isQuiet: boolean): boolean => {
    // The first obstacle ends the whole request: of three coins with one that can't be held, none
    // is added.
    for (const coinType of coinTypes) {
      const obstacle = findObstacleOfCard(coinType, cardId);
      if (!obstacle) continue;
      // A quiet request still shows what is wrong with the card itself. Other obstacles are passed
      // over in silence, but true is returned all the same, so the coins aren't added. A coin
      // without a name of its own is shown under its chain's.
      if (!isQuiet || isCardObstacle(obstacle))
        setRefusal({ obstacle, coinName: getCoinName(coinType) ?? getCoinName(getMainCoin(coinType)) });
      return true;
    }
    return false;
  };

  const addCoins: AddCoins = async (coinTypes, tokenInfos, { isQuiet = false, ...wallet } = {}) => {
    if (isGuest) {
      showRecoveredAlert?.();
      return false;
    }
    // From here on, each way out passes the `finally` below, which ends the loading view whoever
    // started it.
    try {
      const cardId =
        wallet.cardId ?? requireCurrentCardId(getStore().getState(), 'RecoverCoinsTokensContainer');
      if (refuse(cardId, coinTypes, isQuiet)) return false;
      if (!(await adoptOfficialNetworks(coinTypes))) return false;
      // A function is called only now, after the checks and the migration question, so that a
      // request that ends there causes no lookup. `whileLoading` is given its promise.
      const infos = typeof tokenInfos === 'function' ? await whileLoading(tokenInfos()) : tokenInfos;
      const accounts = await findAccounts(cardId, coinTypes);
      // A card that was just asked may have told its firmware's version for the first time.
      if (!accounts || refuse(cardId, coinTypes, isQuiet)) return false;
      // Has to be finished before `refresh`, which reads the wallets back from the database.
      await recoverWallets(cardId, coinTypes, infos, accounts);
      if (!isQuiet) showAgain(cardId, coinTypes);
      refresh(cardId, coinTypes);
    } catch (error) {
      // An aborted request ends without an alert. Other errors are explained to the user.
      if (error instanceof AbortedError) return false;
      console.warn('RecoverCoinsTokensContainer >>> not added', error);
      setFailure(explain(error));
      return false;
    } finally {
      setLoading(false);
    }
    // Comes after the `finally`, so the loading view has been told to end before the toast is
    // asked for.
    if (!isQuiet) showAddedToast();
    return true;
  };
  // Repeated after every render, because `addCoins` closes over values such as `isGuest`. With a
  // dependency list that missed one, callers would keep running an outdated function.
  useLayoutEffect(() => provideAddCoins(addCoins));

  return (
    <>
      <CardConnectionContainer executeCardCommandsRef={executeRef} />
      <CustomEvmMigrationRequiredAlert
        showAlertRef={migrationAlertRef}
        onCanceled={() => refuseMigration.current()}
      />
      <AddCoinAlert
        obstacle={refusal?.obstacle}
        coinName={refusal?.coinName}
        onClose={() => setRefusal(undefined)}
      />
      <Alert
        isVisible={!!failure}
        message={failure && t(failure)}
        centerButtonText={t('cmm_gotIt')}
        onCenterButtonClicked={() => setFailure(undefined)}
      />
    </>
  );
}

/**
 * Only unreadable secrets and a missing phrase have texts of their own. Whatever else is thrown
 * gets the general one, and its details go to the console alone.
 */
function explain(error: unknown): TextKey {
  if (error instanceof SecretUnreadableError) return 'secret_error_unreadable';
  if (error instanceof PhraseMissingError) return 'restoreHotWallet_des';
  return 'addCoin_error_failed';
}

/** The new coins' balances and prices, and those of their chains' own coins. The page doesn't wait for them. */
function refresh(cardId: string, coinTypes: readonly CoinType[]): void {
  // The set removes duplicates: for BASE and BASE_USDC together, BASE comes up twice, as a
  // requested coin and as the token's chain, but is queried once.
  const wallets = getWalletRepository().queryWalletsByFilter({
    cardId,
    coinTypes: [...new Set([...coinTypes, ...coinTypes.map(getMainCoin)])],
  });
  const inputs = wallets.map(toBalanceInput);
  // `allSettled` doesn't reject if one of the two fails, so the other still completes, and leaving
  // the promise unawaited can't cause an unhandled rejection.
  void Promise.allSettled([
    refreshBalances(cardId, inputs),
    getMarketDataService().getMarketData(inputs.map(({ coinType }) => coinType)),
  ]);
}
