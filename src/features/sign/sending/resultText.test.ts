/*
 * Checks what describeResult makes of a request: the words on the button, the title and amounts of
 * the result, and the note for the history. The tests pass hand-made changes straight to it, so no
 * wallet or simulation takes part. The first table compares finished English text, while the later
 * tests mostly compare translation keys and notes.
 */
import { expect, test } from 'vitest';
import { AssetChangeType, TokenType } from '@/chains/wallet/assetChange';
import { UiDisplayType } from '@/chains/wallet/kinds';
import { TxOrigin } from '@/chains/wallet/rawData';
import { ServiceAction } from '@/chains/wallet/stakeAction';
import { CoinType } from '@/coins/coinType.table';
import { i18n } from '@/ui/i18n/i18n';
import type { UiAssetChangeItem } from '../confirmation/changes/transactionInfo';
import { ServiceType } from '../txTrackingData';
import { describeResult } from './resultText';

/**
 * The coin type stays ETH whatever the symbol says. A test that depends on the coin type has to
 * override it, as the one with a fee does.
 */
const item = (
  transactionType: AssetChangeType,
  amount: string,
  symbol = 'ETH',
  tokenType = TokenType.Coin,
): UiAssetChangeItem => ({
  coinType: CoinType.ETH,
  tokenType,
  amountInfo: { amount, symbol },
  transactionType,
});

const { Send, Receive, Stake, Unstake, Withdraw } = AssetChangeType;
const { Transfer, Approve, EthUnstake, EthWithdraw, Vote } = UiDisplayType;
const PAYMENT = [item(Send, '0.5')];
/**
 * With 45 characters, it is over the 30 that getPressText allows, so the button falls back to the
 * bare verb. The result still shows the name in full.
 */
const LONG_NAME = 'A cat with a name that no button has room for';
/**
 * Only one of the two changes is a Send, and 1 of 2 isn't the whole story, so describeResult picks
 * the neutral title and the button names no amount.
 */
const SWAP = [item(Send, '100', 'USDT'), item(Receive, '0.03')];

test.each([
  [Transfer, PAYMENT, ServiceType.Send, 'Send 0.5 ETH → Sent: − 0.5 ETH'],
  [Transfer, [item(Send, '1', 'Cat #7', TokenType.NFT)], ServiceType.SendNft, 'Send Cat #7 → Sent: Cat #7'],
  [Transfer, PAYMENT, ServiceType.CryptoExchange, 'Swap 0.5 ETH → Paid: − 0.5 ETH'],
  [Transfer, PAYMENT, ServiceType.Earn, 'Stake 0.5 ETH → Staked: − 0.5 ETH'],
  // Nothing is paid twice.
  [Transfer, PAYMENT, ServiceType.TxAccelerate, 'Speed up → Sent: − 0.5 ETH'],
  [Transfer, [item(Send, '1', LONG_NAME, TokenType.NFT)], ServiceType.SendNft, `Send → Sent: ${LONG_NAME}`],
  // It was signed earlier, so there is no list of confirmed changes.
  [Transfer, [], ServiceType.Tronify, 'Send 100 USDT → Sent: − 100 USDT'],
  // Incoming amounts are only a forecast of the simulation.
  [Transfer, SWAP, ServiceType.Web3View, 'Confirm → Transaction sent: − 100 USDT'],
  // A stake that returns shares is still a stake.
  [
    UiDisplayType.Stake,
    [item(Receive, '0.5', 'sETH'), item(Stake, '0.5')],
    ServiceType.Earn,
    'Stake 0.5 ETH → Staked: − 0.5 ETH',
  ],
  [EthUnstake, [item(Unstake, '0.2')], ServiceType.Earn, 'Unstake 0.2 ETH → Unstaked: 0.2 ETH'],
  // The coins are unstaked with the next signature.
  [UiDisplayType.Chill, [], ServiceType.Earn, 'Confirm → Transaction sent: '],
  [
    EthWithdraw,
    [item(Withdraw, '0.2')],
    ServiceType.Earn,
    'Withdraw 0.2 ETH → Back in your wallet: + 0.2 ETH',
  ],
  [Vote, [], ServiceType.Earn, 'Vote → Voted: '],
  [UiDisplayType.Abstain, [], ServiceType.Earn, 'Abstain → Voted: '],
  [Approve, [], ServiceType.CryptoExchange, 'Confirm → Approved: Up to 100 USDT'],
])('the button and the result of %s with %j from %s read "%4$s"', (ui, changes, service, text) => {
  // Every row gets it, but it only shows for the allowance and for a transfer without changes. The
  // vote has no changes either, yet its amounts stay empty.
  const own = { amount: '100', symbol: 'USDT' };
  const { press, title, amounts } = describeResult(ui, changes, own, service);
  // The title is still a key, while the button's text is already translated. Narrow no-break
  // spaces become plain ones, so that the rows can be typed normally.
  expect(`${press} → ${i18n.t(title)}: ${amounts}`.replaceAll('\u202f', ' ')).toBe(text);
});

