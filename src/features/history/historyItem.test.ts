/*
 * Pins down how an entry of the history is worded: its title, amount, colour, counterparty, status
 * and day, and the rows of its detail page. Most tests spread a small change over one common entry
 * and pass it through the mapper or toDetailRows. What is known beyond the entry comes either as
 * an argument (contacts, orders, stakes) or from the shared stores of deeds, signed payments and
 * token accounts. Those stores aren't emptied between the tests, so tests that note something use
 * transaction ids of their own.
 */
import { expect, test, vi } from 'vitest';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { buildAdaTokenCoinType } from '@/coins/tokenId';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import { type HistoryEntity, HistoryTransactionType } from '@/database/transactions/historyEntity';
import { txDeeds } from '@/services/history/txDeeds';
import { signedPayments } from '@/services/payments/signedPayments';
import { rememberTokenAccount } from '@/services/wallets/solanaTokenAccounts';
import type { ExchangeOrder } from '@/state/exchangeOrder';
import { i18n } from '@/ui/i18n/i18n';
import { toDetailRows } from './detail/detailRows';
import { type KnownFacts, toDayText, UiHistoryItemMapper, withoutEmptyCalls } from './historyItem';

const MAYA = '0x8ca973642ee848bbd85ab25327ce39118f60d0b5';
const OWN = '0xc3db25704e86ae983b99c7c20b19003594dc748f';

/**
 * A confirmed payment of 0.25 ETH from the own address to Maya. A case replaces whole fields of
 * it: a new amountInfo has to bring its symbol along.
 */
const entry: HistoryEntity = {
  coinType: CoinType.ETH,
  feeInfo: { amount: '0.001', symbol: 'ETH' },
  amountInfo: { amount: '0.25', symbol: 'ETH' },
  senders: [OWN],
  receivers: [MAYA],
  transactionType: HistoryTransactionType.SEND,
  txId: '0x1',
  explorerUrl: '',
  confirmations: 3,
  timestamp: '1700000000',
  userAddress: OWN,
};

const { SEND, RECEIVE, SMART_CONTRACT } = HistoryTransactionType;

// Expected are the title, the amount, its colour and the counterparty. A failed payment keeps its
// title but loses its sign, as nothing has left the wallet. The plain contract call shows the
// address although a contact has it, while the entry of an unknown kind only borrows the title of
// such a call and still names Maya.
test.each<[string, Partial<HistoryEntity>, string[]]>([
  ['sent', {}, ['Sent', '− 0.25 ETH', 'text1', 'To Maya']],
  ['on its way', { confirmations: 0 }, ['Sending', '− 0.25 ETH', 'text1', 'To Maya']],
  [
    'of an amount that nobody tells',
    { amountInfo: { amount: '', symbol: 'ETH' } },
    ['Sent', '– ETH', 'text3', 'To Maya'],
  ],
  ['failed: nothing moved', { errorMessage: 'reverted' }, ['Sent', '0.25 ETH', 'text3', 'To Maya']],
  [
    'received from nobody known',
    { transactionType: RECEIVE, senders: [OWN], receivers: [MAYA] },
    ['Received', '+ 0.25 ETH', 'success', 'From 0xC3db25…dC748F'],
  ],
  [
    'a call without an amount',
    { transactionType: SMART_CONTRACT, amountInfo: { amount: '0', symbol: 'ETH' } },
    ['Smart contract', '', 'text3', 'To 0x8CA973…60d0B5'],
  ],
  [
    'of a kind that older releases knew',
    { transactionType: 'swap' as HistoryTransactionType },
    ['Smart contract', '− 0.25 ETH', 'text1', 'To Maya'],
  ],
])('an entry that was %s', (_, change, texts) => {
  // The contact is written in capitals and the entry in small letters, so the name is only found
  // if case is ignored. The prefix is put back to 0x because toUpperCase changes it, too.
  const contacts = [
    { id: '1', coinType: CoinType.ETH, address: MAYA.toUpperCase().replace('0X', '0x'), label: 'Maya' },
  ];
  const item = UiHistoryItemMapper.mapUiHistoryItem({ ...entry, ...change }, { contacts });
  expect([item.transactionTypeText, item.amountText, item.amountColor, item.counterpartyText]).toEqual(texts);
});

