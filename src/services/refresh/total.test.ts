/**
 * Walks at random: somebody stakes, takes out, pays, and closes the application at any moment, while balances and stakes
 * are listed late, each by itself. Others pay in as well. The total never counts anything twice, nor drops it, and in the end
 * it is what the ledger says. Repeat a walk with its number: `WALK=17 npx vitest run …`; `WALKS=1000` takes more of them.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BaseApiAdapter, type Found, type Progress } from '@/chains/wallet/apiAdapter';
import { BaseDisplayAdapter } from '@/chains/wallet/displayAdapter';
import { CardDisplayType, UiDisplayType } from '@/chains/wallet/kinds';
import type { Kind } from '@/chains/wallet/presentation';
import type { RawData, TxFee } from '@/chains/wallet/rawData';
import type { BaseSdkAdapter } from '@/chains/wallet/sdkAdapter';
import { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { getCoinEndpoint } from '@/services/backend/coinEndpoint';
import { getDopplerApiClient } from '@/services/doppler/dopplerClient';
import { getLombardClient } from '@/services/lombard/lombardClient';
import { type ChainAccess, provideChainAccess } from '@/services/nodes/chainAccess';
import type { SentPayment, SignedFacts, SignedPayment } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { mapSentDeposit } from '@/services/staking/sentPositions';
import { sumStaked } from '@/services/staking/stakeAssets';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { MINUTE } from '@/utils/time';
import { refreshBalances } from './loadBalances';
import { refreshStakes } from './stakes';

const { SOL, ADA, XTZ, BTC86, ETH, ETH_USDC, ETH_RLUSD } = CoinType;

/** Staked Bitcoin is listed here. */
const ETHER_ADDRESS = '0xowner';

/** Numbers that only depend on the seed. */
function makeDice(seed: number) {
  let state = seed * 2_654_435_761;
  // Gives a whole number from 0 up to sides - 1. The state lives in the closure, so the same rolls
  // in the same order give the same numbers. One roll more or less in `choose` changes every later
  // step of a numbered walk.
  return (sides: number) => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // The unsigned shift comes before the remainder: a negative 32-bit number would leave a
    // negative remainder, which is no index into a list.
    return ((mixed ^ (mixed >>> 14)) >>> 0) % sides;
  };
}

/** For how long no node knows what became of a payment without an answer. */
const SILENCE = 5 * MINUTE;

/**
 * What the owner has from one moment until the next entry. Free, staked and leaving together are
 * his worth, so staking or taking out moves money between the three and leaves the sum as it is.
 */
interface Books {
  at: number;
  free: number;
  staked: number;
  /** Asked for, and not back in the balance yet. */
  leaving: number;
  /** The payment by which Bitcoin was staked. */
  txId?: string;
}

/** One owner of one coin. Balance and stakes are listed as they were at some moment. */
class Ledger {
  /**
   * Entries are appended and never changed, so they are in order of time, and `seen` and `told`
   * can hold plain indexes into them. The first entry is there from the start, so the list is
   * never empty.
   */
  readonly #books: Books[] = [{ at: Date.now(), free: 100, staked: 0, leaving: 0 }];
  /** What each source has seen, and what the application knows of it. */
  readonly seen = { balance: 0, stakes: 0 };
  /**
   * Moves when a source is asked, whereas `seen` also moves when a source catches up. The gap
   * between them is news that a source has and the application hasn't asked for yet.
   */
  readonly told = { balance: 0, stakes: 0 };
  /**
   * This source throws at each question until `act` clears the field after the next "ask" step.
   */
  down: 'balance' | 'stakes' | undefined;
  /**
   * The time of the latest payment of all, not of each one. A further payment therefore also
   * postpones the moment at which an earlier failed one is listed as such.
   */
  paidAt = 0;
  /** Nobody is late by more than this. */
  readonly longest = { balance: 25 * MINUTE, stakes: 25 * MINUTE };
  /**
   * `worth` is by how much the payment would change the sum. A stake of 5 is worth 0, as -5 and 5
   * cancel out, and a plain payment of 5 is worth -5.
   */
  readonly #doubts: { at: number; worth: number }[] = [];

  get now(): Books {
    return this.#books.at(-1) as Books;
  }

