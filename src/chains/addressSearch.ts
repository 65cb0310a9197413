/**
 * Address discovery for restored wallets: looks for what is there beyond the first address of each coin. Works in small batches,
 * and resumes after a restart or a network failure.
 */
import { getMainCoin, isSolanaToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import { includes } from '@/coins/lists';
import { type AddressSearch, AddressSearches } from '@/database/wallets/addressSearches';
import type { WalletDTO } from '@/database/wallets/walletDTO';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import type { BalanceInput, BalanceOutput } from '@/services/balances/balanceMappers';
import { getBalanceService } from '@/services/balances/balanceService';
import { validateAddressesUsage } from '@/services/refresh/loadBalances';
import { getRecoveringAddressesMaxNumWithEnabledLimit } from '@/services/wallets/addressLimits';
import { canHold } from '@/services/wallets/canHold';
import { NFTSupportedNetworks } from '@/state/nft';
import { readDecimal } from '@/utils/amounts';
import { ObjectUtils } from '@/utils/objects';
import { isSameText } from '@/utils/texts';
import { MINUTE, now } from '@/utils/time';
import { findChain } from './chains';
import { deriveAddresses } from './deriveNewAddress';

/** Addresses for each coin in a request, and coins. */
const STRETCH = 10;
const COINS = 20;
/** Pause before the second pass: long enough for a lagging node to catch up. */
const AGAIN_AFTER_MS = 10 * MINUTE;

interface Question extends BalanceInput {
  /** Another phrase may be restored before the answer comes. */
  walletId: string | undefined;
  /** The index of the first address. */
  start: number;
  isSecondLook: boolean;
}

const findWallet = (cardId: string, coinType: CoinType): WalletDTO | undefined =>
  getWalletRepository().findOneByFilter({ cardId, coinType });

/** False for retired coins, those of another release, and those of a network that was removed. */
const isReachable = (coinType: CoinType): boolean => canHold(coinType, undefined);

/** Whether one of these addresses was paid. On Solana, a token payment only names the recipient's account for that token. */
async function isAmong(paid: readonly string[], coinType: CoinType, addresses: string[]): Promise<boolean> {
  const { findTokenAccount, toUsualForm } = findChain(coinType) ?? {};
  const accounts =
    findTokenAccount && isSolanaToken(coinType)
      ? await Promise.all(addresses.map(owner => findTokenAccount(coinType, owner)))
      : addresses;
  const recipients = paid.map(recipient => toUsualForm?.(recipient) ?? recipient);
  return accounts.some(account => recipients.some(recipient => isSameText(recipient, account)));
}

/** What follows once all addresses of a coin were checked. */
function findSequel({ next, againAt, paid }: AddressSearch): AddressSearch | undefined {
  if (paid) return againAt === undefined ? undefined : { next: 1, againAt };
  return next > 1 && againAt === undefined ? { next: 1, againAt: now() + AGAIN_AFTER_MS } : undefined;
}

/** The next batch of a coin; undefined after the last one, or if nobody needs to be asked about this one. */
async function findQuestion(cardId: string, coinType: CoinType): Promise<Question | undefined> {
  const search = AddressSearches.read(cardId).coins[coinType];
  const wallet = findWallet(cardId, coinType);
  if (!search) return undefined;
  const { paid } = search;
  const walletId = wallet?.walletId;
  const known = wallet?.addresses.length ?? 0;
  const start = Math.max(search.next, known);
  const end = Math.min(start + STRETCH, getRecoveringAddressesMaxNumWithEnabledLimit(coinType, known));
  const addresses =
    wallet && isReachable(coinType) && start < end ? await deriveAddresses(cardId, wallet, start, end) : [];
  if (addresses.length && (!paid || (await isAmong(paid, coinType, addresses))))
    return { coinType, walletId, addresses, start, isSecondLook: !paid && search.againAt !== undefined };
  note(cardId, { coinType, walletId }, addresses.length ? { ...search, next: end } : findSequel(search));
  return undefined;
}

/** All coins go into one request. */
const ask = (questions: readonly BalanceInput[]): Promise<BalanceOutput[]> =>
  getBalanceService().getBalances({
    inputs: questions.map(({ coinType, addresses }) => ({ coinType, addresses })),
  });

type Asked = Pick<Question, 'coinType' | 'walletId'>;

const isStillThere = (cardId: string, { coinType, walletId }: Asked): boolean =>
  findWallet(cardId, coinType)?.walletId === walletId;

/** The wallet may be erased while somebody is asked: nothing of it is stored again, and nothing for the next one. */
function note(cardId: string, asked: Asked, search?: AddressSearch): void {
  const { coinType } = asked;
  if (isStillThere(cardId, asked) && AddressSearches.read(cardId).coins[coinType])
    AddressSearches.update(cardId, coinType, search);
}

type Find = (question: BalanceInput, cardId: string) => Promise<string[]>;

/** What an address can have although its balance is zero: all of it is staked, or it has nothing but NFTs. */
const BESIDE_BALANCE: readonly [isAsked: (coinType: CoinType) => boolean, find: Find][] = [
  [
    // On the XRP Ledger, the account keeps its reserve: its partner needn't learn which addresses belong together.
    coinType => includes(StakingSupport.UVO_OR_RO, coinType) && getMainCoin(coinType) !== CoinType.XRP,
    async (question, cardId) =>
      (await import('@/services/refresh/stakes')).findStakedAddresses(cardId, question),
  ],
  [
    coinType => NFTSupportedNetworks.includes(coinType),
    async ({ coinType, addresses }) =>
      (await import('@/services/nft/nftCollections')).findCollectors(coinType, addresses),
  ],
];

async function findBesideBalance(
  cardId: string,
  { coinType, addresses, isSecondLook }: Question,
): Promise<string[]> {
  const found = BESIDE_BALANCE.filter(([isAsked]) => isAsked(coinType)).map(async ([, find]) => {
    try {
      const used = await find({ coinType, addresses }, cardId);
      return used.length ? await find({ coinType, addresses: used }, cardId) : [];
    } catch (error) {
      // The second look, in the background, is repeated until all is known.
      if (isSecondLook) throw error;
      return [];
    }
  });
  return (await Promise.all(found)).flat();
}

/**
 * The last address that has something. It takes two responses that agree: a single wrong one must not
 * add addresses.
 */
async function findLast(
  cardId: string,
  question: Question,
  { balances }: BalanceOutput,
): Promise<string | undefined> {
  const { coinType, addresses } = question;
  const paid = balances.filter(({ balance }) => readDecimal(balance)?.gt(0)).map(({ address }) => address);
  const isStillPaid = paid.length ? await validateAddressesUsage({ coinType, addresses: paid }) : [];
  const used = [
    ...paid.filter((_, position) => isStillPaid[position]),
    ...(await findBesideBalance(cardId, question)),
  ];
  if (paid.length && !used.length) throw new Error(`findLast >>> no second answer says so of ${coinType}`);
  return addresses.findLast(address => used.includes(address));
}

/** Adds all addresses up to the last one with a balance: somebody may still pay to an empty one in between. */
async function addUpTo(
  cardId: string,
  { coinType, addresses, start }: Question,
  last: string,
): Promise<void> {
  const wallet = findWallet(cardId, coinType);
  if (!wallet) return;
  const end = start + addresses.indexOf(last) + 1;
  if (end <= wallet.addresses.length) return;
  const missing = await deriveAddresses(cardId, wallet, wallet.addresses.length, end);
  // Meanwhile, the person may have added an address by hand, or restored another phrase.
  const latest = findWallet(cardId, coinType);
  const isSame =
    latest?.addresses.length === wallet.addresses.length &&
    isSameText(latest.addresses[0]?.address ?? '', wallet.addresses[0]?.address ?? '');
  if (!isSame) throw new Error(`addUpTo >>> the addresses of ${coinType} have changed`);
  getWalletRepository().createAddressesForSameNetwork(wallet.walletId, ...missing);
}

/** The first pass goes on when only some balances are missing; the second one, in the background, retries until all are known. */
function requireAnswer({ isSecondLook }: Question, { status, balances, message }: BalanceOutput): void {
  const isAnswered = isSecondLook
    ? status === 'success'
    : balances.some(({ balance }) => balance !== undefined);
  if (!isAnswered) throw new Error(message ?? 'no balances');
}

/** Resolves to the coins whose batch has to be retried. */
async function askAndAdd(cardId: string, questions: readonly Question[]): Promise<CoinType[]> {
  const outputs = await ask(questions);
  const unanswered: CoinType[] = [];
  for (const [position, question] of questions.entries()) {
    const { coinType, start, addresses, isSecondLook } = question;
    try {
      const output = ObjectUtils.checkNotNil(outputs[position], 'no output');
      const last = await findLast(cardId, question, output);
      if (!isStillThere(cardId, question)) continue;
      if (last) {
        await addUpTo(cardId, question, last);
        getWalletRepository().updateBalances(cardId, [{ coinType, balances: output.balances }]);
        AddressSearches.keepLastFound(cardId, getMainCoin(coinType), start + addresses.indexOf(last));
      }
      requireAnswer(question, output);
      const next = start + addresses.length;
      note(cardId, question, isSecondLook ? { next, againAt: 0 } : { next });
    } catch (error) {
      if (!isStillThere(cardId, question)) continue;
      console.warn(`addressSearch >>> ${coinType} from index ${start}:`, error);
      unanswered.push(coinType);
      const againAt = now() + AGAIN_AFTER_MS;
      if (isSecondLook) note(cardId, question, { next: start, againAt });
    }
  }
  return unanswered;
}

const running = new Map<string, Promise<void>>();

async function search(cardId: string): Promise<void> {
  const unanswered = new Set<CoinType>();
  const findDue = () => AddressSearches.findDue(cardId).filter(([coinType]) => !unanswered.has(coinType));
  for (let due = findDue(); due.length; due = findDue()) {
    const questions: Question[] = [];
    for (const [coinType] of due.slice(0, COINS)) {
      try {
        const question = await findQuestion(cardId, coinType);
        if (question) questions.push(question);
      } catch (error) {
        console.warn(`addressSearch >>> no further addresses of ${coinType}:`, error);
        unanswered.add(coinType);
      }
    }
    if (!questions.length) continue;
    for (const coinType of await askAndAdd(cardId, questions)) unanswered.add(coinType);
  }
}

/** Runs all searches that are due. Failed ones are retried by the next call. Never rejects. */
export function searchAddresses(cardId: string): Promise<void> {
  const current = running.get(cardId);
  if (current) return current;
  const run = search(cardId)
    .catch(error => console.warn('searchAddresses >>>', error))
    .finally(() => running.delete(cardId));
  running.set(cardId, run);
  return run;
}
