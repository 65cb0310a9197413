import { expect, test } from 'vitest';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import type { ExchangeQuote } from '@/services/swap/quotes';
import { ApproveType } from './approval';
import { getNextStep } from './nextStep';

/** The balance is that of all addresses together. */
const coin = (coinType: string, isUserAdded = true) =>
  ({ coinType, symbol: coinType, isUserAdded, balance: '9' }) as never;
const offer = (least: string) =>
  ({ fromAmount: '2', exchangeLimit: { minFromAmount: least } }) as ExchangeQuote;

const ready = {
  pay: coin(CoinType.ETH),
  get: coin(CoinType.BTC),
  amount: '2',
  isGuest: false,
  canSign: true,
  hasPayAddress: true,
  toAddress: 'bc1',
  balance: '3',
  feeBalance: '1',
  feeSymbol: 'ETH',
  quote: offer('1'),
  isApproving: false,
  isBusy: false,
};

type Changes = Partial<Parameters<typeof getNextStep>[0]>;

test.each<[string, Changes, string, boolean, string?]>([
  ['everything is there', {}, 'swap_btn_swap', true],
  ['the token isn’t allowed yet', { approveType: ApproveType.ApproveMax }, 'swap_btn_approve', true],
  [
    'an old allowance stands in the way',
    { approveType: ApproveType.ApproveZero },
    'swap_btn_endApproval',
    true,
  ],
  ['the allowance is on its way', { isApproving: true }, 'swap_btn_approving', false],
  ['a press is at work', { isBusy: true }, 'swap_btn_swap', false],
  ['nobody has offered anything', { quote: undefined }, 'swap_btn_swap', false],
  ['the provider wants more', { quote: offer('5') }, 'swap_btn_swap', false],
  ['there isn’t enough', { balance: '1' }, 'swap_btn_swap', false, 'doesn’t have that much'],
  ['nobody knows yet how much there is', { balance: '' }, 'swap_btn_swap', true],
  ['there is nothing for the fee', { feeBalance: '0' }, 'swap_btn_swap', true, 'enough ETH'],
  ['there is too little for it', { feeBalance: '0.4', fee: '0.5' }, 'swap_btn_swap', true, 'enough ETH'],
  ['it is free', { feeBalance: '0', fee: '0' }, 'swap_btn_swap', true],
  ['the coin pays its own fee', { feeBalance: undefined, fee: '5' }, 'swap_btn_swap', true],
  [
    'the offer loses much, before anything is allowed',
    { isLosing: true, feeBalance: '0', approveType: ApproveType.ApproveMax },
    'swap_btn_approve',
    true,
    'much less than you give',
  ],
  ['it does, but the provider wants more', { isLosing: true, quote: offer('5') }, 'swap_btn_swap', false],
  [
    'it does, but there isn’t enough',
    { isLosing: true, balance: '1' },
    'swap_btn_swap',
    false,
    'doesn’t have that much',
  ],
  ['the card can’t sign for it', { canSign: false }, 'swap_btn_swap', false, ''],
  ['the coin that arrives is missing', { get: coin('BTC', false), toAddress: '' }, 'swap_btn_addCoin', true],
  [
    'no wallet can add the coin that arrives',
    { get: coin(getTokenType(CoinType.XLM, 'USDC'), false), toAddress: '' },
    'swap_btn_otherAddress',
    true,
  ],
  ['all addresses that could pay are hidden', { hasPayAddress: false }, 'swap_btn_addCoin', true],
  ['the coin is missing, and another address gets it', { get: coin('BTC', false) }, 'swap_btn_swap', true],
  ['nobody has a wallet', { isGuest: true, quote: undefined, toAddress: '' }, 'swap_btn_swap', true],
])('the next step when %s', (_name, changes, textKey, canPress, note) => {
  const step = getNextStep({ ...ready, ...changes });
  expect([step.textKey, step.canPress]).toEqual([textKey, canPress]);
  if (note === undefined) expect(step.note).toBeUndefined();
  else expect(step.note).toContain(note);
});
