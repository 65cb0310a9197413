/*
 * Tests how a dApp's request adds a coin that the wallet lacks, against a real database and store.
 * Each test opens a wallet with its own card, creates its first coin with addresses from
 * Ethereum's key, and calls addRequestedCoin as a request would. It then reads the repository to
 * see which addresses were added and whether the coin is enabled. The first test covers a hidden
 * coin that is shown later, the second a custom network with the same chain ID.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import { knownPhrase } from 'simulators/card/prepared';
import { beforeAll, expect, test } from 'vitest';
import { deriveExtendedKeyMapForSoftware } from '@/chains/accounts';
import { AddressDeriver } from '@/chains/addressDeriver';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { RecoverCoinsTokensContainer } from '@/features/coinRecovery/RecoverCoinsTokensContainer';
import { IsGuestContext } from '@/features/guest/guestContext';
import { prepareDatabase } from '@/platform/database';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { showAgain } from '@/services/wallets/showAgain';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { addRequestedCoin } from './addRequestedCoin';

const { BASE, BSC, ETH } = CoinType;

beforeAll(prepareDatabase);

/** With its current card, and Ethereum's key. */
async function openWallet(cardId: string): Promise<string> {
  // The card must exist and be the current one before the container renders. The container is
  // there because addRequestedCoin adds coins through the coin recovery feature.
  getCardRepository().create(cardId);
  store.dispatch(currentCardActions.cardSwitched(cardId));
  renderOnPhone(
    <WithStore>
      <NavigationContainer>
        <IsGuestContext value={{ isGuest: false }}>
          <RecoverCoinsTokensContainer />
        </IsGuestContext>
      </NavigationContainer>
    </WithStore>,
  );
  const { [ETH]: extendedKey = '' } = await deriveExtendedKeyMapForSoftware(knownPhrase, [ETH]);
  return extendedKey;
}

test('a coin that a request adds has the address that signs, by which the M card finds its key, and is hidden until then', async () => {
  const cardId = 'QDM0000001';
  const extendedKey = await openWallet(cardId);
  const addresses = [0, 1, 2].map(index => AddressDeriver.deriveAddress(ETH, extendedKey, index));
  // The wallet starts with Ethereum alone, at indexes 0 to 2. BSC is an EVM chain too, so the same
  // addresses are expected there.
  getWalletRepository().createWallets(cardId, [newTestWallet(ETH, addresses, { extendedKey })]);
  const requestOf = (index: number) => ({
    coinType: BSC,
    fromAddress: addresses[index] ?? '',
    toAddress: '',
    amount: '0',
    index,
  });
  const ask = (index: number) => act(() => addRequestedCoin(requestOf(index)));
  const readCoin = () => getWalletRepository().findOneByFilter({ cardId, coinType: BSC });
  const readKeys = () => readCoin()?.addresses.map(({ address, keyId }) => [address, keyId]);
  // The expected key ID is the coin type followed by the index in eight digits, such as 00000001
  // for index 1.
  const keys = addresses.map((address, index) => [address, `${BSC}0000000${index}`]);
  // Asking for index 1 also adds index 0, since the addresses up to the requested one are filled
  // in without gaps. So two of the three are expected.
  await ask(1);
  expect(readKeys()).toEqual(keys.slice(0, 2));
  expect(readCoin()?.enabled).toBe(false);
  // That one was refused, and the next one isn't.
  await ask(1);
  expect(readCoin()?.enabled).toBe(false);
  // From here on the coin is in sight, so the next request must add its address without hiding the
  // coin again.
  act(() => showAgain(cardId, [BSC]));
  expect(readCoin()?.enabled).toBe(true);
  // The site was given both.
  await ask(2);
  expect(readKeys()).toEqual(keys);
  expect(readCoin()?.enabled).toBe(true);
});

test('a network of the user’s own that a request replaces by the official one stays in sight, with its money', async () => {
  const cardId = 'QDU0000001';
  const extendedKey = await openWallet(cardId);
  // The custom coin type holds chain ID 8453, which is also Base's. By this match addRequestedCoin
  // sees that the network was already in sight.
  const own = 'CustomEvm=8453';
  getCustomEvmService().createMultiple([
    { chainId: 8453, name: 'Own', symbol: 'O', rpcUrl: 'https://node.example' },
  ]);
  const fromAddress = AddressDeriver.deriveAddress(ETH, extendedKey, 0);
  getWalletRepository().createWallets(cardId, [newTestWallet(own, [fromAddress], { extendedKey })]);
  // Not awaited yet, because the promise waits for a dialog that the next line confirms. Awaiting
  // it here would block the test.
  const added = addRequestedCoin({ coinType: BASE, fromAddress, toAddress: '', amount: '0' });
  fireEvent.click(await screen.findByText('Got it'));
  await act(() => added);
  const coins = getWalletRepository().queryWalletsByFilter({ cardId });
  // One entry is left: Base has taken the place of the custom network and is enabled.
  expect(coins.map(({ coinType, enabled }) => [coinType, enabled])).toEqual([[BASE, true]]);
});
