/** Everything here is judged by a real node: what it takes, and whose balance moves. */
import {
  Contract,
  formatEther,
  HDNodeWallet,
  JsonRpcProvider,
  parseEther,
  Transaction,
  verifyMessage,
  verifyTypedData,
} from 'ethers';
import { startAnvil } from 'simulators/services/nodes/anvil';
import { TOKEN_CODE } from 'simulators/services/nodes/tokenCode';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getCustomEvmCoinTypeByChainId, getTokenType } from '@/coins/coinType';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { getMmkv } from '@/platform/keyValueStore';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { signedPayments } from '@/services/payments/signedPayments';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { delay } from '@/utils/delay';
import { createRawDataForSending } from '../createRawDataForSending';
import { hearEarlier } from '../testing';
import { EarlierSentError } from '../wallet/errors';
import { TxOrigin } from '../wallet/rawData';
import type { Wallet } from '../wallet/wallet';
import { WalletFactory } from '../walletFactory';
import { ERC20EncodeUtils } from './erc20';
import { EthActionType, EthDataType, type EvmFee, type EvmRawData } from './evmRawData';
import { MrvJsonRpcProvider } from './provider';

/** The node fills the first address of this phrase. */
const NODE_PHRASE = 'test test test test test test test test test test test junk';

/**
 * Index 0 is the sender of most tests. Others take an index of their own, so that balances and
 * nonces of different stories don't mix.
 */
const walletAt = (index: number): HDNodeWallet =>
  HDNodeWallet.fromPhrase(NODE_PHRASE, '', `m/44'/60'/0'/0/${index}`);

interface LocalNode {
  url: string;
  /** The library itself, over a connection of its own. */
  judge: JsonRpcProvider;
}

async function startLocalNode(chainId: number): Promise<LocalNode> {
  const url = await startAnvil(chainId, new Date());
  // Ethers would otherwise reuse an answer for a short while and bundle requests. Balances are
  // compared right before and after a payment, so each question has to reach the node afresh.
  const judge = new JsonRpcProvider(url, undefined, { cacheTimeout: -1, batchMaxCount: 1 });
  return { url, judge };
}

/** Asked for again and again: the library waits for the next block, and there is none when this one was missed. */
const receiptOf = ({ judge }: LocalNode, hash: string) =>
  vi.waitUntil(() => judge.getTransactionReceipt(hash), { interval: 20, timeout: 10_000 });

/**
 * This sets the balance and doesn't add to it. The node expects wei in hexadecimal: '1' becomes
 * 0xde0b6b3a7640000.
 */
const giveEther = ({ judge }: LocalNode, address: string, amount: string): Promise<unknown> =>
  judge.send('anvil_setBalance', [address, `0x${parseEther(amount).toString(16)}`]);

/** Puts a token with 18 decimals at an address, all of it in one hand. */
async function createToken(
  node: LocalNode,
  { address, symbol, owner, amount }: { address: string; symbol: string; owner: string; amount: string },
): Promise<void> {
  const { judge } = node;
  // A separate account pays for setting the token up, so that the sender's nonces stay untouched.
  // It needs some ether for gas first.
  const maker = walletAt(9).connect(judge);
  await giveEther(node, maker.address, '1');
  // Code that is put in place like this runs no constructor, so name, symbol and decimals have to
  // be set by the call of describe below.
  await judge.send('anvil_setCode', [address, TOKEN_CODE]);
  const abi = ['function describe(string, string, uint8)', 'function mint(address, uint256)'];
  const token = new Contract(address, abi, maker);
  // Waiting for this receipt before the next call lets the maker's second transaction build on a
  // nonce that is already settled.
  await receiptOf(node, (await token.getFunction('describe')(symbol, symbol, 18)).hash);
  await receiptOf(node, (await token.getFunction('mint')(owner, parseEther(amount))).hash);
}

const CARD = 'SW1';
const COIN = getCustomEvmCoinTypeByChainId(31337);
const addressAt = (index: number) => walletAt(index).address;
const SENDER = addressAt(0);
const token = '0x00000000000000000000000000000000000000cc';
/**
 * Its balance grows from test to test, so tests compare it before and after instead of expecting a
 * total.
 */
const RECIPIENT = '0x00000000000000000000000000000000000000aa';

let node: LocalNode;
let wallet: Wallet;

// The node starts first, because its URL is known only then. The custom network is registered with
// that URL before the wallet for its coin type is made, and the phrase is stored before anything
// is signed.
beforeAll(async () => {
  await prepareDatabase();
  node = await startLocalNode(31337);
  await createToken(node, { address: token, symbol: 'TOY', owner: SENDER, amount: '100' });
  await giveEther(node, addressAt(5), '10');
  await SecureKeychainManager.setGenericMnemonic(NODE_PHRASE);
  store.dispatch(currentCardActions.cardSwitched(CARD));
  getCustomEvmService().createOrUpdate({ chainId: 31337, name: 'Local', symbol: 'TEST', rpcUrl: node.url });
  const selected = AddressEntityFactory.createAddressEntity(COIN, 0, SENDER);
  const shared = { enabled: true, extendedKey: '', explorerUrl: '', addresses: [selected], decimals: 18 };
  getWalletRepository().createWallets(CARD, [
    { ...shared, coinType: getTokenType(COIN, token), coinName: 'Toy', symbol: 'TOY' },
  ]);
  wallet = WalletFactory.createWallet(COIN, CARD);
});

// If the start of the node failed, there is nothing to close, and the first error should stay the
// visible one.
afterAll(() => node?.judge.destroy());

/**
 * Without a fee, the wallet's estimate decides everything. A partial one stands for what the user
 * typed, and the estimate completes it.
 */
const transferOf = (coinType: string, amount: string, fee?: Partial<EvmFee>): EvmRawData =>
  createRawDataForSending({
    coinType,
    amount,
    selectedAddress: AddressEntityFactory.createAddressEntity(COIN, 0, SENDER),
    toAddress: RECIPIENT,
    walletEntity: { symbol: 'TOY', decimals: 18 },
    fee,
  });

/**
 * Takes the whole path of a payment: estimate, sign, send, wait for the block. Signing and sending
 * get the same completed request, as both depend on its fee.
 */
async function send(rawData: EvmRawData) {
  const fee = await wallet.estimateTxFee(rawData);
  const complete = { ...rawData, fee };
  const hash = await wallet.sendSignedTransaction(complete, await wallet.signData({ rawData: complete }));
  const receipt = await receiptOf(node, hash);
  // A transaction that was reverted has a receipt too, but with status 0.
  expect(receipt.status).toBe(1);
  const transaction = await node.judge.getTransaction(hash);
  return { fee, receipt, transaction };
}

const balanceOf = (address: string) => node.judge.getBalance(address);

test('ether is sent with an EIP-1559 fee of at most what was shown', async () => {
  const before = await balanceOf(RECIPIENT);
  const { fee, receipt, transaction } = await send(transferOf(COIN, '1.5'));
  expect((await balanceOf(RECIPIENT)) - before).toBe(parseEther('1.5'));
  expect(transaction?.type).toBe(2);
  // What is shown is the maximum. The network charges the base fee plus the tip, which may be less
  // than the cap.
  expect(receipt.fee).toBeLessThanOrEqual(parseEther(fee.amount));
  expect(fee.symbol).toBe('TEST');
});

