/*
 * Runs the address picker and its lookup hook against a real store and a prepared database that
 * hold one Ethereum wallet with a visible and a hidden address. The tests share this setup and
 * don't change it, so their order doesn't matter.
 */
import { fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { SelectAddressModal } from './SelectAddressModal';
import { type AddressPickerController, SelectAddressModalContainer } from './SelectAddressModalContainer';
import { useAddressProps } from './useAddressProps';

const OPEN = '0xAb5801a7D398351b8bE11C439e05C5B3259aeC9B';
const HIDDEN = '0x4E9ce36E442e55EcD9025B9a6E0D88485d628A67';

// The order matters: the database must be ready before the wallet is written, and the card is
// switched last, so that its wallet exists when it becomes current.
beforeAll(async () => {
  await prepareDatabase();
  const { createAddressEntity } = AddressEntityFactory;
  getWalletRepository().createWallets('SW1', [
    newTestWallet(CoinType.ETH, [], {
      symbol: 'ETH',
      addresses: [
        createAddressEntity(CoinType.ETH, 0, OPEN, '1.5'),
        createAddressEntity(CoinType.ETH, 1, HIDDEN, '7', true),
      ],
    }),
  ]);
  store.dispatch(currentCardActions.cardSwitched('SW1'));
});

test('the picker lists the visible addresses, and returns the chosen one', async () => {
  const ref: { current: AddressPickerController | undefined } = { current: undefined };
  const setSelectedAddress = vi.fn();
  renderOnPhone(
    <WithStore>
      <SelectAddressModal
        coinType={CoinType.ETH}
        setSelectedAddress={setSelectedAddress}
        modalControllerRef={ref}
        showFiatBalance={false}
      />
    </WithStore>,
  );
  ref.current?.openModal();
  // This query fails if there is more than one match, so it also proves that the hidden address
  // isn't listed.
  const offered = await screen.findByRole('radio');
  expect(offered.textContent).toContain('Ethereum 1');
  // The amount and its unit are joined by a non-breaking space; an ordinary space wouldn't match.
  expect(offered.textContent).toContain('1.5\u00a0ETH');
  expect(offered.textContent).not.toContain('$');
  fireEvent.click(offered);
  expect(setSelectedAddress).toHaveBeenCalledWith(
    expect.objectContaining({ index: 0, address: OPEN, balance: '1.5' }),
  );
  // The sheet may take a moment to disappear, hence the wait.
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});

test('a coin without a market price has no value, rather than one of zero', async () => {
  const ref: { current: AddressPickerController | undefined } = { current: undefined };
  // Passed to the container directly instead of being read from the database, so that the test can
  // set the price status. The rate of 0 must not turn into an amount.
  const wallet = {
    coinType: CoinType.ETH,
    symbol: 'ETH',
    usdRate: '0',
    usdRateStatus: UsdRateStatus.NotSupported,
    addresses: [AddressEntityFactory.createAddressEntity(CoinType.ETH, 0, OPEN, '1.5')],
  };
  renderOnPhone(
    <WithStore>
      <SelectAddressModalContainer wallet={wallet} setSelectedAddress={() => {}} modalControllerRef={ref} />
    </WithStore>,
  );
  ref.current?.openModal();
  // Neither a currency sign nor a dash as a placeholder may appear.
  expect((await screen.findByRole('radio')).textContent).not.toMatch(/[$–]/);
});

test('a hidden address is found only by its exact spelling', () => {
  // Wrapped in a function because the hook throws while rendering, and the expectation has to
  // catch that.
  const find = (address: string) =>
    renderHook(() => useAddressProps(CoinType.ETH, address), { wrapper: WithStore }).result.current;
  expect(find(HIDDEN)).toMatchObject({ address: HIDDEN, balance: '7', symbol: 'ETH' });
  // The two messages differ: the lower-case spelling still leads to the wallet but to no address
  // in it, while 0x0 leads to no wallet at all.
  expect(() => find(HIDDEN.toLowerCase())).toThrow('useAddressProps >>> address entity not found');
  expect(() => find('0x0')).toThrow('useAddressProps >>> wallet entity not found');
});
