/** The texts that the user sees for each type of request, on all chains that have more than transfers. */
import { MaxUint256 } from 'ethers';
import { beforeAll, expect, test } from 'vitest';
import { EthActionType, type EvmRawData } from '@/chains/ethereum/evmRawData';
import { paysNobody, UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import { WalletFactory } from '@/chains/walletFactory';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { stakingActions } from '@/state/staking';
import type { CoinStakingInfo } from '@/state/stakingInfo';
import { getStore } from '@/state/store';
import { getAssetChangeTitle, isNeedCheckBalance } from './changes/assetChangeItems';
import { getDetailItems } from './details/detailItems';
import { ETH_SENDER, encodeCall, PROVISIONER, REQUESTS_BY_KIND, USDC } from './gallery/kinds';
import { useHeaderItems } from './headerTitle';

// Vitest awaits the returned promise, so the database is ready before the first test.
beforeAll(prepareDatabase);

/**
 * Occurs in none of the kinds, so a request that contains it was changed by a test.
 */
const STRANGER = '0x000000000022d473030f116ddee9f6b43ac78ba3';
/**
 * The call of the GauntletDeposit kind with its variable parts open. With USDC and 10_000_000 it
 * gives the original data, so a case below differs just in the argument that it is about.
 */
const encodeDeposit = (token: string, units: number, tip = 0, deadline = 0) =>
  encodeCall('requestDeposit', token, units, 9n * 10n ** 18n, tip, deadline, 0, false);
/**
 * Unix time in seconds: 60 × 86,400 = 5,184,000 from now. It is relative to the clock, so the case
 * doesn't age.
 */
const IN_TWO_MONTHS = Math.floor(Date.now() / 1000) + 60 * 86_400;

/**
 * The chain's wallet without the gallery's replacements. The coin type is the request's own, so a
 * vault call gets a wallet for ETH_USDC.
 */
const walletOf = ({ coinType }: RawData) => WalletFactory.createWallet(coinType, 'QDU1');

/** The title, the amounts (with a minus if the balance must cover them), and the rows below the sender. */
const TEXTS: Readonly<Record<string, string>> = {
  'TRX: Transfer': 'Confirm transaction | You send -5 TRX | To',
  'TRX: trc20Transfer': 'Confirm transaction | You send -5 USDT | Contract | To',
  'TRX: Freeze': 'Confirm staking | You stake -2 TRX',
  'TRX: FreezeV2': 'Confirm staking | You stake -2 TRX',
  'TRX: cancelUnfreeze': 'Confirm staking',
  'TRX: Unfreeze': 'Confirm unstaking',
  'TRX: UnfreezeV2': 'Confirm unstaking | You unstake 25 TRX',
  'TRX: Vote': 'Confirm your vote | You vote with 2 TRX | Validator',
  'TRX: Reward': 'Claim your rewards | You claim 0.5 TRX',
  'TRX: Withdrawal': 'Confirm transaction | You withdraw 25 TRX',
  'SOL: Transfer': 'Confirm transaction | You send -2 SOL | To',
  'SOL: Delegation': 'Confirm staking | You stake -2 SOL | Validator',
  'SOL: Undelegation': 'Confirm unstaking | You unstake 2 SOL',
  'SOL: Withdrawal': 'Confirm transaction | You withdraw 2 SOL',
  'SOL: Message': 'Signature request',
  'SOL: Login': 'Signature request',
  'SOL: Transaction': 'Confirm transaction | Type',
  'SOL: Transactions': 'Confirm transaction | Type',
  'SOL: SendSmartTransaction': 'Confirm transaction | Type',
  'SOL: PayTransaction': 'Confirm transaction | Type',
  'ADA: Transfer': 'Confirm transaction | You send -5 ADA | To',
  'ADA: Delegate': 'Confirm staking | Validator',
  'ADA: Register': 'Confirm staking | You deposit -2 ADA',
  'ADA: registerAndDelegate': 'Confirm staking | You deposit -2 ADA | Validator',
  'ADA: Deregister': 'Confirm unstaking | You withdraw 2 ADA',
  'ADA: Withdrawal': 'Claim your rewards | You claim 1.5 ADA',
  'ADA: AlwaysAbstain': 'Confirm your vote',
  'ADA: Message': 'Signature request',
  'DOT: Transfer': 'Confirm transaction | You send -5 DOT | To',
  'DOT: Bond': 'Confirm staking | You stake -10 DOT',
  'DOT: BondExtra': 'Add to your stake | You stake -10 DOT',
  'DOT: Nomination': 'Confirm validators | You vote with 10 DOT | Validator | Validator',
  'DOT: Chill': 'Stop nominating',
  'DOT: Unbond': 'Confirm unstaking | You unstake 10 DOT',
  'DOT: Withdrawal': 'Withdraw your coins | You withdraw 10 DOT',
  'XTZ: Transfer': 'Confirm transaction | You send -5 XTZ | To',
  'XTZ: Reveal': 'Publish your public key',
  'XTZ: Delegation': 'Confirm staking | Validator',
  'XTZ: Undelegation': 'Confirm unstaking',
  'ATOM: Transfer': 'Confirm transaction | You send -5 ATOM | To',
  'ATOM: Delegation': 'Confirm staking | You stake -3 ATOM | Validator',
  'ATOM: Undelegation': 'Confirm unstaking | You unstake 3 ATOM | Validator',
  'ATOM: Withdrawal': 'Claim your rewards | You claim 0.1 ATOM | Validator',
  'ETH: Stake': 'Confirm staking | You stake -5 ETH | Type | Contract',
  'ETH: Unstake': 'Confirm unstaking | You unstake 5 ETH | Type | Contract',
  'ETH: Withdraw': 'Withdraw your coins | You withdraw 5 ETH | Type | Contract',
  'ETH: Approve': 'Approval request | Contract | Spender',
  'ETH: Deposit': 'Confirm deposit | You deposit -10 USDC | Type | Contract',
  'ETH: Redeem': 'Confirm withdrawal | You withdraw 10 USDC | Type | Contract',
  'ETH: Refund': 'Withdraw your deposit | You withdraw 5000 USDC | Type | Contract',
  'ETH: GauntletDeposit': 'Confirm deposit | You deposit -10 USDC | Type | Contract',
  'ETH: GauntletWithdraw': 'Confirm withdrawal | You withdraw 5000 USDC | Type | Contract',
  'ETH: GauntletRedeem': 'Confirm withdrawal | You withdraw 5000 USDC | Type | Contract',
  'ETH: Withdraw from lending': 'Confirm withdrawal | You withdraw 10 USDC | Type | Contract',
  'ETH: Refund of shares': 'Get shares back | You get back 40 gtLPQD | Type | Contract',
};

// One test per kind. A new kind without a line in TEXTS is compared with undefined and fails, so
// the table has to grow with the kinds.
test.each(Object.entries(REQUESTS_BY_KIND))('the confirmation of %s', async (name, rawData) => {
  const { coinType, fromAddress } = rawData;
  const wallet = walletOf(rawData);
  const { assetChanges } = await wallet.readMovedAssets({ coinType, rawData });
  const moved = assetChanges.map(({ changeType, amount, symbol }) => {
    // The minus is added here and isn't part of the amount: bonding 10 DOT gives "You stake -10
    // DOT", unbonding them "You unstake 10 DOT".
    const sign = isNeedCheckBalance(changeType) ? '-' : '';
    return `${getAssetChangeTitle(changeType)} ${sign}${amount} ${symbol}`;
  });
  const rows = getDetailItems({ coinType, wallet, rawData, from: { address: fromAddress } });
  const title = useHeaderItems(wallet.getCardDisplayType(rawData), wallet.getUiDisplayType(rawData), rawData);
  const titles = rows.map(row => row.title).filter(rowTitle => rowTitle !== 'From');
  // For 'TRX: Vote' the parts are "Confirm your vote", "You vote with 2 TRX" and "Validator".
  // Their order is checked along with the words.
  expect([title, ...moved, ...titles].join(' | ')).toBe(TEXTS[name]);
  // The texts contain just the titles of the rows, so a row with nothing in it would otherwise go
  // unnoticed.
  expect(rows.every(({ content }) => content)).toBe(true);
  // The counterpart of the refusals further down: unchanged requests pass, so a refusal there is
  // due to the change.
  expect(wallet.findObstacle(rawData)).toBeUndefined();
});

test('before the next payment, nobody is told that one of these was paid', () => {
  // flatMap drops the empty arrays, which leaves the names for which paysNobody holds.
  const names = Object.entries(REQUESTS_BY_KIND).flatMap(([name, rawData]) => {
    const wallet = walletOf(rawData);
    return paysNobody(wallet.getUiDisplayType(rawData), wallet.getCardDisplayType(rawData)) ? name : [];
  });
  // The order counts too and follows REQUESTS_BY_KIND. The action alone doesn't decide: 'ETH:
  // Refund' is listed, while 'ETH: Refund of shares' with the same action isn't.
  expect(names).toEqual([
    'TRX: Vote',
    'TRX: Reward',
    'TRX: Withdrawal',
    'SOL: Withdrawal',
    'ADA: Withdrawal',
    'ADA: AlwaysAbstain',
    'DOT: Nomination',
    'DOT: Chill',
    'DOT: Withdrawal',
    'XTZ: Reveal',
    'ATOM: Withdrawal',
    'ETH: Withdraw',
    'ETH: Approve',
    'ETH: Refund',
  ]);
});

/**
 * The bech32 form of stakePoolId from the kinds, which is how the sheet shows it.
 */
const POOL = 'pool1pu5jlj4q9w9jlxeu370a3c9myx47md5j5m2str0naunn2q3lkdy';

// The last two cases open the same approval for different coins, the token that the vault takes
// and the vault's own shares. The name has to be found for both.
test.each([
  ['a staking pool', 'ADA: registerAndDelegate', CoinType.ADA, POOL],
  ['a vault that may take a token', 'ETH: Approve', CoinType.ETH_USDC, PROVISIONER],
  ['a vault that may take its own shares', 'ETH: Approve', CoinType.ETH_GTLPQD, PROVISIONER],
])('%s is shown by the name in its offer', (_name, kind, coinType, address) => {
  const rawData = REQUESTS_BY_KIND[kind] as RawData;
  const validators = [{ name: 'Harbour', address: [address] }];
  const offer = { coinType: rawData.coinType, validators } as CoinStakingInfo;
  // Stored under the request's own coin, which is ETH_USDC for the approval, even when the sheet
  // is opened for the shares.
  getStore().dispatch(stakingActions.stakingInfoMapUpdated({ [rawData.coinType]: offer }));
  const from = { address: rawData.fromAddress };
  const rows = getDetailItems({ coinType, wallet: walletOf(rawData), rawData, from });
  // Compared without regard to case, since a hex address may be shown with the capitals of its
  // checksum.
  const row = rows.find(({ content }) => content.toLowerCase() === address.toLowerCase());
  expect(row?.label).toBe('Harbour');
});

/** What a manipulated backend could put in place of the requested transaction. */
const {
  'ETH: GauntletDeposit': deposit,
  'ETH: Approve': approval,
  'ETH: GauntletRedeem': redemption,
} = REQUESTS_BY_KIND;
// Each case changes a request that passes as it is. Of the 10 USDC deposited, tips of 9,000,000
// and 200,000 units are 90 % and 2 %. For the redemption, 4989 is 1 USDC less than the leastAmount
// of 4990, and a tip of 100 USDC would leave 4890. An approval is also refused if displayInfo has
// no approval details, although its data is unchanged.
test.each<[string, RawData | undefined, Partial<EvmRawData>]>([
  ['a permission to take everything', deposit, { data: encodeCall('approve', STRANGER, MaxUint256) }],
  ['ten times the amount', deposit, { data: encodeDeposit(USDC, 100_000_000) }],
  ['another token', deposit, { data: encodeDeposit(STRANGER, 10_000_000) }],
  ['most of it for whoever fills the order', deposit, { data: encodeDeposit(USDC, 10_000_000, 9_000_000) }],
  ['two hundredths of it for them', deposit, { data: encodeDeposit(USDC, 10_000_000, 200_000) }],
  ['an order that stands for months', deposit, { data: encodeDeposit(USDC, 10_000_000, 0, IN_TWO_MONTHS) }],
  ['Ether beside it', deposit, { amount: '1' }],
  ['what nobody can read', deposit, { data: '0x12345678' }],
  ['a permission that nobody asked for', approval, { displayInfo: { actionType: EthActionType.Approve } }],
  ['another spender', approval, { data: encodeCall('approve', STRANGER, 10_000_000) }],
  ['an allowance without a limit', approval, { data: encodeCall('approve', PROVISIONER, MaxUint256) }],
  ['an allowance for another token', approval, { toAddress: STRANGER }],
  [
    'a withdrawal to somebody else',
    REQUESTS_BY_KIND['ETH: Withdraw from lending'],
    { data: encodeCall('withdraw', 10_000_000, STRANGER, ETH_SENDER) },
  ],
  [
    'shares for next to nothing',
    redemption,
    { data: encodeCall('requestRedeem', USDC, 4n * 10n ** 21n, 1, 0, 0, 0, false) },
  ],
  ...[
    ['less for shares than the page had said', 4_989_000_000n, 0],
    ['as much as was said, and two hundredths of it for others', 4_990_000_000n, 100_000_000],
  ].map(([name, least, tip]): [string, RawData | undefined, Partial<EvmRawData>] => [
    String(name),
    redemption,
    {
      data: encodeCall('requestRedeem', USDC, 4n * 10n ** 21n, least, tip, 0, 0, false),
      displayInfo: { ...(redemption as EvmRawData).displayInfo, leastAmount: '4990' },
    },
  ]),
])('%s is refused', (_name, asked, changes) => {
  // A shallow merge: a displayInfo in the changes replaces the whole object, which is why the
  // cases that add leastAmount spread the old one first.
  const rawData = { ...asked, ...changes } as EvmRawData;
  // findObstacle returns the error instead of throwing it.
  expect(walletOf(rawData).findObstacle(rawData)).toBeInstanceOf(Error);
});

test('an order with the requested result may have a fee recipient, which the sheet removes', async () => {
  // The tip of 2,000,000 units is 2 USDC, about 0.04 % of the 4990, whereas the refused case above
  // has 100 USDC.
  const data = encodeCall('requestRedeem', USDC, 4n * 10n ** 21n, 4_990_000_000n, 2_000_000, 0, 0, false);
  // The least amount promised equals the one in data, before the tip is taken off.
  const displayInfo = { ...(redemption as EvmRawData).displayInfo, leastAmount: '4990' };
  const rawData = { ...redemption, data, displayInfo } as EvmRawData;
  expect(walletOf(rawData).findObstacle(rawData)).toBeUndefined();
  // 4990 − 2 = 4988, so the note counts what is left after the tip.
  expect(await walletOf(rawData).fetchNote(rawData)).toContain('At least 4,988 USDC');
});

test('a vault order shows the least amount returned, and when it expires', async () => {
  // Months count from 0, so this is January. Noon UTC keeps the calendar day the same in time
  // zones from 12 hours behind to 11 hours ahead, and the division turns milliseconds into the
  // seconds that the call takes.
  const deadline = Date.UTC(2027, 0, 5, 12) / 1000;
  const data = encodeCall(
    'requestRedeem',
    USDC,
    4n * 10n ** 21n,
    4_991_000_000n,
    1_000_000,
    deadline,
    0,
    false,
  );
  const rawData = { ...redemption, data } as EvmRawData;
  const note = await walletOf(rawData).fetchNote(rawData);
  // 4991 − 1 = 4990 is what is left at least, and the tip of 1,000,000 units is named separately
  // as the 1 USDC that is kept.
  for (const text of ['At least 4,990 USDC', '5 Jan 2027', 'keeps 1 USDC']) expect(note).toContain(text);
});

test('an approval named "deposit" is shown as an approval', () => {
  // displayInfo still announces a deposit of 10 USDC; the data alone has become an approval
  // without a limit.
  const rawData = { ...deposit, data: encodeCall('approve', STRANGER, MaxUint256) } as EvmRawData;
  const wallet = walletOf(rawData);
  // The type has to follow the decoded data and not the announced action, or the user would be
  // shown a deposit while signing an approval.
  expect(wallet.getUiDisplayType(rawData)).toBe(UiDisplayType.Approve);
  // STRANGER occurs nowhere but in the data, so the spender must have been decoded from there.
  expect(wallet.getTokenApproveSpenderAddress(rawData)).toBe(STRANGER);
});
