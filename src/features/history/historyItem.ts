/** How transactions are shown in the history. */

import { findChain } from '@/chains/chains';
import { toChecksumAddress } from '@/chains/ethereum/checksum';
import { findContractOfCopy } from '@/chains/wallet/coinFacts';
import { getMainCoin, hasSameKeys, isEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import {
  getUpdatedAtDate,
  type HistoryEntity,
  HistoryTransactionType,
} from '@/database/transactions/historyEntity';
import { isSameAddress, toUsualForm } from '@/features/recipient/sameAddress';
import { hasKnownSymbol } from '@/services/coins/namesakes';
import { type TxDeed, type TxNote, txDeeds } from '@/services/history/txDeeds';
import { signedPayments } from '@/services/payments/signedPayments';
import type { OwnAddress } from '@/services/wallets/ownAddresses';
import { convertTokenAddressToSolAddress } from '@/services/wallets/solanaTokenAccounts';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import type { ContactAddress } from '@/state/addressBook';
import { type ExchangeOrder, toPairText } from '@/state/exchangeOrder';
import { toDateText, toShortDayText } from '@/ui/i18n/dateText';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import type { IconName } from '@/ui/icon/icons.table';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import type { SolidColorRole } from '@/ui/theme/useColors';
import { readDecimal } from '@/utils/amounts';
import { DateUtils } from '@/utils/dates';

const { SEND, RECEIVE, SMART_CONTRACT, SEND_NFT, RECEIVE_NFT, TRUST_SET, TRUST_END } = HistoryTransactionType;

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
  [TRUST_END]: { ...call, done: 'history_kind_trustEnd', underWay: 'history_kind_trustEnd' },
};

/** For transactions that were sent from this wallet, which knows what they were for. */
const DEEDS: Readonly<Record<TxDeed, [done: TextKey, icon: IconName]>> = {
  allow: ['history_deed_allow', 'file-text'],
  allowEnd: ['history_deed_allowEnd', 'file-text'],
  claim: ['history_deed_claim', 'arrow-down-left'],
  deposit: ['history_deed_deposit', 'arrow-up-right'],
  energy: ['payFee_title', 'arrow-up-right'],
  payout: ['history_deed_payout', 'landmark'],
  stake: ['history_deed_stake', 'arrow-up-right'],
  swap: ['history_deed_swap', 'arrow-left-right'],
  unstake: ['history_deed_unstake', 'clock'],
  vote: ['history_deed_vote', 'check'],
  withdraw: ['history_deed_withdraw', 'arrow-down-left'],
};

const SIGNS = new Map([
  [1, received.sign],
  [-1, sent.sign],
]);

/** A contract call that doesn't move the chain's main coin. */
const isEmptyCall = ({ transactionType, amountInfo }: HistoryEntity): boolean =>
  transactionType === SMART_CONTRACT && !readDecimal(amountInfo.amount)?.gt(0);

/** Removes calls without an amount if the same transaction is also listed as a token payment. */
export function withoutEmptyCalls(entities: readonly HistoryEntity[]): readonly HistoryEntity[] {
  const told = new Set(entities.filter(entity => !isEmptyCall(entity)).map(({ txId }) => txId));
  return entities.filter(entity => !isEmptyCall(entity) || !told.has(entity.txId));
}

export const isNftEntry = ({ transactionType }: HistoryEntity): boolean =>
  transactionType === SEND_NFT || transactionType === RECEIVE_NFT;

/** A trust line moves nothing. */
export const isTrustEntry = ({ transactionType }: HistoryEntity): boolean =>
  transactionType === TRUST_SET || transactionType === TRUST_END;

export const isIncoming = ({ transactionType }: HistoryEntity): boolean =>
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
  /** The sign before the amount. Empty if nothing moved. */
  sign: string;
  /** With all digits. */
  amount: string;
  symbol: string;
  amountText: string;
  /** Incoming amounts are green. Outgoing ones are never red. */
  amountColor: SolidColorRole;
  transactionStatus: UiHistoryTransactionStatus;
  transactionStatusText: string;
  /** Such as "To Maya". If there is no name, the address. What was swapped: the provider's address says nothing. */
  counterpartyText: string;
}

