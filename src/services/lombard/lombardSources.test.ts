/*
 * Runs the real data source, the database and the staked total against a faked partner and a faked
 * Ethereum node. The fakes answer from the variables `lbtc`, `mined`, `deposits` and `unstakes`,
 * so a test changes these and refreshes to play the next moment. A refresh asks the source, stores
 * its rows and sums what is stored. Rows survive from one refresh to the next within a test, and
 * much depends on that: the source decides by what it stored before.
 */
import type { Contract } from 'ethers';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { type ChainAccess, provideChainAccess } from '@/services/nodes/chainAccess';
import { countStaked, journeys, storeStakes } from '@/services/staking/countStaked';
import { forgetSent, noteSent } from '@/services/staking/sentMoney';
import { sumStaked } from '@/services/staking/stakeAssets';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { DAY } from '@/utils/time';
import { BasculeStatus } from './lbtcContract';
import type { LombardClient } from './lombardClient';
import {
  DelegationLombardDataSource,
  startLombardRow,
  LombardDelegationPayloadType as Type,
} from './lombardSources';
import type { LombardDeposit, LombardUnstake } from './records';

const OWNER = '0xAb';
const CARD = 'QDU1';

/** The Ethereum network: a balance in the smallest unit, and whether the transactions in blocks have succeeded. */
let lbtc = 0n;
/**
 * Three answers are possible: true, false, or no entry while the transaction isn't in a block. It
 * isn't emptied between tests, so a hash keeps its outcome for the tests that follow.
 */
const mined = new Map<string, boolean>();
/**
 * Undefined stands for a partner that lists nothing at all for the address, which the source must
 * treat like an empty list.
 */
let deposits: Partial<LombardDeposit>[] | undefined = [];
let unstakes: Partial<LombardUnstake>[] | undefined = [];

/**
 * With both ratios at 1, amounts in BTC and LBTC are equal, and differences in the totals come
 * from fees and from what is counted.
 */
const client = {
  getMintingTerms: async () => ({ mintingFee: '0.001', needsApproval: true }),
  getExchangeRatio: async () => ({ BTCTokenRatio: '1', tokenBTCRatio: '1' }),
  getDepositsByAddress: async () => deposits,
  getUnstakesByAddress: async () => unstakes,
  getBasculeDepositStatusMap: async () => ({}),
  getNetworkFeeSignature: async () => ({}),
  getLbtcContractAddress: () => '0xCd',
} as unknown as LombardClient;
const source = new DelegationLombardDataSource(client);

const filter = { cardId: CARD, coinTypes: [CoinType.BTC86], addresses: [OWNER] };
/**
 * Without `shouldThrowError`, a failure isn't thrown: it shows as an entry that has no
 * `delegations`.
 */
const ask = () =>
  source.fetchDelegationList({
    delegationRequests: [{ coinType: CoinType.BTC86, addresses: [OWNER] }],
    posCoinList: [],
    cardId: CARD,
  });
const readRows = () => getDelegationRepository().queryDelegationsByFilter(filter);
const findRow = (id: string) => readRows().find(row => row.id === id);
/**
 * `fields` comes last, so a test can override the status or the amount. The default is a row of
 * 0.1 that the partner has listed and that isn't over.
 */
const save = (id: string, fields: Partial<UserDelegation>) =>
  getDelegationRepository().saveDelegation(CARD, {
    ...startLombardRow(client, OWNER),
    id,
    amount: '0.1',
    status: StakingStatus.UNCONFIRMED,
    ...fields,
  });
/** The total after a refresh. */
async function refresh(): Promise<string> {
  const [output] = await ask();
  storeStakes(filter, output?.delegations ?? [], Date.now());
  return sumStaked(readRows());
}

beforeAll(async () => {
  await prepareDatabase();
  getStore().dispatch(currentCardActions.cardSwitched(CARD));
  const contract = { getFunction: () => ({ staticCall: async () => lbtc }) } as unknown as Contract;
  const provider = {
    // Null, as for a transaction that isn't in a block yet: the source then leaves the outcome
    // open instead of taking it for a failure.
    getTransactionReceipt: async (hash: string) =>
      mined.has(hash) ? { hash, status: mined.get(hash) ? 1 : 0 } : null,
  };
  const access = { getErc20Contract: async () => contract, getEvmProvider: async () => provider };
  provideChainAccess(access as unknown as ChainAccess);
});
beforeEach(() => {
  journeys.write(CARD, {});
  for (const { id = '' } of readRows()) getDelegationRepository().deleteDelegation(CARD, id);
  lbtc = 0n;
  deposits = [];
  unstakes = [];
});