  /**
   * Takes differences, not new amounts: a field that is left out stays as it was. The ID belongs
   * to this one entry and isn't carried over to the next, so that `findDeposits` lists each
   * deposit once.
   */
  move({ txId, ...change }: Partial<Omit<Books, 'at'>>): void {
    const { free, staked, leaving } = this.now;
    this.#books.push({
      at: Date.now(),
      free: free + (change.free ?? 0),
      staked: staked + (change.staked ?? 0),
      leaving: leaving + (change.leaving ?? 0),
      ...(txId && { txId }),
    });
  }

  /** By the list of stakes as it was last told. */
  findDeposits = () =>
    this.#books
      .slice(0, this.seen.stakes + 1)
      .flatMap(({ txId }) =>
        txId ? [{ id: txId, txHash: txId, amount: '0', isClaimed: true, isForLbtc: true }] : [],
      );

  /**
   * Answers with the books that this source knows by now, and notes that the application was told
   * of them. It throws before it notes anything, so a source that is down leaves both indexes
   * alone.
   */
  ask(source: 'balance' | 'stakes'): Books {
    if (this.down === source) throw new Error(`${source} down`);
    // Whatever is at least as old as the longest delay is known without any catching up. With
    // entries from minutes 0 and 10 and a delay of 25, the second one is listed from minute 35 on.
    // Without an entry that old, the index is -1.
    const old = this.#books.findLastIndex(({ at }) => at <= Date.now() - this.longest[source]);
    // The larger index wins, so a source never goes back to older books, and -1 does no harm.
    this.seen[source] = Math.max(this.seen[source], old);
    this.told[source] = this.seen[source];
    return this.#books[this.seen[source]] as Books;
  }

  /**
   * Lets a source see that many more entries, at most up to the latest. Steps such as "balance 99"
   * rely on this limit to mean everything. The application learns of it at its next question.
   */
  catchUp(source: 'balance' | 'stakes', steps = this.#books.length): void {
    this.seen[source] = Math.min(this.seen[source] + steps, this.#books.length - 1);
  }

  /** The answer to the next payment gets lost. */
  doubt(change: Partial<Books>): void {
    // Fields that the change doesn't name count as zero.
    const { free = 0, staked = 0, leaving = 0 } = change;
    this.#doubts.push({ at: Date.now(), worth: free + staked + leaving });
  }

  /**
   * What the owner has had since the moment that the known balance is from. While no node knows what became of a payment, it
   * may as well not have arrived.
   */
  possible(): number[] {
    // After five minutes a doubt no longer excuses a deviation. Until then, each one is taken off
    // each sum by itself, not together with other doubts: with 95 in the books and a doubt worth
    // -5, 100 is accepted as well.
    const worths = this.#doubts.filter(({ at }) => Date.now() - at < SILENCE).map(({ worth }) => worth);
    // Starts at the entry that the balance was last told from, not at the latest. If the balance
    // is from before a payment of 5 and the books have it, both 100 and 95 are right.
    return this.#books
      .slice(this.told.balance)
      .map(({ free, staked, leaving }) => free + staked + leaving)
      .flatMap(sum => [sum, ...worths.map(worth => sum - worth)]);
  }
}

/**
 * The answers to the application read these four variables at the time of the call. That is why
 * `start` can replace the ledger and the coin without setting up the answers again.
 */
let ledger = new Ledger();
let card = '';
let address = '';
let coin: CoinType = SOL;

/**
 * What became of each payment, by its ID. It isn't emptied between walks, which works because
 * `count` goes on and no ID comes twice. The step "forget" empties it.
 */
const told = new Map<string, 'never' | 'sent' | 'mined' | 'failed' | 'replaced'>();

/** Somebody has said that he has the last three: one fails in its block, the network or a relay drops the others. */
type Fate = 'sent' | 'lost' | 'never' | 'closed' | 'failed' | 'dropped' | 'relayed';
/**
 * For these fates, `sendTransaction` returns the ID. The others throw, or stay without an answer
 * for good.
 */
const HAS_ANSWER: readonly Fate[] = ['sent', 'failed', 'dropped', 'relayed'];
/**
 * Fates with an entry here leave the ledger as it is. "lost" and "closed" have none on purpose:
 * there the payment arrives, and just the sender doesn't hear of it.
 */
const OUTCOMES: Partial<Record<Fate, 'never' | 'failed' | 'replaced'>> = {
  never: 'never',
  failed: 'failed',
  dropped: 'replaced',
  relayed: 'replaced',
};
/**
 * The raw data carries its own fate and its effect on the books, so that `sendTransaction` can
 * read both when the payment gets there.
 */
interface Order extends RawData {
  txRpcUrl?: string;
  fate: Fate;
  change: Partial<Books>;
}

/**
 * Plays the network. Sending decides at once what becomes of a payment and books it, while the two
 * lookups reveal that outcome step by step as the clock moves on.
 */
class SmallChain extends BaseApiAdapter {
  estimateTxFee = (): Promise<TxFee> => Promise.reject(new Error('no fees here'));
  readBack = async () => undefined;
  /**
   * `send` passes the ID as the signed data, so the ID is known before anything is sent. A payment
   * without an answer can be looked up by it later.
   */
  override readSignedData = async (_: RawData, signed: string): Promise<SignedFacts> => ({ txId: signed });

