/*
 * Feeds LombardClient and the functions of lbtcContract with prepared data. Requests to the
 * partner take their answers from a queue, in the order in which they are made, and are noted in
 * asked. Calls to contracts go to whatever deploy has set up last. This state is shared by all
 * tests, so a test first fills the part that it needs.
 */
import { AbiCoder, id, makeError } from 'ethers';
import { beforeEach, expect, test } from 'vitest';
import { getAPICache } from '@/services/backend/apiCache';
import type { AxiosFetcher } from '@/services/http/axiosFetcher';
import { type ChainAccess, provideChainAccess } from '@/services/nodes/chainAccess';
import { findLbtcSentUnits, readClaimedAmount } from './lbtcContract';
import { LombardClient } from './lombardClient';

const OWNER = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
/**
 * The test of the signing domain compares this text exactly, upper and lower case included.
 */
const LBTC = '0x8236a87084f8b84306f72007f36f2618a5634494';
const ETHEREUM = 'DESTINATION_BLOCKCHAIN_ETHEREUM';

/** What the partner answers to one request after the other. */
let answers: unknown[] = [];
const asked: unknown[] = [];
/**
 * Serves as both get and post, so the queue has to follow the order of requests of either kind.
 * Once it is empty, the answer is undefined.
 */
const answer = async (path: string, input: unknown) => {
  asked.push([path, input]);
  return answers.shift();
};
const client = new LombardClient({ get: answer, post: answer } as unknown as AxiosFetcher, getAPICache());

beforeEach(() => {
  // Emptied in place, because answer keeps writing to this array. The queue of answers isn't
  // emptied here.
  asked.length = 0;
});

test.each<[string, object, object]>([
  ['seen', {}, { isClaimed: false }],
  ['of which nothing more is known', { notarization_status: 'NOTARIZATION_STATUS_SUBMITTED' }, {}],
  [
    'signed by the notaries',
    { notarization_status: 'NOTARIZATION_STATUS_SESSION_APPROVED', raw_payload: '01', proof: '02' },
    { isClaimed: false, rawPayload: '01', proof: '02' },
  ],
  [
    'whose approval by the notaries has run out',
    {
      notarization_status: 'NOTARIZATION_STATUS_SESSION_APPROVED',
      session_state: 'SESSION_STATE_EXPIRED',
      raw_payload: '01',
      proof: '02',
    },
    { isClaimed: false, rawPayload: '01', proof: undefined },
  ],
  ['claimed', { claim_tx: '0x1', notarization_status: 'NOTARIZATION_STATUS_FAILED' }, { isClaimed: true }],
  ['sent by the partner', { notarization_status: 'NOTARIZATION_STATUS_GMP_HANDLED' }, { isClaimed: true }],
  ['failed', { notarization_status: 'NOTARIZATION_STATUS_FAILED' }, { refusal: 'failed' }],
  [
    'under sanctions',
    { notarization_status: 'NOTARIZATION_STATUS_SESSION_APPROVED', sanctioned: true, raw_payload: '01' },
    { refusal: 'sanctioned' },
  ],
  ['too small', { value: '19999' }, { refusal: 'tooSmall' }],
  ['of a transaction with several', { index: 2 }, { id: 'ab:2', txHash: 'ab' }],
])('a deposit %s', async (_, fields, expected) => {
  // A row's fields come last and replace the defaults. 20000 is just large enough, as the row with
  // 19999 shows. The upper-case txid has to come back in lower case.
  const output = { txid: 'AB', value: '20000', to_chain: ETHEREUM, token_address: LBTC, ...fields };
  answers = [{ outputs: [output] }];
  const [deposit] = (await client.getDepositsByAddress(OWNER)) ?? [];
  expect(deposit).toMatchObject({ id: 'ab', ...expected });
  // toMatchObject ignores surplus properties, so a payload left on a refused deposit has to be
  // looked for separately, as in the row under sanctions.
  if (!('rawPayload' in expected)) expect(deposit).not.toHaveProperty('rawPayload');
});

