/** The package against simulated cards, and their signatures against ethers. */
import { AbiCoder, keccak256, Transaction, verifyMessage, verifyTypedData } from 'ethers';
import { TOKENTYPE } from 'maker-data/ethereum/tokens.table';
import { knownApp } from 'simulators/card/prepared';
import { describe, expect, test, vi } from 'vitest';
import { openCard } from '../testing';
import ETH from './eth';
import type { EIP1559Transaction, LegacyTransaction } from './transaction';
import { getEIP712TypedDataRawHex, type TypedData } from './typedData';

/** The first Ethereum address of the known phrase. */
const ADDRESS = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
/**
 * The recipient in token calls and also the default `to`. Made-up tokens therefore have it as
 * their contract, and the screen shows it twice.
 */
const OTHER = '0x6Fac4D18c912343BF86fa7049364Dd4E424Ab9C0';
const { appId, appPrivateKey } = knownApp;
const eth = new ETH();

/**
 * The selector, then the encoded arguments without their own "0x".
 */
const transferCall = (units: bigint) =>
  `0xa9059cbb${AbiCoder.defaultAbiCoder().encode(['address', 'uint256'], [OTHER, units]).slice(2)}`;
const usdc = TOKENTYPE.find(({ symbol }) => symbol === 'USDC')?.contractAddress ?? '';

/**
 * The numbers are given as hex text, decimal text, plain numbers and, in the cases below, bigint
 * on the way in through calls, so that each notation gets signed at least once.
 */
const common = { nonce: '0x7', gasLimit: '0x5208', to: OTHER, value: '0' };
const legacy = { ...common, chainId: 1, gasPrice: 20_000_000_000 };
const eip1559 = { ...common, gasTipCap: '1', gasFeeCap: '0x6fc23ac00' };
/**
 * Exactly 8000 characters: 10 for "0x" and the selector, and 2 × 3995 for the rest. That is the
 * limit for one argument; four more characters make the card get the data in segments.
 */
const call = `0x12345678${'ab'.repeat(3995)}`;

type Fields = Partial<LegacyTransaction & EIP1559Transaction>;
/**
 * Title, the fields that replace those of the base transaction, and the lines that a Uvo card
 * should display.
 */
const kinds: [string, Fields, string[]][] = [
  ['a transfer', { value: '1500000000000000000' }, ['1.5 ETH', `to ${OTHER}`]],
  ['a transfer to a token contract', { to: usdc, value: 1 }, ['0.000000000000000001 ETH', expect.anything()]],
  ['a known token', { to: usdc, data: transferCall(2_500_000n) }, ['2.5 USDC', `to ${OTHER}`]],
  [
    'a token that the caller describes',
    { data: transferCall(25n), option: { info: { symbol: 'MINE', decimals: 1 } } },
    ['2.5 MINE', `to ${OTHER}`, `token ${OTHER}`],
  ],
  [
    'a token whose name is too long for a card',
    { data: transferCall(25n), option: { info: { symbol: 'steakUSD₮', decimals: 1 } } },
    ['2.5 steakUS', `to ${OTHER}`, `token ${OTHER}`],
  ],
  [
    'a token whose name a card has no letters for',
    { data: transferCall(25n), option: { info: { symbol: '币安人生', decimals: 1 } } },
    ['2.5 tokens', `to ${OTHER}`, `token ${OTHER}`],
  ],
  [
    'a token that can’t be divided',
    { data: transferCall(25n), option: { info: { symbol: 'WHOLE', decimals: 0 } } },
    ['Contract call', `to ${OTHER}`],
  ],
  ['an unknown token', { data: transferCall(25n) }, ['Contract call', `to ${OTHER}`]],
  [
    'a call with a payment',
    { data: transferCall(25n), value: '0x1' },
    ['Contract call', `to ${OTHER}`, expect.anything()],
  ],
  ['the longest call in one argument', { data: call.slice(0, 8000) }, ['Contract call', `to ${OTHER}`]],
  ['a longer one', { data: `${call}cdef` }, ['Contract call', `to ${OTHER}`]],
  ['a new contract', { to: undefined, data: '0x6001' }, ['New contract']],
];

