/** Tests what a payment may transfer, and the options to pay. */
import {
  ComputeBudgetProgram,
  Keypair,
  PublicKey,
  SystemProgram,
  TransactionInstruction,
  TransactionMessage,
  VersionedTransaction,
} from '@solana/web3.js';
import { getEIP712TypedDataRawHex } from 'coin-packages/ethereum/typedData';
import { findAssociatedTokenAddress } from 'coin-packages/solana/keys';
import { VersionedTransaction as OurTransaction } from 'coin-packages/solana/message';
import { keccak256, TypedDataEncoder } from 'ethers';
import { expect, test, vi } from 'vitest';
import { SolanaDisplayAdapter } from '@/chains/solana/solanaPresentation';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import type { PaymentOption, PaymentOptionsResponse } from '@/services/walletConnect/walletConnectPayClient';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { AddressIndexLoader, getAccountInfoMap } from './accounts';
import { assertPaidOnce, findPayingAccounts, mapPaymentAction } from './payAction';
import {
  excludeUnsupportedPaymentOptions,
  isPaymentQuoteExpired,
  PaymentOptionsMapper,
} from './paymentOptions';
import { assertNothingElseMoves, assertSolanaPayTransferAmount } from './solana/payTransfer';
import { SolanaSignedTransactionMapper } from './solana/signedTransactionMapper';

/**
 * Fixed seeds give the same two key pairs on each run, so the derived token account and the
 * signatures in these tests are the same each time too.
 */
const payer = Keypair.fromSeed(new Uint8Array(32).fill(1));
const gateway = Keypair.fromSeed(new Uint8Array(32).fill(2));
const TOKEN = new PublicKey('TokenkegQfeZyiNwAJbNbGKPFXCWuBvf9Ss623VQ5DA');
const MINT = 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v';

const pay = (lamports: bigint) =>
  SystemProgram.transfer({ fromPubkey: payer.publicKey, toPubkey: gateway.publicKey, lamports });

/** The payer's token account. */
const ACCOUNT = new PublicKey(findAssociatedTokenAddress(payer.publicKey.toBase58(), MINT, TOKEN.toBase58()));

/** A token instruction with the payer as the authority. */
function ofToken(
  kind: number,
  units = 0n,
  decimals = 6,
  mint = MINT,
  from = gateway.publicKey,
): TransactionInstruction {
  // The token program reads one byte for the kind of instruction, eight bytes in little-endian
  // order for the units, and one for the decimals. Kind 3, the plain transfer, carries no
  // decimals, so only the checked kinds give the tenth byte a meaning.
  const data = Buffer.alloc(10);
  data[0] = kind;
  data.writeBigUInt64LE(units, 1);
  data[9] = decimals;
  // This is the order of a checked transfer: source, mint, destination, authority. A plain
  // transfer doesn't name its mint, so there the source has to tell which token moves: with the
  // payer's account for MINT the case passes, and with the default source it is refused.
  const accounts = [from, new PublicKey(mint), gateway.publicKey, payer.publicKey];
  const keys = accounts.map(pubkey => ({ pubkey, isSigner: pubkey === payer.publicKey, isWritable: true }));
  return new TransactionInstruction({ programId: TOKEN, keys, data });
}

/** An instruction for another program, signed by the payer. */
const call = (programId: PublicKey, data: number[] = []) =>
  new TransactionInstruction({
    programId,
    keys: [{ pubkey: payer.publicKey, isSigner: true, isWritable: true }],
    data: Buffer.from(data),
  });

/**
 * The lamports of a new account come from the payer, so they have to be limited like a transfer.
 * Otherwise a payment could carry a second one in the form of rent.
 */
const create = (lamports: number) =>
  SystemProgram.createAccount({
    fromPubkey: payer.publicKey,
    newAccountPubkey: gateway.publicKey,
    lamports,
    space: 0,
    programId: TOKEN,
  });

