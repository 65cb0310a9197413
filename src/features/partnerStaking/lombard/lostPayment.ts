import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { isBitcoinTransactionKnown } from '@/services/history/bitcoinTransaction';
import type { UiBtcStakingListItem } from './btcPositions';

/**
 * Checks a payment that isn't listed by the partner, after its list was refreshed. It is only lost, and may
 * be repeated, if the Bitcoin network doesn't know it either. Rejects if that is unclear.
 */
export async function findPayment(
  cardId: string,
  { id, txId = '', delegation }: Pick<UiBtcStakingListItem, 'id' | 'txId' | 'delegation'>,
): Promise<'seen' | 'onItsWay' | 'lost'> {
  const rows = getDelegationRepository().queryDelegationsByFilter({ cardId, coinTypes: [CoinType.BTC86] });
  if (!rows.some(row => row.id === id && row.status === delegation.status)) return 'seen';
  return (await isBitcoinTransactionKnown(getApiCoinSymbol(CoinType.BTC86), txId)) ? 'onItsWay' : 'lost';
}
