import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { isBitcoinTransactionKnown } from '@/services/history/bitcoinTransaction';
import type { UiBtcStakingListItem } from './btcPositions';

/**
 * Where a payment is that the partner didn't show in its time, once the partner was asked again. Only one that Bitcoin
 * itself doesn't know is lost, and may be made again. Rejects where nobody can tell.
 */
export async function findPayment(
  cardId: string,
  { id, txId = '', delegation }: Pick<UiBtcStakingListItem, 'id' | 'txId' | 'delegation'>,
): Promise<'seen' | 'onItsWay' | 'lost'> {
  const rows = getDelegationRepository().queryDelegationsByFilter({ cardId, coinTypes: [CoinType.BTC86] });
  if (!rows.some(row => row.id === id && row.status === delegation.status)) return 'seen';
  return (await isBitcoinTransactionKnown(getApiCoinSymbol(CoinType.BTC86), txId)) ? 'onItsWay' : 'lost';
}