/**
 * The gateway pays the fee here, so the payer loses only what the instructions take. It also makes
 * the gateway the first signer, and the payer at most the second.
 */
function build(...instructions: TransactionInstruction[]): VersionedTransaction {
  return buildFor(gateway.publicKey, instructions);
}

function buildFor(payerKey: PublicKey, instructions: TransactionInstruction[]): VersionedTransaction {
  // The mint stands in for a blockhash, as both are 32 bytes in base58. Since it is constant, two
  // builds with equal instructions give equal messages, and a signature for one is valid for the
  // other. The test that merges signatures depends on this.
  const message = new TransactionMessage({
    payerKey,
    recentBlockhash: MINT,
    instructions,
  });
  return new VersionedTransaction(message.compileToV0Message());
}

/** This costs a fee of 5 SOL. */
const dear = [
  ComputeBudgetProgram.setComputeUnitLimit({ units: 1_000_000 }),
  ComputeBudgetProgram.setComputeUnitPrice({ microLamports: 5_000_000_000 }),
];

/**
 * The largest amount that fits the eight bytes of a token instruction. As floating-point numbers,
 * it and the amount one unit below it would both round to 2^64, so the case with one unit less
 * fails unless amounts are compared exactly.
 */
const LARGEST = 2n ** 64n - 1n;
const sol = { isToken: false, decimals: 9, rawAmount: '5' };
const usdc = { isToken: true, decimals: 6, rawAmount: String(LARGEST), mint: MINT };

// The last column is a part of the expected error, or undefined if both checks must pass. The text
// tells which rule refused, so that a case can't succeed because of another error. Lamports beside
// a payment of tokens are accepted as rent at 2_039_280 but not at 10_000_001. The system program
// reads its instruction number from four bytes, so 1, 0, 0, 0 is reported as instruction 1.
test.each<[string, TransactionInstruction[], typeof sol, string | undefined]>([
  ['a payment of SOL', [pay(5n)], sol, undefined],
  ['another amount', [pay(6n)], sol, 'transfers 6 but the option says 5'],
  ['an amount as an exponent', [pay(5n)], { ...sol, rawAmount: '0.5e1' }, undefined],
  ['a payment of a token, with rent', [pay(2_039_280n), ofToken(12, LARGEST)], usdc, undefined],
  ['one unit less', [ofToken(12, LARGEST - 1n)], usdc, 'but the option says'],
  ['other decimals', [ofToken(12, LARGEST, 9)], usdc, 'found 0'],
  ['a second transfer', [ofToken(12, LARGEST), ofToken(3, 1n)], usdc, 'found 2'],
  ['an approval beside it', [ofToken(12, LARGEST), ofToken(13, 1n)], usdc, 'instruction 13'],
  ['another token', [ofToken(12, LARGEST, 6, TOKEN.toBase58())], usdc, 'in place of'],
  ['a plain transfer', [ofToken(3, LARGEST, 6, MINT, ACCOUNT)], usdc, undefined],
  ['a plain transfer, which may be of any token', [ofToken(3, LARGEST)], usdc, 'in place of'],
  ['tokens beside SOL', [pay(5n), ofToken(12, 1n)], sol, 'instruction 12'],
  ['a new account with more than rent', [pay(5n), create(10_000_001)], sol, 'lamports'],
  ['the account itself', [pay(5n), call(SystemProgram.programId, [1, 0, 0, 0])], sol, 'instruction 1 of'],
  ['a program that nobody knows', [pay(5n), call(gateway.publicKey)], sol, 'instruction undefined of'],
  ['a limit for the fee', [pay(5n), ComputeBudgetProgram.setComputeUnitLimit({ units: 9 })], sol, undefined],
  ['a fee that others pay', [pay(5n), ...dear], sol, undefined],
  ['more SOL than rent', [pay(10_000_001n), ofToken(12, LARGEST)], usdc, 'lamports'],
])('a shop asks to sign %s', (_name, instructions, option, refusal) => {
  // The bytes written by web3.js are read back with the wallet's own class, so the checks see a
  // transaction just as they do when it comes from the service.
  const transaction = OurTransaction.deserialize(build(...instructions).serialize());
  const check = () => {
    // Both checks are needed, in the order that mapPaymentAction uses. This one compares the
    // amount with the option, and the next one looks for anything that leaves the payer's account
    // besides it.
    assertSolanaPayTransferAmount(transaction, option);
    assertNothingElseMoves(transaction, option, payer.publicKey.toBase58());
  };
  if (refusal) expect(check).toThrow(refusal);
  else check();
});