// Covers which receivers are listed. For a received payment it is the own address if it is among
// them; for a sent one, the own address is left out as change, unless it is the only receiver. If
// the own address isn't listed at all, the receivers stay as they are.
test.each<[string, Partial<HistoryEntity>, string[]]>([
  [
    'an exchange that pays others, too: only the own address is named, nobody copies a stranger’s',
    { transactionType: RECEIVE, senders: ['0xe'], receivers: [MAYA, OWN.toUpperCase().replace('0X', '0x')] },
    [OWN],
  ],
  ['a payment with change: only who was paid is named', { receivers: [OWN, MAYA] }, [MAYA]],
  ['a payment to oneself', { receivers: [OWN] }, [OWN]],
  ['a payment that doesn’t list the own address', { transactionType: RECEIVE, receivers: [MAYA] }, [MAYA]],
])('%s', (_, change, named) => {
  const rows = toDetailRows({ ...entry, ...change }, {}, '').flat();
  // Picks the receivers by the title of their rows, as senders and the hash are addresses as well.
  const shown = rows.flatMap(({ title, content }) => (title === i18n.t('to_address') ? content : []));
  expect(shown.map(address => address.toLowerCase())).toEqual(named);
});

const { RECEIVE_NFT, SEND_NFT } = HistoryTransactionType;
/**
 * The coin type of a token whose id starts with 56 times a or b. The shortened form expected below
 * is made of its first six and last four characters.
 */
const STRANGERS = buildAdaTokenCoinType(`${'ab'.repeat(28)}414441`);

// A name is only replaced on collectibles that arrive; the same name stays when they are sent. A
// token that bears the symbol of a coin keeps it but gets a part of its id added, and a token with
// a name of its own needs no such addition.
test.each<[string, Partial<HistoryEntity>, string]>([
  ['500 worthless collectibles called USDT', { transactionType: RECEIVE_NFT }, '+ 500 NFT'],
  ['one’s own, which leave', { transactionType: SEND_NFT }, '− 500 Free USDT'],
  [
    'a stranger’s token that calls itself like a coin',
    { coinType: STRANGERS, transactionType: RECEIVE, amountInfo: { amount: '500', symbol: 'ADA' } },
    '+ 500 ADA (ababab…4441)',
  ],
  [
    'a stranger’s token with a name of its own',
    { coinType: STRANGERS, transactionType: RECEIVE, amountInfo: { amount: '500', symbol: 'PUNKY' } },
    '+ 500 PUNKY',
  ],
])('nobody takes it for money: %s', (_, change, text) => {
  const entity = { ...entry, amountInfo: { amount: '500', symbol: 'Free USDT' }, ...change };
  const { amountText } = UiHistoryItemMapper.mapUiHistoryItem(entity);
  // Replaces the narrow, thin and ordinary no-break spaces of the formatted amount, so that the
  // expected texts can be typed with plain ones.
  expect(amountText.replaceAll(/[\u202f\u2009\u00a0]/g, ' ')).toBe(text);
});

// The first column is the name that all of a row's collectibles are given; empty means that each
// keeps its own. The first two rows hold symbols and names of money, also written with accents,
// look-alike letters or gaps. The last row guards against doing too much: foreign scripts stay,
// and so do longer names that merely contain a coin's, so “Ether” is replaced but “Ether Rock”
// isn't.
test.each([
  ['NFT', ['ÚṢDT', 'U̲S̲D̲T̲', 'USĐŦ', 'ꓴꓢꓓꓔ', 'ᴜꜱᴅᴛ', 'ՏՕԼ', 'U S D T', 'USD', '€', 'Bitcoin', 'Tether USD']],
  ['NFT', ['TRY', '$5,000', 'PYUSD', 'USDT2', 'Ether', 'Tether']],
  [
    '',
    ['Bitcoin Puppets', '京都の猫', 'Ünlü', 'Котики', 'Łódź', '고양이', 'Azərbaycan', 'Արարատ', 'Ether Rock'],
  ],
])('collectibles whose name looks like that of money aren’t money either: %s', (shown, names) => {
  const texts = names.map(symbol => {
    const entity = { ...entry, transactionType: RECEIVE_NFT, amountInfo: { amount: '500', symbol } };
    // Cuts off the first six characters. The special spaces have a length of one as well, so they
    // needn't be replaced first.
    return UiHistoryItemMapper.mapUiHistoryItem(entity).amountText.slice('+ 500 '.length);
  });
  expect(texts).toEqual(shown ? names.map(() => shown) : names);
});

