/**
 * All that this phone stores of a wallet. It goes with the wallet, and moves when another card takes its place. Whatever
 * is stored by a card's ID, by addresses or by the digest of a seed needs its line in one of the two lists here.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import type { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getRealm } from '@/database/getRealm';
import { RealmCard, RealmDelegation, RealmWallet } from '@/database/records';
import type { RecordClass, RecordOf } from '@/database/schema';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { balancesKnownAt } from '@/database/wallets/coinTimes';
import { FormerAddresses } from '@/database/wallets/formerAddresses';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { saveDatabase } from '@/platform/database';
import { getMmkv } from '@/platform/keyValueStore';
import { keptRentals } from '@/services/energyRental/keptRentals';
import { historyGaps } from '@/services/history/historyGaps';
import { txDeeds } from '@/services/history/txDeeds';
import { refreshedAtKey } from '@/services/history/visibleHistory';
import { inputValues } from '@/services/payments/inputValues';
import { signedPayments } from '@/services/payments/signedPayments';
import { askedStakes } from '@/services/refresh/askedStakes';
import { journeys } from '@/services/staking/countStaked';
import { listedAt } from '@/services/staking/listedAt';
import { sentPayments } from '@/services/walletConnect/sentPayments';
import { WalletPageAddCoinHintStorage } from '@/services/wallets/addCoinHint';
import { addressActions } from '@/state/address';
import { browserActions, selectConnectedSites } from '@/state/browser';
import { exchangeOrderActions } from '@/state/exchangeOrder';
import { historyActions } from '@/state/history';
import { nftActions, selectStoredNfts } from '@/state/nft';
import { getStore } from '@/state/store';
import { isSameSeed } from '@/utils/accountDigest';

interface CardStore<Stored> {
  read(cardId: string): Stored | undefined;
  /** Replaces what is there; undefined deletes it. */
  write(cardId: string, stored: Stored | undefined): void;
}

/** The rows of one card. `give` makes a row another card's. */
function rowsOf<C extends RecordClass<{ cardId: string }>>(
  record: C,
  give: (row: RecordOf<C>, cardId: string) => Partial<RecordOf<C>>,
): CardStore<RecordOf<C>[]> {
  return {
    read: cardId =>
      getRealm()
        .table(record)
        .select({ where: 'cardId = ?', args: [cardId] }),
    write(cardId, rows = []) {
      getRealm().write(() => {
        const table = getRealm().table(record);
        table.deleteWhere('cardId = ?', [cardId]);
        for (const row of rows) table.create({ ...row, ...give(row, cardId) });
      });
    },
  };
}

const valueAt = <Value extends string | number | boolean>(
  keyOf: (cardId: string) => string,
  read: (key: string) => Value | undefined,
): CardStore<Value> => ({
  read: cardId => read(keyOf(cardId)),
  write(cardId, value) {
    if (value === undefined) getMmkv().remove(keyOf(cardId));
    else getMmkv().set(keyOf(cardId), value);
  },
});

const entryOf = (entries: { keyOf(cardId: string): string }): CardStore<string> =>
  valueAt(
    cardId => entries.keyOf(cardId),
    key => getMmkv().getString(key),
  );

const dispatch = (action: UnknownAction) => void getStore().dispatch(action);
const getState = () => getStore().getState();

const CARD_TABLES: Readonly<Record<string, CardStore<unknown>>> = {
  wallets: rowsOf(RealmWallet, (_, cardId) => ({ cardId })),
  stakes: rowsOf(RealmDelegation, ({ cardId: former, delegationId }, cardId) => ({
    cardId,
    delegationId: cardId + delegationId.slice(former.length),
  })),
};

/** Stored by card ID. */
export const CARD_STORES: Readonly<Record<string, CardStore<unknown>>> = {
  ...CARD_TABLES,
  moneyOnItsWay: entryOf(journeys),
  askedStakes: entryOf(askedStakes),
  stakesListedAt: entryOf(listedAt),
  balancesKnownAt: entryOf(balancesKnownAt),
  addressSearches: entryOf(AddressSearches),
  formerAddresses: entryOf(FormerAddresses),
  addCoinHint: valueAt(WalletPageAddCoinHintStorage.getStorageKey, key => getMmkv().getBoolean(key)),
  historyRefreshedAt: valueAt(refreshedAtKey, key => getMmkv().getNumber(key)),
  historyFilter: {
    read: cardId => getState().domain.history.filterOptions[cardId],
    write: (cardId, filterOptions) =>
      dispatch(historyActions.historyFilterOptionChange({ cardId, filterOptions })),
  } satisfies CardStore<object>,
  nfts: {
    read: cardId => selectStoredNfts(getState(), cardId),
    write: (cardId, stored) => dispatch(nftActions.cardNftsReplaced({ cardId, ...stored })),
  } satisfies CardStore<NonNullable<ReturnType<typeof selectStoredNfts>>>,
  connectedSites: {
    read: cardId => selectConnectedSites(getState(), cardId),
    write: (cardId, sites) => dispatch(browserActions.cardConnectionsReplaced({ cardId, sites })),
  } satisfies CardStore<NonNullable<ReturnType<typeof selectConnectedSites>>>,
};

