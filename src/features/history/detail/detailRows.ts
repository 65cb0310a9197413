/** One payment as its page tells it. */
import { getMainCoin } from '@/coins/coinType';
import { getUpdatedAtDate, type HistoryEntity } from '@/database/transactions/historyEntity';
import type { UiDetailItem } from '@/features/sign/confirmation/details/detailItems';
import { CoinUtils } from '@/services/coins/coinUtils';
import type { ContactAddress } from '@/state/addressBook';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { readDecimal } from '@/utils/amounts';
import { DateUtils } from '@/utils/dates';
import { isSameText } from '@/utils/texts';
import { findContacts, isNftEntry, nameOwners } from '../historyItem';

const row = (titleKey: TextKey, content: string, more?: Partial<UiDetailItem>): UiDetailItem => ({
  title: i18n.t(titleKey),
  content,
  ...more,
});

const feeTextOf = ({ feeInfo: { amount, symbol } }: HistoryEntity): string =>
  readDecimal(amount)?.gt(0) ? `${toShownFee(amount)} ${symbol}` : '';

export interface HistoryDetailRows {
  facts: UiDetailItem[];
  people: UiDetailItem[];
}

/** What is empty has no row. */
export function toDetailRows(
  stored: HistoryEntity,
  contacts: readonly ContactAddress[],
  typeText: string,
): HistoryDetailRows {
  const entity = nameOwners(stored);
  const { coinType, timestamp, txId, senders, receivers, nft } = entity;
  const known = findContacts(entity, contacts);
  const people = (titleKey: TextKey, addresses: readonly string[]) =>
    addresses.map(address =>
      row(titleKey, address, {
        isAddress: true,
        label: known.find(contact => isSameText(contact.address, address))?.label,
      }),
    );
  const filled = (rows: UiDetailItem[]) => rows.filter(({ content }) => content);
  return {
    facts: filled([
      row('cmm_transactionType', typeText),
      row('cmm_time', DateUtils.toFormatString(getUpdatedAtDate(timestamp), 'YYYY/M/DD HH:mm')),
      row('cmm_network', CoinUtils.getMainCoinNameByCoinType(getMainCoin(coinType))),
      row('cmm_txFee', feeTextOf(entity)),
    ]),
    people: filled([
      ...people('cmm_fromAddress', senders),
      ...people('to_address', receivers),
      ...(isNftEntry(entity)
        ? [row('label_contract_address', nft?.contractAddress ?? '', { isAddress: true })]
        : []),
      row('cmm_txHash', txId, { isAddress: true }),
    ]),
  };
}
