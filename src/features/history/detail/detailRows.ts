/** The details of one transaction, as rows. */

import { getUpdatedAtDate, type HistoryEntity } from '@/database/transactions/historyEntity';
import { CoinUtils } from '@/services/coins/coinUtils';
import { txDeeds } from '@/services/history/txDeeds';
import { detailItem, type UiDetailItem } from '@/ui/detail/detailItem';
import { toDateTimeText } from '@/ui/i18n/dateText';
import type { TextKey } from '@/ui/i18n/translations';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { readDecimal } from '@/utils/amounts';
import {
  findName,
  isIncoming,
  isNftEntry,
  type KnownFacts,
  nameOwners,
  toShownAddress,
} from '../historyItem';

/** The sender pays for what is received. What this wallet has claimed is listed as received, too. */
const isPaidByOthers = (entity: HistoryEntity): boolean => isIncoming(entity) && !txDeeds.find(entity.txId);

/**
 * Empty if the fee can't be read, isn't above zero or was paid by somebody else. A fee of 0.001
 * ETH is shown for a sent payment, but for a received one only if txDeeds knows a deed of this
 * wallet for it.
 */
function feeTextOf(entity: HistoryEntity): string {
  const { amount, symbol } = entity.feeInfo;
  return readDecimal(amount)?.gt(0) && !isPaidByOthers(entity) ? `${toShownFee(amount)} ${symbol}` : '';
}

/** The groups of rows: what happened, and who was involved. */
export function toDetailRows(stored: HistoryEntity, known: KnownFacts, typeText: string): UiDetailItem[][] {
  // All rows below read this entity. Reading senders or receivers from the stored one would bypass
  // nameOwners, which, for example, leaves the change of a payment out.
  const entity = nameOwners(stored, known);
  const { coinType, timestamp, txId, senders, receivers, nft } = entity;
  // One row for each address, all with the same title. The label is looked up by the address as
  // nameOwners returns it, so that step has to come first.
  const people = (titleKey: TextKey, addresses: readonly string[]) =>
    addresses.map(address =>
      detailItem(titleKey, address, { isAddress: true, label: findName(entity, known, address) }),
    );
  // A fee that isn't to be shown still has its row here, with an empty content. The contract
  // address, in contrast, is only added for collectibles, and is empty if the entry doesn't know
  // it.
  return [
    [
      detailItem('cmm_transactionType', typeText),
      detailItem('cmm_time', toDateTimeText(getUpdatedAtDate(timestamp))),
      detailItem('cmm_network', CoinUtils.getNetworkName(coinType)),
      detailItem('cmm_txFee', feeTextOf(entity)),
    ],
    [
      ...people('cmm_fromAddress', senders),
      ...people('to_address', receivers),
      ...(isNftEntry(entity)
        ? [
            detailItem('label_contract_address', toShownAddress(coinType, nft?.contractAddress ?? ''), {
              isAddress: true,
            }),
          ]
        : []),
      detailItem('cmm_txHash', txId, { isAddress: true }),
    ],
  ];
}