test.each([
  ['its payment, whose changes can’t be read', TxOrigin.Order, 'tx_done_pay', { deed: 'swap' }],
  ['a trust line or a public key before it', undefined, 'tx_done_other', undefined],
])('of what a swap signs, only its payment is listed as one: %s', (_name, txOrigin, title, note) => {
  // Zero matters here: a transfer without changes and with a positive amount would be turned into
  // a Send of that amount.
  const none = { amount: '0', symbol: 'ETH' };
  const { NONE } = ServiceAction;
  const request = { coinType: CoinType.ETH, txOrigin };
  const result = describeResult(Transfer, [], none, ServiceType.CryptoExchange, NONE, request);
  expect([result.title, result.note]).toEqual([title, note]);
});

const fee = item(Send, '0.003');
const token = { ...item(Send, '100', 'USDT'), coinType: CoinType.ETH_USDT };
// Both changes are Sends, and only the coin type tells them apart. Without that filter, the first
// button would offer to swap 0.003 ETH, and the second would lose its amount, since two entries
// leave just the verb.
test.each([
  ['Swap', [fee]],
  ['Swap 100 USDT', [fee, token]],
])('the fee for another network isn’t what is swapped: "%s"', (text, changes) => {
  const none = { amount: '', symbol: '' };
  const request = { coinType: CoinType.ETH_USDT, txOrigin: TxOrigin.Order };
  const { press } = describeResult(
    Transfer,
    changes,
    none,
    ServiceType.CryptoExchange,
    ServiceAction.NONE,
    request,
  );
  expect(press).toBe(text);
});

test('a withdrawal from a partner, paid with shares, isn’t shown as staking', () => {
  const shares = [item(Send, '0.05', 'LBTC')];
  const none = { amount: '0', symbol: 'ETH' };
  // The change is the same Send of shares for two of the actions, so only the action can tell them
  // apart. NEW_STAKING has no entry of its own and falls through to the title for the service
  // Earn.
  const describe = (action: ServiceAction, changes = shares) =>
    describeResult(Transfer, changes, none, ServiceType.Earn, action).title;
  expect(describe(ServiceAction.UNSTAKING)).toBe('tx_done_unstake');
  expect(describe(ServiceAction.MINT, [])).toBe('tx_done_claim');
  expect(describe(ServiceAction.NEW_STAKING)).toBe('tx_done_stake');
});

// Both rows pass the same change and differ only in the display type. The 0 keeps the amount from
// counting now, as the vault's later transaction will be listed as received.
test.each([
  ['a vault, which pays later in a transaction of its own', UiDisplayType.GauntletWithdraw, 0],
  ['lending, which pays at once', UiDisplayType.Unstake, 1],
])('the history counts a withdrawal as received only once: from %s', (_name, ui, direction) => {
  const changes = [item(AssetChangeType.GauntletWithdraw, '40', 'USDC')];
  const { note } = describeResult(ui, changes, { amount: '40', symbol: 'USDC' }, ServiceType.Earn);
  expect(note).toEqual({ deed: 'withdraw', amount: { value: '40', symbol: 'USDC', direction } });
});

// An amount of 0 is what marks the allowance as revoked, and then the symbol stands alone, without
// "0".
test('a revoked allowance isn’t shown as a granted one', () => {
  const none = { amount: '0', symbol: 'USDT' };
  expect(describeResult(Approve, [], none, ServiceType.Send)).toMatchObject({
    title: 'tx_done_forbid',
    amounts: 'USDT',
    note: { deed: 'allowEnd' },
  });
});