// Both contacts match by address, and the one for ETH comes first in the list. The second case
// thus shows that the coin type decides, not the order.
test.each([
  [CoinType.ETH, 'To Anna'],
  [CoinType.FLR, 'To Anna, Flare'],
])('of two names at one address, that for the network’s keys counts: %s', (coinType, text) => {
  const contacts = [
    { id: '1', coinType: CoinType.ETH, address: MAYA, label: 'Anna' },
    { id: '2', coinType: CoinType.FLR, address: MAYA, label: 'Anna, Flare' },
  ];
  const item = UiHistoryItemMapper.mapUiHistoryItem({ ...entry, coinType }, { contacts });
  expect(item.counterpartyText).toBe(text);
});

test('a contract call is named by its purpose, with the amount that the contract moved', () => {
  // Keeps only the first word of the counterparty, as just its direction matters here. An empty
  // amount leaves two spaces in a row in the result.
  const read = (txId: string) => {
    const call = {
      ...entry,
      txId,
      transactionType: SMART_CONTRACT,
      amountInfo: { amount: '0', symbol: 'ETH' },
    };
    const { transactionTypeText, amountText, counterpartyText } = UiHistoryItemMapper.mapUiHistoryItem(call);
    return `${transactionTypeText} ${amountText} ${counterpartyText.split(' ')[0]}`.replaceAll('\u202f', ' ');
  };
  // Direction 1 turns the call into an incoming one: plus sign and “From”, although the entry
  // itself has an amount of 0 and the own address as sender. The second deed has no amount, so
  // only the title changes, and nothing is noted for 0x4.
  txDeeds.note({ txId: '0x2', deed: 'withdraw', amount: { value: '0.2', symbol: 'ETH', direction: 1 } });
  txDeeds.note({ txId: '0x3', deed: 'allow' });
  expect(['0x2', '0x3', '0x4'].map(read)).toEqual([
    'Withdrawal + 0.2 ETH From',
    'Approval  To',
    'Smart contract  To',
  ]);
});

// One transaction can have entries of several coins. The deed names 20 USDC, so only the entry in
// USDC gets its title; 20 DAI in the same transaction are merely received.
test.each([
  ['USDC', 'Withdrawal'],
  ['DAI', 'Received'],
])('what comes back from where it was lent is a withdrawal of that coin: %s', (symbol, title) => {
  txDeeds.note({ txId: '0x9', deed: 'withdraw', amount: { value: '20', symbol: 'USDC', direction: 1 } });
  const amountInfo = { amount: '20', symbol };
  const change = { txId: '0x9', transactionType: RECEIVE, amountInfo };
  expect(UiHistoryItemMapper.mapUiHistoryItem({ ...entry, ...change }).transactionTypeText).toBe(title);
});

// The deed is the same in both cases. Only the direction of the entry decides whether its title is
// used.
test.each([
  [SEND, 'Network fee'],
  // The service gives back what it found no energy for.
  [RECEIVE, 'Received'],
])('a payment for rented energy is named like on the form: %s is “%s”', (transactionType, title) => {
  txDeeds.note({ txId: '0xa', deed: 'energy' });
  const payment = { ...entry, txId: '0xa', transactionType };
  expect(UiHistoryItemMapper.mapUiHistoryItem(payment).transactionTypeText).toBe(title);
});

/**
 * Each coin with one account written in two ways: as it was entered, and as the history lists it.
 * Comparing the two as strings would find no match.
 */