test('a fee paid by the payer is added to the payment', () => {
  const check = (...instructions: TransactionInstruction[]) =>
    assertNothingElseMoves(
      OurTransaction.deserialize(buildFor(payer.publicKey, instructions).serialize()),
      sol,
      payer.publicKey.toBase58(),
    );
  // The payer is now the one who pays the fee. The ordinary fee for a signature alone is still
  // accepted beside the payment.
  check(pay(5n));
  // 1_000_000 units at 5_000_000_000 micro-lamports are 5_000_000_000 lamports, and the one
  // signature adds 5_000. In the table above the same instructions pass, because there the gateway
  // pays for them.
  expect(() => check(pay(5n), ...dear)).toThrow('5000005000 lamports beside');
});

test('the service gets its own transaction back, with one signature more', () => {
  // The gateway signs first, and the text is taken before the payer signs. The slot of the payer
  // is thus still empty in what the merge receives.
  const service = build(pay(5n));
  service.sign([gateway]);
  const text = Buffer.from(service.serialize()).toString('base64');
  // The wallet signs a transaction of its own with the same message, and only the signature is
  // carried over from it. The signed one arrives as hex, while the service sends and expects
  // base64.
  const signed = build(pay(5n));
  signed.sign([payer]);
  const hexOf = (transaction: VersionedTransaction) => Buffer.from(transaction.serialize()).toString('hex');
  const { mapSignedTransactionBase64: merge } = SolanaSignedTransactionMapper;
  const merged = merge(text, hexOf(signed), payer.publicKey.toBase58());
  // Signing the service's object directly gives the expected result. Ed25519 signatures are
  // deterministic, so the same key and message give the same bytes, and the whole transactions can
  // be compared.
  service.sign([payer]);
  expect(merged).toBe(Buffer.from(service.serialize()).toString('base64'));

  // A signature for 6 lamports doesn't fit the message that pays 5, so it must not be merged.
  const other = build(pay(6n));
  other.sign([payer]);
  expect(() => merge(text, hexOf(other), payer.publicKey.toBase58())).toThrow('no signature of');
  // The system program is among the accounts of the transaction, but it doesn't sign.
  expect(() => merge(text, hexOf(signed), SystemProgram.programId.toBase58())).toThrow('is not a signer');
  // The mint occurs only as the blockhash here, which doesn't make it an account of the
  // transaction.
  expect(() => merge(text, hexOf(signed), MINT)).toThrow('is not in the transaction');
});

const USDC = 'erc20:0x833589fCD6eDb6E08f4c7C32D4f71b54bdA02913';
const ADDRESS = '0x8E23Ee67d1332aD560396262C48ffbB01f93d052';

/**
 * By default the price is 1250000 units, which is 1.25 of a token with 6 decimals. Coins get 18
 * decimals, so an option for SOL has to pass 9 itself.
 */
function option(
  id: string,
  chain: string,
  asset: string,
  value = '1250000',
  decimals = asset.startsWith('slip44') ? 18 : 6,
): PaymentOption {
  const display = { assetSymbol: 'USDC', assetName: 'USD Coin', decimals };
  const amount = { unit: `caip19/${chain}/${asset}`, value, display };
  return { id, account: `${chain}:${ADDRESS}`, amount, etaS: 5, actions: [] };
}