  async sendTransaction(rawData: RawData, signed: string): Promise<string> {
    const { fate, change } = rawData as Order;
    // "sent" becomes mined at once. "lost" and "closed" are noted as sent, which `findListed`
    // doesn't report, so that no lookup says they are in a block.
    told.set(signed, OUTCOMES[fate] ?? (fate === 'sent' ? 'mined' : 'sent'));
    ledger.paidAt = Date.now();
    if (fate !== 'sent') ledger.doubt(change);
    const isDeposit = rawData.dataType === 'stake';
    // Only a stake leaves its ID in the books, because `findDeposits` takes each entry with an ID
    // for a deposit.
    if (!OUTCOMES[fate]) ledger.move({ ...change, ...(isDeposit && { txId: signed }) });
    // The books have moved by now, but the promise never settles: whatever the application does
    // after an answer doesn't happen, as if it had been closed.
    if (fate === 'closed') return new Promise(() => {});
    if (!HAS_ANSWER.includes(fate)) throw new Error('no answer');
    return signed;
  }

  override async findListed({ txId }: SentPayment): Promise<Progress | undefined> {
    // A mined payment is found right away, a failed one five minutes after the latest payment.
    // Anything else gives undefined, which says nothing about whether it will still arrive.
    const is = told.get(txId);
    return is === 'mined' || (is === 'failed' && Date.now() - ledger.paidAt >= SILENCE) ? is : undefined;
  }

  /** Only after a while, it is certain that it won't come any more. */
  override async findPayment(payment: SignedPayment): Promise<Found> {
    const listed = await this.findListed(payment);
    if (listed) return listed;
    // Too early to rule anything out, so this throws instead of claiming that the payment never
    // came.
    if (Date.now() - payment.signedAt < SILENCE) throw new Error('no answer');
    // An ID that isn't in the map counts as never sent. After "forget", this also holds for a
    // payment that was mined, as with nodes that have dropped their old blocks.
    const is = told.get(payment.txId) ?? 'never';
    // Reached with "failed" when a later payment has moved `paidAt` on: this payment is old
    // enough, but its failure isn't listed yet.
    return is === 'failed' ? 'sent' : is;
  }
}

/**
 * The keys are the words that `act` knows, as `send` uses the word as data type. A word without an
 * entry, such as "payOneself", is shown as a transfer.
 */
const KINDS: Record<string, UiDisplayType> = {
  stake: UiDisplayType.Stake,
  end: UiDisplayType.TrxWithdraw,
  takeOut: UiDisplayType.Unstake,
  takeBack: UiDisplayType.TrxWithdraw,
  claim: UiDisplayType.ClaimReward,
  pay: UiDisplayType.Transfer,
};
class SmallDisplay extends BaseDisplayAdapter {
  protected override findKind({ dataType = '' }: RawData): Kind {
    const isOrder = dataType === 'takeOut' && LATER.includes(coin);
    // For coins that are paid out later, taking out is an order, not a movement of the stake
    // itself, and it needs a kind of its own. The `LATER` list is declared further down, which is
    // fine as this runs after the module has loaded.
    const ui = isOrder ? UiDisplayType.GauntletWithdraw : (KINDS[dataType] ?? UiDisplayType.Transfer);
    return { ui, card: CardDisplayType.CoinSymbol, amount: ({ amount }) => amount };
  }
}
/**
 * Makes a new wallet for each payment and each lookup, for the coin and card of the moment. The
 * keys only know their main coin, since `send` passes data that is signed already.
 */
function makeWallet(): Wallet {
  const keys = { getMainCoinType: () => getMainCoin(coin) } as unknown as BaseSdkAdapter;
  const wallet = new Wallet(new SmallChain(getMainCoin(coin)), keys, new SmallDisplay());
  wallet.cardId = card;
  return wallet;
}

/**
 * Goes on over all walks, so IDs are unique in the whole run. The step "readDropped" uses it to
 * name the latest payment.
 */
let count = 0;
const VALIDATOR = {
  name: 'V',
  address: ['v'],
  estAPY: '1',
  lockedDays: 0,
  iconUrl: null,
  supportStake: true,
  minReceivedRatio: null,
};