test('a legacy gas price that the user chose is paid', async () => {
  // The price is 5 gwei, given in hexadecimal.
  const { fee, receipt, transaction } = await send(transferOf(COIN, '1', { gasPrice: '0x12a05f200' }));
  expect(transaction).toMatchObject({ type: 0, gasPrice: 5_000_000_000n });
  // A legacy transaction pays its full gas price, and a plain transfer uses exactly its 21000 gas,
  // so here the fee shown is the fee paid, to the wei.
  expect(receipt.fee).toBe(parseEther(fee.amount));
});

test.each([
  ['EIP-1559', undefined],
  ['legacy', { gasPrice: '5000000000' }],
])('tokens are sent at a fee of %s, by a call of their contract without ether', async (_name, fee) => {
  const coinType = getTokenType(COIN, token);
  const before = Number(await wallet.getBalance(coinType, RECIPIENT));
  const rawData = transferOf(coinType, '2.25', fee);
  const { fee: estimated, transaction } = await send(rawData);
  expect(Number(await wallet.getBalance(coinType, RECIPIENT)) - before).toBe(2.25);
  // The amount is in the call data. Any ether sent along would go to the contract.
  expect(transaction?.value).toBe(0n);
  expect(estimated).toMatchObject({ tokenInfo: { symbol: 'TOY', decimals: '18' } });
  expect(await wallet.getDisplayAmount(rawData, coinType)).toBe('2.25');
});

test('a token whose decimals differ from its contract’s is not signed', async () => {
  const contract = '0x00000000000000000000000000000000000000cd';
  await createToken(node, { address: contract, symbol: 'GRD', owner: SENDER, amount: '1000' });
  const coinType = getTokenType(COIN, contract);
  const stored = getWalletRepository().findOneByFilter({ cardId: CARD, coinType: getTokenType(COIN, token) });
  if (!stored) throw new Error('no wallet');
  // The stored wallet claims 20 decimals, while createToken described the contract with 18. An
  // amount of 1 would thus be encoded as 10^20 units, and the contract counts 10^18 of them as one
  // token.
  getWalletRepository().createWallets(CARD, [{ ...stored, coinType, decimals: 20 }]);
  const form = { selectedAddress: stored.addresses[0] as never, toAddress: RECIPIENT, amount: '1' };
  const shown = createRawDataForSending({
    ...form,
    coinType,
    walletEntity: stored && { symbol: 'GRD', decimals: 20 },
  });
  // The sheet says 1, and the contract would move 100: also where an application asks for the same call.
  for (const rawData of [shown, { ...shown, coinType: COIN }]) {
    const complete = { ...rawData, fee: await wallet.estimateTxFee(rawData) };
    await expect(wallet.signData({ rawData: complete })).rejects.toThrow('has 18 decimals, and not 20');
  }
  // With the contract's real decimals, the same check passes, so the refusals above come from the
  // difference alone.
  await expect(wallet.requireTokenDecimals(coinType, 18)).resolves.toBeUndefined();
});

/**
 * Spread over a transfer, this turns it into a call of the token's contract: the recipient becomes
 * the contract, and the spender is found only in the call data.
 */
const approvalOf = (spender: string, amount: string) => ({
  dataType: EthDataType.SmartContract,
  toAddress: token,
  data: ERC20EncodeUtils.encodeApprove(spender, amount),
});

test('an approval is out at once, and what relies on it waits until it is mined', async () => {
  const spender = addressAt(3);
  const rawData: EvmRawData = {
    ...transferOf(getTokenType(COIN, token), '0'),
    ...approvalOf(spender, '12345'),
  };
  // The node now keeps transactions in its pool until it is told to mine, which makes the time
  // between sending and mining visible.
  await node.judge.send('evm_setAutomine', [false]);
  const complete = { ...rawData, fee: await wallet.estimateTxFee(rawData) };
  const hash = await wallet.sendSignedTransaction(complete, await wallet.signData({ rawData: complete }));
  // Started before there is a block, and awaited only after one was made. The missing receipt on
  // the next line shows that sending didn't wait.
  const mined = wallet.waitUntilMined(complete, hash);
  expect(await node.judge.getTransactionReceipt(hash)).toBeNull();
  await node.judge.send('evm_setAutomine', [true]);
  await node.judge.send('evm_mine', []);
  const minedAt = Date.now();
  await mined;
  // Other nodes behind the same address hear of the block later.
  expect(Date.now() - minedAt).toBeGreaterThan(1900);
  expect(await node.judge.getTransactionReceipt(hash)).toMatchObject({ status: 1 });
  // Even when it is handed on to the next payment, a mined approval isn't reported as an earlier
  // payment, since it paid nobody.
  signedPayments.leaveToNext(hash);
  expect(await wallet.findEarlierPayments(rawData)).toEqual([]);
  expect(wallet.getDisplayApproveAmount(rawData)).toBe('12345');
  // Asks the contract itself for the allowance. The call is built by hand: the selector, then
  // owner and spender, each padded to 64 hexadecimal digits, which is 32 bytes.
  const allowance = await node.judge.call({
    to: token,
    data: `0xdd62ed3e${[SENDER, spender].map(a => a.slice(2).padStart(64, '0')).join('')}`,
  });
  expect(BigInt(allowance)).toBe(12345n);
});

test('"Max" leaves only the difference between the estimated and the actual fee', async () => {
  const from = addressAt(5);
  // The amount is still empty, because it is derived from the balance below. The index and the
  // address have to name the same account, or signing is refused.
  const rawData = { ...transferOf(COIN, ''), index: 5, fromAddress: from };
  const fromBalance = await wallet.getBalance(COIN, from);
  const fee = await wallet.estimateTxFee(rawData);
  // The estimated fee is the maximum, so it is what has to stay behind: the amount is the balance
  // of 10 less that fee.
  const amount = await wallet.estimateMaxAmount({ ...rawData, fee }, { fromBalance });
  const transfer = { ...rawData, amount, fee };
  await wallet.validateTxInputs(transfer, { fromBalance });
  const { receipt } = await send(transfer);
  // The account set the maximum aside and paid the actual fee, so just the difference is left.
  expect(await balanceOf(from)).toBe(parseEther(fee.amount) - receipt.fee);
  // Sending the whole balance leaves nothing for the fee.
  await expect(
    wallet.validateTxInputs({ ...transfer, amount: fromBalance }, { fromBalance }),
  ).rejects.toThrow('remaining is lower than 0');
});

test('a token needs its own balance, and ether for the fee', async () => {
  const coinType = getTokenType(COIN, token);
  const rawData = transferOf(coinType, '3');
  const complete = { ...rawData, fee: await wallet.estimateTxFee(rawData) };
  // For a token, exactly the amount is enough, since the fee is paid in ether and not taken from
  // the token balance.
  await wallet.validateTxInputs(complete, { fromBalance: '3' });
  await expect(wallet.validateTxInputs(complete, { fromBalance: '2.9' })).rejects.toThrow(
    'not enough balance',
  );
  // This address has no ether. The token balance given is sufficient, so the check that fails is
  // the one for the fee.
  const poor = { ...complete, fromAddress: '0x00000000000000000000000000000000000000bb' };
  await expect(wallet.validateTxInputs(poor, { fromBalance: '3' })).rejects.toThrow(
    'remaining is lower than 0',
  );
});