/** In the same format as on all other pages, so that users can compare them letter by letter. */
export const toShownAddress = (coinType: CoinType, address: string): string =>
  isEvm(coinType) ? toChecksumAddress(address) : address;

/** Users know their wallet's address, but not that of a separate token account. */
export const convertAddressesForHistoryDisplay = (coinType: CoinType, address = ''): string =>
  toShownAddress(coinType, convertTokenAddressToSolAddress(coinType, address));

/**
 * One transaction can pay many people, strangers first. Of those whom an incoming one has paid, only the entry's own
 * address is the user's; in an outgoing one, it got the change.
 *
 * Some chains write an address in several forms, and list another one than was paid here: whoever compares them would believe
 * that a thief has the money. So the form is the one that was paid, also in what comes back from there, and for own addresses that
 * of all other pages.
 */
export function nameOwners(entity: HistoryEntity, known: KnownFacts = {}): HistoryEntity {
  const { coinType, txId, userAddress } = entity;
  const mainCoinType = getMainCoin(coinType);
  const hasForms = !!findChain(coinType)?.toUsualForm;
  const paid = hasForms
    ? signedPayments.findRecipients().flatMap(one => (one.mainCoinType === mainCoinType ? one.recipient : []))
    : [];
  const paidHere = signedPayments.find(txId)?.recipient ?? '';
  const written = [...paid, paidHere, ...(known.own ?? []).map(({ address }) => address)];
  const forms = new Map(written.map(address => [toUsualForm(coinType, address), address]));
  const toOwner = (address?: string) => {
    const owner = convertAddressesForHistoryDisplay(coinType, address);
    return forms.get(toUsualForm(coinType, owner)) ?? owner;
  };
  const [own, senders, all] = [
    toOwner(userAddress),
    entity.senders.map(toOwner),
    entity.receivers.map(toOwner),
  ];
  const receivers = all.filter(address => isSameAddress(coinType, address, own) === isIncoming(entity));
  return { ...entity, senders, receivers: receivers.length ? receivers : all };
}

/** What this phone knows of an entry, beside the entry itself. */
export interface KnownFacts {
  contacts?: readonly ContactAddress[];
  /** The user's own addresses on the entry's network. */
  own?: readonly OwnAddress[];
  /** The swap that the transaction has paid. */
  order?: ExchangeOrder;
  /** The wallet's positions in the entry's coin. */
  stakes?: readonly UserDelegation[];
  /** Its broadcast has ended without an answer, and nobody has said since that the network has it. */
  isUnclear?: boolean;
}

/** The contact on any network, or the user's own address. Contracts are never contacts. */
export function findName(
  { coinType, transactionType }: HistoryEntity,
  { contacts = [], own = [] }: KnownFacts,
  address: string,
): string | undefined {
  const isHere = (one: { address: string }) => isSameAddress(coinType, one.address, address);
  const people =
    transactionType === SMART_CONTRACT ? [] : contacts.filter(one => one.coinType && isHere(one));
  // Somebody may have another name on a network where others have this address.
  const sure = people.filter(one => hasSameKeys(one.coinType, coinType));
  const names = new Set((sure.length ? sure : people).map(({ label }) => label));
  // Entries have no memo or tag, so contacts that share an exchange's address can't be told apart.
  return names.size === 1 ? [...names][0] : own.find(isHere)?.label;
}

/**
 * Strangers choose the names of what they send: 500 collectibles called "USDT" look like money that somebody has paid. Of
 * what leaves, the wallet's owner knows what it is.
 */
export function toShownSymbol({ coinType, transactionType }: HistoryEntity, symbol: string): string {
  if (transactionType === RECEIVE_NFT) return hasKnownSymbol(symbol) ? 'NFT' : symbol;
  const contract = findContractOfCopy(coinType, symbol);
  return contract ? `${symbol} (${contract})` : symbol;
}

/** `isGain` is also true for coins that a called contract returns. */
function toCounterparty(entity: HistoryEntity, known: KnownFacts, isGain: boolean): string {
  const { order } = known;
  // Orders can lack a symbol.
  const hasPair = order?.fromCurrency.symbol && order.toCurrency.symbol;
  if (hasPair && !isIncoming(entity)) return toPairText(order);
  const [address] = isIncoming(entity) ? entity.senders : entity.receivers;
  if (!address) return '';
  const who = findName(entity, known, address) || shortenAddress(address);
  return i18n.t(isGain ? 'history_from' : 'history_to', { who });
}