const FORMS: [name: string, coinType: CoinType, address: string, listed: string][] = [
  [
    'TON',
    CoinType.TON,
    'EQBIhPuWmjT7fP-VomuTWseE8JNWv2q7QYfsVQ1IZwnMk8wL',
    'UQBIhPuWmjT7fP-VomuTWseE8JNWv2q7QYfsVQ1IZwnMk5HO',
  ],
  [
    'Bitcoin Cash',
    CoinType.BCH,
    '1BpEi6DfDAUFd7GtittLSdBeYJvcoaVggu',
    'bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a',
  ],
  [
    'Polkadot',
    CoinType.DOT,
    '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY',
    '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5',
  ],
];

test.each(FORMS)(
  'a contact on %s has its name in each form of its address',
  (_, coinType, address, receiver) => {
    // The contact has the first form and the entry the second, so the name is only found if both
    // are brought to a common one.
    const contacts = [{ id: '1', coinType, address, label: 'Maya' }];
    const item = UiHistoryItemMapper.mapUiHistoryItem(
      { ...entry, coinType, receivers: [receiver] },
      { contacts },
    );
    expect(item.counterpartyText).toBe('To Maya');
  },
);

test.each(FORMS)(
  'an address on %s has the form in which it was paid, and an own one that of all other pages',
  (_, coinType, address, listed) => {
    // The coin type serves as the txId, which gives each case its own signed payment.
    signedPayments.add({ txId: coinType, mainCoinType: coinType, fromAddress: OWN, recipient: address });
    // Tells which of the two forms appear among all rows. The change replaces the default
    // completely, so the case of a returning payment has to name its senders itself.
    const read = (known: KnownFacts, change: Partial<HistoryEntity> = { receivers: [listed] }) => {
      const shown = toDetailRows({ ...entry, coinType, txId: coinType, ...change }, known, '')
        .flat()
        .map(({ content }) => content);
      // Would return both forms if both were shown. An expected list of one therefore also proves
      // that the other is absent.
      return [address, listed].filter(one => shown.includes(one));
    };
    expect(read({})).toEqual([address]);
    // And what comes back from there.
    expect(read({}, { txId: 'back', transactionType: RECEIVE, senders: [listed] })).toEqual([address]);
    // An address known as the user's own keeps the listed form, even though a payment to the other
    // form was signed.
    expect(read({ own: [{ address: listed, label: 'Mine' }] })).toEqual([listed]);
  },
);

/**
 * The casts allow orders and stakes that have just the fields these cases need.
 */
const order = { fromCurrency: { symbol: 'ETH' }, toCurrency: { symbol: 'BTC' } } as ExchangeOrder;
const unnamed = { ...order, toCurrency: { symbol: '' } } as ExchangeOrder;
/**
 * The first stake names the receiver of the common entry as its account. The second has no account
 * at all, which must not match anything.
 */
const stakes = [{ extra: { stakeAccount: MAYA } }, {}] as UserDelegation[];

// Facts are given as an argument, as for payments that this phone hasn't made itself. An order
// changes the title and status of what is sent, not of what is received, and without both symbols
// the address is shown in place of the pair. With only the stake that has no account, the payment
// is an ordinary one.
test.each([
  ['sent for a swap', SEND, { order }, 'Swap: ETH → BTC: Paid'],
  ['sent for a swap without a symbol', SEND, { order: unnamed }, 'Swap: To 0x8CA973…60d0B5: Paid'],
  ['received for a swap', RECEIVE, { order }, 'Received: From 0xC3db25…dC748F: Complete'],
  ['staked', SEND, { stakes }, 'Staking: To 0x8CA973…60d0B5: Complete'],
  ['sent', SEND, { stakes: stakes.slice(1) }, 'Sent: To 0x8CA973…60d0B5: Complete'],
])('what another phone has %s is called so', (_, transactionType, known, text) => {
  // No deed is noted for 0x8, so the title can only come from the known facts.
  const item = UiHistoryItemMapper.mapUiHistoryItem({ ...entry, txId: '0x8', transactionType }, known);
  expect([item.transactionTypeText, item.counterpartyText, item.transactionStatusText].join(': ')).toBe(text);
});