test('deposits come in pages, with those for other chains and tokens', async () => {
  const output = (txid: string, fields = {}) => ({ txid, value: '20000', ...fields });
  answers = [
    {
      outputs: [
        output('1', { to_chain: 'BLOCKCHAIN_ETHEREUM' }),
        output('2', { to_chain: 'DESTINATION_BLOCKCHAIN_BASE' }),
      ],
      has_more: true,
    },
    { outputs: [output('3', { to_chain: ETHEREUM, token_address: OWNER }), output('4')], has_more: true },
    { has_more: true },
  ];
  // '2' goes to another chain and '3' is another token. '4' names neither chain nor token, and is
  // kept.
  expect((await client.getDepositsByAddress(OWNER))?.map(({ id }) => id)).toEqual(['1', '4']);
  // The offset counts what the partner sent, not what was kept: 2 after the first page, 4 after
  // the second. The third page promises more but brings nothing, which has to end the loop.
  expect(asked.map(one => (one as [string, { offset: number }])[1].offset)).toEqual([0, 2, 4]);
});

/** The partner's own examples of addresses for its customer, by the wallet that they were made for. */
const CUSTOMER = '0x0F90793a54E809bf708bd0FbCC63d311E3bb1BE1';
/**
 * Both are for the same customer. The referral goes into the hash, so each address needs its own
 * one to be derived again.
 */
const PUBLISHED = {
  lombard: 'bc1q24ens7l06vt8p6qqw3zvfmyh6ky0csxa7nwhcd',
  okx: 'bc1qaqaz88s7h55acxkt0jmzc4ey6gpt5pwe3e0k8y',
};
/**
 * The customer's address is in lower case here and in mixed case in the calls, so it has to be
 * matched regardless of case.
 */
const listed = (btc_address: string, created_at: string, metadata = {}, more = {}) => ({
  btc_address,
  created_at,
  deposit_metadata: {
    to_address: CUSTOMER.toLowerCase(),
    to_blockchain: ETHEREUM,
    token_address: LBTC,
    ...metadata,
  },
  ...more,
});

test('the newest deposit address for this LBTC address is used, and none if it is disabled', async () => {
  // The oldest comes first and the newest belongs to somebody else, so taking either end of the
  // list would be wrong.
  const addresses = [
    listed(PUBLISHED.okx, '2025-01-01T00:00:00Z', { referral: 'okx' }),
    listed(PUBLISHED.lombard, '2026-01-01T00:00:00Z', { referral: 'lombard' }),
    listed('of somebody else', '2026-02-01T00:00:00Z', { to_address: LBTC }),
  ];
  // Newest of the customer's own addresses. The client must not fall back on an older one that is
  // still enabled.
  const deprecated = listed('deprecated', '2026-03-01T00:00:00Z', {}, { deprecated: true });
  answers = [
    { addresses: addresses.slice(0, 1) },
    { addresses },
    { addresses: [...addresses, deprecated] },
    {},
  ];
  expect(await client.getDepositBtcAddress(CUSTOMER)).toBe(PUBLISHED.okx);
  expect(await client.getDepositBtcAddress(CUSTOMER)).toBe(PUBLISHED.lombard);
  expect(await client.getDepositBtcAddress(CUSTOMER)).toBeUndefined();
  expect(await client.getDepositBtcAddress(CUSTOMER)).toBeUndefined();
});

test('no Bitcoin is sent to an address that the partner’s notaries don’t hold for this customer', async () => {
  // A thief's address, and one that belongs to another customer of the partner.
  const thief = listed('bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4', '2026-01-01', { referral: 'lombard' });
  const other = listed(PUBLISHED.lombard, '2026-01-01', { referral: 'lombard', to_address: OWNER });
  answers = [{ addresses: [thief] }, { addresses: [other] }];
  // The error of requireDerived names both addresses. Here this one is the derived one, and in the
  // next check it is the one that the partner named.
  await expect(client.getDepositBtcAddress(CUSTOMER)).rejects.toThrow(PUBLISHED.lombard);
  await expect(client.getDepositBtcAddress(OWNER)).rejects.toThrow(PUBLISHED.lombard);
  // Bitcoin that the partner has already still gets its signature.
  answers = [{ addresses: [thief] }, { status: 'success' }];
  // The same list made getDepositBtcAddress throw. This call has to get as far as the second
  // answer, which is for the signature.
  await client.getOrGenerateDepositBtcAddress(CUSTOMER, '0x1', '{}');
  expect(asked.at(-1)).toEqual(['/api/v1/claimer/save-user-signature', undefined]);
});

