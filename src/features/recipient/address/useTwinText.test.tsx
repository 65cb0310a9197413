/*
 * Checks the hook's warning text with a test database, the app's store and the list of signed
 * payments. A wallet, its card and two signed payments are set up once and shared by all cases,
 * while history and contact are cleared before each. Every row of the table then writes its
 * payments, saves a contact if it names one, and renders the hook for the address that is paid
 * now. The result must name the address or person that was copied, or be undefined where no
 * warning is due.
 */
import { renderHook } from '@testing-library/react';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { type HistoryEntity, HistoryTransactionType } from '@/database/transactions/historyEntity';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { signedPayments } from '@/services/payments/signedPayments';
import { addressBookActions } from '@/state/addressBook';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { useTwinText } from './useTwinText';

/**
 * These types decide what counts as a payment: the cases expect that RECEIVE and SEND_NFT entries
 * never make an address known.
 */
const { SEND, RECEIVE, SEND_NFT, SMART_CONTRACT } = HistoryTransactionType;

/**
 * FRIEND and THIEF share "0xab" and "ec9b" once case is ignored, four characters at each end,
 * which is just enough to be alike. Everything between differs.
 */
const FRIEND = '0xAb5801a7D398351b8bE11C439e05C5B3259aeC9B';
/**
 * What the warning shows for FRIEND when no name is known: the checksum form in groups of four.
 * The capitals matter even where the history has the address in small letters.
 */
const IN_GROUPS = '0xAb58 01a7 D398 351b 8bE1 1C43 9e05 C5B3 259a eC9B';
const THIEF = '0xab1f9c0e62d7a4b3885e10f7c2d96b4a031eec9b';
/**
 * OWN and LIKE_OWN share "0x98" and "da94". LIKE_OWN is both paid and saved as a contact in these
 * cases, yet OWN must win because own addresses are searched first.
 */
const OWN = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const LIKE_OWN = '0x98a1b2c3d4e5f60718293a4b5c6d7e8f9012da94';

const BITCOIN = 'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq';
const LIKE_BITCOIN = 'bc1qar0srrr7xkh6gqq643lydnw9re59gtzz5g5mdq';
/**
 * TON and TON_AS_LISTED are one account in two forms, so both their starts and their ends differ.
 * LIKE_TON has the ends of the listed form, whereas LIKE_TON_AS_PAID starts like the listed one
 * and ends in "qB2N" like the paid one.
 */
