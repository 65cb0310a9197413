/*
 * Checks the bytes of Cardano transactions and the arguments prepared for a card, without a
 * network or a card. Most cases spread a small override over one valid fixture, so a refusal can
 * be traced to the changed field. The real body from genTxBody is measured against the estimate
 * from genFakeTxBody, and the limits on tokens and change are tested through the functions that
 * check them before signing.
 */
import { MultiAsset } from '@emurgo/cardano-serialization-lib-nodejs';
import { scripts } from 'maker-data/cardano/scripts.table';
import { expect, test } from 'vitest';
import { assertTokenTransferSupported, getArguments, getChangeArgument, getScript } from './arguments';
import {
  buildMultiAssetCbor,
  type CardanoTransaction,
  genFakeTxBody,
  genTxBody,
  type Token,
  TxTypes,
} from './transaction';

/** The first address of the phrase "abandon … about". */
const address =
  'addr1qy8ac7qqy0vtulyl7wntmsxc6wex80gvcyjy33qffrhm7sh927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mq4afdhv';
const BYRON =
  'DdzFFzCqrhsmwUXbnqEnAQJmu2B1TNtkhKkTk8CAuQyAYyTCz3GYKBqK3Jp2MFwN72ZmMnYcDRpYNtsfsPTqGgsRDVoFT7TT3WDL9wWG';
/** The public key is the curve's base point, which is as good as any other. The chain code follows. */
const accountKey = `5866666666666666666666666666666666666666666666666666666666666666${'11'.repeat(32)}`;
/**
 * 56 hex digits fit a policy ID and a pool's key hash alike, so the fixture uses this value for
 * both.
 */
const policyId = 'ab'.repeat(28);

/**
 * Holds the optional fields of every kind tested at once. The index 300 needs the longer CBOR form
 * 19012c, and the transaction ID has a prefix and capitals that must be coped with.
 */
const transaction: CardanoTransaction = {
  addrIndexes: [0, 3],
  inputs: [{ txId: `0x${'CD'.repeat(32)}`, index: 300 }],
  output: { address, amount: 5_000_000_000 },
  change: { address, amount: '1200000', assets: [{ policyId, assetName: '', amount: '7' }] },
  fee: 180_000,
  ttl: 150_000_000,
  poolKeyHash: policyId,
  withdrawAmount: 1_500_000,
};

/**
 * Message has no entry among the certificates, and TokenTransfer would give the same body as
 * Transfer here, since the fixture's output carries no token.
 */
const KINDS = Object.values(TxTypes).filter(
  kind => kind !== TxTypes.Message && kind !== TxTypes.TokenTransfer,
);

test.each(KINDS)('%s: the body that fees are estimated with is as long as the real one', kind => {
  // Only the lengths can agree, because the estimate has zeros in place of the certificate. A
  // withdrawal's amount is kept real, as its length depends on its value: 1500000 becomes
  // 1a0016e360, five bytes.
  expect(genFakeTxBody(transaction, kind)).toHaveLength(genTxBody(transaction, accountKey, kind).length);
});

test('IDs with extra bytes are refused: they would be read as further outputs', () => {
  const [input] = transaction.inputs;
  // The CBOR in front of an ID announces 32 bytes, so these four more would be parsed as whatever
  // follows the ID.
  const inputs = [{ txId: `${input?.txId}0183a200`, index: 0 }];
  const poolKeyHash = `${policyId}00`;
  for (const [kind, change] of [
    [TxTypes.Transfer, { inputs }],
    [TxTypes.StakeDelegate, { poolKeyHash }],
  ] as const)
    expect(() => genTxBody({ ...transaction, ...change }, accountKey, kind)).toThrow(/not 32 bytes|keyHash/);
});

test('a delegation without a pool says what is missing', () => {
  const delegation = { ...transaction, poolKeyHash: undefined };
  for (const kind of [TxTypes.StakeDelegate, TxTypes.StakeRegisterAndDelegate]) {
    // The pool is checked by requireField first. Without that, requireKeyHash would complain about
    // a keyHash and leave open which one.
    expect(() => genTxBody(delegation, accountKey, kind)).toThrow('poolKeyHash is required');
    expect(() => getArguments(delegation, accountKey, kind)).toThrow('poolKeyHash is required');
  }
});

