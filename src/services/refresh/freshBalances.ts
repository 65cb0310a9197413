import type { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { isLocal } from '@/database/delegations/userDelegation';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import type { BalanceInput } from '@/services/balances/balanceMappers';
import { getBalanceService } from '@/services/balances/balanceService';
import { isDeposit } from '@/services/staking/sentPositions';
import { requireCurrentCardId, selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { NewestAnswers } from '@/utils/newestAnswers';
import { ObjectUtils } from '@/utils/objects';

/** Less is only the fee of a deposit that has failed. More may have arrived at the same time. */
const LEFT_SHARE = 0.5;

/**
 * A deposit counts as staked once it has left the balance, so that it is never counted twice.
 *
 * @param left by how much each coin's balance has fallen
 */
function countDeposits(cardId: string, left: ReadonlyMap<CoinType, BigNumber>): void {
  const repository = getDelegationRepository();
  const coinTypes = [...left.keys()];
  for (const row of coinTypes.length ? repository.queryDelegationsByFilter({ cardId, coinTypes }) : []) {
    const hasLeft = left.get(row.coinType)?.gte(new BigNumber(row.amount).times(LEFT_SHARE));
    if (hasLeft && isLocal(row.status) && isDeposit(row) && row.excludeFromStakedTotal)
      repository.saveDelegation(cardId, { ...row, excludeFromStakedTotal: false });
  }
}

export interface FreshBalances {
  /** The coins whose balance has changed. */
  moved: CoinType[];
  /** The coins whose balance was known and couldn't be refreshed. */
  unknown: CoinType[];
  /** A balance couldn't be refreshed. */
  isStale: boolean;
  /**
   * Stores the new balances, except those of the given coins. An unknown balance doesn't overwrite the stored one.
   */
  store(except?: readonly CoinType[]): void;
}

const answers = new NewestAnswers();

/** Fetches the current balances. */
export async function askBalances(inputs: BalanceInput[]): Promise<FreshBalances> {
  const question = answers.ask();
  const outputs = await getBalanceService().getBalances({ inputs });
  const updates = outputs.map(({ coinType, balances }) => ({
    coinType,
    balances: ObjectUtils.checkNotNil(balances, 'Balances not found while mapping balance result.').filter(
      Boolean,
    ),
  }));
  const cardId = selectCurrentCardId(getStore().getState());
  const coinTypes = updates.map(({ coinType }) => coinType);
  const wallets = cardId ? getWalletRepository().queryWalletsByFilter({ cardId, coinTypes }) : [];
  const known = new Map(
    wallets.flatMap(({ coinType, addresses }) =>
      addresses.map(({ address, balance }) => [`${coinType}/${address}`, readDecimal(balance)?.toFixed()]),
    ),
  );
  const moved = updates
    .filter(({ coinType, balances }) =>
      balances.some(
        ({ address, balance }) =>
          balance && readDecimal(balance)?.toFixed() !== (known.get(`${coinType}/${address}`) ?? '0'),
      ),
    )
    .map(({ coinType }) => coinType);
  const unknown = updates
    .filter(({ coinType, balances }) =>
      balances.some(({ address, balance }) => !balance && known.get(`${coinType}/${address}`)),
    )
    .map(({ coinType }) => coinType);
  return {
    moved,
    unknown,
    isStale: outputs.some(({ coinType, status }) => status === 'failed' && !isDeprecatedCoin(coinType)),
    store(except = []) {
      // The current card may have changed, so unknown addresses are skipped.
      const current = requireCurrentCardId(getStore().getState(), 'useLoadBalances.loadBalances');
      const wanted = updates.filter(({ coinType }) => !except.includes(coinType));
      const fresh = wanted.map(({ coinType, balances }) => ({
        coinType,
        balances: balances.filter(
          ({ address, balance }) => balance && answers.accept(question, `${current}/${coinType}/${address}`),
        ),
      }));
      getWalletRepository().updateBalances(current, fresh);
      countDeposits(
        current,
        new Map(
          wanted
            .filter(({ coinType }) => moved.includes(coinType))
            .map(({ coinType, balances }) => [
              coinType,
              BigNumber.sum(
                0,
                ...balances.flatMap(({ address, balance }) =>
                  balance ? [new BigNumber(known.get(`${coinType}/${address}`) ?? 0).minus(balance)] : [],
                ),
              ),
            ]),
        ),
      );
    },
  };
}
