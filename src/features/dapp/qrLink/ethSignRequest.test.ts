/** Tests with the library that the other wallets use. */
import { CryptoHDKey, DataType, ETHSignature, EthSignRequest } from '@keystonehq/bc-ur-registry-eth';
import { URDecoder, UREncoder } from '@ngraveio/bc-ur';
import {
  HDNodeWallet,
  recoverAddress,
  Signature,
  Transaction,
  type TransactionLike,
  verifyMessage,
} from 'ethers';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { RawDataMapper } from '@/chains/ethereum/qrRequests';
import { CoinType } from '@/coins/coinType.table';
import { decodeExtendedKey } from '@/coins/extendedKey';
import { getCardRepository } from '@/database/cards/cardRepository';
import * as accountKeys from '@/features/coinRecovery/accountKeys';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { decodeEthSignRequest, encodeAccount, encodeEthSignature, requireSameBytes } from './ethSignRequest';
import { encode, Tagged } from './library';
import { decodeUR } from './useDecodeURUseCase';

const phrase = 'test test test test test test test test test test test junk';
/**
 * `account` is the level that the card exports, and `wallet` is the key at 0/3 below it, which
 * `scan` asks for by default. Both come from one phrase, so `wallet` can sign in place of the
 * card.
 */
const account = HDNodeWallet.fromPhrase(phrase, '', "m/44'/60'/0'");
const wallet = HDNodeWallet.fromPhrase(phrase, '', "m/44'/60'/0'/0/3");
/**
 * `neuter` drops the private key, so this is an extended public key.
 */
const key = account.neuter().extendedKey;

/** Another wallet on the same phone. */
const other = HDNodeWallet.fromPhrase(`${'abandon '.repeat(11)}about`, '', "m/44'/60'/0'").neuter();

// Two onboarded cards hold different account keys, and QDU1 is the selected one. A request with
// the fingerprint of `other` therefore belongs to another card on this phone, which the test of
// refusals needs.
beforeAll(async () => {
  await prepareDatabase();
  store.dispatch(currentCardActions.cardSwitched('QDU1'));
  for (const cardId of ['QDU1', 'QDU2']) {
    getCardRepository().create(cardId);
    getCardRepository().markAsOnboarded(cardId, true);
  }
  vi.spyOn(accountKeys, 'findStoredKeys').mockImplementation(cardId => ({
    [CoinType.ETH]: cardId === 'QDU2' ? other.extendedKey : key,
  }));
});
// This only forgets recorded calls. Resetting or restoring the mocks would drop the stored keys
// that `beforeAll` has set up once for all tests.
afterEach(() => vi.clearAllMocks());

const REQUEST_ID = '9b1deb4d-3b7d-4bad-9bdd-2b0d7b3dcb6d';

interface Wanted {
  data: string;
  kind: DataType;
  path?: string;
  chainId?: number;
  address?: string;
  /**
   * Eight hex digits. The default in `scan` belongs to neither card, and such requests are still
   * accepted.
   */
  fingerprint?: string;
}

/** The code has several parts, which the camera reads in any order. */
async function scan({
  data,
  kind,
  path = "m/44'/60'/0'/0/3",
  chainId = 1,
  address = wallet.address,
  fingerprint = '12345678',
}: Wanted) {
  const request = EthSignRequest.constructETHRequest(
    Buffer.from(data.slice(2), 'hex'),
    kind,
    path,
    fingerprint,
    REQUEST_ID,
    chainId,
    address,
  );
  const encoder = new UREncoder(request.toUR() as never, 60);
  // Makes twice as many parts as there are fragments and reads them backwards. With 4 fragments,
  // the mixed parts 8 to 5 come before the plain ones 4 to 1. As the plain ones are all included,
  // decoding can always finish.
  const parts = Array.from({ length: 2 * encoder.fragmentsLength }, () => encoder.nextPart()).reverse();
  const decoder = new URDecoder();
  for (const part of parts) if (!decoder.isComplete()) decoder.receivePart(part);
  return decodeUR(decoder.resultUR());
}

/**
 * Reads the answer as the other wallet would and returns the signature as hex. The request ID must
 * come back unchanged, because it links the answer to the request; its bytes have no hyphens.
 */
async function answer(request: Awaited<ReturnType<typeof scan>>, signed: string) {
  const text = (await encodeEthSignature(request, signed)).toLowerCase();
  const signature = ETHSignature.fromCBOR(URDecoder.decode(text).cbor);
  expect(signature.getRequestId()?.toString('hex')).toBe(REQUEST_ID.replaceAll('-', ''));
  return `0x${signature.getSignature().toString('hex')}`;
}

const to = '0x8e23ee67d1332ad560396262c48ffbb01f93d052';
const base = { to, value: 5n, nonce: 7, gasLimit: 21_000n, data: '0x' };