async function send(dataType: string, amount: number, change: Partial<Books>, fate: Fate): Promise<void> {
  const txId = `tx${++count}`;
  // These payments carry the position that they lead to, with its direction: a stake of any coin,
  // and a withdrawal that is paid out later.
  const isLater = dataType === 'stake' || (dataType === 'takeOut' && LATER.includes(coin));
  const rawData: Order = {
    coinType: coin,
    dataType,
    amount: String(amount),
    fromAddress: address,
    toAddress: dataType === 'payOneself' ? address : 'v',
    fate,
    change,
    ...(fate === 'relayed' && { txRpcUrl: 'relay' }),
    ...(isLater && {
      position: {
        ...mapSentDeposit({ coinType: coin, address, amount: String(amount), validator: VALIDATOR }),
        extra: { direction: dataType === 'stake' ? 'Deposit' : 'Redeem' },
      },
    }),
  };
  const sent = makeWallet().sendSignedTransaction(rawData, txId);
  // A payment without an answer rejects. That is part of the story and must not end the walk, so
  // the error is swallowed here.
  const isOver = sent.catch(() => {});
  // A closed application never gets its answer, so 2 ms are enough to let the payment go out. The
  // others have up to ten seconds. These are real milliseconds, as only the date is faked.
  await Promise.race([isOver, new Promise(resolve => setTimeout(resolve, fate === 'closed' ? 2 : 10_000))]);
}

interface Asked {
  query: string;
  variables: { arg: { tokenId?: string | null; cryptoCurrency: string; addresses: string[] }[] };
}

/** The backend's answer. */
function answer({ query, variables }: Asked) {
  // Any other query is about staking in general, and gets an empty list.
  if (!query.includes('getWallets')) return { getStakingInfo: [] };
  const isStaking = query.includes('staking');
  return {
    getWallets: variables.arg.map(asset => {
      const nothing = { balance: '0', staking: null };
      // The Ether wallet that holds staked Bitcoin is asked for, too. It gets one empty entry for
      // each address, so that the owner's money isn't listed twice.
      if (!asset.addresses.includes(address)) return { infoList: asset.addresses.map(() => nothing) };
      // A coin type with a colon is a token. The main coin at the same address must not show the
      // token's balance, and the other way round.
      const isCoin = !!asset.tokenId === coin.includes(':');
      if (!isCoin) return { infoList: [nothing] };
      // Tezos keeps staked money in the balance: with 93 free and 7 staked it lists 100, where
      // other coins list 93. `readTotal` undoes this.
      const balanceOf = ({ free, staked, leaving }: Books) =>
        String(coin === XTZ ? free + staked + leaving : free);
      if (!isStaking) return { infoList: [{ address, balance: balanceOf(ledger.ask('balance')) }] };
      // The balance in this answer is from the same books as the stakes, so it may be older or
      // newer than what the balance query has told.
      const books = ledger.ask('stakes');
      const { free, staked, leaving } = books;
      // Cardano delegates the whole address. With 98 free and a deposit of 2, the delegation is
      // listed as 100, next to a balance of 98.
      const isAda = coin === ADA;
      const row = (amount: number, status: string) =>
        amount
          ? [{ validator: 'v', status, amount: String(amount), ...(isAda && { stakeAccount: 's' }) }]
          : [];
      return {
        infoList: [
          {
            address,
            balance: balanceOf(books),
            staking: {
              delegations: row(isAda && staked ? free + staked : staked, 'CONFIRMED'),
              unbondings: row(leaving, 'UNBONDING'),
            },
          },
        ],
      };
    }),
  };
}

beforeAll(async () => {
  await prepareDatabase();
  // Failed requests are part of the walks, and their log lines would bury the result.
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  vi.spyOn(getCoinEndpoint(), 'post').mockImplementation(
    async body =>
      ({
        data: { data: answer(body as Asked) } as never,
        status: 200,
      }) as never,
  );
  // Reads the same source as the other lists of stakes, so "fail stakes" and "stakes 1" work for
  // every coin alike.
  vi.spyOn(getDopplerApiClient(), 'getUserStakingInfo').mockImplementation(async () => {
    const { staked, leaving } = ledger.ask('stakes');
    return {
      depositBalance: { balance: String(staked), principalBalance: String(staked), yieldBalance: '0' },
      redemptionList: leaving ? [{ amount: String(leaving), redemptionTimestamp: 1 }] : [],
      claimableAmount: '0',
    } as never;
  });
  // Bitcoin amounts are listed in units of a hundred millionth, so 5 coins are 500000000.
  const units = (coins: number) => String(coins * 100_000_000);
  const lombard = getLombardClient();
  // A ratio of 1 and fees of 0 keep a staked coin worth exactly one coin. Otherwise the total
  // couldn't be compared with the ledger's whole numbers.
  vi.spyOn(lombard, 'getExchangeRatio').mockResolvedValue({ BTCTokenRatio: '1', tokenBTCRatio: '1' });
  vi.spyOn(lombard, 'getMintingTerms').mockResolvedValue({ mintingFee: '0' } as never);
  vi.spyOn(lombard, 'getRedeemTerms').mockResolvedValue({ redeemFee: '0' } as never);
  vi.spyOn(lombard, 'getNetworkFeeSignature').mockResolvedValue({} as never);
  vi.spyOn(lombard, 'getBasculeDepositStatusMap').mockResolvedValue({});
  vi.spyOn(lombard, 'getLbtcEstimatedApy').mockResolvedValue('0.01');
  // Goes by what the list of stakes has seen, without asking it: deposits are still listed while
  // that source is down.
  vi.spyOn(lombard, 'getDepositsByAddress').mockImplementation(async () => ledger.findDeposits() as never);
  vi.spyOn(lombard, 'getUnstakesByAddress').mockImplementation(async () => {
    const { leaving } = ledger.ask('stakes');
    return [{ txHash: 'out', amount: units(leaving), isPaid: !leaving }] as never;
  });
  const lbtc = { staticCall: async () => units(ledger.ask('stakes').staked) };
  // There is never a receipt, so what became of a payment has to come from `findPayment`, which
  // leads back to `SmallChain` and the map of outcomes.
  provideChainAccess({
    getErc20Contract: async () => ({ getFunction: () => lbtc }),
    getEvmProvider: async () => ({ getTransactionReceipt: async () => null }),
    findPayment: (payment: SignedPayment) => makeWallet().findPayment(payment),
  } as unknown as ChainAccess);
});