test('payment options that this wallet can’t use are dropped, and reported once', () => {
  // The spy also keeps the report from being sent.
  const report = vi.spyOn(SentryWrapper, 'reportMessage').mockReturnValue();
  // Avalanche is a coin that the wallet can name, so it is reported by its coin type, and once for
  // both options. The other dropped options are reported by their ids. A moved point makes a price
  // look smaller: with 9 decimals in place of 6, 1250000 units of USDC would read as 0.00125 and
  // not as 1.25.
  const options = [
    option('base', 'eip155:8453', USDC),
    option('avalanche', 'eip155:43114', 'slip44:60'),
    option('again', 'eip155:43114', 'slip44:60'),
    option('unknown', 'eip155:999999', 'slip44:60'),
    option('devnet', 'solana:EtWTRABZaYq6iMfeYKouRu166VU2xqa1', 'slip44:501'),
    option('negative', 'eip155:1', 'slip44:60', '-1'),
    option('moved point', 'eip155:1', 'slip44:60', '1250000', 24),
    option('moved point of a token', 'eip155:8453', USDC, '1250000', 9),
    option('ether', 'eip155:1', 'slip44:60'),
  ];
  const response: PaymentOptionsResponse = { paymentId: 'pay_1', options };
  const left = excludeUnsupportedPaymentOptions(response);
  expect(left.options.map(({ id }) => id)).toEqual(['base', 'ether']);
  // The options are filtered into a new response, and the one passed in keeps all of its entries.
  expect(response.options).toHaveLength(9);
  expect(report).toHaveBeenCalledOnce();
  expect(report.mock.calls[0]?.[1].extras).toEqual({
    unsupportedCoinTypes: [CoinType.AVAXC],
    unrecognizedOptions: ['unknown', 'devnet', 'negative', 'moved point', 'moved point of a token'],
  });
  // A response with nothing left to drop causes no further report.
  excludeUnsupportedPaymentOptions(left);
  expect(report).toHaveBeenCalledOnce();

  // The address is in lower case here and in mixed case in the option, so the row for ether only
  // finds its balance if case is ignored. No account for Base is given, which is why the other row
  // has an error.
  const addresses = [{ address: ADDRESS.toLowerCase(), label: '1', balance: '2' }] as never;
  const rows = PaymentOptionsMapper.mapPaymentOptions(
    getAccountInfoMap([{ coinType: CoinType.ETH, addresses }]),
    left,
  );
  expect(rows).toMatchObject([
    { coinType: 'BASE:0x833589fcd6edb6e08f4c7c32d4f71b54bda02913', error: 'coin_not_activated' },
    { coinType: CoinType.ETH, tokenInfo: { symbol: 'ETH' }, addressBalance: '2', error: undefined },
  ]);
});

test('a bill can’t say that a token of the wallet has other decimals, or another name', async () => {
  await prepareDatabase();
  const contract = `0x${'c0'.repeat(20)}`;
  const coinType = getTokenType(CoinType.BASE, contract);
  const asset = `erc20:${contract}`;
  // It takes 1250 where it says 1.25.
  const bill = option('1', 'eip155:8453', asset, '1250000000', 9);
  const response = { paymentId: 'pay_1', options: [bill] };
  const { mapSymbolFromPaymentOption, mapCryptoAmountFromPaymentOption } = PaymentOptionsMapper;
  // The wallet doesn't know this contract yet, so the symbol is just what the bill claims. The
  // shortened contract address beside it keeps the token apart from the real USDC.
  expect(mapSymbolFromPaymentOption(bill)).toBe('USDC (0xc0c0…c0c0)');
  expect(excludeUnsupportedPaymentOptions(response).options).toEqual([bill]);

  // Added while the page is open.
  const wallet = newTestWallet(coinType, [ADDRESS], { symbol: 'ETH', decimals: 6 });
  getWalletRepository().createWallets('SW1', [wallet]);
  getStore().dispatch(currentCardActions.cardSwitched('SW1'));
  // The wallet's 6 decimals now count and not the 9 of the bill: 1250000000 units are 1250. The
  // same bill was accepted before the token was added, so the result must not be remembered from
  // the first call.
  expect(mapCryptoAmountFromPaymentOption(bill)).toBe('1250');
  // The wallet's own symbol replaces that of the bill, but the contract address stays, since a
  // token can also call itself ETH.
  expect(mapSymbolFromPaymentOption(bill)).toBe('ETH (0xc0c0…c0c0)');
  expect(excludeUnsupportedPaymentOptions(response).options).toEqual([]);
});

