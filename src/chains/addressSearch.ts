/**
 * Finds the money of a restored wallet beyond the first address of each coin. Asks in stretches, and goes on where it was
 * after a restart or a dead network.
 */
import { getMainCoin, isCustomEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { AddressSearches } from '@/database/wallets/addressSearches';
import type { WalletDTO } from '@/database/wallets/walletDTO';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import type { BalanceInput, BalanceOutput } from '@/services/balances/balanceMappers';
import { getBalanceService } from '@/services/balances/balanceService';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { validateAddressesUsage } from '@/services/refresh/loadBalances';
import { getRecoveringAddressesMaxNumWithEnabledLimit } from '@/services/wallets/addressLimits';
import { selectMainCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { readDecimal } from '@/utils/amounts';
import { ObjectUtils } from '@/utils/objects';
import { isSameText } from '@/utils/texts';
import { MINUTE, now } from '@/utils/time';
import { deriveAddresses } from './deriveNewAddress';

/** Addresses of one coin in one question, and coins. */
const STRETCH = 10;
const COINS = 20;
/** Long enough for a node to catch up, or a backend to find its data again. */
const AGAIN_AFTER_MS = 10 * MINUTE;

interface Question extends BalanceInput {
  /** The index of the first address. */
  start: number;
  isSecondLook: boolean;
}

const findWallet = (cardId: string, coinType: CoinType): WalletDTO | undefined =>
  getWalletRepository().findOneByFilter({ cardId, coinType });

const isReachable = (coinType: CoinType): boolean =>
  !isDeprecatedCoin(coinType) &&
  (!isCustomEvm(coinType) || getMainCoin(coinType) in getCustomEvmService().getCustomEvmMap());

/** What to ask next of a coin; nothing once all of its addresses were asked about. */
async function findQuestion(cardId: string, coinType: CoinType): Promise<Question | undefined> {
  const search = AddressSearches.read(cardId).coins[coinType];
  const wallet = findWallet(cardId, coinType);
  if (!search) return undefined;
  const isSecondLook = search.againAt !== undefined;
  const start = Math.max(search.next, wallet?.addresses.length ?? 0);
  const end = Math.min(start + STRETCH, getRecoveringAddressesMaxNumWithEnabledLimit(coinType));
  const addresses =
    wallet && isReachable(coinType) && start < end ? await deriveAddresses(cardId, wallet, start, end) : [];
  if (addresses.length) return { coinType, addresses, start, isSecondLook };
  const wasAsked = search.next > 1 && !isSecondLook;
  AddressSearches.update(
    cardId,
    coinType,
    wasAsked ? { next: 1, againAt: now() + AGAIN_AFTER_MS } : undefined,
  );
  return undefined;
}

/** Of several coins in one request. */
const ask = (questions: readonly BalanceInput[]): Promise<BalanceOutput[]> =>
  getBalanceService().getBalances({
    inputs: questions.map(({ coinType, addresses }) => ({ coinType, addresses })),
  });

/** The last address of a question that holds something. A single wrong answer brings no address: it is asked twice. */
async function findLast({ coinType }: Question, { balances }: BalanceOutput): Promise<string | undefined> {
  const used = balances.filter(({ balance }) => readDecimal(balance)?.gt(0)).map(({ address }) => address);
  if (!used.length) return undefined;
  const isStillUsed = await validateAddressesUsage({ coinType, addresses: used });
  const last = used.findLast((_, position) => isStillUsed[position]);
  if (!last) throw new Error(`findLast >>> no second answer says so of ${coinType}`);
  return last;
}

/** Those before it come too, as on the phone where they were made: who knows an old address may still pay to it. */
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
  // Somebody may have added one by hand meanwhile, or restored another phrase.
  const latest = findWallet(cardId, coinType);
  const isSame =
    latest?.addresses.length === wallet.addresses.length &&
    isSameText(latest.addresses[0]?.address ?? '', wallet.addresses[0]?.address ?? '');
  if (!isSame) throw new Error(`addUpTo >>> the addresses of ${coinType} have changed`);
  getWalletRepository().createAddressesForSameNetwork(wallet.walletId, ...missing);
}

/** An address that nobody can tell anything of holds up the second look alone, which nobody waits for. */
function requireAnswer({ isSecondLook }: Question, { status, balances, message }: BalanceOutput): void {
  const isAnswered = isSecondLook
    ? status === 'success'
    : balances.some(({ balance }) => balance !== undefined);
  if (!isAnswered) throw new Error(message ?? 'no balances');
}

/** Resolves to the coins of which nobody could tell enough. */
async function askAndAdd(cardId: string, questions: readonly Question[]): Promise<CoinType[]> {
  const outputs = await ask(questions);
  const unanswered: CoinType[] = [];
  for (const [position, question] of questions.entries()) {
    const { coinType, start, addresses, isSecondLook } = question;
    try {
      const output = ObjectUtils.checkNotNil(outputs[position], 'no output');
      const last = await findLast(question, output);
      if (last) await addUpTo(cardId, question, last);
      requireAnswer(question, output);
      const next = start + addresses.length;
      AddressSearches.update(cardId, coinType, isSecondLook ? { next, againAt: 0 } : { next });
    } catch (error) {
      console.warn(`addressSearch >>> ${coinType} from index ${start}:`, error);
      unanswered.push(coinType);
      const againAt = now() + AGAIN_AFTER_MS;
      if (isSecondLook) AddressSearches.update(cardId, coinType, { next: start, againAt });
    }
  }
  return unanswered;
}

const running = new Map<string, Promise<void>>();

async function search(cardId: string): Promise<void> {
  const unanswered = new Set<CoinType>();
  // Some services answer for the selected card alone.
  while (selectMainCardId(getStore().getState()) === cardId) {
    const due = AddressSearches.findDue(cardId).filter(([coinType]) => !unanswered.has(coinType));
    if (!due.length) return;
    const questions: Question[] = [];
    for (const [coinType] of due.slice(0, COINS)) {
      const question = await findQuestion(cardId, coinType);
      if (question) questions.push(question);
    }
    if (!questions.length) continue;
    for (const coinType of await askAndAdd(cardId, questions)) unanswered.add(coinType);
  }
}

/** Goes through all that is due once. What nobody could answer waits for the next call. Never rejects. */
export function searchAddresses(cardId: string): Promise<void> {
  const current = running.get(cardId);
  if (current) return current;
  const run = search(cardId)
    .catch(error => console.warn('searchAddresses >>>', error))
    .finally(() => running.delete(cardId));
  running.set(cardId, run);
  return run;
}
