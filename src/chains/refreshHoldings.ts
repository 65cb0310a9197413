import { isBtcCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { toBalanceInput } from '@/services/balances/balanceMappers';
import { fetchVisibleTxs, queryVisibleTxs } from '@/services/history/visibleHistory';
import { refreshNFTCollections } from '@/services/nft/nftCollections';
import { isSameTxId } from '@/services/payments/paymentFacts';
import { refreshBalances } from '@/services/refresh/loadBalances';
import { followStake, readStaked } from '@/services/refresh/stakes';
import { findStakers } from '@/services/staking/stakers';
import { NFTSupportedNetworks } from '@/state/nft';
import { polling } from '@/utils/polling';
import { MINUTE, SECOND } from '@/utils/time';
import { refreshSpendableBalance } from './bitcoin/spendableBalance';

interface Holders {
  /** Any coin on their chain. */
  coinType: CoinType;
  /** Those that the wallet doesn't have are skipped. */
  addresses: string[];
}

const findHeld = (cardId: string, { coinType, addresses }: Holders) =>
  getWalletRepository()
    .queryWalletsByFilter({ cardId, sameNetworkCoinType: coinType, filterAddresses: addresses })
    .filter(wallet => wallet.addresses.length);

/**
 * Refreshes everything that is stored about addresses on one chain: the balances of all coins there, Bitcoin's
 * spendable outputs, what is staked, and collectibles. What can't be fetched stays as it was.
 */
export async function refreshHoldings(cardId: string, holders: Holders): Promise<void> {
  const held = findHeld(cardId, holders);
  if (!held.length) return;
  const each = held.flatMap(({ coinType, addresses }) =>
    addresses.map(({ address }) => ({ coinType, address })),
  );
  // Where a balance has changed, this also fetches what is staked.
  const balances = refreshBalances(cardId, held.map(toBalanceInput));
  const results = await Promise.allSettled([
    balances,
    ...each
      .filter(({ coinType }) => isBtcCoin(coinType))
      .map(async ({ coinType, address }) => {
        // A new balance drops the outputs that were stored beside the old one.
        await balances.catch(() => {});
        await refreshSpendableBalance(cardId, coinType, address);
      }),
    ...each
      .filter(({ coinType }) => NFTSupportedNetworks.includes(coinType))
      .map(({ coinType, address }) => refreshNFTCollections({ cardId, coinType, userAddress: address })),
  ]);
  for (const result of results)
    if (result.status === 'rejected') console.warn('refreshHoldings >>> error=', result.reason);
}

interface Changed extends Holders {
  /** The coin, if the payment changes what is staked of it. */
  stakedCoinType?: CoinType;
}

const toStakers = (cardId: string, coinType: CoinType) => ({
  coinType,
  addresses: findStakers(cardId, coinType),
});

/** Changes with each payment that has arrived. */
export function readHoldings(cardId: string, { stakedCoinType, ...holders }: Changed) {
  const held = findHeld(cardId, holders);
  return {
    balances: JSON.stringify(held.map(({ addresses }) => addresses.map(({ balance }) => balance))),
    staked: stakedCoinType && readStaked(cardId, toStakers(cardId, stakedCoinType)),
  };
}

export type HoldingsBefore = ReturnType<typeof readHoldings>;

interface Payment extends Changed {
  /** From before it was sent: what it has changed may be known already. */
  before?: HoldingsBefore;
  txId?: string;
  /** Resolves when the payment is in a block. Before that, many backends still answer the old balance. */
  outcome?: Promise<unknown>;
}

const UNTIL_IT_SHOWS = { interval: 5 * SECOND, timeout: 2 * MINUTE };

/**
 * Backends list a payment some seconds after it was sent. Of what only the phone lists, nodes may have forgotten the outcome
 * by the time that somebody opens the history.
 */
async function followHistory(
  cardId: string,
  coinType: CoinType,
  txId: string,
  outcome?: Promise<unknown>,
): Promise<void> {
  const filter = { cardId, coinTypes: [coinType] };
  const find = () => queryVisibleTxs(filter).find(listed => isSameTxId(listed.txId, txId));
  const ask = () => fetchVisibleTxs(filter).catch(() => {});
  await polling(ask, () => !!find(), UNTIL_IT_SHOWS).catch(() => {});
  await outcome;
  if (Number(find()?.confirmations) <= 0) await ask();
}

/** Refreshes what a payment has changed: at once, and until it shows. Called for every payment that was sent. */
export async function refreshAfterPayment(cardId: string, payment: Payment): Promise<void> {
  const { txId, stakedCoinType, outcome, before = readHoldings(cardId, payment), ...holders } = payment;
  if (!findHeld(cardId, holders).length) return;
  if (txId) void followHistory(cardId, holders.coinType, txId, outcome);
  if (stakedCoinType) void followStake(cardId, toStakers(cardId, stakedCoinType), before.staked);
  await refreshHoldings(cardId, holders);
  await outcome;
  const isOver = () => readHoldings(cardId, holders).balances !== before.balances;
  await polling(() => refreshHoldings(cardId, holders), isOver, UNTIL_IT_SHOWS).catch(() => {});
}
