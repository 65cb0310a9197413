/** What a payment may move, and which ways to pay are offered. */
import {
  ComputeBudgetProgram,
  Keypair,
  PublicKey,
  SystemProgram,
  TransactionInstruction,
  TransactionMessage,
  VersionedTransaction,
} from '@solana/web3.js';
import { findAssociatedTokenAddress } from 'coin-packages/solana/keys';
import { VersionedTransaction as OurTransaction } from 'coin-packages/solana/message';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import type { PaymentOption, PaymentOptionsResponse } from '@/services/walletConnect/walletConnectPayClient';
import { getAccountInfoMap } from './accounts';
import {
  excludeUnsupportedPaymentOptions,
  isPaymentQuoteExpired,
  PaymentOptionsMapper,
} from './paymentOptions';
import { assertNothingElseMoves, assertSolanaPayTransferAmount } from './solana/payTransfer';
import { SolanaSignedTransactionMapper } from './solana/signedTransactionMapper';

const payer = Keypair.fromSeed(new Uint8Array(32).fill(1));
const gateway = Keypair.fromSeed(new Uint8Array(32).fill(2));
const TOKEN = new PublicKey('TokenkegQfeZyiNwAJbNbGKPFXCWuBvf9Ss623VQ5DA');
const MINT = 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v';

const pay = (lamports: bigint) =>
  SystemProgram.transfer({ fromPubkey: payer.publicKey, toPubkey: gateway.publicKey, lamports });

/** Where the payer keeps the token. */
const ACCOUNT = new PublicKey(findAssociatedTokenAddress(payer.publicKey.toBase58(), MINT, TOKEN.toBase58()));

/** With the payer as the authority. */
function ofToken(
  kind: number,
  units = 0n,
  decimals = 6,
  mint = MINT,
  from = gateway.publicKey,
): TransactionInstruction {
  const data = Buffer.alloc(10);
  data[0] = kind;
  data.writeBigUInt64LE(units, 1);
  data[9] = decimals;
  const accounts = [from, new PublicKey(mint), gateway.publicKey, payer.publicKey];
  const keys = accounts.map(pubkey => ({ pubkey, isSigner: pubkey === payer.publicKey, isWritable: true }));
  return new TransactionInstruction({ programId: TOKEN, keys, data });
}

/** Of another program, which gets the payer's signature. */
const call = (programId: PublicKey, data: number[] = []) =>
  new TransactionInstruction({
    programId,
    keys: [{ pubkey: payer.publicKey, isSigner: true, isWritable: true }],
    data: Buffer.from(data),
  });

const create = (lamports: number) =>
  SystemProgram.createAccount({
    fromPubkey: payer.publicKey,
    newAccountPubkey: gateway.publicKey,
    lamports,
    space: 0,
    programId: TOKEN,
  });

function build(...instructions: TransactionInstruction[]): VersionedTransaction {
  const message = new TransactionMessage({
    payerKey: gateway.publicKey,
    recentBlockhash: MINT,
    instructions,
  });
  return new VersionedTransaction(message.compileToV0Message());
}

const LARGEST = 2n ** 64n - 1n;
const sol = { isToken: false, decimals: 9, rawAmount: '5' };
const usdc = { isToken: true, decimals: 6, rawAmount: String(LARGEST), mint: MINT };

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
  ['more SOL than rent', [pay(10_000_001n), ofToken(12, LARGEST)], usdc, 'lamports'],
])('%s', (_name, instructions, option, refusal) => {
  const transaction = OurTransaction.deserialize(build(...instructions).serialize());
  const check = () => {
    assertSolanaPayTransferAmount(transaction, option);
    assertNothingElseMoves(transaction, option, payer.publicKey.toBase58());
  };
  if (refusal) expect(check).toThrow(refusal);
  else check();
});

test('the service gets its own transaction back, with one signature more', () => {
  const service = build(pay(5n));
  service.sign([gateway]);
  const text = Buffer.from(service.serialize()).toString('base64');
  const signed = build(pay(5n));
  signed.sign([payer]);
  const hexOf = (transaction: VersionedTransaction) => Buffer.from(transaction.serialize()).toString('hex');
  const { mapSignedTransactionBase64: merge } = SolanaSignedTransactionMapper;
  const merged = merge(text, hexOf(signed), payer.publicKey.toBase58());
  service.sign([payer]);
  expect(merged).toBe(Buffer.from(service.serialize()).toString('base64'));

  const other = build(pay(6n));
  other.sign([payer]);
  expect(() => merge(text, hexOf(other), payer.publicKey.toBase58())).toThrow('no signature of');
  expect(() => merge(text, hexOf(signed), SystemProgram.programId.toBase58())).toThrow('is not a signer');
  expect(() => merge(text, hexOf(signed), MINT)).toThrow('is not in the transaction');
});

const ADDRESS = '0x8E23Ee67d1332aD560396262C48ffbB01f93d052';

function option(id: string, chain: string, asset: string, value = '1250000'): PaymentOption {
  const display = { assetSymbol: 'USDC', assetName: 'USD Coin', decimals: 6 };
  const amount = { unit: `caip19/${chain}/${asset}`, value, display };
  return { id, account: `${chain}:${ADDRESS}`, amount, etaS: 5, actions: [] };
}

test('what this wallet can’t pay with is dropped, and told once', () => {
  const report = vi.spyOn(SentryWrapper, 'reportMessage').mockReturnValue();
  const options = [
    option('base', 'eip155:8453', 'erc20:0x833589fCD6eDb6E08f4c7C32D4f71b54bdA02913'),
    option('avalanche', 'eip155:43114', 'slip44:60'),
    option('again', 'eip155:43114', 'slip44:60'),
    option('unknown', 'eip155:999999', 'slip44:60'),
    option('devnet', 'solana:EtWTRABZaYq6iMfeYKouRu166VU2xqa1', 'slip44:501'),
    option('negative', 'eip155:1', 'slip44:60', '-1'),
    option('ether', 'eip155:1', 'slip44:60'),
  ];
  const response: PaymentOptionsResponse = { paymentId: 'pay_1', options };
  const left = excludeUnsupportedPaymentOptions(response);
  expect(left.options.map(({ id }) => id)).toEqual(['base', 'ether']);
  expect(response.options).toHaveLength(7);
  expect(report).toHaveBeenCalledOnce();
  expect(report.mock.calls[0]?.[1].extras).toEqual({
    unsupportedCoinTypes: [CoinType.AVAXC],
    unrecognizedOptions: ['unknown', 'devnet', 'negative'],
  });
  excludeUnsupportedPaymentOptions(left);
  expect(report).toHaveBeenCalledOnce();

  const addresses = [{ address: ADDRESS.toLowerCase(), label: '1', balance: '2' }] as never;
  const rows = PaymentOptionsMapper.mapPaymentOptions(
    getAccountInfoMap([{ coinType: CoinType.ETH, addresses }]),
    left,
  );
  expect(rows).toMatchObject([
    { coinType: 'BASE:0x833589fcd6edb6e08f4c7c32d4f71b54bda02913', error: 'coin_not_activated' },
    { coinType: CoinType.ETH, addressBalance: '2', error: undefined },
  ]);
});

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
