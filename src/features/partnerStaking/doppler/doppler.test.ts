/*
 * Pins down how the partner's signed payments, API answers and page transactions become deposits,
 * withdrawals and positions. Payments go through the real extractor or findPosition. The two data
 * sources run against a client whose network layer is replaced by a map of canned answers. No
 * state is shared between tests: each builds its own client or payload, so their order doesn't
 * matter.
 */
import { Interface } from 'ethers';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { DopplerApiClient } from '@/services/doppler/dopplerClient';
import { DelegationDopplerDataSource, StakeDopplerDataSource } from '@/services/doppler/dopplerSources';
import { isDeposit } from '@/services/staking/sentPositions';
import { createDopplerPayloadExtractor } from './dopplerPayloadExtractor';
import { findPosition } from './dopplerPositions';

/**
 * Runs one payment through the extractor and returns the pair [deposit, withdrawal], of which at
 * most one is set. The request is spread last, so it can replace the default amount of '0'.
 */
const read = (coinType: CoinType, request: object) => {
  const rawData = { coinType, fromAddress: 'me', toAddress: 'vault', amount: '0', ...request };
  const extractor = createDopplerPayloadExtractor(coinType, {
    signedResult: 'tx',
    signContext: { selectedAddress: { address: 'me' }, rawData },
  });
  return [extractor.stakeAmount, extractor.unstakeAmount];
};

const vault = new Interface(['function deposit(uint256)', 'function withdraw(uint256)']);
/**
 * The amount is in the token's smallest units. With the 18 decimals of RLUSD on Ethereum,
 * 1500000000000000000 reads as 1.5.
 */
const call = (name: string) => vault.encodeFunctionData(name, [1_500_000_000_000_000_000n]);
/**
 * Memo data travels as hex of its UTF-8 bytes, so the text is encoded here just as the extractor
 * decodes it.
 */
const memo = (text: string) => ({ memos: [{ memoData: Buffer.from(text).toString('hex') }] });

// The calldata that ends in 'ff' has the deposit selector but a cut-off argument, so decoding
// fails and neither amount is set. In the XRP rows the memo alone doesn't make a withdrawal: with
// 25 paid it is ignored, while with 0 or 0.000001 paid the 2500000 units are read as 2.5. The same
// 0.000001 without a memo is a tiny deposit. Memos that aren't a usable number give nothing.
test.each([
  [CoinType.ETH_RLUSD, { data: call('deposit') }, ['1.5', undefined]],
  [CoinType.ETH_RLUSD, { data: call('withdraw') }, [undefined, '1.5']],
  [CoinType.ETH_RLUSD, { data: '0xb6b55f25ff' }, [undefined, undefined]],
  [CoinType.ETH_RLUSD, { data: `0xa9059cbb${'0'.repeat(128)}` }, [undefined, undefined]],
  [CoinType.XRP, { amount: '25', ...memo('2500000') }, ['25', undefined]],
  [CoinType.XRP, memo('2500000'), [undefined, '2.5']],
  [CoinType.XRP, { amount: '0.000001', ...memo('2500000') }, [undefined, '2.5']],
  [CoinType.XRP, { amount: '0.000001' }, ['0.000001', undefined]],
  [CoinType.XRP_RLUSD, memo('3000000000000000000'), [undefined, '3']],
  [CoinType.XRP, memo('1e999999999'), [undefined, undefined]],
  [CoinType.XRP, memo('hi'), [undefined, undefined]],
  [CoinType.XRP, {}, [undefined, undefined]],
])('a signed payment in %s is recognised as a deposit or withdrawal: %j', (coinType, request, amounts) => {
  expect(read(coinType, request)).toEqual(amounts);
});

/**
 * Answers a request by the end of its path, with the first entry that fits. Paths without an entry
 * fail like a server that is down.
 */
const clientOf = (answers: Record<string, unknown>) =>
  new DopplerApiClient({
    get: vi.fn(async (path: string) => {
      // The fallback to an empty array leaves the answer undefined when nothing fits, which leads
      // to the error below instead of a failed destructuring.
      const [, answer] = Object.entries(answers).find(([end]) => path.endsWith(end)) ?? [];
      if (!answer) throw new Error('503');
      return answer as never;
    }),
  });

// Only the XRP path has an answer, so the RLUSD request fails with 503 and must not take the XRP
// offer with it. The minimum rate of 0.04 is a fraction and comes out as '4' percent.
test('a vault that doesn’t answer leaves the other offers', async () => {
  const client = clientOf({ '/token/XRP/chain/xrpl': { apr: { enabled: true, min: 0.04 } } });
  const offers = await new StakeDopplerDataSource(client).fetchCoinListNoThrow([
    CoinType.ETH_RLUSD,
    CoinType.BTC86,
    CoinType.XRP,
  ]);
  expect(offers.map(({ coinType, maxEstAPY }) => [coinType, maxEstAPY])).toEqual([[CoinType.XRP, '4']]);
});