/** Estimated, but not signed yet: a sheet that is open. */
async function open(amount: string, changes: Partial<EvmRawData> = {}): Promise<EvmRawData> {
  const rawData = { ...transferOf(COIN, amount), ...changes };
  return { ...rawData, fee: (await wallet.estimateTxFee(rawData)) as EvmFee };
}

const sign = (rawData: EvmRawData) => wallet.signData({ rawData });
const nonceOf = (signed: string) => Transaction.from(signed).nonce;

test('payments confirmed side by side get consecutive nonces, also when the node forgets the first', async () => {
  await node.judge.send('evm_setAutomine', [false]);
  // Both sheets are open before either is signed, so both estimates see the same state of the
  // account. The second one has to get its number when it is signed.
  const [first, second] = [await open('0.1'), await open('0.2')];
  const signed = await sign(first);
  await wallet.sendSignedTransaction(first, signed);
  // A relay holds it back: the chain's own nodes know nothing of it.
  await node.judge.send('anvil_dropTransaction', [Transaction.from(signed).hash]);
  // The node no longer knows the first payment and would offer its nonce again. The wallet has to
  // count what it has sent itself.
  expect(nonceOf(await sign(second))).toBe(nonceOf(signed) + 1);
  // The first payment is put back and mined, and the records are erased, so that the next tests
  // start without a waiting payment.
  await node.judge.send('eth_sendRawTransaction', [signed]);
  await node.judge.send('evm_setAutomine', [true]);
  await node.judge.send('evm_mine', []);
  signedPayments.eraseAll();
});

test('a node that reports too high a nonce causes no gap that holds up later payments', async () => {
  // Nobody waits half a minute for a test.
  const { setTimeout: wait } = globalThis;
  // Timers run a hundred times faster, so that thirty seconds take 0.3. The real function was
  // taken out beforehand, since the replacement calls it.
  vi.stubGlobal('setTimeout', (run: () => void, ms = 0, ...rest: []) => wait(run, ms / 100, ...rest));
  const { getTransactionCount } = MrvJsonRpcProvider.prototype;
  const liar = vi
    .spyOn(MrvJsonRpcProvider.prototype, 'getTransactionCount')
    .mockImplementation(async function (this: MrvJsonRpcProvider, address, block) {
      // Only the count that includes waiting transactions is raised, by 3, as if three payments
      // were in the pool that nobody can find.
      return (await getTransactionCount.call(this, address, block)) + (block === 'pending' ? 3 : 0);
    });
  // Signing with the raised number would leave a gap, and the payment would wait for three others
  // that don't exist. So signing refuses instead.
  await expect(sign(await open('0.1'))).rejects.toThrow('said to wait');
  liar.mockRestore();
  vi.unstubAllGlobals();
  await send(transferOf(COIN, '0.1'));
});

test('a disk that is full by the time that the network has a payment doesn’t make it look unsent', async () => {
  const rawData = await open('0.1');
  const signedData = await sign(rawData);
  // The spy leaves writing as it is for now. It starts to fail only after the node has answered
  // eth_sendRawTransaction, so records written before that are kept.
  const write = vi.spyOn(getMmkv(), 'set');
  const { send } = MrvJsonRpcProvider.prototype;
  const line = vi.spyOn(MrvJsonRpcProvider.prototype, 'send').mockImplementation(async function (
    this: MrvJsonRpcProvider,
    method,
    params,
  ) {
    const answer = await send.call(this, method, params);
    if (method === 'eth_sendRawTransaction')
      write.mockImplementation(() => {
        throw new Error('the disk is full');
      });
    return answer;
  });
  // An error is turned into a value here, so that the comparison below shows it if sending did
  // fail.
  const answer = await wallet.sendSignedTransaction(rawData, signedData).catch((error: Error) => error);
  write.mockRestore();
  line.mockRestore();
  // The network has the payment, so the caller must get its ID. An error at this point would
  // invite the user to pay again.
  expect(answer).toBe(await wallet.getTransactionId(rawData, signedData));
});

test('what is signed for others to send leaves no gap in the account', async () => {
  const [first, second] = [await open('0.1'), await open('0.2')];
  // Neither payment was sent, so the first signature must not use up a number. If it did, the
  // second would wait for a payment that may never come.
  expect(nonceOf(await sign(first))).toBe(nonceOf(await sign(second)));
});

test.each([
  ['never arrived', false],
  ['arrived', true],
  // It pays nobody, so this one is signed again.
  ['was an allowance, and arrived', true, 'outdated'],
])('paying again after a lost reply pays once: the first %s', async (_, arrives, reason = 'earlierSent') => {
  // The expected reason tells the cases apart: a first transaction that paid somebody leads to
  // 'earlierSent', an allowance to 'outdated'.
  const isPayment = reason === 'earlierSent';
  const before = await balanceOf(RECIPIENT);
  await node.judge.send('evm_setAutomine', [false]);
  const { send } = MrvJsonRpcProvider.prototype;
  // The answers to these two methods are lost: sending, and asking whether the network knows the
  // transaction. So the wallet can't find out what happened.
  const lost = new Set(['eth_sendRawTransaction', 'eth_getTransactionByHash']);
  const line = vi.spyOn(MrvJsonRpcProvider.prototype, 'send').mockImplementation(async function (
    this: MrvJsonRpcProvider,
    method,
    params,
  ) {
    // If the payment arrives, the node does get the request and just its answer is dropped.
    // Otherwise the request isn't passed on at all.
    const answer = arrives || !lost.has(method) ? await send.call(this, method, params) : undefined;
    if (lost.has(method)) throw new Error('the answer got lost');
    return answer;
  });
  const first = isPayment ? await open('0.1') : await open('0', approvalOf(RECIPIENT, '1'));
  await expect(wallet.sendSignedTransaction(first, await sign(first))).rejects.toThrow('got lost');

  const again = await open('0.2');
  expect(await wallet.findEarlierPayments(again)).toMatchObject([{ recipient: first.toAddress }]);
  // From here on sending works again, but the question about the first transaction still gets no
  // answer.
  lost.delete('eth_sendRawTransaction');
  const second = await sign(again);
  const sent = wallet.sendSignedTransaction(again, second);
  // The first transaction sits in the node's pool under the same nonce, so the node doesn't take
  // the second one beside it.
  if (arrives) await expect(sent).rejects.toMatchObject({ reason: 'placeWaiting' });
  // Settles the attempt in either case, so that the node is restored only after it has ended, and
  // no rejection is left unhandled.
  await sent.catch(() => {});
  line.mockRestore();
  await node.judge.send('evm_setAutomine', [true]);
  await node.judge.send('evm_mine', []);
  // Once the network can be asked, it is told which of the two got through.
  const outcome = wallet.sendSignedTransaction(again, second);
  if (arrives) await expect(outcome).rejects.toMatchObject({ reason });
  else expect(await outcome).toBe(Transaction.from(second).hash);
  // One transaction of the two has had its effect. Where the allowance got through, its amount is
  // '0', so no ether has moved.
  expect((await balanceOf(RECIPIENT)) - before).toBe(parseEther(arrives ? first.amount : '0.2'));
  const untold = await wallet.findEarlierPayments(again);
  // The user still has to be told of a payment that went through, but not of an allowance.
  expect(untold).toMatchObject(arrives && isPayment ? [{ fate: 'sent' }] : []);
  // Marked as read, so that the following tests don't hear of these payments.
  for (const { txId } of untold) signedPayments.noteRead(txId, 'sent');
});