test('finished deposits aren’t requested again', async () => {
  for (const name of ['over', 'lost']) {
    // The negative lifetime makes these rows overdue at once, so a row that nothing replaces
    // expires in the first refresh.
    const sent = { localPendingLifetimeMs: -1, excludeFromStakedTotal: true };
    save(`${name}In`, { ...sent, status: StakingStatus.LOCAL_PENDING, payloadType: Type.BtcSending });
    save(`${name}Out`, {
      ...sent,
      status: StakingStatus.LOCAL_UNSTAKE_PENDING,
      payloadType: Type.LbtcUnstaking,
    });
  }
  deposits = [{ id: 'overIn', amount: '10000000', isClaimed: true }];
  unstakes = [{ txHash: 'overOut', amount: '10000000', isPaid: true }];
  expect(await refresh()).toBe('0');
  const waiting = readRows().filter(({ status }) => status === StakingStatus.LOCAL_EXPIRED);
  expect(waiting.map(({ id }) => id).sort()).toEqual(['lostIn', 'lostOut']);
});

test('a deposit is counted until its own claim has succeeded, whatever other LBTC arrives', async () => {
  deposits = [{ id: 'in', amount: '10000000', rawPayload: '01', proof: '02' }];
  expect(await refresh()).toBe('0.1');
  // 0.1 BTC less the minting fee of 0.001, at a ratio of 1.
  expect(findRow('in')?.extra?.lbtcAmount).toBe('0.099');

  const claim = (claimTxId: string) => {
    // The other extra fields must be kept, as the source reads them again at the next refresh.
    const { extra, ...row } = findRow('in') ?? {};
    save('in', { ...row, extra: { ...extra, claimTxId, claimedAt: 1 } });
  };
  claim('failed');
  await refresh();
  expect(findRow('in')?.extra).toMatchObject({ claimTxId: 'failed', claimedAt: 1 });
  mined.set('failed', false);
  lbtc = 1_000_000n;
  // The deposit of 0.1 still counts, beside 0.01 LBTC from elsewhere. Only the claim's own receipt
  // can end it, not a higher balance.
  expect(await refresh()).toBe('0.11');
  expect(findRow('in')?.extra).not.toHaveProperty('claimedAt');

  claim('done');
  mined.set('done', true);
  lbtc = 11_000_000n;
  // The deposit is over now, and its LBTC are in the balance: 0.01 + 0.1. The next refresh no
  // longer has the claim's hash and relies on the stored `isFetched`.
  expect(await refresh()).toBe('0.11');
  // The partner still lists it as unclaimed.
  expect(await refresh()).toBe('0.11');
});

test('LBTC claimed by the partner is counted once, before the partner’s list says so', async () => {
  deposits = [{ id: 'in', amount: '10000000', rawPayload: '01', proof: '02' }];
  // It comes while the positions are asked for.
  vi.spyOn(client, 'getBasculeDepositStatusMap').mockImplementationOnce(async () => {
    // The balance was already asked for and was 0. As the deposit is newly over, the source must
    // read it a second time, or the total would drop to 0.
    lbtc = 10_000_000n;
    return { '01': BasculeStatus.withdrawn };
  });
  expect(await refresh()).toBe('0.1');
});

