/*
 * Runs the whole swap form hook inside the app, against simulated services and the real wallet
 * repository, and checks how its amount, receiver and warnings react to orders and coin changes. A
 * small component publishes the hook's latest result through a handle, which the tests read and
 * act on. Balances go in through the repository and reach the form later, so the tests wait for
 * them before they press anything. The services, the store and the database are shared by the
 * tests, and each one prepares signing before it creates wallets.
 */
import { act, waitFor } from '@testing-library/react';
import { marketOf } from 'simulators/services/coin/market';
import { noteLoss } from 'simulators/services/swap/losses';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareSigning, renderInApp } from '@/features/sign/testing';
import { getSymbol } from '@/services/coins/coinLookup';
import { exchangeOrderActions } from '@/state/exchangeOrder';
import { store } from '@/state/store';
import type { SwapCoin } from './swapCoins';
import { useSwapForm } from './useSwapForm';

/**
 * Mock factories run before ordinary declarations, so the spy has to be hoisted with them. It
 * draws nothing, but its recorded props let a test apply an address as the editor would.
 */
const editor = vi.hoisted(() => vi.fn((_: { onApply: (other: { address: string }) => void }) => null));
vi.mock('./EditCustomReceiveAddressModal', () => ({ EditCustomReceiveAddressModal: editor }));

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

const { KAS, ETH, LTC } = CoinType;
const ADDRESS = 'kaspa:qr35ennsep3hxfe7lnz5ee7j5jgmkjswsn35ennsep3hxfe7ln35cdv0dy335';

const coin = (coinType: CoinType): SwapCoin => ({
  coinType,
  name: '',
  symbol: coinType,
  decimals: '8',
  isUserAdded: true,
});

interface Handle {
  current?: ReturnType<typeof useSwapForm>;
}

function Form({ form, pay = KAS }: { form: Handle; pay?: CoinType }) {
  // Set on each render, so the handle holds callbacks that see the current state. Keeping an older
  // result would mean acting on old balances.
  form.current = useSwapForm({ pay: coin(pay), get: coin(ETH) });
  // The sheets must be rendered, or the mocked editor would never receive its props.
  return form.current.receiver.sheets;
}

test('after an order that took what fits into one payment, "Max" is the rest', async () => {
  await prepareSigning();
  getWalletRepository().createWallets('QDU1', [newTestWallet(KAS, [ADDRESS])]);
  const hold = (balance: string) =>
    getWalletRepository().updateBalances('QDU1', [
      { coinType: KAS, balances: [{ address: ADDRESS, balance }] },
    ]);
  hold('6710');
  const form: Handle = {};
  renderInApp(<Form form={form} />);
  await waitFor(() => expect(form.current?.balance).toBe('6710'));
  // Paying at most 5467 of 6710 makes the form hold back the difference, 1243.
  act(() => form.current?.payMost('5467'));
  expect(form.current?.amount).toBe('5467');
  // The balance left equals the part held back. If the finished order didn't reset that part to 0,
  // "Max" would have 1243 - 1243 = 0 to offer.
  act(() => {
    hold('1243');
    store.dispatch(exchangeOrderActions.orderCompleted());
  });
  await waitFor(() => expect(form.current?.balance).toBe('1243'));
  act(() => form.current?.takeMax());
  expect(form.current?.amount).toBe('1243');
});

test('"Max" is all of one coin, and not of the next one', async () => {
  await prepareSigning();
  // Both coins share one address, so only the coin type tells their balances apart.
  for (const [coinType, balance] of [
    [KAS, '500'],
    [LTC, '3'],
  ] as const) {
    getWalletRepository().createWallets('QDU1', [newTestWallet(coinType, [ADDRESS])]);
    getWalletRepository().updateBalances('QDU1', [{ coinType, balances: [{ address: ADDRESS, balance }] }]);
  }
  const form: Handle = {};
  const { rerender } = renderInApp(<Form form={form} />);
  await waitFor(() => expect(form.current?.balance).toBe('500'));
  act(() => form.current?.takeMax());
  expect(form.current?.amount).toBe('500');
  // The same component stays mounted, so its state outlives the coin change. The 500 was taken as
  // "Max" and is therefore cleared.
  rerender(<Form form={form} pay={LTC} />);
  await waitFor(() => expect(form.current?.balance).toBe('3'));
  expect(form.current?.amount).toBe('');

  // A typed amount is a wish of its own, so it survives the change back to the first coin.
  act(() => form.current?.setAmount('0.5'));
  rerender(<Form form={form} />);
  await waitFor(() => expect(form.current?.balance).toBe('500'));
  expect(form.current?.amount).toBe('0.5');
});

test('an order that goes to a friend takes his address along', async () => {
  await prepareSigning();
  const [own, friend] = [`0x${'a'.repeat(40)}`, `0x${'b'.repeat(40)}`];
  getWalletRepository().createWallets('QDU1', [newTestWallet(ETH, [own])]);
  const form: Handle = {};
  renderInApp(<Form form={form} />);
  await waitFor(() => expect(form.current?.receiver.address).toBe(own));
  // The last call has the props of the newest render, and so the current callback.
  act(() => editor.mock.lastCall?.[0].onApply({ address: friend }));
  expect(form.current?.receiver.address).toBe(friend);
  // Completing the order makes the form forget the other address, so the next swap goes to the own
  // one again.
  act(() => void store.dispatch(exchangeOrderActions.orderCompleted()));
  await waitFor(() => expect(form.current?.receiver.address).toBe(own));
});

test('an offer that loses nearly everything is told on the form, and an honest one isn’t', async () => {
  await prepareSigning();
  getWalletRepository().createWallets('QDU1', [newTestWallet(KAS, [ADDRESS])]);
  getWalletRepository().updateBalances('QDU1', [
    { coinType: KAS, balances: [{ address: ADDRESS, balance: '9000' }] },
  ]);
  // A loss is judged by comparing the worth of both sides, so both coins need a price. They are
  // taken from the simulated market.
  getCoinPriceRepository().createOrUpdateCoinPrices(
    [KAS, ETH].map(coinType => ({
      coinType,
      exchangeRate: marketOf(getSymbol(coinType)).priceUsd,
      usdRateStatus: UsdRateStatus.HaveData,
      assetTags: [],
    })),
  );
  const form: Handle = {};
  renderInApp(<Form form={form} />);
  act(() => form.current?.setAmount('5000'));
  // Without an offer there would be no warning either, so the check below means something only
  // once a quote is there.
  await waitFor(() => expect(form.current?.offers.quote).toBeTruthy());
  expect(form.current?.step.note).toBeUndefined();
  noteLoss({ chain: 'KAS', address: ADDRESS, fall: 99 });
  // A new amount asks for a new offer, which is made after the loss was noted. Both amounts stay
  // below the balance of 9000, and an offer that brings 90% or less of what it takes is warned of.
  act(() => form.current?.setAmount('6000'));
  await waitFor(() => expect(form.current?.step.note).toMatch(/much less than you give/));
});