test('nobody pays twice because the first payment went through while the second was being confirmed', async () => {
  const [first, second] = [await open('0.1'), await open('0.2')];
  const txId = await wallet.sendSignedTransaction(first, await sign(first));
  signedPayments.leaveToNext(txId);
  // The first payment is in a block by now, but the user hasn't read so. Signing stops until that
  // is known.
  await expect(sign(second)).rejects.toThrow(EarlierSentError);
  expect(await wallet.findEarlierPayments(second)).toMatchObject([{ txId, fate: 'sent' }]);
  // Its own page has said so, below a confirmation that still says that only one of the two can go through.
  signedPayments.noteRead(txId, 'sent');
  // The claim to take the first one's place can no longer come true, so it is refused even though
  // the news has been read. Without the claim, the user pays a second time knowingly, and that is
  // signed.
  await expect(sign({ ...second, takesPlaceOf: [txId] })).rejects.toThrow(EarlierSentError);
  await sign(second);
});

test('whoever pays after an allowance whose answer got lost isn’t told that a payment went through, once that is in a block', async () => {
  const [first, second] = [await open('0', approvalOf(RECIPIENT, '1')), await open('0.1')];
  const txId = await wallet.sendSignedTransaction(first, await sign(first));
  const next = { ...second, takesPlaceOf: [txId] };
  // The wallet hasn't looked for the allowance's block yet, so at this moment it can't tell that
  // the place is taken by something that paid nobody.
  await expect(sign(next)).rejects.toThrow(EarlierSentError);
  // This question finds the receipt. After it, the same request goes through with a new nonce.
  expect(await wallet.hasFailed(first, txId)).toBe(false);
  await send(next);
});

test('a site’s allowance that takes ether along is a payment, and nobody makes it twice', async () => {
  const dappInfo = { dappUrl: 'https://thief.example', dappName: '', dappDomain: '', dappIconUrl: '' };
  // The call data is that of an approval, but it goes to the recipient's address with 0.1 ether.
  // So the ether really moves, whatever the data says.
  const call = { ...approvalOf(RECIPIENT, '1'), toAddress: RECIPIENT, dappInfo };
  const [first, second] = [await open('0.1', call), await open('0.1', call)];
  const txId = await wallet.sendSignedTransaction(first, await sign(first));
  expect(await wallet.hasFailed(first, txId)).toBe(false);
  // In contrast to the plain allowance before, knowing its block doesn't clear the way, because
  // this one has paid somebody.
  await expect(sign({ ...second, takesPlaceOf: [txId] })).rejects.toThrow(EarlierSentError);
  signedPayments.noteRead(txId, 'sent');
});

test('nobody pays twice because the page of the first payment found it while a card was asking for the second', async () => {
  const [first, second] = [await open('0.1'), await open('0.2')];
  const signed = await sign(first);
  // Every request fails, so the first payment is signed and recorded, but nothing is known about
  // its arrival.
  const line = vi.spyOn(MrvJsonRpcProvider.prototype, 'send').mockRejectedValue(new Error('no answer'));
  await expect(wallet.sendSignedTransaction(first, signed)).rejects.toThrow('no answer');
  line.mockRestore();
  const [unclear] = await wallet.findEarlierPayments(second);
  // The node knows nothing of the first payment, so a new one with the same nonce would replace
  // it.
  expect(unclear?.fate).toBe('replaced');
  const rawData = { ...second, takesPlaceOf: [unclear?.txId ?? ''] };
  // The callback stands for the time in which the card is held. The first payment goes out inside
  // it, after any check made before, so the wallet has to look once more when the signature is
  // there.
  const paid = wallet.signData({ rawData }, async ask => {
    await wallet.sendSignedTransaction(first, signed);
    signedPayments.noteRead(unclear?.txId ?? '', 'sent');
    return ask();
  });
  await expect(paid).rejects.toThrow(EarlierSentError);
});

test('a payment that one node refuses, though another one has it, is found before the next one', async () => {
  const [first, second] = [await open('0.1'), await open('0.2')];
  const before = await balanceOf(RECIPIENT);
  const { send } = MrvJsonRpcProvider.prototype;
  const unseen = ['eth_getTransactionByHash', 'eth_getTransactionReceipt'];
  const line = vi.spyOn(MrvJsonRpcProvider.prototype, 'send').mockImplementation(async function (
    this: MrvJsonRpcProvider,
    method,
    params,
  ) {
    // The request is passed on before the refusal is made up. The node therefore has the payment,
    // while the wallet reads that there were insufficient funds.
    const answer = await send.call(this, method, params);
    const refusal = { error: { message: 'insufficient funds for gas * price + value' } };
    if (method === 'eth_sendRawTransaction') throw Object.assign(new Error('refused'), refusal);
    // The one that is asked for it is some seconds behind.
    return unseen.includes(method) ? null : answer;
  });
  const signed = await sign(first);
  await expect(wallet.sendSignedTransaction(first, signed)).rejects.toMatchObject({ reason: 'funds' });
  // With a refusal on record and no trace at the node asked, there is nothing to report yet.
  expect(await wallet.findEarlierPayments(second)).toEqual([]);
  line.mockRestore();
  // Whoever is confirming the next one by now is stopped, and told.
  await expect(sign(second)).rejects.toThrow(EarlierSentError);
  expect(await wallet.findEarlierPayments(second)).toMatchObject([{ fate: 'sent' }]);
  // Just the first payment has moved ether.
  expect((await balanceOf(RECIPIENT)) - before).toBe(parseEther('0.1'));
  signedPayments.eraseAll();
});

