/*
 * Renders a small page around `useCopyOwnAddress` and checks when copying has to wait for a yes.
 * The database is filled once with an onboarded card that lost its pairing and owns one address;
 * each case then presses an address on the page. A case with a warning must show it with the
 * clipboard still untouched, and copies only after the second press.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { setStringAsync } from 'expo-clipboard';
import { Pressable, Text } from 'react-native';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { useCopyOwnAddress } from './useCopyOwnAddress';

vi.mock('expo-clipboard', () => ({ setStringAsync: vi.fn() }));

const CARD = 'QDU0000001';
const LOST = '0x01';

beforeAll(async () => {
  await prepareDatabase();
  getCardRepository().create(CARD);
  // The lost mark alone makes this wallet ask: without a card that has it, `findLostOwner` returns
  // before it looks at any address.
  getCardRepository().markAsOnboarded(CARD, true);
  getWalletRepository().createWallets(CARD, [newTestWallet(CoinType.ETH, [LOST])]);
  getCardRepository().markAsLostPairing(CARD);
});
// Forgets the copies of earlier cases, which would otherwise break the check that nothing is
// copied before the answer.
beforeEach(() => vi.clearAllMocks());

function Page({ coinType, address }: { coinType: CoinType; address: string }) {
  const { copyOwnAddress, question } = useCopyOwnAddress(coinType);
  return (
    <>
      <Pressable onPress={() => copyOwnAddress(address)}>
        <Text>{address}</Text>
      </Pressable>
      {question}
    </>
  );
}

test.each([
  ['at once', CoinType.ETH, '0x02', undefined],
  ['after a question if its wallet is lost', CoinType.ETH, LOST, /this phone can’t use/],
  ['after a question if its network closes soon', CoinType.ICX, 'hx03', /closes for good/],
])('an own address is copied %s', async (_, coinType, address, warning) => {
  // Only `Date` is faked, to 20 December 2026 (months count from 0), as the closing warning
  // depends on the day. Real timeouts keep `findByText` and `waitFor` polling.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 11, 20) });
  renderOnPhone(
    <WithStore>
      <Page coinType={coinType} address={address} />
    </WithStore>,
  );
  fireEvent.click(screen.getByText(address));
  if (warning) {
    await screen.findByText(warning);
    expect(setStringAsync).not.toHaveBeenCalled();
    fireEvent.click(screen.getByRole('button', { name: /copy/i }));
  }
  await waitFor(() => expect(setStringAsync).toHaveBeenCalledWith(address));
  vi.useRealTimers();
});
