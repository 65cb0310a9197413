/** The package against simulated cards, and their signatures against ethers. */
import { AbiCoder, Transaction, verifyMessage, verifyTypedData } from 'ethers';
import { expect, test } from 'vitest';
import BSC from '../bsc/bsc';
import type { LegacyEvmCoin } from '../ethereum/evmCoin';
import { openCard } from '../testing';
import Evm, { CHAIN } from './evm';

/** The first Ethereum address of the known phrase. */
const ADDRESS = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const OTHER = '0x6Fac4D18c912343BF86fa7049364Dd4E424Ab9C0';

/**
 * `selector` keeps its "0x", so the one that ABI encoding adds is cut off. A string among the
 * words is encoded as an address, a bigint as a uint256.
 */
const call = (selector: string, ...words: (string | bigint)[]) =>
  selector +
  AbiCoder.defaultAbiCoder()
    .encode(
      words.map(word => (typeof word === 'string' ? 'address' : 'uint256')),
      words,
    )
    .slice(2);
/**
 * 2,500,000 units read as 2.5 for a token with 6 decimals, and as 250000.0 for `token`, which has
 * only 1.
 */
const transferCall = call('0xa9059cbb', OTHER, 2_500_000n);
const usdt = CHAIN[137]?.tokens.USDT0?.contractAddress ?? '';
const STAKING = '0xfc00face00000000000000000000000000000000';
const ETHER = 10n ** 18n;
const toOther = `to ${OTHER}`;
const token = { info: { symbol: 'MINE', decimals: 1 } };

/**
 * Name, coin, the fields that replace those of `base`, and the exact lines on the card's screen in
 * their order. The caller's token row sets no `to`, so OTHER is both the contract and the
 * recipient. The calls of 3999 and 4000 bytes stand on either side of what one argument holds, and
 * must look the same on the screen.
 */
const rows: [string, LegacyEvmCoin, object, string[]][] = [
  ['the coin', new Evm(137), { value: 3n * ETHER }, ['3.0 POL', toOther]],
  ['a known token', new Evm(137), { to: usdt, data: transferCall }, ['2.5 USDT0', toOther]],
  [
    'the same contract on a chain where nobody knows it',
    new Evm(10),
    { to: usdt, data: transferCall },
    ['Contract call', expect.anything()],
  ],
  [
    'a token that the caller describes',
    new Evm(43114),
    { data: transferCall, option: token },
    ['250000.0 MINE', toOther, `token ${OTHER}`],
  ],
  [
    'a call with a payment',
    new Evm(56),
    { value: ETHER, data: '0x12345678' },
    ['Contract call', toOther, 'with 1.0 BNB'],
  ],
  [
    'the longest call in one argument',
    new Evm(56),
    { data: `0x${'ab'.repeat(3999)}` },
    ['Contract call', toOther],
  ],
  ['a longer one', new Evm(56), { data: `0x${'ab'.repeat(4000)}` }, ['Contract call', toOther]],
  ['a new contract', new Evm(56), { to: undefined, data: '0x6001' }, ['New contract']],
  [
    'the coin of a network of one’s own',
    new Evm(31337, 'TEST'),
    { value: ETHER },
    ['1.0 TEST', toOther, 'chain 31337'],
  ],
  [
    'one whose name does not fit a card',
    new Evm(31337, 'LongName'),
    { value: ETHER },
    ['1.0 coins', toOther, 'chain 31337'],
  ],
  ['the coin by the older scripts', new BSC(), { value: ETHER }, ['1.0 BNB', toOther]],
];

test.each(rows)('a card signs %s', async (_, coin, fields, lines) => {
  const base = {
    nonce: '0x7',
    gasLimit: 21000,
    to: OTHER,
    value: 0,
    gasPrice: 30n,
    gasTipCap: 1n,
    gasFeeCap: 30n,
  };
  // A row's field wins even if it is undefined: `to: undefined` takes the recipient away, which
  // makes the transaction create a contract.
  const transaction = { ...base, ...fields };
  // The methods are called on their own below, so each must be bound to its coin. BSC is no Evm
  // and is tested in the legacy form only.
  const signers = [
    coin.signTransaction.bind(coin),
    ...(coin instanceof Evm ? [coin.signEIP1559Transaction.bind(coin)] : []),
  ];
  for (const [index, sign] of signers.entries()) {
    // A new card for each signature, so that `screen` holds the lines of this one alone.
    const { request, screen } = openCard();
    // ethers recovers `from` out of the signature and the fields it has read. If the card had
    // signed other bytes, another address would come out.
    const read = Transaction.from(await sign({ ...request, transaction }));
    expect(screen).toEqual(lines);
    // The position gives the type: 0 is legacy, 2 is EIP-1559.
    expect(read).toMatchObject({
      from: ADDRESS,
      type: index * 2,
      nonce: 7,
      value: BigInt(transaction.value),
    });
    expect(read.data).toBe('data' in transaction ? transaction.data : '0x');
  }
});

// The stake's amount is the payment itself, 2 FTM. To unstake, the card takes it from the third
// word of the data. The validator is the first word in all three calls.
test.each([
  ['9fa6dd35', [12n], 2n * ETHER, ['Stake 2.0 FTM', 'validator 12']],
  ['4f864df4', [12n, 1n, ETHER], 0n, ['Unstake 1.0 FTM', 'validator 12']],
  ['441a3e70', [12n, 1n], 0n, ['Withdraw', 'validator 12']],
])('a card reads the staking call %s, in the older form', async (selector, words, value, lines) => {
  const transaction = {
    nonce: 0,
    gasLimit: 1,
    gasPrice: 1,
    to: STAKING,
    value,
    data: call(`0x${selector}`, ...words),
  };
  const { request, screen } = openCard();
  const read = Transaction.from(await new Evm(250).signTransaction({ ...request, transaction }));
  expect(read).toMatchObject({ from: ADDRESS, chainId: 250n, data: transaction.data, value });
  expect(screen).toEqual(lines);
});

// 9 and 10 stand on both sides of the step to a second digit of the length, and 0 is the empty
// message.
test.each([0, 9, 10, 98, 1000])('a message of %i characters', async length => {
  // Digits could be taken for a part of the length that stands before them.
  const message = '1'.repeat(length);
  const { request, screen } = openCard();
  expect(verifyMessage(message, await new Evm(137).signMessage({ ...request, message }))).toBe(ADDRESS);
  expect(screen).toEqual(['Sign message', message]);
});

test('typed data', async () => {
  const domain = { name: 'Post' };
  const types = { Mail: [{ name: 'text', type: 'string' }] };
  const message = { text: 'Hi' };
  const typedData = {
    domain,
    primaryType: 'Mail',
    message,
    types: { ...types, EIP712Domain: [{ name: 'name', type: 'string' }] },
  };
  // The coin takes EIP712Domain among the types. ethers derives it from the domain, so it gets
  // `types` without it.
  const signature = await new Evm(31337).signTypedData({ ...openCard().request, typedData });
  expect(verifyTypedData(domain, types, message, signature)).toBe(ADDRESS);
});