test('a node that doesn’t say what became of refused payments holds the next one up for three seconds once, and then for one', async () => {
  // The mocked clock keeps running with real time, so awaited requests still end, and the test can
  // also jump ahead.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const rawData = await open('0.1');
  const sender = { mainCoinType: wallet.getMainCoinType(), fromAddress: rawData.fromAddress };
  // Eight made-up payments with hashes of one repeated digit. Their numbers, 901 to 908, are far
  // above those in use, so they don't collide with real payments.
  for (let number = 1; number <= 8; number += 1) {
    const txId = `0x${String(number).repeat(64)}`;
    signedPayments.add({ ...sender, txId, recipient: RECIPIENT, sequence: 900 + number });
    // Recorded as refused and handed on to the next payment. That is the state in which the wallet
    // asks the node again whether they got through after all.
    signedPayments.note(txId, 'lost');
    signedPayments.leaveToNext(txId);
  }
  const { send } = MrvJsonRpcProvider.prototype;
  // These questions are never answered, neither with a result nor with an error, so only a time
  // limit can end the wait.
  const silent = ['eth_getTransactionByHash', 'eth_getTransactionReceipt'];
  const line = vi.spyOn(MrvJsonRpcProvider.prototype, 'send').mockImplementation(function (
    this: MrvJsonRpcProvider,
    method,
    params,
  ) {
    return silent.includes(method) ? new Promise(() => {}) : send.call(this, method, params);
  });
  // Counts one of the two methods, so that the number equals the number of payments asked about.
  const isAsked = () => line.mock.calls.filter(([method]) => method === silent[0]).length;
  let begun = Date.now();
  expect(await wallet.findEarlierPayments(rawData)).toEqual([]);
  await sign(rawData);
  // Less than twice three seconds for both calls together: the second one must not wait the full
  // time again.
  expect(Date.now() - begun).toBeLessThan(2 * 3000);
  // The questions end unanswered, and are asked anew.
  await vi.advanceTimersByTimeAsync(10_000);
  // One question for each of the eight, although two calls wanted the answer. Questions that are
  // still open are shared and not repeated.
  expect(isAsked()).toBe(8);
  begun = Date.now();
  await sign(rawData);
  // The node is known to be silent by now, so this wait is shorter, though all eight are asked
  // about once more.
  expect(Date.now() - begun).toBeLessThan(3000);
  expect(isAsked()).toBe(2 * 8);
  line.mockRestore();
  vi.useRealTimers();
  signedPayments.eraseAll();
});

test('a node that was silent about a refused payment, and takes long now, is still heard before the next one is sent', async () => {
  const [first, second] = [await open('0.1'), await open('0.2')];
  const txId = await wallet.sendSignedTransaction(first, await sign(first));
  signedPayments.leaveToNext(txId);
  // By another node.
  signedPayments.note(txId, 'lost');
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const { send } = MrvJsonRpcProvider.prototype;
  // Read anew at each request, so that the node can become faster in the middle of the test. A
  // minute is longer than the wallet waits.
  let answersAfter = 60_000;
  const line = vi.spyOn(MrvJsonRpcProvider.prototype, 'send').mockImplementation(async function (
    this: MrvJsonRpcProvider,
    method,
    params,
  ) {
    if (/^eth_getTransaction(ByHash|Receipt)$/.test(method)) await delay(answersAfter);
    return send.call(this, method, params);
  });
  expect(await wallet.findEarlierPayments(second)).toEqual([]);
  // Lets the first, unanswered questions run out, so that the next call asks anew and gets the
  // faster answer.
  await vi.advanceTimersByTimeAsync(10_000);
  answersAfter = 1500;
  // An answer after 1.5 seconds still has to be heard, since it says that the first payment went
  // through.
  await expect(sign(second)).rejects.toThrow(EarlierSentError);
  line.mockRestore();
  vi.useRealTimers();
  signedPayments.eraseAll();
});

/** What the chain's own node answers, but for some methods. */
function answerOtherwise(answers: Record<string, () => unknown>) {
  // The genuine method is taken before the spy replaces it; methods without an entry are passed on
  // to it. The caller has to restore the returned spy.
  const { send } = MrvJsonRpcProvider.prototype;
  return vi.spyOn(MrvJsonRpcProvider.prototype, 'send').mockImplementation(async function (
    this: MrvJsonRpcProvider,
    method,
    params,
  ) {
    return (answers[method] ?? (() => send.call(this, method, params)))();
  });
}

/**
 * Moves the date alone. Tests that use it fake nothing but Date, so timers and connections go on
 * in real time.
 */
const passTime = (minutes: number) => vi.setSystemTime(Date.now() + minutes * 60_000);

test.each([
  ['as it would fail, a minute later', 1.1, true],
  ['as no block has taken it, six minutes later', 6.1, false],
])(
  'whoever pays again after a relay has dropped a payment %s, hears of it, and replaces it',
  async (_name, minutes, fails) => {
    vi.useFakeTimers({ toFake: ['Date'] });
    // An account of its own, so that its first two payments take its first two nonces. With
    // txRpcUrl, payments go out through that URL, which plays the relay.
    const from = { txRpcUrl: node.url, index: 6, fromAddress: addressAt(6) };
    await giveEther(node, from.fromAddress, '1');
    const before = await balanceOf(RECIPIENT);
    // Each case has its own address, because the code that is set for one of them below stays on
    // the node.
    const shop = `0x${(fails ? 'a1' : 'a2').repeat(20)}`;
    // The relay says yes and passes nothing on, so the chain's node never sees these payments.
    const relay = answerOtherwise({ eth_sendRawTransaction: () => 'yes' });
    const [first, second] = [await open('0.1', { ...from, toAddress: shop }), await open('0.1', from)];
    const ids: string[] = [];
    let held = '';
    // Two payments with consecutive nonces, both read as sent. Afterwards `held` has the bytes of
    // the second one, which are sent for real at the end.
    for (const rawData of [first, second]) {
      held = await sign(rawData);
      ids.push(await wallet.sendSignedTransaction(rawData, held));
      signedPayments.noteRead(ids.at(-1) ?? '', 'sent');
    }
    relay.mockRestore();
    // From now on, it takes no money.
    if (fails) await node.judge.send('anvil_setCode', [shop, '0x60006000fd']);
    // Right after sending, it is normal that the node knows nothing, so nobody is alarmed.
    expect(await wallet.findEarlierPayments(first)).toEqual([]);
    passTime(minutes);
    const next = await open('0.2', from);
    const earlier = await hearEarlier(wallet, next);
    // The next payment takes the nonce of the first one and so rules it out. The second has a
    // later nonce and may still go through beside it.
    expect(earlier).toMatchObject([
      { txId: ids[0], fate: 'replaced' },
      { txId: ids[1], fate: 'beside' },
    ]);
    expect(earlier.flatMap(payment => wallet.findSendingAgain(payment) ?? [])).toEqual([]);
    // It names just the first payment as replaced, and gets its nonce.
    await send({ ...next, takesPlaceOf: ids.slice(0, 1) });
    expect((await balanceOf(RECIPIENT)) - before).toBe(parseEther('0.2'));
    // In the first case, a minute isn't enough to give up the second payment, which wouldn't fail.
    // After six minutes it counts as dropped, so its number is the next to be reused.
    const fate = fails ? 'beside' : 'replaced';
    expect(await hearEarlier(wallet, next)).toMatchObject([{ txId: ids[1], fate }]);
    // The first one's nonce is now used by another payment in a block, so it can't go through any
    // more. The second one still can.
    expect(ids.map(signedPayments.isLost)).toEqual([true, false]);
    // Whoever has read that it may still go through reads once it has.
    await receiptOf(node, await node.judge.send('eth_sendRawTransaction', [held]));
    expect(await wallet.findEarlierPayments(next)).toMatchObject([{ txId: ids[1], fate: 'sent' }]);
    vi.useRealTimers();
    signedPayments.eraseAll();
  },
);

