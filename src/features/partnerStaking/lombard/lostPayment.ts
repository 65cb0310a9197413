import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { isBitcoinTransactionKnown } from '@/services/history/bitcoinTransaction';
import { LombardDelegationPayloadType } from '@/services/lombard/lombardSources';
import { getChainAccess } from '@/services/nodes/chainAccess';
import type { UiBtcStakingListItem } from './btcPositions';

async function isKnown({ txId = '', delegation }: Pick<UiBtcStakingListItem, 'txId' | 'delegation'>) {
  if (delegation.payloadType !== LombardDelegationPayloadType.LbtcUnstaking)
    return isBitcoinTransactionKnown(getApiCoinSymbol(CoinType.BTC86), txId);
  return !!(await (await getChainAccess().getEvmProvider(CoinType.ETH)).getTransaction(txId));
}

/**
 * Checks a transaction that isn't listed by the partner, after its list was refreshed. It is only lost, and may
 * be repeated, if its network doesn't know it either. Rejects if that is unclear.
 */
export async function findPayment(
  cardId: string,
  item: Pick<UiBtcStakingListItem, 'id' | 'txId' | 'delegation'>,
): Promise<'seen' | 'onItsWay' | 'lost'> {
  const rows = getDelegationRepository().queryDelegationsByFilter({ cardId, coinTypes: [CoinType.BTC86] });
  if (!rows.some(({ id, status }) => id === item.id && status === item.delegation.status)) return 'seen';
  return (await isKnown(item)) ? 'onItsWay' : 'lost';
}