// The limit is in seconds, and the two clock times are in milliseconds. A limit that had already
// passed on arrival, such as 100 or 101, doesn't count as expired, and neither does a missing one.
// At 200 the limit is reached exactly and the quote is over, while 201 leaves one second.
test.each([
  [undefined, false],
  [0, false],
  [100, false],
  [101, false],
  [200, true],
  [201, false],
])('a quote until %s, received at 101 and looked at 200 seconds', (expiresAt, isExpired) => {
  expect(isPaymentQuoteExpired({ expiresAt }, 101_000, 200_000)).toBe(isExpired);
});

const SHOP = `0x${'c0fe'.padStart(40, '0')}`;
/**
 * Without the prefix "erc20:", which has six characters, the bare contract address remains.
 */
const CONTRACT = USDC.slice(6);

const send = (to: string, value: string, data = '0x') =>
  ['eth_sendTransaction', [{ from: ADDRESS, to, value, data }]] as const;
/**
 * The transaction goes to the token contract and carries no ether. The shop is the recipient
 * inside the data, where the function's selector is followed by two words of 32 bytes: the address
 * and the units.
 */
const sendTokens = (to: string, units: number) =>
  send(to, '0x0', `0xa9059cbb${SHOP.slice(2).padStart(64, '0')}${units.toString(16).padStart(64, '0')}`);
/**
 * BigInt reads a hex address as well as an amount, so one helper fills both kinds of words.
 */
const word = (value: string | bigint) => BigInt(value).toString(16).padStart(64, '0');
const approve = (token: string, spender: string, value: bigint) =>
  send(token, '0x0', `0x095ea7b3${word(spender)}${word(value)}`);
const WITHOUT_LIMIT = 2n ** 256n - 1n;
/**
 * An allowance for this contract takes nothing until a further signature says how much, so it is
 * treated differently from one for the shop.
 */
const PERMIT2 = '0x000000000022D473030F116dDEE9F6B43aC78BA3';

const permitted = [
  { name: 'token', type: 'address' },
  { name: 'amount', type: 'uint256' },
];
const to = { name: 'to', type: 'address' };
const spender = { name: 'spender', type: 'address' };
/**
 * Reduced to the fields that the cases need. The real permits also have fields such as a nonce and
 * a deadline. The amount goes by different names and depths: directly as a value, inside a nested
 * struct, or in a list of them.
 */
const TYPES = {
  EIP712Domain: [
    { name: 'chainId', type: 'uint256' },
    { name: 'verifyingContract', type: 'address' },
  ],
  TransferWithAuthorization: [to, { name: 'value', type: 'uint256' }],
  Permit: [spender, { name: 'value', type: 'uint256' }],
  PermitTransferFrom: [{ name: 'permitted', type: 'TokenPermissions' }, spender],
  PermitSingle: [{ name: 'details', type: 'TokenPermissions' }, spender],
  PermitBatch: [{ name: 'details', type: 'TokenPermissions[]' }, spender],
  TokenPermissions: permitted,
  MetaTransaction: [{ name: 'functionSignature', type: 'bytes' }],
  TypedDataSign: [
    { name: 'contents', type: 'Permit' },
    { name: 'verifyingContract', type: 'address' },
  ],
};
const signTyped = (
  primaryType: string,
  verifyingContract: string,
  message: object,
  types: object = TYPES,
) => {
  // The message contains both a recipient and a spender, though the types mostly list just one.
  // EIP-712 hashes only the fields that the types list, so a surplus one is not covered by the
  // signature.
  const domain = { chainId: 8453, verifyingContract };
  return [
    'eth_signTypedData_v4',
    [
      ADDRESS,
      JSON.stringify({ types, primaryType, domain, message: { to: SHOP, spender: SHOP, ...message } }),
    ],
  ] as const;
};
/**
 * This permit has a yes or no where others have an amount, so it can't be compared with a price.
 */