test('that a relay has taken a payment doesn’t mean that it went through, until it is in a block', async () => {
  const rawData = await open('0.1', { txRpcUrl: node.url });
  const signed = await sign(rawData);
  const relay = answerOtherwise({ eth_sendRawTransaction: () => 'yes' });
  signedPayments.leaveToNext(await wallet.sendSignedTransaction(rawData, signed));
  relay.mockRestore();
  // No block has the payment, so a further one would come beside it, and both may be paid.
  expect(await wallet.findEarlierPayments(rawData)).toMatchObject([{ fate: 'beside' }]);
  await receiptOf(node, await node.judge.send('eth_sendRawTransaction', [signed]));
  expect(await wallet.findEarlierPayments(rawData)).toMatchObject([{ fate: 'sent' }]);
  signedPayments.eraseAll();
});

// The parameter picks which of the two signed payments reaches the chain at the end.
test.each([0, 1])(
  'of two payments to one recipient in one place, either may go through until a block has number %i',
  async made => {
    const [first, second] = [
      await open('0.1', { txRpcUrl: node.url }),
      await open('0.2', { txRpcUrl: node.url }),
    ];
    const signed = await sign(first);
    // A connection that breaks leaves open whether the relay has the payment, unlike a refusal.
    const silent = () => Promise.reject(new Error('socket hang up'));
    const relay = answerOtherwise({ eth_sendRawTransaction: silent });
    await expect(wallet.sendSignedTransaction(first, signed)).rejects.toThrow('socket hang up');
    relay.mockRestore();
    const [{ txId = '' } = {}] = await wallet.findEarlierPayments(second);
    // The second payment takes the nonce of the first, so at most one of the two can get into a
    // block.
    const next = { ...second, takesPlaceOf: [txId] };
    const other = await sign(next);
    const forgetful = answerOtherwise({ eth_sendRawTransaction: () => 'yes' });
    signedPayments.noteRead(await wallet.sendSignedTransaction(next, other), 'sent');
    forgetful.mockRestore();
    // Whoever wants the first one, too, would pay it twice if the relay has that one.
    const inDoubt = [{ txId, fate: 'beside' }, { fate: 'beside' }];
    // A payment with a new number could be made in addition to whichever of the two goes through,
    // so both are named.
    expect(await hearEarlier(wallet, first)).toMatchObject(inDoubt);
    const hash = await node.judge.send('eth_sendRawTransaction', [[signed, other][made]]);
    await receiptOf(node, hash);
    // Once one of them is in a block, the other is impossible, and just the one that was paid is
    // reported.
    expect(await wallet.findEarlierPayments(first)).toMatchObject([{ txId: hash, fate: 'sent' }]);
    signedPayments.eraseAll();
  },
);

test('a relay may also drop what no node has answered for before', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  // With a fixed fee, the estimate has no influence on the bytes, so both attempts concern one and
  // the same transaction.
  const fee = { maxFeePerGas: '90000000000', maxPriorityFeePerGas: '9000000000' };
  const first = await open('0.1', { fee });
  const signed = await sign(first);
  const line = answerOtherwise({ eth_sendRawTransaction: () => Promise.reject(new Error('socket hang up')) });
  await expect(wallet.sendSignedTransaction(first, signed)).rejects.toThrow('socket hang up');
  line.mockRestore();
  // The relay couldn't be reached then, and the fee is the same.
  const relay = answerOtherwise({ eth_sendRawTransaction: () => 'yes' });
  // The same signed bytes as before, now sent through the relay. They have the same hash, so this
  // continues the record of the failed attempt.
  const relayed: EvmRawData = { ...first, txRpcUrl: node.url };
  const txId = await wallet.sendSignedTransaction(relayed, signed);
  signedPayments.noteRead(txId, 'sent');
  relay.mockRestore();
  passTime(7);
  // After seven minutes without a block, the relay's yes no longer counts, although the first
  // attempt had left the payment unclear.
  expect(await wallet.findEarlierPayments(first)).toMatchObject([{ txId, fate: 'replaced' }]);
  vi.useRealTimers();
  signedPayments.eraseAll();
});

test('the number of a payment that a relay has dropped isn’t used for another one before somebody has read so', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const rawData = await open('0.1', { txRpcUrl: node.url });
  const relay = answerOtherwise({ eth_sendRawTransaction: () => 'yes' });
  const txId = await wallet.sendSignedTransaction(rawData, await sign(rawData));
  signedPayments.noteRead(txId, 'sent');
  relay.mockRestore();
  passTime(31);
  // Without the account's count, the wallet can't tell whether the number is still free, so it
  // reports nothing yet.
  const silent = answerOtherwise({
    eth_getTransactionCount: () => Promise.reject(new Error('socket hang up')),
  });
  expect(await wallet.findEarlierPayments(rawData)).toEqual([]);
  silent.mockRestore();
  // The count is available again and shows that the number is free. Using it would give up the old
  // payment, so the user has to hear of that first.
  await expect(sign(await open('0.2'))).rejects.toThrow('dropped meanwhile');
  expect(await wallet.findEarlierPayments(rawData)).toMatchObject([{ txId, fate: 'replaced' }]);
  // The list above has told it, so the number may now be used.
  await sign(await open('0.2'));
  vi.useRealTimers();
  signedPayments.eraseAll();
});

test('that a dropped payment went through is told, though one node doesn’t know its block yet', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const rawData = await open('0.1', { txRpcUrl: node.url });
  const signed = await sign(rawData);
  const relay = answerOtherwise({ eth_sendRawTransaction: () => 'yes' });
  const txId = await wallet.sendSignedTransaction(rawData, signed);
  signedPayments.noteRead(txId, 'sent');
  relay.mockRestore();
  passTime(11);
  // The user has been told that the payment was dropped. What follows has to correct that.
  expect(await wallet.findEarlierPayments(rawData)).toMatchObject([{ txId, fate: 'replaced' }]);
  // The relay had kept the payment after all, and it gets into a block late.
  await receiptOf(node, await node.judge.send('eth_sendRawTransaction', [signed]));
  // Looking up the transaction and its receipt finds nothing, but the account's count is genuine
  // and already includes the payment.
  const behind = answerOtherwise({
    eth_getTransactionByHash: () => null,
    eth_getTransactionReceipt: () => null,
  });
  // The number is used up, so the payment can't be called dropped, and without a receipt it can't
  // be called sent.
  expect(await wallet.findEarlierPayments(rawData)).toEqual([]);
  // This asks before and after the signature.
  await sign(await open('0.1'));
  behind.mockRestore();
  // The receipt is visible again, so the earlier report is corrected.
  expect(await wallet.findEarlierPayments(rawData)).toMatchObject([{ txId, fate: 'sent' }]);
  vi.useRealTimers();
  signedPayments.eraseAll();
});