/** What belongs to a seed, whichever card holds it: it goes with the last of these cards. */
interface Seed {
  wallets: { coinType: CoinType; addresses: string[] }[];
  accountDigest: string | undefined;
}

export const SEED_STORES: Readonly<Record<string, (seed: Seed) => void>> = {
  history({ wallets }) {
    const history = getTransactionRepository();
    const txIds = history.queryTxsByFilter({ wallets, limit: -1 }).map(({ txId }) => txId);
    txDeeds.forget(txIds);
    history.deleteTxsOf(wallets);
    historyGaps.forgetAll();
  },
  signedPayments: ({ wallets }) => signedPayments.forgetOf(wallets.flatMap(({ addresses }) => addresses)),
  inputValues: ({ wallets }) => inputValues.forgetOf(wallets.flatMap(({ addresses }) => addresses)),
  energyRentals: ({ wallets }) => keptRentals.forgetOf(wallets.flatMap(({ addresses }) => addresses)),
  shopPayments: ({ wallets }) => sentPayments.forgetOf(wallets.flatMap(({ addresses }) => addresses)),
  revealStatuses: ({ wallets }) =>
    dispatch(addressActions.revealStatusesForgotten(wallets.flatMap(({ addresses }) => addresses))),
  swapOrders({ accountDigest }) {
    if (accountDigest) dispatch(exchangeOrderActions.exchangeOrdersForgotten(accountDigest));
  },
};

function readSeed(cardId: string): Seed {
  const wallets = getWalletRepository();
  const others = getCardRepository()
    .query({})
    .filter(card => card.cardId !== cardId);
  const addressesOfOthers = new Set(
    others.flatMap(other =>
      wallets
        .queryWalletsByFilter({ cardId: other.cardId })
        .flatMap(({ addresses }) => addresses.map(({ address }) => address)),
    ),
  );
  const card = getCardRepository().findOneById(cardId);
  return {
    wallets: wallets.queryWalletsByFilter({ cardId }).map(({ coinType, addresses }) => ({
      coinType,
      addresses: addresses.map(({ address }) => address).filter(address => !addressesOfOthers.has(address)),
    })),
    accountDigest: others.some(other => isSameSeed(other, card)) ? undefined : card?.accountDigest,
  };
}

type Defer = (run: () => void) => void;

/**
 * Deletes a wallet with all that is stored of it, in one transaction. The card's own record stays. What its seed has done
 * can't be brought back: `afterSaving` waits until the deletion is certain.
 */
export function eraseWallet(cardId: string, afterSaving: Defer = run => run()): void {
  getRealm().write(() => {
    const seed = readSeed(cardId);
    for (const store of Object.values(CARD_STORES)) store.write(cardId, undefined);
    afterSaving(() => {
      for (const forget of Object.values(SEED_STORES)) forget(seed);
    });
  });
}

/** Gives a wallet with all that is stored of it to another card of the same seed, in one transaction. */
export function moveWallet(fromCardId: string, toCardId: string): void {
  getRealm().write(() => {
    for (const store of Object.values(CARD_STORES)) {
      const stored = store.read(fromCardId);
      store.write(fromCardId, undefined);
      store.write(toCardId, stored);
    }
  });
}

/**
 * Changes the wallets of these cards in one transaction, and saves it. If that fails, everything is as before, also outside
 * of the database.
 */
export async function changeWallets(
  cardIds: readonly string[],
  change: (afterSaving: Defer) => void,
): Promise<void> {
  const cards = getRealm().table(RealmCard);
  const records = cardIds.map(cardId => ({ cardId, card: cards.find(cardId) }));
  const snapshot = (stores: readonly CardStore<unknown>[]) => {
    const entries = cardIds.flatMap(cardId =>
      stores.map(store => ({ cardId, store, former: store.read(cardId) })),
    );
    return () => {
      // Another card may have the same rows by now.
      for (const { store, cardId } of entries) store.write(cardId, undefined);
      for (const { store, cardId, former } of entries) store.write(cardId, former);
    };
  };
  const tables = Object.values(CARD_TABLES);
  const restoreTables = snapshot(tables);
  const restoreOthers = snapshot(Object.values(CARD_STORES).filter(store => !tables.includes(store)));
  const deferred: (() => void)[] = [];
  let isWritten = false;
  try {
    getRealm().write(() => change(run => deferred.push(run)));
    isWritten = true;
    await saveDatabase();
  } catch (error) {
    restoreOthers();
    // Otherwise, the database has rolled back by itself, and a full disk refuses another write.
    if (isWritten) {
      getRealm().write(() => {
        restoreTables();
        for (const { cardId, card } of records) {
          if (card) cards.createOrUpdate(card);
          else cards.delete(cardId);
        }
      });
    }
    throw error;
  }
  try {
    getRealm().write(() => {
      for (const run of deferred) run();
    });
  } catch (error) {
    console.error('changeWallets >>> what the former wallet has done stays:', error);
  }
}
