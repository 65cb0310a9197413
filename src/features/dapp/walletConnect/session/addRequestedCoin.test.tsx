import { NavigationContainer } from '@react-navigation/native';
import { act } from '@testing-library/react';
import { knownPhrase } from 'simulators/card/prepared';
import { expect, test } from 'vitest';
import { deriveExtendedKeyMapForSoftware } from '@/chains/accounts';
import { AddressDeriver } from '@/chains/addressDeriver';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { RecoverCoinsTokensContainer } from '@/features/coinRecovery/RecoverCoinsTokensContainer';
import { IsGuestContext } from '@/features/guest/guestContext';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { addRequestedCoin, showRequestedCoin } from './addRequestedCoin';

const { BSC, ETH } = CoinType;
const cardId = 'QDM0000001';

test('a coin that a request adds has the address that signs, by which the M card finds its key, and is hidden until then', async () => {
  await prepareDatabase();
  getCardRepository().create(cardId);
  store.dispatch(currentCardActions.cardSwitched(cardId));
  const { [ETH]: extendedKey = '' } = await deriveExtendedKeyMapForSoftware(knownPhrase, [ETH]);
  const addresses = [0, 1, 2].map(index => AddressDeriver.deriveAddress(ETH, extendedKey, index));
  getWalletRepository().createWallets(cardId, [newTestWallet(ETH, addresses, { extendedKey })]);
  renderOnPhone(
    <WithStore>
      <NavigationContainer>
        <IsGuestContext value={{ isGuest: false }}>
          <RecoverCoinsTokensContainer />
        </IsGuestContext>
      </NavigationContainer>
    </WithStore>,
  );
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
  const keys = addresses.map((address, index) => [address, `${BSC}0000000${index}`]);
  await ask(1);
  expect(readKeys()).toEqual(keys.slice(0, 2));
  expect(readCoin()?.enabled).toBe(false);
  // That one was refused, and the next one isn't.
  await ask(1);
  expect(readCoin()?.enabled).toBe(false);
  act(() => showRequestedCoin(requestOf(1)));
  expect(readCoin()?.enabled).toBe(true);
  // The site was given both.
  await ask(2);
  expect(readKeys()).toEqual(keys);
  expect(readCoin()?.enabled).toBe(true);
});