describe.each(['Uvo', 'Ro'] as const)('a %s card signs', model => {
  test.each(kinds)('%s, in both forms', async (_, fields, lines) => {
    // The index serves as the form: 0 is legacy, 1 is EIP-1559. Doubled, it is the type number
    // that ethers reports, 0 or 2.
    for (const [type, base] of [legacy, eip1559].entries()) {
      const { request, screen, commands } = openCard(model);
      const confirmCB = vi.fn();
      const authorizedCB = vi.fn();
      // Frozen, so that signing fails if it writes to the caller's transaction.
      const transaction = Object.freeze({ ...base, ...fields });
      const data = { ...request, transaction, confirmCB, authorizedCB };
      const signed = type
        ? await eth.signEIP1559Transaction(data as never)
        : await eth.signTransaction(data as never);
      const read = Transaction.from(signed);
      // ethers recovers `from` out of the signature, so a match shows that the right key signed
      // exactly these contents.
      expect(read).toMatchObject({ from: ADDRESS, type: type * 2, chainId: 1n, nonce: 7 });
      // Compared without case, as the contract's address may be written without a checksum. For a
      // new contract, both sides are undefined.
      expect(read.to?.toLowerCase()).toBe(transaction.to?.toLowerCase());
      expect([read.value, read.data]).toEqual([BigInt(transaction.value), fields.data ?? '0x']);
      expect(screen).toEqual(model === 'Uvo' ? lines : []);
      // Both cards report once that they have received everything, but only Uvo has a user's
      // approval to report.
      expect([confirmCB, authorizedCB].map(({ mock }) => mock.calls.length)).toEqual([
        1,
        model === 'Uvo' ? 1 : 0,
      ]);
      expect(commands.includes('EXECUTE_SEGMENT_SCRIPT')).toBe((fields.data?.length ?? 0) > 8000);
    }
  });

  // Only "0x" followed by hex digits is taken as bytes: 0x48656c6c6f is signed as "Hello". "0xyz"
  // and "0XCAFE" are signed as the text they are.
  test.each([
    ['Hällo', 'Hällo'],
    ['0x48656c6c6f', 'Hello'],
    ['0xyz', '0xyz'],
    ['0XCAFE', '0XCAFE'],
  ])('the message %s', async (message, text) => {
    const { request, screen } = openCard(model);
    expect(verifyMessage(text, await eth.signMessage({ ...request, message }))).toBe(ADDRESS);
    expect(screen).toEqual(model === 'Uvo' ? ['Sign message', text] : []);
  });

  test('typed data', async () => {
    const { request } = openCard(model);
    // Some applications write an address with a wrong checksum.
    const swapped = ADDRESS.replace(/[a-f]/gi, letter =>
      letter < 'a' ? letter.toLowerCase() : letter.toUpperCase(),
    );
    // The second address has the case of its letters reversed. It must still be hashed as the same
    // 20 bytes.
    const to = [{ wallet: OTHER }, { wallet: swapped }];
    // 1e18 is above 2^53, but a number holds it exactly, so it must sign the same as the bigint
    // 10n ** 18n.
    const message = { ...typedData.message, to, price: 1e18 };
    const signature = await eth.signTypedData({ ...request, typedData: { ...typedData, message } });
    // ethers adds the domain's type itself and refuses types that the primary one doesn't reach,
    // so both are left out.
    const { EIP712Domain: _, Unused: __, ...types } = typedData.types;
    // Checked against the original message, with its correct checksum and the bigint price. This
    // passes only if both spellings have the same hash.
    expect(verifyTypedData(typedData.domain, types, typedData.message, signature)).toBe(ADDRESS);
  });
});

/**
 * Declared below the tests that use it, which works because they read it only when they run, after
 * the whole module is loaded.
 */
const typedData = {
  types: {
    EIP712Domain: [
      { name: 'name', type: 'string' },
      { name: 'chainId', type: 'uint256' },
    ],
    Mail: [
      { name: 'to', type: 'Person[]' },
      { name: 'text', type: 'string' },
      { name: 'price', type: 'uint256' },
    ],
    Person: [{ name: 'wallet', type: 'address' }],
    Unused: [{ name: 'any', type: 'bool' }],
  },
  primaryType: 'Mail',
  domain: { name: 'Post', chainId: 1 },
  message: { to: [{ wallet: OTHER }, { wallet: ADDRESS }], text: 'Hello', price: 10n ** 18n },
  version: 'V4',
};