test('a signature that the partner didn’t take is an error', async () => {
  const metadata = { to_address: OWNER, to_blockchain: ETHEREUM };
  answers = [{ addresses: [{ btc_address: 'bc1', deposit_metadata: metadata }] }, { status: 'error' }];
  // The error of requireDerived doesn't contain this word, so a complaint about the address 'bc1'
  // wouldn't pass for the refused signature.
  await expect(client.getOrGenerateDepositBtcAddress(OWNER, '0x1', '{}')).rejects.toThrow('status');
});

test('an implausible exchange rate is an error', async () => {
  for (const price of ['1000', '0']) {
    answers = [{ token_ratio: [{ name: 'TOKEN_SYMBOL_STLBTC', ratio: '0.998', price }] }];
    await expect(client.getExchangeRatio()).rejects.toThrow();
  }
});

/** What a contract returns, by function. It has no others. */
function deploy(functions: Record<string, [types: string, ...values: unknown[]]>) {
  // A call starts with "0x" and the first four bytes of the hash of the function's signature, ten
  // characters in all. So the keys need the exact signature, with types and without spaces.
  const answers = new Map(Object.entries(functions).map(([name, told]) => [id(name).slice(0, 10), told]));
  const call = async ({ data }: { data: string }) => {
    const [types, ...values] = answers.get(data.slice(0, 10)) ?? [];
    // readIfKnown takes this code for a missing function. It would pass on most other errors, and
    // the older contract would never be recognized.
    if (!types) throw makeError('reverted', 'CALL_EXCEPTION');
    return AbiCoder.defaultAbiCoder().encode(types.split(' '), values);
  };
  // The call's target is ignored: every contract address answers alike until the next deploy.
  provideChainAccess({ getEvmProvider: async () => ({ call }) } as unknown as ChainAccess);
}

test('the older contract has its own fees and its own way back, and a busy node isn’t taken for it', async () => {
  // Without getDepositFee and getAssetRouter, the answer of getBurnCommission proves the older
  // contract. With 8 decimals, 1200 units are 0.000012 and 10000 are 0.0001. The minimum is the
  // constant 2000, so 0.00002.
  deploy({ 'getMintFee()': ['uint256', 1200], 'getBurnCommission()': ['uint256', 10_000] });
  expect(await client.getMintingTerms()).toEqual({ mintingFee: '0.000012', needsApproval: true });
  expect(await client.getRedeemTerms()).toEqual({
    redeemFee: '0.0001',
    minRedeemAmount: '0.00002',
    canRedeem: true,
  });
  const { data } = await client.buildUnstake('5120', '0.05');
  expect(data.slice(0, 10)).toBe(id('redeem(bytes,uint256)').slice(0, 10));
  // Now getBurnCommission fails too, so findRouter throws instead of reporting a contract without
  // a router.
  deploy({});
  await expect(client.getMintingTerms()).rejects.toThrow('reverted');
  await expect(client.getRedeemTerms()).rejects.toThrow('reverted');
});

test('a contract that takes its fee while it issues LBTC needs no approval', async () => {
  deploy({ 'getDepositFee()': ['uint256', 1200] });
  expect(await client.getMintingTerms()).toEqual({ mintingFee: '0.000012', needsApproval: false });
});

const DOMAIN = 'bytes1 string string uint256 address bytes32 uint256[]';
/**
 * A bytes32 is returned in any case. The first value tells which fields count: 0x0f has the bits
 * of name, version, chain and contract, and 0x1f adds that of the salt.
 */