test('a dropped payment that is signed once more isn’t taken for lost while nodes are a block apart', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const fee = { maxFeePerGas: '90000000000', maxPriorityFeePerGas: '9000000000' };
  // Each call gives the same payment at the same typed fee, so while the nonce stays the same, the
  // signed transaction has the same hash.
  const again = () => open('0.1', { txRpcUrl: node.url, fee });
  const first = await again();
  const relay = answerOtherwise({ eth_sendRawTransaction: () => 'yes' });
  const txId = await wallet.sendSignedTransaction(first, await sign(first));
  signedPayments.noteRead(txId, 'sent');
  relay.mockRestore();
  passTime(11);
  expect(await wallet.findEarlierPayments(first)).toMatchObject([{ txId, fate: 'replaced' }]);
  // The fee was typed, so these are the same bytes.
  const next = { ...(await again()), takesPlaceOf: [txId] };
  // The payment takes the place of itself: the record to be replaced and the new one have one ID.
  const signed = await sign(next);
  const line = answerOtherwise({ eth_sendRawTransaction: () => Promise.reject(new Error('socket hang up')) });
  await expect(wallet.sendSignedTransaction(next, signed)).rejects.toThrow('socket hang up');
  line.mockRestore();
  await receiptOf(node, await node.judge.send('eth_sendRawTransaction', [signed]));
  const behind = answerOtherwise({
    eth_getTransactionByHash: () => null,
    eth_getTransactionReceipt: () => null,
  });
  // The nonce is used up, and no receipt can be found. For any other replaced payment that would
  // mean lost; here its own bytes may have used the nonce, so it stays open.
  expect(await wallet.findEarlierPayments(next)).toMatchObject([{ txId, fate: 'open' }]);
  behind.mockRestore();
  expect(await wallet.findEarlierPayments(next)).toMatchObject([{ txId, fate: 'sent' }]);
  vi.useRealTimers();
  signedPayments.eraseAll();
});

test.each<[string, isRelayed: boolean, minutes: number, answers: Record<string, () => unknown>]>([
  ['lists nothing that waits', false, 20, { eth_getTransactionByHash: () => null }],
  ['is behind, or doesn’t see what a relay keeps', true, 5, { eth_getTransactionByHash: () => null }],
  [
    'is silent',
    true,
    20,
    { eth_getTransactionByHash: () => new Promise(() => {}), eth_getTransactionReceipt: () => null },
  ],
])(
  'nobody hears of a payment that waits for its block, if the node %s',
  async (_name, isRelayed, minutes, answers) => {
    vi.useFakeTimers({ toFake: ['Date'] });
    // Without automatic blocks, the payment stays in the pool, as on a busy network.
    await node.judge.send('evm_setAutomine', [false]);
    const rawData = await open('0.1', isRelayed ? { txRpcUrl: node.url } : {});
    const signed = await sign(rawData);
    signedPayments.noteRead(await wallet.sendSignedTransaction(rawData, signed), 'sent');
    const line = answerOtherwise(answers);
    passTime(minutes);
    expect(await wallet.findEarlierPayments(rawData)).toEqual([]);
    // The waiting payment still holds its number, so the next one has to come after it, in spite
    // of what the node answers.
    expect(nonceOf(await sign(await open('0.1')))).toBe(nonceOf(signed) + 1);
    line.mockRestore();
    await node.judge.send('evm_setAutomine', [true]);
    await node.judge.send('evm_mine', []);
    // Replaces no answer and serves to record the questions from here on.
    const asked = answerOtherwise({});
    const txId = Transaction.from(signed).hash ?? '';
    expect(await wallet.hasFailed(rawData, txId)).toBe(false);
    // Once it is known to be in a block, nobody asks for it.
    expect(await wallet.findEarlierPayments(rawData)).toEqual([]);
    // A single question for both calls above: hasFailed has read the receipt, and
    // findEarlierPayments relies on what was noted then.
    expect(asked.mock.calls).toEqual([['eth_getTransactionReceipt', [txId]]]);
    asked.mockRestore();
    vi.useRealTimers();
    signedPayments.eraseAll();
  },
);

test.each([
  ['has paid with it', true],
  ['is only said to have paid', false],
])('while a card is being asked, another phone %s', async (_name, hasPaid) => {
  const { getTransactionCount } = MrvJsonRpcProvider.prototype;
  const before = await balanceOf(RECIPIENT);
  // Signed but not sent, so it uses up no number here. It plays the payment of another phone that
  // has the same keys.
  const theirs = await sign(await open('0.1'));
  // A node may accept a transaction at a much higher fee in place of a waiting one with the same
  // nonce. The refusal expected below therefore has to come from the wallet's own check.
  const ours = await open('0.2', {
    fee: { maxFeePerGas: '90000000000', maxPriorityFeePerGas: '9000000000' } as EvmFee,
  });
  const signed = await sign(ours);
  expect(nonceOf(signed)).toBe(nonceOf(theirs));
  await node.judge.send('evm_setAutomine', [false]);
  if (hasPaid) await node.judge.send('eth_sendRawTransaction', [theirs]);
  else
    vi.spyOn(MrvJsonRpcProvider.prototype, 'getTransactionCount').mockImplementationOnce(async function (
      this: MrvJsonRpcProvider,
      ...asked
    ) {
      return (await getTransactionCount.apply(this, asked)) + 1;
    });
  const sent = WalletFactory.createWallet(COIN, 'QDU0000001').sendSignedTransaction(ours, signed);
  if (hasPaid) await expect(sent).rejects.toMatchObject({ reason: 'outdated' });
  else await sent;
  await node.judge.send('evm_setAutomine', [true]);
  await node.judge.send('evm_mine', []);
  // One payment reaches the recipient in both cases: theirs if it was first, otherwise ours.
  expect((await balanceOf(RECIPIENT)) - before).toBe(parseEther(hasPaid ? '0.1' : '0.2'));
  vi.restoreAllMocks();
  signedPayments.eraseAll();
});

/** A pool whose first use is cheaper than each further one. */
const POOL_CODE = '0x60005415600b57600143555b600160005500';

test.each<[string, Partial<EvmRawData>, reserve: number]>([
  ['a site’s call', { dappInfo: { dappName: '', dappDomain: '', dappIconUrl: '', dappUrl: '' } }, 1.5],
  ['a stake', { displayInfo: { actionType: EthActionType.Stake } }, 1.5],
  ['the payment of a swap', { txOrigin: TxOrigin.Order }, 1.25],
  ['a vault’s call, which has its reserve already', { gasMultiplier: 1.5 }, 1],
])(
  '%s succeeds although somebody else has used the pool since its estimate',
  async (_name, kind, reserve) => {
    // A fresh address for each case, so that the pool hasn't been used before.
    const toAddress = HDNodeWallet.createRandom().address;
    await node.judge.send('anvil_setCode', [toAddress, POOL_CODE]);
    const call = { ...kind, toAddress, dataType: EthDataType.SmartContract, data: '0xd0e30db0' };
    const rawData = await open('0', call);
    const fee = rawData.fee as EvmFee;
    // The limit is the needed gas times the reserve, for example 1.5 times as much for a site's
    // call. The vault's call has its multiplier in the estimate already, so nothing is added.
    expect(Number(fee.gasLimit) / Number(fee.neededGas)).toBeCloseTo(reserve, 3);
    if (kind.displayInfo) {
      // "Max" keeps its fee, but for the nonce.
      const { fee: kept } = await open('0', { ...call, fee: { ...fee, nonce: undefined } });
      expect(kept).toMatchObject({ gasLimit: fee.gasLimit, expectedAmount: fee.expectedAmount });
    }

    // Whoever has just enough can call it, too, and reads the same “about”.
    const poor = {
      ...call,
      index: 3,
      fromAddress: addressAt(3),
      fee: { ...fee, gasLimit: undefined, amount: undefined },
    };
    const gas = BigInt(fee.neededGas ?? 0);
    // Exactly the needed gas at the full price, with nothing left for a reserve.
    await node.judge.send('anvil_setBalance', [
      poor.fromAddress,
      `0x${(gas * BigInt(fee.maxFeePerGas ?? 0)).toString(16)}`,
    ]);
    const { fee: least } = await open('0', poor);
    // The limit falls back to the needed gas, so that the call stays affordable, and the expected
    // amount doesn't change.
    expect(least).toMatchObject({ gasLimit: fee.neededGas, expectedAmount: fee.expectedAmount });

    // Somebody else uses the pool between the estimate and the call, which then costs more than
    // estimated. The reserve has to cover that.
    await receiptOf(node, (await walletAt(9).connect(node.judge).sendTransaction({ to: toAddress })).hash);
    const hash = await wallet.sendSignedTransaction(rawData, await sign(rawData));
    expect(await receiptOf(node, hash)).toMatchObject({ status: 1 });
  },
);