// Three things are wrong at once: no primary type, no domain type, and a number as a field's type.
// The error has to name them all.
test('invalid typed data is refused with all of its errors, before the card is asked', async () => {
  const { request, commands } = openCard('Uvo');
  const { primaryType: _, ...rest } = typedData;
  const broken = { ...rest, types: { Mail: [{ name: 'to', type: 7 }] } };
  await expect(eth.signTypedData({ ...request, typedData: broken })).rejects.toThrow(
    "data must have required property 'primaryType', data/types must have required property 'EIP712Domain', data/types/Mail/0/type must be string",
  );
  expect(commands).toEqual([]);
});

// The text of a type is part of the hash, so "uint" and "uint256" give different results for the
// same values.
test('types are hashed as they are written, "uint" as "uint"', async () => {
  // Used in a list and, with empty flags, on its own, so that the hash also covers nested types
  // and an empty list.
  const part = { who: '0x8e23ee67d1332ad560396262c48ffbb01f93d052', flags: [true, false] };
  const order: TypedData = {
    types: {
      EIP712Domain: [
        { name: 'name', type: 'string' },
        { name: 'chainId', type: 'uint' },
      ],
      Order: [
        { name: 'amount', type: 'uint' },
        { name: 'delta', type: 'int' },
        { name: 'parts', type: 'Part[]' },
        { name: 'one', type: 'Part' },
        { name: 'ids', type: 'uint[2][]' },
        { name: 'note', type: 'string' },
        { name: 'raw', type: 'bytes' },
      ],
      Part: [
        { name: 'who', type: 'address' },
        { name: 'flags', type: 'bool[]' },
      ],
    },
    primaryType: 'Order',
    domain: { name: 'Shop', chainId: 1 },
    message: {
      amount: '5',
      delta: -3,
      parts: [part],
      one: { ...part, flags: [] },
      ids: [
        [1, 2],
        [3, 4],
      ],
      note: 'hi',
      raw: '0x1234',
    },
  };
  // Computed with @metamask/eth-sig-util 8.
  const hash = '0x1e1c35e268f06806645976b89bcf17481c3db7019ea5f20eac3ac182aeeab6e7';
  // The function returns the bytes before the last hash, so the digest is made here.
  expect(keccak256(getEIP712TypedDataRawHex(order))).toBe(hash);
});

test('a name that contains fields is refused: it would sign an order whose parts nobody sees', () => {
  // Hashes as "Order(address maker,Item item,uint256 end)Item(address token,uint256 id)", without an item.
  const disguised = {
    types: {
      EIP712Domain: [],
      Order: [
        { name: 'maker,Item item', type: 'address' },
        { name: 'end)Item(address token', type: 'uint256' },
        { name: 'id', type: 'uint256' },
      ],
    },
    primaryType: 'Order',
    domain: {},
    message: { 'maker,Item item': OTHER, 'end)Item(address token': 1, id: 2 },
  };
  // The commas and brackets in the field names would become part of the type's text, so the names
  // themselves must be refused.
  expect(() => getEIP712TypedDataRawHex(disguised)).toThrow('is no name of a type or field');
  const unseen = { EIP712Domain: [], Order: [{ name: '__proto__', type: 'uint256[]' }] };
  // `JSON.parse` makes "__proto__" an ordinary property. In an object literal it would set the
  // prototype, and the message would have no such field.
  const message = JSON.parse('{"__proto__": [1]}');
  expect(() => getEIP712TypedDataRawHex({ ...disguised, types: unseen, message })).toThrow('"__proto__"');
});

// The second value is what must be signed; undefined means that the input is refused. The texts
// "true" and "false" are understood, but 0, empty text and "0x00" are not turned into false.
test.each([
  ['false', false],
  ['true', true],
  [0, undefined],
  ['', undefined],
  ['0x00', undefined],
])('a bool given as %j signs %s', async (allowed, meant) => {
  const permit = {
    types: { EIP712Domain: [], Permit: [{ name: 'allowed', type: 'bool' }] },
    primaryType: 'Permit',
    domain: {},
    message: { allowed },
  };
  const signing = eth.signTypedData({ ...openCard('Ro').request, typedData: permit });
  if (meant === undefined) return expect(signing).rejects.toThrow('a bool must be true or false');
  const { Permit } = permit.types;
  expect(verifyTypedData({}, { Permit }, { allowed: meant }, await signing)).toBe(ADDRESS);
  // The text is still there: it is not converted inside the caller's own message.
  expect(permit.message).toEqual({ allowed });
});

