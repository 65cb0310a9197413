/** Every kind on simulated cards; Tron's own library says what must have been signed, and by whom. */
import { utils } from 'tronweb';
import { expect, test } from 'vitest';
import { openCard } from '../testing';
import TRX, { RESOURCE_CODE } from './trx';

const trx = new TRX();
/**
 * The simulated card's account at index 0, as the last test confirms. It is the sender in the
 * table, so the signatures must recover to it.
 */
const ADDRESS = 'TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH';
/**
 * Gives 42 hex digits: the network's byte, then the 20 bytes of the account. That is the form in
 * which a transaction takes its addresses.
 */
const hex = (address: string) =>
  utils.bytes.byteArray2hexStr(utils.crypto.decodeBase58Address(address) as never);
const ownerAddress = hex(ADDRESS);
const OTHER = 'TLa2f6VPqDgRE67v1736s7bJ8Ray5wYjU7';
const USDT = 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t';
const other = hex(OTHER);
const owner_address = ownerAddress;

const block = { refBlockBytes: 'ab01', refBlockHash: '0102030405060708' };
const times = { expiration: 1_767_000_060_000, timestamp: 1_767_000_000_000 };

/**
 * Picks the method names that start with `sign`, so a misspelled name in the table is a type
 * error. `signTxHash` would match too and has to be taken out.
 */
type Method = Exclude<{ [K in keyof TRX]: K extends `sign${string}` ? K : never }[keyof TRX], 'signTxHash'>;

/**
 * Builds the token call by hand, independently of `transferCall`: the selector, then two words of
 * 32 bytes. The receiver loses its leading 41 before it is padded. 2500000 units are 2625a0 in
 * hex, with 58 zeros in front.
 */
const call = (units: bigint) =>
  `a9059cbb${other.slice(2).padStart(64, '0')}${units.toString(16).padStart(64, '0')}`;
const { ENERGY, BANDWIDTH } = RESOURCE_CODE;
/**
 * The same freeze twice: first as our methods take it, then as Tron's library does, which wants
 * the resource by name instead of by number.
 */
const freeze = { frozenBalance: 5_000_000, frozenDuration: 3, resource: ENERGY };
const frozen = { frozen_balance: 5_000_000, frozen_duration: 3, resource: 'ENERGY' };
const tokens = (amount: bigint) => ({
  contractAddress: hex(USDT),
  receiverAddress: other,
  amount: String(amount),
});
/**
 * A `call_value` of 0 is the default in proto3 and takes no bytes, so it agrees with a message
 * that has no such field.
 */
const triggered = (units: bigint) => ({ contract_address: hex(USDT), data: call(units), call_value: 0 });