/**
 * Adds up what the application has stored, not what the ledger says. Without a stored wallet the
 * balance is NaN, which `judge` finds in no list and reports.
 */
const readTotal = (): number => {
  const wallet = getWalletRepository().findOneByFilter({ cardId: card, coinType: coin });
  const filter = { cardId: card, coinTypes: [coin] };
  const staked = Number(sumStaked(getDelegationRepository().queryDelegationsByFilter(filter)));
  const balance = Number(wallet?.addresses[0]?.balance);
  // The delegation has the free money in it already. Adding the balance to it would count 98 of
  // 100 coins twice.
  if (coin === ADA) return staked > 0 ? staked : balance;
  // The stake is part of the balance, so 100 with 7 staked stays 100. If the balance is still
  // lower than the stake, the stake alone counts.
  if (coin === XTZ) return Math.max(balance - staked, 0) + staked;
  return balance + staked;
};

const refresh = async (what: 'balance' | 'stakes') => {
  // Staked Bitcoin is looked up by the Ether address, while its balance stays with the Bitcoin
  // address.
  const holder = coin === BTC86 ? ETHER_ADDRESS : address;
  if (what === 'balance') await refreshBalances(card, [{ coinType: coin, addresses: [address] }]);
  else await refreshStakes(card, { delegationRequests: [{ coinType: coin, addresses: [holder] }] });
};

/**
 * Begins a story with 100 free coins that both sources have told. Name and coin make card and
 * address unique, so rows of earlier walks in the same database don't mix in. The ledger has to be
 * replaced before the first refresh, which already reads it.
 */
async function start(coinType: CoinType, name: number | string): Promise<void> {
  coin = coinType;
  ledger = new Ledger();
  card = `QDU${name}${coinType}`;
  address = `owner${card}`;
  const wallets = [newTestWallet(coinType, [address]), newTestWallet(ETH, [ETHER_ADDRESS])];
  getWalletRepository().createWallets(card, wallets);
  getStore().dispatch(currentCardActions.cardSwitched(card));
  await refresh('balance');
  await refresh('stakes');
}

/**
 * Moves the date alone. No timer fires by it, so nothing happens until a step asks.
 */
const pass = (ms: number) => vi.setSystemTime(Date.now() + ms);
type Source = 'balance' | 'stakes';

/** Each step is a word, mostly with a number: "stake 5 never", "balance 1" (one more change is listed), "wait 31". */
async function act(step: string): Promise<void> {
  // The second word is a number for most deeds and a source for "fail" and "ask", for which the
  // amount is NaN and isn't used.
  const [deed = '', figure = '', fate = 'sent'] = step.split(' ');
  const amount = Number(figure);
  const pay = (change: Partial<Books>) => send(deed, amount, change, fate as Fate);
  if (deed === 'wait') pass(amount * MINUTE);
  else if (deed === 'balance' || deed === 'stakes') ledger.catchUp(deed, amount);
  else if (deed === 'fail') ledger.down = figure as Source;
  // Nodes don't keep old blocks.
  else if (deed === 'forget') told.clear();
  else if (deed === 'readDropped') signedPayments.note(`tx${count}`, 'dropped');
  else if (deed === 'late') ledger.longest.stakes = amount * MINUTE;
  else if (deed === 'ask') {
    // Cleared after the refresh, so that "fail" holds for exactly one question, even one that asks
    // both sources.
    await refresh(figure as Source);
    ledger.down = undefined;
  } else if (deed === 'stake') await pay({ free: -amount, staked: amount });
  else if (deed === 'end') await pay({ free: amount, staked: -amount });
  else if (deed === 'takeOut') await pay({ staked: -amount, leaving: amount });
  else if (deed === 'takeBack') await pay({ free: amount, leaving: -amount });
  else if (deed === 'pay') await pay({ free: -amount });
  else if (deed === 'claim') await pay({ free: amount });
  else if (deed === 'payOneself') await pay({});
  else if (deed === 'takenElsewhere') ledger.move({ free: amount, staked: -amount });
  else if (deed === 'receive') ledger.move({ free: amount });
  else if (deed === 'paidOut') ledger.move({ free: amount, leaving: -amount });
  else throw new Error(`nobody knows how to ${step}`);
}