describe('older Uvo firmware', () => {
  // Type 2 needs firmware 311. One version below, the same request is signed as a legacy
  // transaction instead of being refused.
  test.each([
    [310, 0],
    [311, 2],
  ])('%i signs an EIP-1559 transfer with type %i', async (version, type) => {
    const { request } = openCard('Uvo', version);
    const signed = await eth.signEIP1559Transaction({ ...request, transaction: { ...eip1559, value: 1 } });
    expect(Transaction.from(signed)).toMatchObject({ from: ADDRESS, type, chainId: 1n });
    // The legacy form has a single price, which must be the fee cap: 0x6fc23ac00, or
    // 30,000,000,000 wei.
    if (!type) expect(Transaction.from(signed).gasPrice).toBe(BigInt(eip1559.gasFeeCap));
  });

  // Each version is one below the minimum. The calls are wrapped in functions so that they start,
  // and fail, within their own test.
  test.each([
    [80, () => eth.signMessage({ ...openCard('Uvo', 80).request, message: '' }), 81],
    [83, () => eth.signTypedData({ ...openCard('Uvo', 83).request, typedData }), 84],
  ])('%i is too old', async (_, sign, minimum) => {
    await expect(sign()).rejects.toThrow(`Firmware version too low. Please update to ${minimum}`);
  });
});

test('a page can’t stop the application with a long type for thousands of values', () => {
  const name = 'v'.repeat(100_000);
  const types = {
    EIP712Domain: [],
    List: [{ name: 'items', type: 'Item[]' }],
    Item: [{ name: 'parts', type: 'Part[]' }],
    Part: [{ name, type: 'uint8' }],
  };
  // The text of Item includes that of Part with its name of 100,000 letters. Hashing it anew for
  // each of the 4000 items would take 400 million letters, even though all lists of parts are
  // empty.
  const message = { items: Array.from({ length: 4000 }, () => ({ parts: [] })) };
  const start = performance.now();
  getEIP712TypedDataRawHex({ types, primaryType: 'List', domain: {}, message });
  expect(performance.now() - start).toBeLessThan(3000);
});

test('a page can’t stop the application with a long chain of types', () => {
  const name = (index: number) => 'T'.repeat(1000) + index;
  // Each type's text includes all types after it, at about 2000 letters each. The first alone has
  // about 200,000, and the texts of all 100 types together about 10 million.
  const chain = Array.from({ length: 100 }, (_, index) => [
    name(index),
    [{ name: 'next', type: index < 99 ? name(index + 1) : 'uint8' }],
  ]);
  // Nests 100 objects, one for each type. The innermost value is no uint8 either, so the expected
  // text makes sure that the length is what gets refused.
  const message = chain.reduce<object>(next => ({ next }), {});
  const types = { EIP712Domain: [], ...Object.fromEntries(chain) };
  const typedData = { types, primaryType: name(0), domain: {}, message: message as Record<string, unknown> };
  expect(() => getEIP712TypedDataRawHex(typedData)).toThrow('too long');
});

test('a list has as many members as its type says', () => {
  const types = { EIP712Domain: [], Pair: [{ name: 'two', type: 'uint8[2]' }] };
  const encode = (two: number[]) =>
    getEIP712TypedDataRawHex({ types, primaryType: 'Pair', domain: {}, message: { two } });
  // 0x1901 is the prefix of all EIP-712 data. Two members fit the type, a third must throw rather
  // than be hashed or dropped.
  expect(encode([1, 2])).toMatch(/^0x1901/);
  expect(() => encode([1, 2, 3])).toThrow('3 members');
});

// One address comes from a key that the card gives, the other is derived from the account's key
// and chain code alone.
test('an address is the same with the card and without it', async () => {
  const { transport } = openCard('Uvo').request;
  const account = await eth.getAccountPubKeyAndChainCode(transport, appPrivateKey, appId);
  expect(await eth.getAddress(transport, appPrivateKey, appId, 0)).toBe(ADDRESS);
  expect(eth.getAddressByAccountKey(account.accountPublicKey, account.accountChainCode, 0)).toBe(ADDRESS);
});

test('what doesn’t fit into the card’s fields is refused before the card is asked', async () => {
  const { request, commands } = openCard('Ro');
  const transaction = {
    ...legacy,
    data: transferCall(1n),
    option: { info: { symbol: 'MINE', decimals: 256 } },
  };
  // The decimals have one byte, so 255 is the highest value that fits.
  await expect(eth.signERC20Transaction({ ...request, transaction })).rejects.toThrow('token decimals: 256');
  // `signOnCard` reads the key before it builds the fields, so the list stays empty only if the
  // token is checked even earlier.
  expect(commands).toEqual([]);
});
