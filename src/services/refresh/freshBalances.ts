import { isBtcCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import type { BalanceInput } from '@/services/balances/balanceMappers';
import { getBalanceService } from '@/services/balances/balanceService';
import { countStaked } from '@/services/staking/countStaked';
import { canHold } from '@/services/wallets/canHold';
import { readDecimal } from '@/utils/amounts';
import { NewestAnswers } from '@/utils/newestAnswers';
import { ObjectUtils } from '@/utils/objects';

export interface FreshBalances {
  /** The coins whose balance has changed. */
  moved: CoinType[];
  /** The coins whose balance was known and couldn't be refreshed. */
  unknown: CoinType[];
  /**
   * Whether an address of a coin couldn't be refreshed, known or not. Without the coins for which a later request was already
   * answered.
   */
  hasFailed: ReadonlyMap<CoinType, boolean>;
  /** Stores the new balances. An unknown balance doesn't overwrite the stored one. */
  store(): void;
}

const answers = new NewestAnswers();

/** Fetches the current balances of a wallet. */
export async function askBalances(cardId: string, inputs: BalanceInput[]): Promise<FreshBalances> {
  const question = answers.ask();
  const askedAt = Date.now();
  const outputs = await getBalanceService().getBalances({ inputs, cardId });
  const updates = outputs.map(({ coinType, balances }) => ({
    coinType,
    balances: ObjectUtils.checkNotNil(balances, 'Balances not found while mapping balance result.').filter(
      Boolean,
    ),
  }));
  const coinTypes = updates.map(({ coinType }) => coinType);
  const wallets = getWalletRepository().queryWalletsByFilter({ cardId, coinTypes });
  const known = new Map(
    wallets.flatMap(({ coinType, addresses }) =>
      addresses.map(({ address, balance }) => [`${coinType}/${address}`, balance]),
    ),
  );
  const hasMoved = (coinType: CoinType, { address, balance }: { address: string; balance?: string }) => {
    const before = known.get(`${coinType}/${address}`);
    // Nearly all are the same text, and comparing thousands of decimals takes time.
    if (!balance || balance === before) return false;
    return readDecimal(balance)?.toFixed() !== (readDecimal(before)?.toFixed() ?? '0');
  };
  const moved = updates
    .filter(({ coinType, balances }) => balances.some(one => hasMoved(coinType, one)))
    .map(({ coinType }) => coinType);
  const unknown = updates
    .filter(({ coinType, balances }) =>
      balances.some(({ address, balance }) => !balance && readDecimal(known.get(`${coinType}/${address}`))),
    )
    .map(({ coinType }) => coinType);
  return {
    moved,
    unknown,
    hasFailed: new Map(
      outputs
        .filter(({ coinType }) => answers.accept(question, `${cardId}/${coinType}`))
        .map(({ coinType, status }) => [coinType, status === 'failed' && canHold(coinType, undefined)]),
    ),
    store() {
      const fresh = updates.map(({ coinType, balances }) => ({
        coinType,
        balances: balances
          .filter(
            ({ address, balance }) => balance && answers.accept(question, `${cardId}/${coinType}/${address}`),
          )
          // The spendable outputs that are stored beside it are those of the old balance.
          .map(one => (isBtcCoin(coinType) && hasMoved(coinType, one) ? { ...one, payload: null } : one)),
      }));
      getWalletRepository().updateBalances(cardId, fresh);
      const told = fresh.filter(({ balances }) => balances.length).map(({ coinType }) => coinType);
      countStaked(cardId, told, askedAt);
    },
  };
}

/**
 * Stores what these hidden addresses have. That counts nowhere, so it needn't be as new as what is staked. Throws while one of
 * them is unknown.
 */
export async function refreshHidden(cardId: string, { coinType, addresses }: BalanceInput): Promise<void> {
  const question = answers.ask();
  const [output] = await getBalanceService().getBalances({ inputs: [{ coinType, addresses }] });
  const { balances, status, message } = ObjectUtils.checkNotNil(output, 'refreshHidden >>> no answer');
  const fresh = balances
    .filter(({ address, balance }) => balance && answers.accept(question, `${cardId}/${coinType}/${address}`))
    .map(one => (isBtcCoin(coinType) ? { ...one, payload: null } : one));
  getWalletRepository().updateBalances(cardId, [{ coinType, balances: fresh }]);
  if (status === 'failed') throw new Error(message ?? 'refreshHidden >>> a balance is missing');
}