const TON = 'EQCD39VS5jcptHL8vMjEXrzGaRcCVYto7HUn4bpAOg8xqB2N';
const TON_AS_LISTED = 'UQCD39VS5jcptHL8vMjEXrzGaRcCVYto7HUn4bpAOg8xqEBI';
const LIKE_TON = 'UQCD39VS5jcptHL8_IAAXrzGaRcCVYto7HUn4bpAOg8xqEBI';
const LIKE_TON_AS_PAID = 'UQCD39VS5jcptHL8vMjEXn13ABcCVYto7HUn4bpAOg8xqB2N';
const SOLANA = 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk';
const LIKE_SOLANA = 'HAgk14JpMQLgt6rVgv7cCCCCWFto5Dqxi472uT3DKpqk';
const SOLANA_USDC = getTokenType(CoinType.SOL, 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v');
/**
 * Has nothing in common with SOLANA at its ends. Only the signed payment with the same txId leads
 * from this account to its owner.
 */
const TOKEN_ACCOUNT = '5N3f1tj9v1vc5TUZ8S7mCAnVmjVKrfnzXWhxLaxyZAgt';

beforeAll(async () => {
  await prepareDatabase();
  getCardRepository().create('SW1');
  getCardRepository().markAsOnboarded('SW1', true);
  // OWN is the second address of the wallet, hence the name "Ethereum 2" in the table.
  getWalletRepository().createWallets('SW1', [newTestWallet(CoinType.ETH, [`0x${'1'.repeat(40)}`, OWN])]);
  store.dispatch(currentCardActions.cardSwitched('SW1'));
  // History entries find these recipients by txId. The default ids are "0", "1" and so on, so only
  // entries that ask for "onSolana" or "onTon" are tied to them.
  for (const [txId, mainCoinType, recipient] of [
    ['onSolana', CoinType.SOL, SOLANA],
    ['onTon', CoinType.TON, TON],
  ] as const)
    signedPayments.add({ txId, mainCoinType, fromAddress: 'me', recipient });
});

beforeEach(() => {
  getTransactionRepository().deleteAll();
  // Each contact below has the id 1, so this removes whatever the case before has saved. Otherwise
  // a leftover "Maya" could turn up as the original in a later case.
  store.dispatch(addressBookActions.contactAddressDeleted({ id: '1' }));
});

type Entry = Partial<HistoryEntity>;

const to = (receiver: string, changes: Entry = {}): Entry => ({ receivers: [receiver], ...changes });
/**
 * Neither money received from THIEF nor a collectible or a failed payment sent to him makes him
 * known. If one did, he would be found before the contact "Maya" as the very same address, and the
 * warning would be gone.
 */
const dust = to('me', { senders: [THIEF], transactionType: RECEIVE });
const nft = to(THIEF, { transactionType: SEND_NFT });
const failed = to(THIEF, { errorMessage: 'failure' });
/**
 * Differs from the payment now in three ways: it's in a token, on another network and from another
 * address. FRIEND must still be recognised when THIEF is paid on BSC.
 */
const usdt = to(FRIEND.toLowerCase(), { coinType: CoinType.ETH_USDT, userAddress: 'on another card' });
const toBitcoin = to(BITCOIN, { coinType: CoinType.BTC });
const toTon = to(TON, { coinType: CoinType.TON });
/** The history shows each as it was paid: first in the usual form. */
const toTonTwice = ['before', 'onTon'].map(txId => to(TON_AS_LISTED, { coinType: CoinType.TON, txId }));
/** Any contract can say that its token was sent. */
const inToken = (receiver: string) =>
  to(receiver, { coinType: getTokenType(CoinType.ETH, `0x${'5'.repeat(40)}`), txId: 'in a token' });
/**
 * Both entries share a txId, but none of them shows that the user paid the fee. The collectible is
 * no proof either, so THIEF stays unknown until an entry such as the one below joins them.
 */
const fake = [inToken(THIEF), { ...nft, txId: 'in a token' }];
/** Only who has sent it pays its fee. */
const fee = to('contract', { transactionType: SMART_CONTRACT, txId: 'in a token' });
/** The history doesn't name its owner. */
const toTokenAccount = to(TOKEN_ACCOUNT, { coinType: SOLANA_USDC, txId: 'onSolana' });

/** What was paid, the earliest first; who is paid now, and whom that address only looks like; who was saved as "Maya". */
test.each<[string, Entry[], CoinType, string, string | undefined, string?]>([
  ['a copy of a friend', [to(FRIEND), dust], CoinType.ETH, THIEF, IN_GROUPS],
  ['on another network', [usdt], CoinType.BSC, THIEF, IN_GROUPS],
  ['the friend, after the copy', [to(FRIEND), to(THIEF)], CoinType.ETH, FRIEND, undefined],
  ['the copy once more', [to(FRIEND), to(THIEF)], CoinType.ETH, THIEF, IN_GROUPS],
  ['the friend, with the copy saved', [to(FRIEND)], CoinType.ETH, FRIEND, undefined, THIEF],
  ['the saved copy', [to(FRIEND)], CoinType.ETH, THIEF, IN_GROUPS, THIEF],
  ['a copy of a contact', [dust, nft, failed], CoinType.BSC, THIEF, 'Maya', FRIEND],
  ['a copy that a token claims was paid', fake, CoinType.ETH, THIEF, 'Maya', FRIEND],
  ['the contact whom it copies', fake, CoinType.ETH, FRIEND, undefined, FRIEND],
  ['a copy of who was paid in a token', [inToken(FRIEND), fee], CoinType.ETH, THIEF, IN_GROUPS],
  ['a copy of an own address', [to(LIKE_OWN)], CoinType.BSC, LIKE_OWN, 'Ethereum 2', LIKE_OWN],
  ['the own address', [to(LIKE_OWN)], CoinType.ETH, OWN, undefined, LIKE_OWN],
  ['a friend who was never paid', [dust, nft, failed], CoinType.ETH, FRIEND, undefined],
  ['half a copy', [to(FRIEND)], CoinType.ETH, `${THIEF.slice(0, 10)}${THIEF.slice(-4)}`, undefined],
  ['Bitcoin, from a QR code', [toBitcoin], CoinType.BTC, BITCOIN.toUpperCase(), undefined],
  ['a copy from a QR code', [toBitcoin], CoinType.BTC, LIKE_BITCOIN.toUpperCase(), BITCOIN],
  ['a copy in another form', [toTon], CoinType.TON, LIKE_TON, TON],
  ['a copy of the form that was paid', toTonTwice, CoinType.TON, LIKE_TON_AS_PAID, TON],
  ['a copy of a token’s owner', [toTokenAccount], CoinType.SOL, LIKE_SOLANA, SOLANA],
])('%s', (_, paid, coinType, address, who, maya) => {
  // Each entry starts as a plain ETH payment from "me", and its own fields win because they are
  // spread last. Timestamps follow the order in the row: with FRIEND first and THIEF second, they
  // get 1700000000 and 1700000001, so FRIEND is the earlier one and counts as the original.
  getTransactionRepository().createOrUpdateTxs(
    paid.map((entry, index) => ({
      coinType: CoinType.ETH,
      amountInfo: { amount: '1', symbol: 'ETH' },
      feeInfo: { symbol: 'ETH' },
      senders: ['me'],
      receivers: [],
      transactionType: SEND,
      txId: String(index),
      explorerUrl: '',
      confirmations: 1,
      timestamp: String(1_700_000_000 + index),
      userAddress: 'me',
      ...entry,
    })),
  );
  // Saved for Ethereum even when the case pays on BSC, because a contact serves all EVM networks.
  // The empty address only satisfies the type, as nothing is dispatched without "maya".
  const contact = { id: '1', coinType: CoinType.ETH, address: maya ?? '', label: 'Maya' };
  if (maya) store.dispatch(addressBookActions.contactAddressAdded(contact));
  const { result } = renderHook(() => useTwinText(coinType, address), { wrapper: WithStore });
  // Without blanks and the marks that keep a name's direction.
  const text = result.current?.replace(/[\s\u2066-\u2069]/g, '');
  // Blanks go from both sides, so the groups in IN_GROUPS compare equal whichever kind of space
  // the hook puts between them.
  const expected = `This only looks like an address you know: ${who}.`.replace(/\s/g, '');
  // Without "who" this expects undefined, so a needless warning fails the case as well. Otherwise
  // the sentence may have more text around it.
  expect(text).toEqual(who && expect.stringContaining(expected));
});