/** For what another phone has sent, orders and positions tell what it was for. */
function findDeed(
  entity: HistoryEntity,
  { order, stakes = [] }: KnownFacts,
): Omit<TxNote, 'txId'> | undefined {
  const note = txDeeds.find(entity.txId);
  if (isIncoming(entity)) {
    const { direction, symbol } = note?.amount ?? {};
    return direction === 1 && symbol === entity.amountInfo.symbol ? note : undefined;
  }
  const isStake = ({ extra }: UserDelegation) =>
    !!extra?.stakeAccount && entity.receivers.includes(extra.stakeAccount);
  return note ?? (order && { deed: 'swap' }) ?? (stakes.some(isStake) ? { deed: 'stake' } : undefined);
}

export const UiHistoryItemMapper = {
  mapUiHistoryItem(entity: HistoryEntity, known: KnownFacts = {}): UiHistoryItem {
    const { transactionType = SMART_CONTRACT, coinType, timestamp } = entity;
    const transactionStatus = statusOf(entity);
    const note = findDeed(entity, known);
    // Older versions may have stored types that no longer exist.
    const { done, underWay, ...kind } = KINDS[transactionType] ?? call;
    const [title, icon] = note
      ? DEEDS[note.deed]
      : ([transactionStatus === Pending ? underWay : done, kind.icon] as const);
    // The chain's own entry doesn't contain the amount that such a call moves.
    const noted = isEmptyCall(entity) ? note?.amount : undefined;
    const { amount, ...moved } = noted ? { ...noted, amount: noted.value } : entity.amountInfo;
    const symbol = toShownSymbol(entity, moved.symbol);
    const isNothing = transactionStatus === Failed || !readDecimal(amount)?.gt(0);
    // An unstaked amount stays with the stakes for now, though some chains list it as sent. A vault's shares do leave.
    const isStaying = note?.amount?.direction === 0 && (!!noted || note.deed !== 'withdraw');
    const sign = isNothing || isStaying ? '' : noted ? (SIGNS.get(noted.direction) ?? '') : kind.sign;
    const isGain = noted ? noted.direction > 0 : isIncoming(entity);
    // The swap itself may take days.
    const isPaid = note?.deed === 'swap' && transactionStatus === Success;
    const statusKey = isPaid ? 'tx_done_pay' : STATUS_TEXTS[transactionStatus];
    return {
      coinType,
      icon,
      transactionTypeText: i18n.t(title),
      formattedTime: DateUtils.toFormatString(getUpdatedAtDate(timestamp), 'HH:mm'),
      formattedDate: toShortDayText(getUpdatedAtDate(timestamp)),
      sign,
      amount,
      symbol,
      amountText: isTrustEntry(entity)
        ? symbol
        : isEmptyCall(entity) && !noted
          ? ''
          : `${sign}${toRowAmount(amount)} ${symbol}`,
      amountColor: isNothing ? 'text3' : isGain ? 'success' : 'text1',
      transactionStatus,
      transactionStatusText: i18n.t(known.isUnclear ? 'tx_title_unclear' : statusKey),
      counterpartyText: isStaying ? '' : toCounterparty(nameOwners(entity, known), known, isGain),
    };
  },
};

export const dayOf = (time: Date | number): string => DateUtils.toFormatString(time, 'YYYY/M/DD');

/** The heading of a day: "18 December", with the year if it isn't the current one. */
export function toDayText(timestamp: string, now = Date.now()): string {
  const date = getUpdatedAtDate(timestamp);
  if (dayOf(date) === dayOf(now)) return i18n.t('history_today');
  // Not by subtracting 24 hours, because some days are longer or shorter.
  const yesterday = new Date(now);
  yesterday.setDate(yesterday.getDate() - 1);
  if (dayOf(date) === dayOf(yesterday)) return i18n.t('history_yesterday');
  const isThisYear = date.getFullYear() === new Date(now).getFullYear();
  return toDateText(date, !isThisYear);
}

export interface ExplorerItem {
  coinType: CoinType;
  name: string;
  /** The address is appended to it. */
  url: string;
}

/** The explorers of all enabled coins, without duplicates. */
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