test('every address that spends signs, and the stake key where the ledger asks for it', () => {
  // The last 16 hex digits of a path are its role and index, four bytes each: 0000000200000000 is
  // role 2, the stake key, with index 0.
  const rolesOf = (kind: TxTypes) =>
    getArguments(transaction, accountKey, kind).map(({ path }) => path.slice(-16));
  expect(rolesOf(TxTypes.Transfer)).toEqual(['0000000000000000', '0000000000000003']);
  expect(rolesOf(TxTypes.StakeDelegate)).toEqual([
    '0000000000000000',
    '0000000000000003',
    '0000000200000000',
  ]);
});

test('tokens are sorted as the ledger wants', () => {
  const assets = [
    ['ff', 'bbbb'],
    ['01', '02'],
    ['ff', '03'],
    ['ff', 'aaaa'],
  ].map(([policy = '', assetName = ''], at) => ({ policyId: policy.repeat(28), assetName, amount: at + 1 }));
  // Policy 01… comes first, then ff… with the names 03, aaaa and bbbb, because shorter names
  // precede longer ones. The amounts thus appear in the order 2, 3, 4, 1.
  const cbor = buildMultiAssetCbor(assets);
  expect(MultiAsset.from_hex(cbor).to_hex()).toBe(cbor);
  expect(() => buildMultiAssetCbor([{ policyId: 'ab', assetName: '', amount: 1 }])).toThrow(
    'policyId must be 28 bytes hex: ab',
  );
});

const token: Token = { policyId, assetName: '41', amount: '5', symbol: 'TEST', decimals: 2 };

// Several values lie just past their limit: 33 bytes of name, 8 of symbol, 21 decimals, and 2^64
// as text. 2 ** 53 fails earlier because, as a number, it may already have been rounded.
test.each<[Partial<Token>, string]>([
  [{ policyId: 'ab' }, 'policyId must be 28 bytes hex'],
  [{ assetName: '41'.repeat(33) }, 'assetName must be at most 32 bytes'],
  [{ symbol: undefined }, 'token symbol and decimals are required for an unofficial token'],
  [{ symbol: 'TOOLONGS' }, 'token symbol must be 1 to 7 bytes'],
  [{ decimals: 21 }, 'token decimals must be an integer between 0 and 20'],
  [{ amount: 2 ** 53 }, 'token amount exceeds safe integer range'],
  [{ amount: 0 }, 'token amount must be greater than 0'],
  [{ amount: '18446744073709551616' }, 'token amount must not exceed 2^64 - 1'],
])('a token with %o is refused before the card is asked', (change, message) => {
  const output = { address, amount: 1_200_000, token: { ...token, ...change } };
  expect(() => assertTokenTransferSupported(output)).toThrow(message);
});

test('what doesn’t fit into the card’s fields is refused before the card is asked', () => {
  expect(() => assertTokenTransferSupported({ address: BYRON, amount: 1, token })).toThrow('Byron');
  // Each policy takes 33 bytes: 30 for the ID with its head, and one each for the inner map, the
  // empty name and the amount. With 4 bytes in front, genValue makes 2314 bytes of the 70.
  const assets = Array.from({ length: 70 }, (_, at) => ({
    policyId: at.toString(16).padStart(56, '0'),
    assetName: '',
    amount: 1,
  }));
  expect(() => getChangeArgument({ address, amount: 1, assets })).toThrow(
    /change value exceeds 2048 bytes \(got/,
  );
});

// The two amounts are neighbours: 99,999,999.99 and 100,000,000.00 tokens.
test.each([
  ['9999999999', scripts.TOKEN_TRANSFER],
  ['10000000000', scripts.TOKEN_TRANSFER_BLIND],
])('%s units of a token with two decimals take their own script', (amount, script) => {
  const output = { address, amount: 1, token: { ...token, amount } };
  expect(getScript(TxTypes.TokenTransfer, { ...transaction, output })).toBe(script);
});