/** Says what is wrong with the total. */
function judge(possible = ledger.possible()): string | undefined {
  // Meant for right after a refresh. The message names each permitted sum once.
  const total = readTotal();
  return possible.includes(total) ? undefined : `${total}, not ${[...new Set(possible)].join(' or ')}`;
}

/** Everybody catches up. */
async function settle(waits = [1, 31, 31]): Promise<string | undefined> {
  // The waits add up to 63 minutes, well beyond the five minutes of silence and the 25 of the
  // slowest source.
  for (const wait of waits) {
    for (const step of [`wait ${wait}`, 'balance 99', 'stakes 99', 'ask balance', 'ask stakes'])
      await act(step);
  }
  // Judged by the latest books alone: neither late listing nor a payment in doubt is an excuse any
  // more.
  const { free, staked, leaving } = ledger.now;
  return judge([free + staked + leaving]);
}

/**
 * Money from these comes back by itself days later ("paidOut"), without a payment by the owner as
 * in "takeBack".
 */
const LATER: readonly CoinType[] = [BTC86, ETH_USDC, ETH_RLUSD];

/** The next steps of somebody who does anything at any time. */
function choose(dice: (sides: number) => number): string[] {
  // A deed that isn't possible right now falls through to the end, where the clock moves on and a
  // source is asked. Walks thus refresh more often than one in nine rolls would suggest.
  const { free, staked, leaving } = ledger.now;
  const fate = ['sent', 'sent', 'sent', 'sent', 'lost', 'never', 'closed', 'failed', 'dropped'][dice(9)];
  const amount = [1, 3, 5, 7, 11][dice(5)] ?? 1;
  const deed = dice(9);
  // Cardano stakes all or nothing with a fixed deposit of 2, so the same roll starts the stake or
  // ends it.
  if (coin === ADA && deed <= 2) return [staked ? `end 2 ${fate}` : `stake 2 ${fate}`];
  // The largest amount is 11, so with more than 20 free the balance can't fall below zero.
  if (deed <= 1 && free > 20) return [`stake ${amount} ${fate}`];
  if (deed === 2 && staked) return [`takeOut ${Math.min(amount, staked)} ${fate}`];
  if (deed === 3 && leaving)
    return LATER.includes(coin)
      ? [`wait ${2 * 24 * 60}`, `paidOut ${leaving}`]
      : [`takeBack ${leaving} ${fate}`];
  if (deed === 4 && free > 20) return [`pay ${amount} ${fate}`];
  if (deed === 5 && staked) return [`claim 1 ${fate}`];
  if (deed === 6 && !dice(2)) return [`receive ${amount}`];
  if (deed === 7 && !dice(3) && staked)
    return [`takenElsewhere ${coin === ADA ? staked : Math.min(amount, staked)}`];
  const source = () => (dice(2) ? 'balance' : 'stakes');
  // One wait in six is three days, the others take 0 to 5 minutes, around the time when a
  // payment's fate becomes known. Then a source may catch up by one entry or by everything, and
  // one time in six a source fails.
  return [
    `wait ${dice(6) ? dice(6) : 4320}`,
    ...(dice(4) ? [`${source()} ${dice(2) ? 1 : 99}`] : []),
    ...(dice(6) ? [] : [`fail ${source()}`]),
    `ask ${source()}`,
  ];
}

const COINS = { SOL, ADA, XTZ, BTC: BTC86, USDC: ETH_USDC, RLUSD: ETH_RLUSD };
const { WALK, WALKS = 20 } = process.env;
/**
 * A single walk can also be number 0: the variable is text, and "0" counts as given.
 */
const WALK_NUMBERS = WALK ? [Number(WALK)] : Array.from({ length: Number(WALKS) }, (_, index) => index);

// Only the date is faked, so timeouts and polling still run. The fixed start gives each repeated
// walk the same times.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2027, 0, 1) }));
afterEach(() => void vi.useRealTimers());

