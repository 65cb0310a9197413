/** How an entry of the history reads. */

import { toChecksumAddress } from '@/chains/ethereum/checksum';
import { isEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import {
  getUpdatedAtDate,
  type HistoryEntity,
  HistoryTransactionType,
} from '@/database/transactions/historyEntity';
import { convertTokenAddressToSolAddress } from '@/services/wallets/solanaTokenAccounts';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import type { ContactAddress } from '@/state/addressBook';
import { toDateText, toShortDateText } from '@/ui/i18n/dateText';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import type { IconName } from '@/ui/icon/icons.table';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import type { SolidColorRole } from '@/ui/theme/useColors';
import { readDecimal } from '@/utils/amounts';
import { DateUtils } from '@/utils/dates';
import { isSameText } from '@/utils/texts';

const { SEND, RECEIVE, SMART_CONTRACT, SEND_NFT, RECEIVE_NFT, TRUST_SET } = HistoryTransactionType;

export enum UiHistoryTransactionStatus {
  Pending = 'pending',
  Success = 'success',
  Failed = 'failed',
}
const { Pending, Success, Failed } = UiHistoryTransactionStatus;

export const statusOf = ({ confirmations, errorMessage }: HistoryEntity): UiHistoryTransactionStatus =>
  errorMessage ? Failed : confirmations <= 0 ? Pending : Success;

interface Kind {
  icon: IconName;
  done: TextKey;
  underWay: TextKey;
  sign: string;
}

const sent: Kind = {
  icon: 'arrow-up-right',
  done: 'history_kind_sent',
  underWay: 'history_kind_sending',
  sign: '− ',
};
const received: Kind = {
  icon: 'arrow-down-left',
  done: 'history_kind_received',
  underWay: 'history_kind_receiving',
  sign: '+ ',
};
const call: Kind = {
  icon: 'file-text',
  done: 'mk_smart_contract',
  underWay: 'mk_smart_contract',
  sign: '− ',
};

const KINDS: Readonly<Record<HistoryTransactionType, Kind>> = {
  [SEND]: sent,
  [SEND_NFT]: sent,
  [RECEIVE]: received,
  [RECEIVE_NFT]: received,
  [SMART_CONTRACT]: call,
  [TRUST_SET]: { ...call, done: 'history_kind_trustSet', underWay: 'history_kind_trustSet' },
};

export const isNftEntry = ({ transactionType }: HistoryEntity): boolean =>
  transactionType === SEND_NFT || transactionType === RECEIVE_NFT;

const isIncoming = ({ transactionType }: HistoryEntity): boolean =>
  transactionType === RECEIVE || transactionType === RECEIVE_NFT;

const STATUS_TEXTS: Readonly<Record<UiHistoryTransactionStatus, TextKey>> = {
  [Pending]: 'history_status_pending',
  [Success]: 'history_status_success',
  [Failed]: 'history_status_failed',
};

export const STATUS_COLORS: Readonly<Record<UiHistoryTransactionStatus, SolidColorRole>> = {
  [Pending]: 'warning',
  [Success]: 'success',
  [Failed]: 'error',
};

export interface UiHistoryItem {
  coinType: CoinType;
  icon: IconName;
  transactionTypeText: string;
  /** "18:04". */
  formattedTime: string;
  formattedDate: string;
  /** Before the amount; nothing where nothing moved. */
  sign: string;
  amountText: string;
  /** What has come is green; what left is never red. */
  amountColor: SolidColorRole;
  transactionStatus: UiHistoryTransactionStatus;
  transactionStatusText: string;
  /** "To Maya"; the address where nobody has a name for it. */
  counterpartyText: string;
}

const shorten = (address: string): string => (address.length > 16 ? shortenAddress(address, 6, 4) : address);

/** As all other pages write it: who compares letter by letter finds no difference that is none. */
export const toShownAddress = (coinType: CoinType, address: string): string =>
  isEvm(coinType) ? toChecksumAddress(address) : address;

/** People know the address of a wallet, and not where it keeps a token. */
export function nameOwners(entity: HistoryEntity): HistoryEntity {
  const { coinType } = entity;
  const toOwner = (address: string) =>
    toShownAddress(coinType, convertTokenAddressToSolAddress(coinType, address));
  return { ...entity, senders: entity.senders.map(toOwner), receivers: entity.receivers.map(toOwner) };
}

/** Contacts among the people of an entry, on whatever network they are kept. A contract is nobody. */
export const findContacts = (
  { transactionType, receivers, senders }: HistoryEntity,
  contacts: readonly ContactAddress[],
): ContactAddress[] =>
  transactionType === SMART_CONTRACT
    ? []
    : contacts.filter(
        ({ coinType, address }) =>
          coinType && [...receivers, ...senders].some(person => isSameText(person, address)),
      );

/** An entry has no memo or tag: of several customers of an exchange, nobody knows which one it was. */
export function findName(contacts: readonly ContactAddress[], address: string): string | undefined {
  const names = new Set(contacts.filter(at => isSameText(at.address, address)).map(({ label }) => label));
  return names.size === 1 ? [...names][0] : undefined;
}

function toCounterparty(entity: HistoryEntity, contacts: readonly ContactAddress[]): string {
  const incoming = isIncoming(entity);
  const [address] = incoming ? entity.senders : entity.receivers;
  if (!address) return '';
  const who = findName(findContacts(entity, contacts), address) || shorten(address);
  return i18n.t(incoming ? 'history_from' : 'history_to', { who });
}

export const UiHistoryItemMapper = {
  mapUiHistoryItem(entity: HistoryEntity, contacts: readonly ContactAddress[]): UiHistoryItem {
    const { transactionType = SMART_CONTRACT, coinType, amountInfo, timestamp } = entity;
    const transactionStatus = statusOf(entity);
    // Older releases may have stored kinds that nobody knows any more.
    const { icon, done, underWay, sign } = KINDS[transactionType] ?? call;
    const isNothing = transactionStatus === Failed || !!readDecimal(amountInfo.amount)?.isZero();
    return {
      coinType,
      icon,
      transactionTypeText: i18n.t(transactionStatus === Pending ? underWay : done),
      formattedTime: DateUtils.toFormatString(getUpdatedAtDate(timestamp), 'HH:mm'),
      formattedDate: toShortDateText(getUpdatedAtDate(timestamp)),
      sign: isNothing ? '' : sign,
      amountText: `${isNothing ? '' : sign}${toRowAmount(amountInfo.amount)} ${amountInfo.symbol}`,
      amountColor: isNothing ? 'text3' : isIncoming(entity) ? 'success' : 'text1',
      transactionStatus,
      transactionStatusText: i18n.t(STATUS_TEXTS[transactionStatus]),
      counterpartyText: toCounterparty(nameOwners(entity), contacts),
    };
  },
};

export const dayOf = (time: Date | number): string => DateUtils.toFormatString(time, 'YYYY/M/DD');

/** Over the first entry of each day: "18 December", with its year once that is over. */
export function toDayText(timestamp: string, now = Date.now()): string {
  const date = getUpdatedAtDate(timestamp);
  if (dayOf(date) === dayOf(now)) return i18n.t('history_today');
  // Not every day has 24 hours.
  const yesterday = new Date(now);
  yesterday.setDate(yesterday.getDate() - 1);
  if (dayOf(date) === dayOf(yesterday)) return i18n.t('history_yesterday');
  const isThisYear = date.getFullYear() === new Date(now).getFullYear();
  return toDateText(date, !isThisYear);
}

export interface ExplorerItem {
  coinType: CoinType;
  name: string;
  /** An address follows. */
  url: string;
}

/** Where the addresses of the enabled coins can be looked at, each page once. */
export function loadExplorerItems({
  enabledWallets,
  coinMap,
}: {
  enabledWallets: readonly Pick<WalletEntity, 'coinType' | 'symbol'>[];
  coinMap: Readonly<Record<CoinType, { explorer?: { address?: string } } | undefined>>;
}): ExplorerItem[] {
  const items = new Map<string, ExplorerItem>();
  for (const { coinType, symbol: name } of enabledWallets) {
    const url = coinType.includes(':') ? undefined : coinMap[coinType]?.explorer?.address;
    if (url && !items.has(`${name}:${url}`)) items.set(`${name}:${url}`, { coinType, name, url });
  }
  return [...items.values()].sort((a, b) => a.name.localeCompare(b.name));
}