const daiTypes = { ...TYPES, Permit: [spender, { name: 'allowed', type: 'bool' }] };
const authorize = (token: string, value: string | number) =>
  signTyped('TransferWithAuthorization', token, { value });
const permit = (token: string, value: string) => signTyped('Permit', token, { value });

const merchant = { dappName: '', dappDomain: '', dappIconUrl: '', dappUrl: '' };
const toAction = ([method, params]: readonly [string, readonly unknown[]]) =>
  ({ walletRpc: { chainId: 'eip155:8453', method, params: JSON.stringify(params) } }) as never;

// The price is 1250000 units throughout, or 0x1312d0 in hex, so 0x1312d1 is one unit too much. An
// amount must be read from what the types list: a value of 0 or an empty list that isn't signed
// must not hide an unlimited permit. What can't be read as an amount is refused too, such as a
// call packed in bytes. Plain text may be signed, but not a message of exactly 32 bytes, which
// could be the hash of something else.
test.each<[string, string, readonly [string, readonly unknown[]], boolean]>([
  ['ether', 'slip44:60', send(SHOP, '0x1312d0'), true],
  ['more ether', 'slip44:60', send(SHOP, '0x1312d1'), false],
  ['more ether along with a call', 'slip44:60', send(SHOP, '0x1312d1', '0x00'), false],
  ['ether in place of tokens', USDC, send(SHOP, '0x1312d0'), false],
  ['ether along with a call in place of tokens', USDC, send(SHOP, '0x1', '0x00'), false],
  ['tokens', USDC, sendTokens(CONTRACT, 1_250_000), true],
  ['more tokens', USDC, sendTokens(CONTRACT, 12_500_000), false],
  ['other tokens', USDC, sendTokens(SHOP, 1_250_000), false],
  ['a signature for tokens', USDC, authorize(CONTRACT, 1_250_000), true],
  ['a signature for more', USDC, authorize(CONTRACT, '1250001'), false],
  ['a signature for other tokens', USDC, authorize(SHOP, '1250000'), false],
  ['a permit for the tokens', USDC, permit(CONTRACT, '1250000'), true],
  ['a permit for more', USDC, permit(CONTRACT, String(WITHOUT_LIMIT)), false],
  ['a permit for tokens in place of ether', 'slip44:60', permit(CONTRACT, '1'), false],
  ['a permit without an amount', USDC, signTyped('Permit', CONTRACT, { allowed: true }, daiTypes), false],
  [
    'a permit whose amount has another name',
    USDC,
    signTyped(
      'Permit',
      CONTRACT,
      { amount: '1' },
      { ...TYPES, Permit: [spender, { name: 'amount', type: 'uint256' }] },
    ),
    false,
  ],
  [
    'less than nothing, so that another one could take more',
    USDC,
    signTyped(
      'TransferWithAuthorization',
      CONTRACT,
      { value: '-1' },
      { ...TYPES, TransferWithAuthorization: [to, { name: 'value', type: 'int256' }] },
    ),
    false,
  ],
  [
    'a permit with an amount that isn’t signed',
    USDC,
    signTyped('Permit', CONTRACT, { allowed: true, value: '0' }, daiTypes),
    false,
  ],
  [
    'more than it says beside what is signed',
    USDC,
    signTyped('PermitSingle', PERMIT2, {
      permitted: [],
      details: { token: CONTRACT, amount: String(WITHOUT_LIMIT) },
    }),
    false,
  ],
  [
    'a permit by another contract',
    USDC,
    signTyped('PermitTransferFrom', PERMIT2, { permitted: { token: CONTRACT, amount: '1250000' } }),
    true,
  ],
  [
    'several of them',
    USDC,
    signTyped('PermitBatch', PERMIT2, {
      details: [
        { token: CONTRACT, amount: '1' },
        { token: SHOP, amount: '1' },
      ],
    }),
    false,
  ],
  [
    'whatever a call says that somebody else sends',
    USDC,
    signTyped('MetaTransaction', CONTRACT, { functionSignature: '0x095ea7b3' }),
    false,
  ],
  [
    'tokens of another account',
    USDC,
    signTyped('TypedDataSign', CONTRACT, {
      contents: { spender: SHOP, value: '1250000' },
      verifyingContract: SHOP,
    }),
    false,
  ],
  ['an allowance for other tokens', USDC, approve(SHOP, SHOP, 1n), false],
  ['nothing, for a log-in', USDC, ['personal_sign', ['0x68656c6c6f', ADDRESS]], true],
  ['whatever has this hash', USDC, ['personal_sign', [`0x${'5a01'.repeat(16)}`, ADDRESS]], false],
])('an action that moves %s', (_name, asset, action, isRight) => {
  const map = () =>
    mapPaymentAction(toAction(action), { option: option('1', 'eip155:8453', asset), merchant });
  // The pattern matters: mapPaymentAction also throws errors that begin with "An action on" or "An
  // action of", for a wrong chain or account. Those would not show that the amount was checked.
  if (isRight) expect(map().rawData.fromAddress).toBe(ADDRESS);
  else expect(map).toThrow(/^An action (moves|signs)/);
});

