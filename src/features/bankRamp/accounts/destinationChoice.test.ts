/*
 * Checks the rules behind the destination form without rendering it: how each choice resets the
 * later ones, and when a complete choice becomes a destination. A wrong match here would send
 * money to the wrong place.
 */
import { expect, test } from 'vitest';
import type { BridgeXyzCurrencyOption } from '@/services/bankRamp/currencyOptions';
import { choose, toDestination } from './destinationChoice';

const options = [
  { chain: 'ethereum', symbol: 'usdc', coinType: 'C2:0xa' },
  { chain: 'tron', symbol: 'usdt', coinType: 'C3:T' },
] as BridgeXyzCurrencyOption[];

/**
 * Builds just the fields that identify a wallet and its addresses, hence the cast.
 */
const walletOf = (cardId: string, coinType: string, ...addresses: string[]) =>
  ({ cardId, coinType, addresses: addresses.map(address => ({ address })) }) as unknown as Parameters<
    typeof toDestination
  >[2];

test('another wallet clears coin and address, another coin clears the address', () => {
  const chosen = choose.address(choose.coin(choose.wallet('QDU1'), 'C2:0xa'), '0x1');
  expect(chosen).toEqual({ cardId: 'QDU1', coinType: 'C2:0xa', address: '0x1' });
  expect(choose.coin(chosen, 'C3:T')).toEqual({ cardId: 'QDU1', coinType: 'C3:T' });
  expect(choose.wallet('SW1')).toEqual({ cardId: 'SW1' });
});

test('money can only be sent to the chosen wallet’s address of the chosen coin', () => {
  const choice = { cardId: 'SW1', coinType: 'C2:0xa', address: '0x1' };
  expect(toDestination(choice, options, walletOf('SW1', 'C2:0xa', '0x1'))).toEqual({
    chain: 'ethereum',
    symbol: 'usdc',
    address: '0x1',
    addressType: 'hot',
  });
  // Each case breaks one condition: another wallet, another coin, an address that the wallet
  // lacks, and no wallet at all.
  for (const wallet of [
    walletOf('QDU1', 'C2:0xa', '0x1'),
    walletOf('SW1', 'C3:T', '0x1'),
    walletOf('SW1', 'C2:0xa', '0x2'),
    undefined,
  ]) {
    expect(toDestination(choice, options, wallet)).toBeUndefined();
  }
  // Here wallet, coin and address agree, but no option offers the coin, so there is no chain or
  // symbol to send.
  expect(toDestination({ ...choice, coinType: 'C9' }, options, walletOf('SW1', 'C9', '0x1'))).toBeUndefined();
});