test('withdrawn LBTC is counted until it is back as Bitcoin', async () => {
  const wallet = newTestWallet(CoinType.BTC86, ['bc1']);
  getWalletRepository().createWallets(CARD, [wallet]);
  const pay = (balance: string) => {
    const balances = [{ address: 'bc1', balance }];
    getWalletRepository().updateBalances(CARD, [{ coinType: CoinType.BTC86, balances }]);
    countStaked(CARD, [CoinType.BTC86], Date.now());
  };
  pay('1');
  const burn = (id: string) =>
    noteSent(CARD, { txId: id }, [], {
      ...startLombardRow(client, OWNER),
      amount: '0.0399',
      status: StakingStatus.LOCAL_UNSTAKE_PENDING,
      payloadType: Type.LbtcUnstaking,
      extra: { receiveBtcAddress: 'bc1' },
    });
  lbtc = 10_000_000n;
  await refresh();
  burn('out');
  burn('refused');
  lbtc = 10_000_000n;
  // Neither burn is in a block, so the balance still holds all the LBTC, and adding the burns
  // would count them twice.
  expect(await refresh()).toBe('0.1');
  lbtc = 11_000_000n;
  mined.set('refused', false);
  expect(await refresh()).toBe('0.11');
  lbtc = 7_000_000n;
  mined.set('out', true);
  // 0.07 LBTC are left, and 0.0399 BTC are on their way.
  expect(await refresh()).toBe('0.1099');
  expect(await refresh()).toBe('0.1099');
  expect(findRow('out')?.status).toBe(StakingStatus.LOCAL_UNSTAKE_PENDING);
  expect(findRow('refused')).toBeUndefined();
  // After the fee.
  unstakes = [{ txHash: 'out', amount: '3990000' }];
  expect(await refresh()).toBe('0.1099');
  // The Bitcoin is back, and the partner still lists it.
  pay('1.0399');
  // The wallet has grown from 1 to 1.0399, so the withdrawal has to leave the total although the
  // partner doesn't call it paid.
  expect(await refresh()).toBe('0.07');
  unstakes = [{ txHash: 'out', amount: '3990000', isPaid: true }];
  expect(await refresh()).toBe('0.07');
});

test('Bitcoin that the partner refuses counts no longer', async () => {
  noteSent(CARD, { txId: 'in' }, [], {
    ...startLombardRow(client, OWNER),
    amount: '0.5',
    status: StakingStatus.LOCAL_PENDING,
    payloadType: Type.BtcSending,
  });
  // The wallet and its 1.0399 BTC are left from the test before, which has to run first: less the
  // 0.5 sent, 0.5399 remain.
  const balances = [{ address: 'bc1', balance: '0.5399' }];
  getWalletRepository().updateBalances(CARD, [{ coinType: CoinType.BTC86, balances }]);
  countStaked(CARD, [CoinType.BTC86], Date.now());
  expect(await refresh()).toBe('0.5');
  deposits = [{ id: 'in', amount: '50000000', refusal: 'sanctioned' as never }];
  expect(await refresh()).toBe('0');
});

test('a deposit that the partner lists no more is counted for days, and can then be removed by hand', async () => {
  deposits = undefined;
  unstakes = undefined;
  expect(await ask()).toEqual([{ coinType: CoinType.BTC86, delegations: [] }]);
  save('gone', { payloadType: Type.Deposit });
  // This refresh also stores `missingSince`, from which the three days of patience are counted.
  expect(await refresh()).toBe('0.1');
  // What comes meanwhile is seen.
  lbtc = 5_000_000n;
  expect(await refresh()).toBe('0.15');
  // Four days exceed those three. Only `Date` is faked, so real timers go on running.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 4 * DAY });
  await refresh();
  expect(findRow('gone')).toMatchObject({
    status: StakingStatus.LOCAL_EXPIRED,
    payloadType: Type.BtcSending,
  });
  forgetSent('gone', CARD);
  expect(await refresh()).toBe('0.05');
  vi.useRealTimers();
});

test('while the partner is silent, the LBTC on the address are counted, unless a deposit may be among them', async () => {
  lbtc = 10_000_000n;
  // This success is needed first: it stores a row, and without a listed row the source passes the
  // partner's error on.
  expect(await refresh()).toBe('0.1');
  const silence = vi.spyOn(client, 'getDepositsByAddress').mockRejectedValue(new Error('503'));
  lbtc = 4_000_000n;
  expect(await refresh()).toBe('0.04');
  expect(await ask()).toMatchObject([{ isPartial: true }]);
  save('in', { payloadType: Type.Deposit });
  // The LBTC on the address might come from this deposit, so counting both could count the same
  // money twice. The source gives no list at all.
  expect(await ask()).toEqual([{ coinType: CoinType.BTC86 }]);
  silence.mockRestore();
});