// The two rows differ in how v is written: the older kind includes chain 137 in it, the newer one
// doesn't. The newer one also has a tip of 0, which must survive as a value and not be taken for a
// missing one.
test.each<[string, TransactionLike, DataType]>([
  [
    'an older transaction',
    { ...base, type: 0, chainId: 137, gasPrice: 30n * 10n ** 9n },
    DataType.transaction,
  ],
  [
    'a newer one',
    { ...base, type: 2, chainId: 1, data: '0xa9059cbb', maxFeePerGas: 30n, maxPriorityFeePerGas: 0n },
    DataType.typedTransaction,
  ],
])('%s is signed as it was scanned', async (_name, fields, kind) => {
  const transaction = Transaction.from(fields);
  const request = await scan({ data: transaction.unsignedSerialized, kind, chainId: Number(fields.chainId) });
  requireSameBytes(request, RawDataMapper.mapFromTxData(request.txData, 'another wallet'));
  const signature = await answer(request, await wallet.signTransaction({ ...fields } as never));
  // After `0x` come 64 digits of r and 64 of s, so v starts at position 130 and may have any
  // length.
  const v = BigInt(`0x${signature.slice(130)}`);
  // In the older kind v is 35 + 2 × 137 + parity, so 309 or 310 becomes 0 or 1. In the newer kind
  // v is the parity itself.
  const yParity = kind === DataType.transaction ? Number(v - 35n - 2n * 137n) : Number(v);
  const plain = Signature.from({
    r: signature.slice(0, 66),
    s: `0x${signature.slice(66, 130)}`,
    yParity: yParity as 0,
  });
  // Recovering the address from the hash of the original transaction proves that the signature
  // fits exactly what was scanned.
  expect(recoverAddress(transaction.unsignedHash, plain)).toBe(wallet.address);
  // A different transaction from the one that the other wallet has shown.
  const changed = await wallet.signTransaction({ ...fields, nonce: 8 } as never);
  await expect(encodeEthSignature(request, changed)).rejects.toThrow('was changed');
});

test('a message is signed; one for another key, or too long to be shown, is refused', async () => {
  const message = await scan({ data: '0x68656c6c6f', kind: DataType.personalMessage });
  expect(message.txData).toMatchObject({
    data: '0x68656c6c6f',
    fromAddress: wallet.address,
    fromAddressIndex: 3,
  });
  expect(verifyMessage('hello', await answer(message, await wallet.signMessage('hello')))).toBe(
    wallet.address,
  );

  const kind = DataType.personalMessage;
  // Each entry spoils one thing: the address, the change level or the coin in the path, or the
  // fingerprint. In the last one the path is right and there is no address to compare, so only the
  // fingerprint can give it away.
  const wrongs = [
    { address: to },
    { path: "m/44'/60'/0'/1/3" },
    { path: "m/44'/0'/0'/0/3" },
    // Its address has been left out.
    { address: '', fingerprint: other.fingerprint.slice(2) },
  ];
  for (const wrong of wrongs)
    await expect(scan({ data: '0x68', kind, ...wrong })).rejects.toThrow('Unknown QR code format.');
  const listing = Transaction.from({
    ...base,
    type: 2,
    chainId: 1,
    maxFeePerGas: 30n,
    maxPriorityFeePerGas: 1n,
    accessList: [[to, []]],
  });
  // Decoding succeeds, but `TxData` has no place for the access list. Encoding the transaction
  // again gives other bytes, so the refusal only comes from `requireSameBytes`.
  const request = await scan({ data: listing.unsignedSerialized, kind: DataType.typedTransaction });
  expect(() =>
    requireSameBytes(request, RawDataMapper.mapFromTxData(request.txData, 'another wallet')),
  ).toThrow('can’t be signed');
});

const salted = {
  EIP712Domain: [{ name: 'salt', type: 'bytes32' }],
  Order: [{ name: 'id', type: 'uint256' }],
};

// The first row has no selected chain, so the text '137' in the domain decides. In the second, the
// salt is the number 0x89 = 137 and wins over the selected chain 1. In the third, the salt is no
// chain ID, so the selected 56 counts.
test.each([
  ['chain', { chainId: '137' }, undefined, CoinType.MATIC],
  ['salt', { salt: `0x${'89'.padStart(64, '0')}` }, 1, CoinType.MATIC],
  ['random salt', { salt: `0x${'89'.repeat(32)}` }, 56, CoinType.BSC],
])(
  'typed data belong to the %s in their domain, and an empty address means the key’s own',
  async (_name, domain, selected, coinType) => {
    const typedData = { domain, types: salted, primaryType: 'Order', message: { id: 1 } };
    // The keys are those that `decodeEthSignRequest` reads: 2 is the data, 3 the kind, 4 the
    // chain, 5 the path and 6 the address. The path has no fingerprint, which is allowed.
    const fields = new Map<number, unknown>([
      [2, Buffer.from(JSON.stringify(typedData))],
      [3, 2],
      ...(selected ? [[4, selected] as const] : []),
      [5, new Tagged(304, new Map([[1, [44, true, 60, true, 0, true, 0, false, 3, false]]]))],
      [6, Buffer.alloc(0)],
    ]);
    const { txData } = await decodeEthSignRequest(encode(fields));
    expect(txData).toMatchObject({ coinType, fromAddress: wallet.address });
  },
);

test('the exported account key gives another wallet the same addresses', async () => {
  const text = await encodeAccount({ ...decodeExtendedKey(key), fingerprint: 0x12345678 });
  const read = CryptoHDKey.fromCBOR(URDecoder.decode(text.toLowerCase()).cbor);
  // The origin says where the key comes from, and the children say which addresses to derive. A
  // wrong value in either would make the other wallet show different addresses.
  expect([read.getOrigin().getPath(), read.getChildren().getPath()]).toEqual(["44'/60'/0'", '0/*']);
  expect(read.getOrigin().getSourceFingerprint()?.toString('hex')).toBe('12345678');
  // Goes the way of a watching wallet: it rebuilds the extended key from the code and derives 0/3
  // without any private key.
  expect(HDNodeWallet.fromExtendedKey(read.getBip32Key()).derivePath('0/3').address).toBe(wallet.address);
});