// Both received entries carry the same fee. It is shown for 0x7 alone, because the deed proves
// that this wallet has made the transaction.
test.each([
  ['a payment that was sent', '0x1', SEND, true],
  ['a payment that was received', '0x6', RECEIVE, false],
  ['a reward that was claimed', '0x7', RECEIVE, true],
])('the details of %s have a fee only if this wallet has paid it', (_, txId, transactionType, hasFee) => {
  txDeeds.note({ txId: '0x7', deed: 'claim' });
  const rows = toDetailRows({ ...entry, txId, transactionType }, {}, '').flat();
  expect(rows.some(({ content }) => content === '0.001 ETH')).toBe(hasFee);
});

// Direction 0 marks an amount that leaves. Unstaking still shows neither sign nor receiver, while
// a withdrawal shows both.
test.each([
  ['an unstaked amount isn’t shown as sent to somebody', 'unstake', ['', '']],
  ['the shares that a vault takes for a later payment are', 'withdraw', ['− ', 'To 0x8CA973…60d0B5']],
] as const)('%s', (_, deed, texts) => {
  // Both cases note their deed under the same id, so the later one has to take the place of the
  // earlier.
  txDeeds.note({ txId: '0x5', deed, amount: { value: '7', symbol: 'USDC', direction: 0 } });
  const item = UiHistoryItemMapper.mapUiHistoryItem({ ...entry, txId: '0x5' });
  expect([item.sign, item.counterpartyText]).toEqual(texts);
});

// Three entries go in and two come out. The empty call of transaction 1 is dropped because a
// payment with the same id stands beside it. The one of transaction 2 stays, as it is the only
// trace of that transaction.
test('a token payment is one row, separate from that of its coin', () => {
  const empty = { transactionType: SMART_CONTRACT, amountInfo: { amount: '0', symbol: 'TRX' } };
  const payment = { ...entry, txId: '1' };
  const stake = { ...entry, ...empty, txId: '2' };
  expect(withoutEmptyCalls([{ ...payment, ...empty }, payment, stake])).toEqual([payment, stake]);
});

test('a token received on Solana shows the sender’s address, not that of its token account', () => {
  const USDC = getTokenType(CoinType.SOL, 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v');
  const owner = 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk';
  const account = '5N3f1tj9v1vc5TUZ8S7mCAnVmjVKrfnzXWhxLaxyZAgt';
  const received = { ...entry, coinType: USDC, transactionType: RECEIVE, senders: [account] };
  // A function, because the same entry is read twice: before the owner of the token account is
  // known and after. The second reading must not repeat the first.
  const read = () => UiHistoryItemMapper.mapUiHistoryItem(received).counterpartyText;
  expect(read()).toBe('From 5N3f1tj9…xyZAgt');
  rememberTokenAccount(USDC, owner, account);
  expect(read()).toBe('From HAgk14Jp…3DKpqk');
});

test('recent days have names', () => {
  // Months count from 0, so 2 is March. Noon makes the hours easy to follow: 11 hours earlier it
  // is 01:00 of the same day, 13 hours earlier 23:00 of the day before, and 37 hours earlier 23:00
  // of the day before that. 1500 hours reach into the previous year, which is why a year is shown.
  const noon = new Date(2026, 2, 1, 12).getTime();
  // Timestamps of entries are strings in seconds, whereas the current time is in milliseconds.
  const at = (hoursAgo: number) => toDayText(String(noon / 1000 - hoursAgo * 3600), noon);
  expect([at(11), at(13), at(37), at(1500)]).toEqual([
    'Today',
    'Yesterday',
    '27 February',
    '29 December 2025',
  ]);
});

// The day before has only 23 hours. At 00:30, one hour back is 23:30 yesterday, but 24 hours back
// is already 23:30 two days ago. Subtracting 24 hours from now would therefore skip yesterday.
test('yesterday is recognised after the clocks have gone forward', () => {
  // Set before any date is made here, as the change of clocks depends on the time zone.
  vi.stubEnv('TZ', 'Europe/Berlin');
  const early = new Date(2026, 2, 30, 0, 30).getTime();
  const at = (hoursAgo: number) => toDayText(String(early / 1000 - hoursAgo * 3600), early);
  expect([at(1), at(24)]).toEqual(['Yesterday', '28 March']);
  vi.unstubAllEnvs();
});