// One answer spreads over up to three kinds of rows: the principal with its yield as reward, each
// redemption, and the claimable amount.
test('positions of all addresses are read, or none if one of them fails', async () => {
  const info = {
    depositBalance: { balance: '100.2', principalBalance: '100', yieldBalance: '0.2' },
    redemptionList: [{ amount: '20', redemptionTimestamp: 1_800_000_000 }],
    claimableAmount: '5',
  };
  // The address r2 gets an answer, but not one of the expected shape. That is a different failure
  // from r3 below, which has no entry and throws.
  const source = new DelegationDopplerDataSource(clientOf({ '/address/r1': info, '/address/r2': '<html>' }));
  const ask = (addresses: string[], shouldThrowError = false) =>
    source.fetchDelegationList({
      delegationRequests: [{ coinType: CoinType.XRP, addresses }],
      posCoinList: [],
      cardId: 'QDU1',
      shouldThrowError,
    });
  const [known] = await ask(['r1']);
  expect(known?.delegations).toMatchObject([
    { status: StakingStatus.CONFIRMED, amount: '100', reward: '0.2' },
    { status: StakingStatus.UNBONDING, amount: '20', expiration: 1_800_000_000 },
    { status: StakingStatus.CLAIMABLE, amount: '5' },
  ]);
  // The coin's entry stays, but without delegations. The caller can thus tell a failed read from
  // an address without positions, and never sees r1's positions as if they were the whole list.
  expect(await ask(['r1', 'r2'])).toEqual([{ coinType: CoinType.XRP }]);
  await expect(ask(['r1', 'r3'], true)).rejects.toThrow('503');
});

// The principal of 100 is still shown although the balance is lower. A negative yield gives no
// reward, a redemption without a time gives no expiration, and an empty claimable amount gives no
// row.
test('an odd detail doesn’t hide a position', async () => {
  const info = {
    depositBalance: { balance: '99', principalBalance: '100', yieldBalance: '-1' },
    redemptionList: [{ amount: '20' }],
    claimableAmount: '',
  };
  const [known] = await new DelegationDopplerDataSource(clientOf({ '/r1': info })).fetchDelegationList({
    delegationRequests: [{ coinType: CoinType.XRP, addresses: ['r1'] }],
    posCoinList: [],
    cardId: 'QDU1',
  });
  const facts = known?.delegations?.map(({ amount, reward, expiration }) => [amount, reward, expiration]);
  expect(facts).toEqual([
    ['100', undefined, undefined],
    ['20', undefined, undefined],
  ]);
});

// Both known addresses come in through the list of vaults, so the payment of 25 counts at either.
// The third has the same amount and fails on its address alone.
test('a deposit counts at each address that the partner names, and other payments of its page don’t', () => {
  const find = (toAddress: string) =>
    findPosition(CoinType.XRP, 'me', { coinType: CoinType.XRP, fromAddress: 'me', toAddress, amount: '25' }, [
      'usual',
      'own',
    ])?.amount;
  expect(['usual', 'own', 'another'].map(find)).toEqual(['25', '25', undefined]);
});

const VAULTS = {
  xrpl: 'rEPQxsSVER2r4HeVR4APrVCB45K68rqgp2',
  ethereum: '0xfD5366c739d08018286Dd0c6c0F547Ec72906717',
};

// The coin found may differ from the coin paid. A withdrawal of RLUSD is sent as an XRP payment
// with a memo, so 3000000000000000000 must be read with the token's 18 decimals, giving 3. A call
// paid in ETH belongs to the RLUSD vault there. The same call to the same address on Base belongs
// to no vault.
test.each([
  [CoinType.XRP, VAULTS.xrpl, { amount: '25' }, [CoinType.XRP, '25', 'in']],
  [CoinType.XRP_RLUSD, VAULTS.xrpl, { amount: '25' }, [CoinType.XRP_RLUSD, '25', 'in']],
  [CoinType.XRP, VAULTS.xrpl, memo('3000000000000000000'), [CoinType.XRP_RLUSD, '3', 'out']],
  [CoinType.ETH, VAULTS.ethereum, { data: call('deposit') }, [CoinType.ETH_RLUSD, '1.5', 'in']],
  [CoinType.BASE, VAULTS.ethereum, { data: call('deposit') }, undefined],
])(
  'from the page of the vault for RLUSD on the XRP Ledger, a payment in %s to %s counts for its own vault: %j',
  (coinType, toAddress, request, found) => {
    const rawData = { coinType, fromAddress: 'me', toAddress, amount: '0', ...request };
    // With no extra vaults given, a payment only counts at the address configured for its coin.
    const position = findPosition(CoinType.XRP_RLUSD, 'me', rawData, []);
    // If the partner lists it late, it is still known what it was.
    const late = position && { ...position, status: StakingStatus.LOCAL_EXPIRED };
    // The expired status is the same for both directions, so the direction has to come from what
    // findPosition stored in extra.
    expect(late && [late.coinType, late.amount, isDeposit(late) ? 'in' : 'out']).toEqual(found);
  },
);