test.each(Object.entries(COINS))(
  '%s: whatever somebody does, the total is right',
  async (_name, coinType) => {
    // Walks whose total is still off at the end. Those that were off on the way and came right go
    // to `brief`.
    const wrong: object[] = [];
    const brief: object[] = [];
    for (const number of WALK_NUMBERS) {
      const dice = makeDice(number);
      const steps: string[] = [];
      let fault: string | undefined;
      await start(coinType, number);
      for (let turn = 0; turn < 12; turn += 1) {
        for (const step of choose(dice)) {
          steps.push(step);
          await act(step);
          // Keeps the first fault and walks on, since it matters whether the total recovers.
          if (step.startsWith('ask')) fault ??= judge();
        }
      }
      let last = await settle();
      // A day later, it is certain what was dropped or taken out elsewhere, and what others have paid in: until then, that may
      // have been taken for a payout.
      const isWaiting = steps.some(
        step => /dropped|takenElsewhere/.test(step) || (LATER.includes(coin) && step.startsWith('takeOut')),
      );
      if (last && isWaiting) last = await settle([24 * 60 + 1]);
      if (fault || last) (last ? wrong : brief).push({ number, fault, last, steps: steps.join(', ') });
    }
    // No walk may end wrong. Of those that were off for a while, an eighth is accepted: 2 of 20
    // pass, 3 don't, and a single repeated walk has to be right throughout.
    expect(wrong).toEqual([]);
    // Sums can agree by chance, until all that was sent is old enough to have arrived.
    expect(brief.length > WALK_NUMBERS.length / 8 ? brief : []).toEqual([]);
  },
  3_600_000,
);

// Stories written out in the words of `act`. In the first, the stake of 5 never moves the books
// and the payment does, so the balance falls from 100 to 95. Taking that fall for the stake would
// give 100, and 95 is right.
test.each([
  [
    'a stake that never arrived, and a payment of as much',
    SOL,
    'stake 5 never, pay 5, balance 1, ask balance, ask stakes',
  ],
  [
    'a payment, and a stake of as much that never arrived',
    SOL,
    'pay 7, stake 7 never, balance 1, ask balance, ask stakes',
  ],
  [
    'more lent, and some taken out before it is listed',
    ETH_USDC,
    'stake 7, balance 9, stakes 9, ask balance, ask stakes, stake 11, end 3, balance 9, ask balance, ask stakes, stakes 1, ask stakes',
  ],
  ['a stake that is listed before the balance has fallen', SOL, 'stake 7, stakes 1, ask stakes'],
  [
    'what is back in the balance, and still listed',
    SOL,
    'stake 7, takeOut 7, balance 9, stakes 9, ask balance, ask stakes, takeBack 7, balance 1, ask balance',
  ],
  [
    'two stakes, of which one is listed',
    SOL,
    'stake 7, stake 5, balance 9, stakes 1, ask balance, ask stakes, ask stakes',
  ],
  ['the application closes before the answer', SOL, 'stake 7 closed, balance 1, ask balance'],
  [
    'a payment that the balance has, and a stake that it hasn’t',
    SOL,
    'pay 7, stake 7, balance 1, ask balance',
  ],
  [
    'what is paid out days later, and still listed',
    ETH_USDC,
    'stake 7, balance 9, stakes 9, ask balance, ask stakes, takeOut 7, stakes 9, ask stakes, wait 2880, paidOut 7, balance 9, ask balance',
  ],
  [
    'what is paid out while somebody else pays, too',
    ETH_USDC,
    'stake 7, balance 9, stakes 9, ask balance, ask stakes, takeOut 7, stakes 9, ask stakes, wait 2880, receive 20, paidOut 7, balance 9, stakes 9, ask balance, ask stakes',
  ],
  [
    'what is paid out together with somebody else’s money, and leaves the list later',
    ETH_USDC,
    'stake 7, balance 9, stakes 9, ask balance, ask stakes, takeOut 7, stakes 9, ask stakes, wait 2880, receive 20, paidOut 7, balance 9, fail stakes, ask balance, stakes 9, ask stakes',
  ],
  [
    'a stake that was ended at once, and is listed as if it weren’t',
    SOL,
    'stake 7, end 7, ask balance, stakes 1, ask stakes',
  ],
  ['money for oneself, and a stake of as much', SOL, 'payOneself 5, stake 5, balance 9, ask balance'],
  ['the deposit for staked ADA, before it is listed', ADA, 'stake 2, balance 1, ask balance'],
  [
    'what is taken back, less a fee',
    ADA,
    'stake 2, receive -0.35, claim 0.2, receive -0.17, end 2, receive -0.18, balance 9, ask balance',
  ],
  [
    'a stake that nodes have forgotten, while its list is silent',
    SOL,
    'stake 5, balance 9, ask balance, wait 4320, forget, fail stakes, ask balance',
  ],
  [
    'a stake that a relay has dropped',
    ETH_USDC,
    'stake 5 relayed, ask balance, wait 11, ask balance, wait 30, ask balance',
  ],
  [
    'a stake of which a sheet has said that a relay has dropped it',
    ETH_USDC,
    'stake 5 relayed, ask balance, wait 7, readDropped, ask balance, wait 11, ask balance, wait 30, ask balance',
  ],
  ['a stake, and less from somebody else', SOL, 'stake 50, receive 30, balance 9, ask balance'],
  ['a stake with a large fee', SOL, 'stake 10, receive -0.5, balance 9, stakes 9, ask balance, ask stakes'],
  [
    'next to nothing from somebody else, and a stake that the balance hasn’t yet',
    SOL,
    'receive 0.5, stake 50, balance 1, stakes 9, ask balance, ask stakes',
  ],
  ['a stake in a block, and more from somebody else', SOL, 'stake 50, receive 60, balance 9, ask balance'],
  [
    'a stake in a block, and nearly as much from somebody else',
    SOL,
    'stake 50, receive 38, balance 9, ask balance',
  ],
  [
    'a stake that is listed, and more from somebody else',
    SOL,
    'stake 50, forget, receive 60, balance 9, stakes 9, ask balance, ask stakes',
  ],
  [
    'another stake that the balance hasn’t yet, after somebody else’s money',
    SOL,
    'stake 10, receive 60, balance 9, ask balance, stake 50, ask balance',
  ],
])('%s: counts once', async (name, coinType, steps) => {
  await start(coinType, name);
  const faults: (string | undefined)[] = [];
  for (const step of steps.split(', ')) await act(step);
  // The first verdict has to come before `settle`, which moves the clock and lets every source
  // catch up.
  faults.push(judge(), await settle());
  expect(faults).toEqual([undefined, undefined]);
});