// The columns end with the library's view of the contract and the lines on a Uvo's screen. Two
// rows sit on a boundary: a freeze whose receiver is the sender must come out without a receiver,
// and 10 ** 14 units with 6 decimals are exactly 100000000 tokens, where the other token script
// takes over.
test.each<[Method, object, type: string, value: object, lines: string[]]>([
  [
    'signTransaction',
    { toAddress: other, amount: '1500000' },
    'TransferContract',
    { to_address: other, amount: 1_500_000 },
    ['1.5 TRX', `to ${OTHER}`],
  ],
  [
    'signVoteWitness',
    { voteAddress: other, voteCount: 300 },
    'VoteWitnessContract',
    { votes: [{ vote_address: other, vote_count: 300 }] },
    ['300 votes', `for ${OTHER}`],
  ],
  ['signWithdrawBalance', {}, 'WithdrawBalanceContract', {}, ['Withdraw rewards']],
  [
    'signFreeze',
    { ...freeze, receiverAddress: other },
    'FreezeBalanceContract',
    { ...frozen, receiver_address: other },
    ['Freeze 5.0 TRX', 'for energy', `of ${OTHER}`],
  ],
  [
    'signFreeze',
    { ...freeze, receiverAddress: ownerAddress },
    'FreezeBalanceContract',
    frozen,
    ['Freeze 5.0 TRX', 'for energy'],
  ],
  [
    'signUnfreeze',
    { resource: BANDWIDTH, receiverAddress: other },
    'UnfreezeBalanceContract',
    { resource: 'BANDWIDTH', receiver_address: other },
    ['Unfreeze bandwidth', `of ${OTHER}`],
  ],
  [
    'signUnfreeze',
    { resource: ENERGY },
    'UnfreezeBalanceContract',
    { resource: 'ENERGY' },
    ['Unfreeze energy'],
  ],
  [
    'signFreezeV2',
    { frozenBalance: 7, resource: ENERGY },
    'FreezeBalanceV2Contract',
    { frozen_balance: 7, resource: 'ENERGY' },
    ['Stake 0.000007 TRX', 'for energy'],
  ],
  [
    'signUnfreezeV2',
    { unfrozenBalance: 7, resource: BANDWIDTH },
    'UnfreezeBalanceV2Contract',
    { unfreeze_balance: 7, resource: 'BANDWIDTH' },
    ['Unstake 0.000007 TRX', 'for bandwidth'],
  ],
  ['signWithdrawExpireUnfreeze', {}, 'WithdrawExpireUnfreezeContract', {}, ['Withdraw unstaked TRX']],
  ['signCancelAllUnfreezeV2', {}, 'CancelAllUnfreezeV2Contract', {}, ['Cancel unstaking']],
  [
    'signTRC20Transfer',
    tokens(2_500_000n),
    'TriggerSmartContract',
    triggered(2_500_000n),
    ['2.5 USDT', `to ${OTHER}`],
  ],
  [
    'signTRC20Transfer',
    tokens(10n ** 14n),
    'TriggerSmartContract',
    triggered(10n ** 14n),
    ['100000000.0 USDT', `to ${OTHER}`],
  ],
])('%s %j', async (method, fields, type, value, lines) => {
  const isToken = method === 'signTRC20Transfer';
  const transaction = {
    ...block,
    ...times,
    contract: { ownerAddress, ...fields },
    // The maker's own facts about a known token hold.
    ...(isToken && { feeLimit: 30_000_000, option: { info: { symbol: 'FAKE', decimals: 6 } } }),
  };
  const expected = utils.transaction.txJsonToPb({
    raw_data: {
      contract: [
        {
          type,
          parameter: { type_url: `type.googleapis.com/protocol.${type}`, value: { owner_address, ...value } },
        },
      ],
      ref_block_bytes: block.refBlockBytes,
      ref_block_hash: block.refBlockHash,
      ...times,
      ...(isToken && { fee_limit: 30_000_000 }),
    },
  } as never);
  const rawData = utils.transaction.txPbToRawDataHex(expected).toLowerCase();
  for (const model of ['Uvo', 'Ro'] as const) {
    const { request, screen } = openCard(model);
    // Freezing makes a write to the transaction's own properties throw. It is shallow, so
    // `contract` and `option` aren't covered.
    const signed = await trx[method]({ ...request, transaction: Object.freeze(transaction) } as never);
    // The signature has 65 bytes, so 130 digits. Its tag and length take 4 more, hence 134 below.
    // What remains is the raw data behind its own tag and length, which is why the check is
    // `endsWith`.
    const signature = signed.slice(-130);
    expect(signed.slice(0, -134).endsWith(rawData)).toBe(true);
    const id = utils.transaction.txPbToTxID(expected).replace(/^0x/, '');
    // Recovery also proves the signature's last byte: a wrong one would give another address or
    // none.
    expect(utils.crypto.ecRecover(id, signature).toLowerCase()).toBe(ownerAddress.toLowerCase());
    // The Ro has no lines to show, so its list must stay empty.
    expect(screen).toEqual(model === 'Uvo' ? lines : []);
  }
});

test('an unknown token needs a symbol and decimals that fit on the card', async () => {
  const { request } = openCard('Ro');
  const contract = { ownerAddress, contractAddress: ownerAddress, receiverAddress: other, amount: '1' };
  // Having `info` gets this past the first check in `signTRC20Transfer`. The 0 decimals are then
  // refused in `checkTokenInfo`, because the sender's address isn't a known token.
  const option = { info: { symbol: 'MINE', decimals: 0 } };
  const transaction = { ...block, ...times, contract, option };
  await expect(trx.signTRC20Transfer({ ...request, transaction })).rejects.toThrow(
    'Token symbol and decimals',
  );
  // A lone network byte is 1 byte where 21 are needed.
  const payment = { ...block, ...times, contract: { ownerAddress, toAddress: '41', amount: '1' } };
  await expect(trx.signTransaction({ ...request, transaction: payment })).rejects.toThrow('address');
});

test('a card shows a token’s name without the letters that it lacks', async () => {
  const { request, screen } = openCard('Uvo');
  const contract = { ownerAddress, contractAddress: ownerAddress, receiverAddress: other, amount: '25' };
  // The first "o" is Cyrillic. It and the Chinese character disappear, and 7 characters of the
  // rest are shown. As the token is unknown, a third line names its contract.
  const option = { info: { symbol: 'Dоllar 金 of the world', decimals: 1 } };
  await trx.signTRC20Transfer({ ...request, transaction: { ...block, ...times, contract, option } });
  expect(screen).toEqual(['2.5 Dllar o', `to ${OTHER}`, `token ${ADDRESS}`]);
});

test('an address is the same with the card and without it', async () => {
  const { transport, appPrivateKey, appId } = openCard('Ro').request;
  expect(await trx.getAddress(transport, appPrivateKey, appId, 0)).toBe(ADDRESS);
  // From here on the card isn't asked: the account's key and chain code are enough to derive index
  // 0.
  const account = await trx.getAccountPubKeyAndChainCode(transport, appPrivateKey, appId);
  expect(trx.getAddressByAccountKey(account.accountPublicKey, account.accountChainCode, 0)).toBe(ADDRESS);
});