// The fields stand in another order than that of EIP-712 in the second domain, and the third has a
// version of null. The type added by mapPaymentAction must follow the standard's order and leave
// out what is null, or the contract would compute another hash.
test.each([
  { name: 'Permit2', chainId: 8453, verifyingContract: PERMIT2 },
  { salt: `0x${'5a'.repeat(32)}`, verifyingContract: CONTRACT, version: '2', name: 'USD Coin' },
  { name: 'USD Coin', version: null, verifyingContract: CONTRACT },
])('a signature covers the whole domain, also if the service doesn’t describe it: %j', domain => {
  const { PermitTransferFrom, TokenPermissions } = TYPES;
  // As the service does, this leaves out EIP712Domain.
  const types = { PermitTransferFrom, TokenPermissions };
  const message = { permitted: { token: CONTRACT, amount: '1250000' }, spender: SHOP };
  const data = JSON.stringify({ types, domain, primaryType: 'PermitTransferFrom', message });
  const { rawData } = mapPaymentAction(toAction(['eth_signTypedData_v4', [ADDRESS, data]]), {
    option: option('1', 'eip155:8453', USDC),
    merchant,
  });
  // The wallet's function gives the bytes before hashing, so they are hashed here. The hash by
  // ethers serves as an independent reference, since it derives the type of the domain itself.
  expect(keccak256(getEIP712TypedDataRawHex(JSON.parse(rawData.data ?? '')))).toBe(
    TypedDataEncoder.hash(domain, types, message),
  );
});

