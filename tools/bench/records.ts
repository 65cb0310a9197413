/** The wallet of a busy user after years, for measuring what must stay fast with it. */
import type { Realm } from '@/database/realm';
import { type RealmAddress, RealmCard, RealmTransaction, RealmWallet } from '@/database/records';

/**
 * The first three multiply: 2 cards with 100 wallets of 10 addresses make 2000 addresses.
 * `transactions` is the total, not a number per wallet.
 */
export interface Amounts {
  cards: number;
  walletsPerCard: number;
  addressesPerWallet: number;
  transactions: number;
}

export const cardIdOf = (card: number) => `QDU${card}`;
/**
 * Card 2 and wallet 5 give 2005, which is 7d5 in hexadecimal, padded to 24 digits. The ids are
 * unique as long as a card has at most 1000 wallets: wallet 1000 of card 0 would get the id of
 * wallet 0 of card 1.
 */
export const walletIdOf = (card: number, wallet: number) =>
  (card * 1000 + wallet).toString(16).padStart(24, '0');

export function fillRealm(
  realm: Realm,
  { cards, walletsPerCard, addressesPerWallet, transactions }: Amounts,
): void {
  realm.write(() => {
    for (let card = 0; card < cards; card++) {
      realm.table(RealmCard).create({ cardId: cardIdOf(card), onboarded: true, onboardedAt: new Date(card) });
      for (let wallet = 0; wallet < walletsPerCard; wallet++) {
        // The coin depends on the wallet's number alone, so each card holds the same tokens.
        realm.table(RealmWallet).create({
          _id: walletIdOf(card, wallet),
          cardId: cardIdOf(card),
          coinType: `C2:0x${wallet.toString(16).padStart(40, '0')}`,
          coinName: `Token ${wallet}`,
          symbol: `T${wallet}`,
          decimals: 18,
          enabled: true,
          addresses: Array.from({ length: addressesPerWallet }, (_, index) =>
            createAddress(card, wallet, index),
          ),
        });
      }
    }
    for (let index = 0; index < transactions; index++) {
      realm.table(RealmTransaction).create(createTransaction(index));
    }
  });
}

function createAddress(card: number, wallet: number, index: number): RealmAddress {
  // One digit for the card, four for the wallet and 35 for the index make the 40 digits of an
  // address. This holds for cards 0 to 9.
  const address = `0x${card}${wallet.toString(16).padStart(4, '0')}${index.toString(16).padStart(35, '0')}`;
  return {
    index,
    address,
    label: `${index + 1}`,
    keyId: null,
    balance: '1.25',
    hidden: false,
    payload: null,
  };
}

function createTransaction(index: number) {
  // The payments go round 300 addresses: number 301 belongs to address 1 again. These equal the
  // addresses that `createAddress` gives the first wallet of card 0, as far as that wallet has so
  // many.
  const userAddress = `0x${(index % 300).toString(16).padStart(40, '0')}`;
  const txId = `0x${index.toString(16).padStart(64, '0')}`;
  // A higher index is a later payment, by one minute each: number 60 comes an hour after the
  // first.
  return {
    compositeKey: `3c-${userAddress}-${txId}-send`,
    coinType: '3C',
    userAddress,
    feeInfo: { amount: '0.00042', symbol: 'ETH' },
    amountInfo: { amount: '0.25', symbol: 'ETH' },
    senders: [userAddress],
    receivers: [userAddress],
    txId,
    txType: 'send',
    explorerUrl: '',
    confirmations: 12,
    updatedAt: new Date(1_700_000_000_000 + index * 60_000),
    createdAt: new Date(1_700_000_000_000 + index * 60_000),
  };
}