const SALT = `0x${'00'.repeat(32)}`;
test.each<[string, Parameters<typeof deploy>[0], object | undefined]>([
  [
    'that was renamed',
    { 'eip712Domain()': [DOMAIN, '0x0f', 'Lombard BTC', '2', 1, LBTC, SALT, []] },
    { name: 'Lombard BTC', version: '2' },
  ],
  ['that only knows its name', { 'name()': ['string', 'Lombard'] }, { name: 'Lombard', version: '1' }],
  ['of another chain', { 'eip712Domain()': [DOMAIN, '0x0f', '', '1', 5, LBTC, SALT, []] }, undefined],
  ['with a salt', { 'eip712Domain()': [DOMAIN, '0x1f', '', '1', 1, LBTC, SALT, []] }, undefined],
  ['for another contract', { 'eip712Domain()': [DOMAIN, '0x0f', '', '1', 1, OWNER, SALT, []] }, undefined],
  ['behind a node that fails', {}, undefined],
])('the fee is signed for a token %s, or not at all', async (_, functions, domain) => {
  deploy(functions);
  const built = client.buildNetworkFee(OWNER, '0.000012');
  // In the last row eip712Domain seems to be missing, as in the row with just a name, but then
  // name fails as well, and that error isn't swallowed.
  if (!domain) await expect(built).rejects.toThrow();
  else expect(JSON.parse(await built).domain).toEqual({ ...domain, chainId: 1, verifyingContract: LBTC });
});

test.each<[string, object, boolean]>([
  ['as Bitcoin', { to_chain: 'DESTINATION_BLOCKCHAIN_BITCOIN', to_address: 'bc1' }, true],
  ['as another token', { to_chain: ETHEREUM, to_address: OWNER }, false],
  ['from another chain', { blockchain: 'BLOCKCHAIN_BASE' }, false],
  ['of another token', { blockchain: 'BLOCKCHAIN_ETHEREUM', from_token_address: OWNER }, false],
])('a way back %s', async (_, fields, isListed) => {
  // The row that is listed has neither blockchain nor from_token_address, so their absence must
  // not exclude an entry.
  answers = [{ unstakes: [{ tx_hash: '0x1', from_address: OWNER, amount: '1', ...fields }] }];
  expect(await client.getUnstakesByAddress(OWNER)).toHaveLength(isListed ? 1 : 0);
});

test('the amount of a claim is read from its payload, which has to be for its owner', () => {
  // Each value becomes a word of 32 bytes, or 64 digits. Numbers are turned into hexadecimal,
  // while texts are only padded.
  const words = (...values: (number | string)[]) =>
    values.map(value => value.toString(16).padStart(64, '0')).join('');
  const body = `155b6b13${words(LBTC.slice(2), OWNER.slice(2), 9_980_039)}`;
  // The nonce is 2. The body is dynamic, so its slot holds the offset 0xc0, which is 192 bytes for
  // six slots. Then come its length, 4 + 3 * 32 = 100 bytes, and the body, padded to 128.
  const payload = `e288fb4a${words(1, 2, 0, 0, 0, 0xc0, body.length / 2)}${body.padEnd(256, '0')}`;
  expect(readClaimedAmount(OWNER, payload)).toBe('0.09980039');
  expect(() => readClaimedAmount(LBTC, payload)).toThrow(`not to ${LBTC}`);
  // Two bytes are too short even for the selector, and the error of decoding becomes undefined.
  // Only a readable payload for somebody else throws.
  expect(readClaimedAmount(OWNER, '5120')).toBeUndefined();
});

test('what a call takes from its signer is read from the call itself', () => {
  const words = (...values: (number | string)[]) =>
    values.map(value => value.toString(16).padStart(64, '0')).join('');
  // The script is dynamic: 0x40 skips two slots to its length, 2, and its bytes, which are padded
  // on the right. The amount is in the second slot.
  const script = words(0x40, 5_000_000, 2, '5120'.padEnd(64, '0'));
  // The amount is the last argument of each redemption, however many there are. A transfer isn't
  // among the contract's known functions, so it gives undefined, and not the '0' of a claim.
  const calls = {
    // redeemForBtc(bytes,uint256), the older redeem(bytes,uint256), redeem(uint256), transfer(address,uint256)
    [`0x30b93d85${script}`]: '5000000',
    [`${id('redeem(bytes,uint256)').slice(0, 10)}${script}`]: '5000000',
    [`0xdb006a75${words(7)}`]: '7',
    [`0xa9059cbb${words(1, 7)}`]: undefined,
    [client.buildClaim('01', '02').data]: '0',
  };
  for (const [data, units] of Object.entries(calls)) expect(findLbtcSentUnits(LBTC, data)).toBe(units);
  // The same data count for nothing at another address, because the contract is compared before
  // the call is decoded.
  expect(findLbtcSentUnits(OWNER, `0xdb006a75${words(7)}`)).toBeUndefined();
});