test('all actions together take the price once, and an allowance is no larger than it', () => {
  const context = { option: option('1', 'eip155:8453', USDC), merchant };
  const check = (...actions: (readonly [string, readonly unknown[]])[]) =>
    assertPaidOnce(actions.map(toAction), context);
  const pull = signTyped('PermitTransferFrom', PERMIT2, {
    permitted: { token: CONTRACT, amount: '1250000' },
  });
  const payment = sendTokens(CONTRACT, 1_250_000);
  // The unlimited allowance counts as nothing, because the signature that follows says what is
  // taken. Together they move the price once.
  check(approve(CONTRACT, PERMIT2, WITHOUT_LIMIT), pull);
  // An allowance for the shop does count, since the shop can use it without asking again. The call
  // after it sends no ether and adds nothing to the total.
  check(approve(CONTRACT, SHOP, WITHOUT_LIMIT), send(SHOP, '0x0', '0x12345678'));
  expect(() => check(payment, payment)).toThrow('The actions move 2500000');
  // Each action would be right by itself, but the shop could take its allowance in addition to the
  // transfer. Only the sum reveals this.
  expect(() => check(approve(CONTRACT, SHOP, WITHOUT_LIMIT), payment)).toThrow('The actions move');
  // The last 64 hex digits of an approval are its amount. The wallet signs an allowance of 1250000
  // where the service asked for the largest possible one.
  const { rawData } = mapPaymentAction(toAction(approve(CONTRACT, SHOP, WITHOUT_LIMIT)), context);
  expect(rawData.data?.slice(-64)).toBe(word(1_250_000n));
});

test.each([
  // Nothing can be taken before the next signature, so the price can still run out.
  ['an allowance that needs a signature', approve(CONTRACT, PERMIT2, WITHOUT_LIMIT), false],
  ['an allowance for the shop', approve(CONTRACT, SHOP, WITHOUT_LIMIT), true],
  ['a call that takes what was allowed', send(SHOP, '0x0', '0x12345678'), true],
])('%s: may money leave with it?', (_name, action, isPayment) => {
  const context = { option: option('1', 'eip155:8453', USDC), merchant };
  // Anything but an approval counts as a payment, even with no ether in it, because a call to the
  // shop may collect an earlier allowance.
  expect(mapPaymentAction(toAction(action), context).isPayment).toBe(isPayment);
});

test('an address signs with its key, also when its token isn’t in the wallet', () => {
  const find = vi.spyOn(AddressIndexLoader, 'getAddressIndex');
  // Only Base itself has an index here. The lookup finds nothing for the USDC token or for
  // Ethereum, like a wallet in which neither is listed.
  find.mockImplementation(coinType => (coinType === CoinType.BASE ? 3 : undefined));
  const options = [
    option('token', 'eip155:8453', USDC),
    option('coin', 'eip155:8453', 'slip44:60'),
    option('nobody’s', 'eip155:1', 'slip44:60'),
  ];
  const account = { coinType: CoinType.BASE, address: ADDRESS, index: 3 };
  // Both options on Base lead to the chain's account, not to one of the token. The option on
  // Ethereum has no account in this wallet and is left out without an error.
  expect(findPayingAccounts(options)).toEqual([account, account]);
  // Without this the pretended index would stay in place for the tests that follow.
  find.mockRestore();
});

test('what is paid on Solana is certain, also if nothing can be simulated', async () => {
  const chainId = 'solana:5eykt4UsFv8P8NJdTREpY1vzqKqZKvdp';
  // The account must be the payer's Solana address on the same chain, since mapPaymentAction
  // compares the chain of the action with that of the option.
  const chosen = { ...option('1', chainId, 'slip44:501', '5', 9), account: `${chainId}:${payer.publicKey}` };
  const transaction = Buffer.from(build(pay(5n)).serialize()).toString('base64');
  const params = JSON.stringify([{ transaction, pubkey: String(payer.publicKey) }]);
  const action = { walletRpc: { chainId, method: 'solana_signTransaction', params } } as never;
  vi.spyOn(AddressIndexLoader, 'getAddressIndex').mockReturnValue(0);
  const { rawData } = mapPaymentAction(action, { option: chosen, merchant });
  const display = Object.assign(new SolanaDisplayAdapter(), { cardId: 'SW1' });
  // The callback returns undefined, so no simulated result is there to be shown. The expected
  // amount comes from the price in the request: 5 lamports at 9 decimals are 0.000000005 SOL.
  const moved = display.readMovedAssets({ rawData, coinType: CoinType.SOL }, async () => undefined);
  expect(await moved).toMatchObject({
    assetChanges: [{ symbol: 'SOL', amount: '0.000000005' }],
    isOpaque: false,
  });
});