test.each([
  ['fails on the chain', SOL, 'stake 5 failed, ask balance'],
  ['is dropped by the network', SOL, 'stake 5 dropped, ask balance'],
  ['is dropped by the network, in Bitcoin', BTC86, 'stake 5 dropped, ask balance'],
  ['is taken out by another phone', SOL, 'stake 5, balance 9, ask balance, takenElsewhere 5'],
  ['waits for its block for days, in Bitcoin', BTC86, 'late 9999, stake 5, balance 9, ask balance'],
])('a stake that %s while the application is closed', async (name, coinType, steps) => {
  await start(coinType, name);
  for (const step of steps.split(', ')) await act(step);
  // Each story ends at 100. A stake that failed or was dropped never left, one taken out elsewhere
  // is free again, and the late one has 95 free and 5 on the way.
  const total = ledger.now.free + (steps.startsWith('late') ? 5 : 0);
  for (const wait of [4320, 1, 31, 1441]) {
    // The stakes don't catch up here and are listed by age alone. With a delay of 9999 minutes,
    // the late stake stays unlisted through all 5793 minutes of waiting.
    for (const step of [`wait ${wait}`, 'balance 9', 'ask balance', 'ask stakes']) await act(step);
    expect(readTotal()).toBe(total);
  }
});

test('on a new phone, the first refresh finds what is staked, though the balance is and stays zero', async () => {
  await start(SOL, 'old');
  await act('stake 100');
  await settle();
  // Only the card changes. Address and ledger stay, so the new card finds the 100 staked coins of
  // the old one, with a balance of zero.
  card = 'QDUnew';
  getWalletRepository().createWallets(card, [newTestWallet(SOL, [address])]);
  getStore().dispatch(currentCardActions.cardSwitched(card));
  const isIncomplete = () => getStore().getState().domain.wallet.areBalancesStale;
  await act('fail stakes');
  // Calls `refresh` directly, as an "ask" step would clear the failure. The stakes are thus still
  // down for the "ask" below, and the refresh after that is the first to find them.
  await refresh('balance');
  expect([readTotal(), isIncomplete()]).toEqual([0, true]);
  await act('ask balance');
  await refresh('balance');
  expect([readTotal(), isIncomplete()]).toEqual([100, false]);
});

test.each([true, false])(
  'what a stake has earned is in the total a day later, though no balance has moved (on the list of coins: %s)',
  async isOnList => {
    await start(SOL, `grown${isOnList}`);
    for (const step of ['stake 50', 'balance 9', 'ask balance']) await act(step);
    const id = getWalletRepository().findOneByFilter({ cardId: card, coinType: SOL })?.walletId ?? '';
    if (!isOnList) getWalletRepository().deleteWallet(id);
    // Two coins are earned without a payment or any change of the balance, so no movement hints
    // that the stakes should be asked for again.
    ledger.move({ staked: 2 });
    await act('wait 1441');
    await refreshBalances(card, isOnList ? [{ coinType: SOL, addresses: [address] }] : []);
    const readStaked = () => sumStaked(getDelegationRepository().queryDelegationsByFilter({ cardId: card }));
    // The stakes may be stored after `refreshBalances` has returned, so this polls until 50 and
    // the 2 earned are there.
    await vi.waitFor(() => expect(readStaked()).toBe('52'));
  },
);