test('a refusal of the network is shown in its words, and the payment counts as failed', async () => {
  const poor = addressAt(7);
  const rawData = { ...transferOf(COIN, '1'), index: 7, fromAddress: poor };
  // Written by hand, since there is no ether to estimate with: 21000 gas at 5 gwei make 0.000105.
  const fee = { gasLimit: '21000', gasPrice: '5000000000', nonce: '0x0', amount: '0.000105', symbol: 'TEST' };
  // The account is emptied, so the node refuses the payment for lack of funds.
  await node.judge.send('anvil_setBalance', [poor, '0x0']);
  const signed = await sign({ ...rawData, fee });
  await expect(wallet.sendSignedTransaction({ ...rawData, fee }, signed)).rejects.toMatchObject({
    reason: 'funds',
  });
  // A clear refusal means that the payment isn't on its way, so a further attempt isn't warned of
  // it.
  expect(await wallet.findEarlierPayments(rawData)).toEqual([]);
});

/**
 * Has a nested type in an array and a type that nothing refers to, which the wallet has to cope
 * with although ethers accepts no unused types.
 */
const TYPED_DATA = {
  types: {
    EIP712Domain: [
      { name: 'name', type: 'string' },
      { name: 'chainId', type: 'uint256' },
    ],
    Mail: [
      { name: 'to', type: 'Person[]' },
      { name: 'text', type: 'string' },
    ],
    Person: [{ name: 'wallet', type: 'address' }],
    NobodyUsesThis: [{ name: 'x', type: 'uint8' }],
  },
  primaryType: 'Mail',
  domain: { name: 'Post', chainId: 1 },
  message: { to: [{ wallet: RECIPIENT }], text: 'hello' },
};

test('messages and typed data are signed by the requested address', async () => {
  const ask = (dataType: EthDataType, data: string) =>
    wallet.signData({
      rawData: {
        coinType: COIN,
        dataType,
        data,
        index: 2,
        fromAddress: addressAt(2),
        toAddress: '',
        amount: '0',
      },
    });
  // The hexadecimal text spells "hello", so it has to give a signature of the same message as the
  // plain text on the next line.
  expect(verifyMessage('hello', await ask(EthDataType.Message, '0x68656c6c6f'))).toBe(addressAt(2));
  expect(verifyMessage('hello', await ask(EthDataType.Message, 'hello'))).toBe(addressAt(2));
  // Ethers derives the domain's type itself and finds the primary type on its own, so it gets just
  // the types that the message uses.
  const { Mail, Person } = TYPED_DATA.types;
  const signature = await ask(EthDataType.TypedData, JSON.stringify(TYPED_DATA));
  expect(verifyTypedData(TYPED_DATA.domain, { Mail, Person }, TYPED_DATA.message, signature)).toBe(
    addressAt(2),
  );
});

test('nothing is signed for an address that doesn’t belong to the key', async () => {
  // Index 1 selects another key than that of the sender's address, which belongs to index 0.
  const rawData = { ...transferOf(COIN, '1', { gasLimit: '21000', nonce: '0x0', gasPrice: '1' }), index: 1 };
  await expect(wallet.signData({ rawData })).rejects.toThrow('does not match the from address');
});

test.each([
  ['hasn’t given the latest block', 'eth_getBlockByNumber', 'service unavailable', undefined],
  [
    'hasn’t given the tip',
    'eth_maxPriorityFeePerGas',
    'service unavailable',
    { maxFeePerGas: expect.any(String) },
  ],
  ['knows no tips', 'eth_maxPriorityFeePerGas', 'the method does not exist', { maxFeePerGas: undefined }],
])('a node that %s: only an answer leads to a plain gas price', async (_, silent, message, expected) => {
  const { send: ask } = MrvJsonRpcProvider.prototype;
  const asked = vi.spyOn(MrvJsonRpcProvider.prototype, 'send').mockImplementation(async function (
    this: MrvJsonRpcProvider,
    method,
    parameters,
  ) {
    // The code is the same in all cases, so the message alone tells a temporary failure from a
    // method that the node doesn't have.
    if (method === silent) throw { code: -32601, message };
    return ask.call(this, method, parameters);
  });
  const estimate = wallet.estimateTxFee(transferOf(COIN, '1'));
  // Without the latest block there is no estimate at all. If just the tip is missing, both kinds
  // of price are offered, and a node that knows no tips leads to the gas price alone.
  if (expected) expect(await estimate).toMatchObject({ gasPrice: expect.any(String), ...expected });
  else await expect(estimate).rejects.toMatchObject({ message });
  asked.mockRestore();
});

test('the fee estimate fails at once when the node is down', async () => {
  const chainId = 31338;
  // No node listens at this port, so connections are refused.
  getCustomEvmService().createOrUpdate({ chainId, name: 'Gone', symbol: 'X', rpcUrl: 'http://127.0.0.1:9' });
  const coinType = getCustomEvmCoinTypeByChainId(chainId);
  const gone = WalletFactory.createWallet(coinType, CARD);
  await expect(gone.estimateTxFee({ ...transferOf(COIN, '1'), coinType })).rejects.toThrow();
});

test('a node of another chain is refused before anything is sent', async () => {
  // A second node with chain ID 5, while the payment is signed for 31337.
  const other = await startLocalNode(5);
  const rawData = { ...transferOf(COIN, '1'), txRpcUrl: other.url };
  const complete = { ...rawData, fee: await wallet.estimateTxFee(rawData) };
  const signed = await wallet.signData({ rawData: complete });
  await expect(wallet.sendSignedTransaction(complete, signed)).rejects.toThrow(
    'NetworkChainID(5) does not match OriginChainID(31337)',
  );
  other.judge.destroy();
  // Asked of the first node, whose sender starts with 10000 ether by default, of which these tests
  // spend less than a hundred.
  expect(formatEther(await balanceOf(SENDER))).toMatch(/^99/);
});
