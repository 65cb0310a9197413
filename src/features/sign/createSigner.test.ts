/*
 * Checks which card signs for an address when several cards are stored and one of them is open.
 * Three onboarded cards are written to a real database once, and each case then switches the open
 * card and asks for a signer. The cases share that database and store, so each has to set the open
 * card itself.
 */
import { beforeAll, expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { createSigner } from './createSigner';

const [UVO, RO, PHONE] = ['QDU0000001', 'QDR0000001', 'SW1'];
const address = (digit: string) => `0x${digit.repeat(40)}`;
/** The phone and the Ro card share a recovery phrase. */
const OWNERS = { [address('a')]: [UVO], [address('b')]: [RO, PHONE] };

beforeAll(async () => {
  await prepareDatabase();
  for (const cardId of [UVO, RO, PHONE]) {
    getCardRepository().create(cardId);
    getCardRepository().markAsOnboarded(cardId, true);
    // The phone gets only the address of b's, and so does the Ro card; the other card gets that of
    // a's.
    const own = Object.keys(OWNERS).filter(one => OWNERS[one]?.includes(cardId));
    getWalletRepository().createWallets(cardId, [
      {
        coinType: CoinType.ETH,
        coinName: 'Ethereum',
        symbol: 'ETH',
        decimals: 18,
        enabled: true,
        extendedKey: '',
        explorerUrl: '',
        addresses: own.map((one, index) =>
          AddressEntityFactory.createAddressEntity(CoinType.ETH, index, one),
        ),
      },
    ]);
  }
});

// The columns are the title, the digit of the address, the open card and the card that has to
// sign. Address c has no owner.
test.each([
  ['its own address', 'a', UVO, UVO],
  ['another wallet’s address', 'a', PHONE, UVO],
  ['an address that it shares', 'b', PHONE, PHONE],
  ['an address that it shares', 'b', RO, RO],
  ['an address that isn’t stored', 'c', RO, RO],
])('for %s (%s) while %s is open, %s signs', (_, digit, opened, signer) => {
  getStore().dispatch(currentCardActions.cardSwitched(opened));
  const rawData = { coinType: CoinType.ETH, fromAddress: address(digit), toAddress: '', amount: '1' };
  expect(createSigner(CoinType.ETH, rawData).cardId).toBe(signer);
});
