/** The phone's wallet and cards pay on a simulated chain, where Solana's own runtime judges and does what they have signed. */
import { bytesToHex } from '@noble/hashes/utils.js';
import {
  AccountRole,
  address as addressOf,
  appendTransactionMessageInstruction,
  blockhash as blockhashOf,
  compileOffchainMessageEnvelope,
  compileTransaction,
  createTransactionMessage,
  pipe,
  setTransactionMessageFeePayer,
  setTransactionMessageLifetimeUsingBlockhash,
} from '@solana/kit';
import { verifySignIn } from '@solana/wallet-standard-util';
import {
  AddressLookupTableAccount,
  AddressLookupTableProgram,
  Authorized,
  ComputeBudgetProgram,
  Connection,
  Keypair,
  LAMPORTS_PER_SOL,
  PublicKey,
  StakeAuthorizationLayout,
  type StakeAuthorizationType,
  StakeProgram,
  SYSVAR_SLOT_HASHES_PUBKEY,
  SystemProgram,
  TransactionInstruction,
  TransactionMessage,
  VersionedTransaction,
  VoteAuthorizationLayout,
  VoteInit,
  VoteProgram,
} from '@solana/web3.js';
import {
  ASSOCIATED_TOKEN_PROGRAM_ID,
  findAssociatedTokenAddress,
  TOKEN_2022_PROGRAM_ID,
  TOKEN_PROGRAM_ID,
} from 'coin-packages/solana/keys';
import { cardsAround } from 'simulators/card/around';
import { PYUSD } from 'simulators/services/coin/assets';
import type { Fault } from 'simulators/services/server';
import { afterEach, expect, test, vi } from 'vitest';
import { getTokenAddress, getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { steadyNow } from '@/platform/steadyClock';
import { signedPayments } from '@/services/payments/signedPayments';
import { ByteReader } from '@/utils/byteReader';
import { delay } from '@/utils/delay';
import { MINUTE, SECOND } from '@/utils/time';
import { HELD_CARD, HELD_CARDS, OLD_HELD_CARD, openTestWallets, PHONE, reach, UVO_CARD } from '../testing';
import { getSolanaNode } from './connection';
import { encodeSignInResult } from './signInCodec';
import { type SolanaRawData, SolDataType } from './solanaRawData';
import { readSignedTransaction } from './solanaTxVerifier';

/**
 * All tests share these wallets and one chain, whose accounts outlast the reset after each test.
 * Some cases therefore need an earlier one: a token account that one payment has opened is there
 * for the next.
 */
const wallets = openTestWallets();

/** Of the published phrase "abandon … about". */
const SENDER = 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk';
const RECIPIENT = 'GjJyeC1r2RgkuoCWMyPYkCWSGSGLcz266EaAkLA27AhL';
const { SOL } = CoinType;
const USDC = getTokenType(SOL, 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v');

/**
 * Asks through the wallet of the given card, and turns the text into a number. Differences of such
 * numbers have rounding errors, so they are compared with toBeCloseTo: with 9 digits it allows
 * less than half a lamport, as one lamport is 0.000000001 SOL.
 */
const balanceOf = async (cardId: string, coinType: string, address: string) =>
  Number(await (await wallets.open(cardId, coinType)).wallet.getBalance(coinType, address));

// Tests that move the date or replace setTimeout through leap don't put them back themselves.
// Without this, the next test would start in a later time, or with its pauses cut short. Spies
// aren't undone here: whoever sets one restores it within the test.
afterEach(async () => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  await wallets.services.reset();
});

test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
])('%s pays the amount and the fee that were shown', async (_name, cardId) => {
  // The phone and the card have to arrive at one address. Other tests count on it: prepare names
  // SENDER as the payer whichever wallet signs.
  expect((await wallets.open(cardId, SOL)).address).toBe(SENDER);
  const sender = await balanceOf(cardId, SOL, SENDER);
  const recipient = await balanceOf(cardId, SOL, RECIPIENT);
  const { fee, asked } = await wallets.pay(cardId, { coinType: SOL, amount: '1.25', toAddress: RECIPIENT });
  // The network takes 5,000 lamports for one signature, so 24,000 of these 29,000 are what the
  // wallet adds. The same amount has to be missing from the sender's balance below, to the
  // lamport.
  expect(fee.amount).toBe('0.000029');
  expect(await balanceOf(cardId, SOL, RECIPIENT)).toBeCloseTo(recipient + 1.25, 9);
  expect(await balanceOf(cardId, SOL, SENDER)).toBeCloseTo(sender - 1.25 - 0.000029, 9);
  if (cardId === UVO_CARD) expect(asked).toEqual([['1.25 SOL', `to ${RECIPIENT}`]]);
});

test.each(HELD_CARDS)('an NFC card whose firmware signs %s pays', async (_name, cardId) => {
  const recipient = await balanceOf(PHONE, SOL, RECIPIENT);
  await wallets.pay(cardId, { coinType: SOL, amount: '0.5', toAddress: RECIPIENT });
  expect(await balanceOf(PHONE, SOL, RECIPIENT)).toBeCloseTo(recipient + 0.5, 9);
});

// The order of the rows counts. The phone pays first and has to open the recipient's token
// account, and the card then finds it there and pays the plain fee. Swapped, both expected fees
// would be wrong.
test.each([
  // The first payment makes the recipient's account for the token.
  ['the phone', PHONE, '0.00151744'],
  ['a card', UVO_CARD, '0.000029'],
])('%s pays with a token', async (_name, cardId, expectedFee) => {
  const recipient = await balanceOf(cardId, USDC, RECIPIENT);
  const coins = await balanceOf(cardId, SOL, SENDER);
  const { fee, asked } = await wallets.pay(cardId, { coinType: USDC, amount: '2.5', toAddress: RECIPIENT });
  // The deposit for a new token account is part of the fee that is shown: 0.000029 + 0.00148844 =
  // 0.00151744 SOL. It has to leave the sender's SOL, while the tokens arrive in full.
  expect(fee.amount).toBe(expectedFee);
  expect(await balanceOf(cardId, USDC, RECIPIENT)).toBeCloseTo(recipient + 2.5, 6);
  expect(coins - (await balanceOf(cardId, SOL, SENDER))).toBeCloseTo(Number(fee.amount), 9);
  if (cardId === UVO_CARD) expect(asked).toEqual([['2.5 USDC', expect.stringMatching(/^to /)]]);
});

test.each([PHONE, UVO_CARD, HELD_CARD, OLD_HELD_CARD])(
  '%s pays with a token of the newer program',
  async cardId => {
    const token = getTokenType(SOL, PYUSD);
    const { address } = await wallets.open(PHONE, SOL);
    // The token program is one of the things this address is derived from. With TOKEN_PROGRAM_ID,
    // the funds would go to another address than the one that belongs to a token of the newer
    // program.
    const account = findAssociatedTokenAddress(address, PYUSD, TOKEN_2022_PROGRAM_ID);
    await wallets.services.fund({ chain: 'SOL', tokenId: PYUSD, address: account, amount: '20' });
    const toAddress = newAddress();
    // The first payment makes the recipient's account.
    const walletEntity = { symbol: 'PYUSD', decimals: 6 };
    // Two payments go to the same fresh address: the first has to open the token account, and the
    // second has to manage with the one that is there. Together they make 2.5 + 1 = 3.5.
    for (const amount of ['2.5', '1'])
      await wallets.pay(cardId, { coinType: token, amount, toAddress, walletEntity });
    expect(await balanceOf(PHONE, token, toAddress)).toBe(3.5);
  },
);

/**
 * The secret key is dropped at once, so nobody can spend from such an address. It also starts with
 * nothing on the chain, which is why tests can compare its balance with the exact amount paid.
 */
const newAddress = () => Keypair.generate().publicKey.toBase58();

/**
 * The request overrides the defaults, such as the empty recipient. A fee in it only goes into the
 * estimate, whose result then takes its place. Signing is handed back as a function, so that a
 * test can move the clock or set faults first, or sign twice.
 */
async function prepare(cardId: string, request: Partial<SolanaRawData>) {
  const { wallet } = await wallets.open(cardId, SOL);
  const draft = { coinType: SOL, index: 0, fromAddress: SENDER, toAddress: '', amount: '0', ...request };
  const rawData: SolanaRawData = { ...draft, fee: await wallet.estimateTxFee(draft) };
  return { wallet, rawData, sign: () => wallet.signData({ rawData }) };
}

const transfer = (amount: string, toAddress = newAddress()) =>
  prepare(PHONE, { dataType: SolDataType.transfer, amount, toAddress });

test('the first payment to an address has to reach the network’s current minimum', async () => {
  const check = async (amount: string) => {
    const { wallet, rawData } = await transfer(amount);
    return wallet.validateTxInputs(rawData, { fromBalance: '1' });
  };
  // The minimum grows with an account's size, to which the network adds 128 bytes. For one without
  // data it is 128 × 5,080 = 650,240 lamports. At the same rate, the 165 bytes of a token account
  // need 293 × 5,080 = 1,488,440, the deposit that other tests here expect. One lamport less has
  // to be refused.
  await check('0.00065024');
  await expect(check('0.00065023')).rejects.toMatchObject({ name: 'RequiredSentAmountNotEnoughError' });
});

test('a payment whose reply is lost arrives once', async () => {
  const { wallet, rawData, sign } = await transfer('0.5');
  // The wallet can't tell from the silence whether the payment was made. If it paid anew, the
  // recipient would have 1 SOL in the end instead of 0.5.
  await wallets.services.fail({ path: '/', contains: 'sendTx', dropAnswer: true, times: 1 });
  const signed = await sign();
  const txId = await wallet.sendSignedTransaction(rawData, signed);
  // A transaction's ID is its first signature. The wallet can therefore work it out from the
  // signed bytes, without an answer from the node.
  expect(txId).toBe(await wallet.getTransactionId(rawData, signed));
  expect(await balanceOf(PHONE, SOL, rawData.toAddress)).toBe(0.5);
});

test('an expired payment is signed again, and paid once', async () => {
  const { wallet, rawData, sign } = await transfer('0.5');
  const signed = await sign();
  // Only the date jumps, and the simulated chain goes by it, so the block hash is too old by now.
  // Timers still run in real time, so whatever the wallet waits for still ends.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 2 * MINUTE });
  await expect(wallet.sendSignedTransaction(rawData, signed)).rejects.toMatchObject({ reason: 'expired' });
  // What has expired can never arrive, so it must not be listed as a payment that may still come.
  // The second signature is a new payment with a new block hash, and the recipient gets 0.5 SOL
  // once.
  expect(await wallet.findEarlierPayments(rawData)).toEqual([]);
  await wallet.sendSignedTransaction(rawData, await sign());
  expect(await balanceOf(PHONE, SOL, rawData.toAddress)).toBe(0.5);
});

test.each([
  ['an NFC card that is held late', HELD_CARD, undefined],
  ['a card that takes its time with the script', UVO_CARD, 'SEND_SCRIPT'],
])('%s signs before the payment expires', async (_name, cardId, slowCommand) => {
  const draft = { dataType: SolDataType.transfer, amount: '0.01', toAddress: newAddress() };
  const { wallet, rawData } = await prepare(cardId, draft);
  const card = cardsAround.get(cardId);
  let isSlow = true;
  // The card calls this with the name of each command. Without a slowCommand, the name is compared
  // with itself, so the very first command is the slow one. The time may pass only once:
  // otherwise, every further command would add another 32 seconds, and no signature could be in
  // time.
  card.interfere = name => {
    if (!isSlow || name !== (slowCommand ?? name)) return undefined;
    isSlow = false;
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 32 * SECOND });
    return undefined;
  };
  const signed = await wallet.signData({ rawData }, action => reach(cardId, action));
  card.interfere = undefined;
  // Makes sure that the delay took place. If the card never got the command, no time would have
  // passed, and the rest would succeed without proving anything.
  expect(isSlow).toBe(false);
  await wallet.sendSignedTransaction(rawData, signed);
  expect(await balanceOf(PHONE, SOL, rawData.toAddress)).toBe(0.01);
});

/**
 * GraphQL reports errors in the body of a reply with status 200, so refusals are built like this
 * instead of with an error status. The body takes the place of the real answer.
 */
const tellSendTx = (body: object) => ({ path: '/', contains: 'mutation sendTx', status: 200, body });
const refuse = (message: string) => tellSendTx({ errors: [{ message }] });
const UNKNOWN = refuse('Transaction simulation failed: Blockhash not found');
/** As if a leader had dropped it. */
const DROPPED = tellSendTx({ data: { sendTx: { txid: 'dropped' } } });

test.each([
  ['whose block the next node doesn’t know yet', UNKNOWN, 2],
  ['that is taken and dropped', DROPPED, 1],
])('a payment %s is sent again until it arrives', async (_name, fault, times) => {
  const { wallet, rawData, sign } = await transfer('0.5');
  // What is signed is settled before the first attempt, so all attempts carry the same signature.
  // Should two of them get through, the chain would still take only one, and the recipient has 0.5
  // SOL.
  await wallets.services.fail({ ...fault, times });
  await wallet.sendSignedTransaction(rawData, await sign());
  expect(await balanceOf(PHONE, SOL, rawData.toAddress)).toBe(0.5);
});

/** The wallet’s pauses are leapt over, also by the simulated chain. */
function leap(ms = 0): void {
  // The real function is kept before it is replaced, for the replacement still needs it. A pause
  // of 2000 ms moves the date and the performance clock on by 2 seconds, but runs its callback at
  // once.
  const { setTimeout: wait } = globalThis;
  vi.useFakeTimers({ toFake: ['Date', 'performance'], now: Date.now() + ms });
  vi.stubGlobal('setTimeout', (run: () => void, ms = 0, ...rest: []) => {
    // Only pauses of exactly these lengths are skipped, and others take their real time. Whoever
    // changes the wallet's pauses has to change this list too, or the tests that use leap wait in
    // earnest.
    if (![500, 1500, 2000].includes(ms)) return wait(run, ms, ...rest);
    vi.advanceTimersByTime(ms);
    return wait(run, 0);
  });
}

/**
 * Through these two questions the wallet could learn what became of a payment, or whether it still
 * can arrive. With both unanswered it knows neither, so it may not call the payment expired.
 */
const SILENT = ['getSignatureStatuses', 'isBlockhashValid'].map(contains => ({
  path: '/',
  contains,
  drop: true,
}));

test.each<[string, string | undefined, Fault[], { age?: number; priceMs?: number }?]>([
  ['has expired, first by the node’s clock, and then by the phone’s', 'expired', [], { age: 33 * SECOND }],
  ['was dropped, and whose price is over', 'expired', [{ ...DROPPED, times: 1 }], { priceMs: SECOND }],
  ['is refused for another reason', 'funds', [{ ...UNKNOWN, times: 1 }, refuse('insufficient funds')]],
  ['nobody answers for', undefined, [DROPPED, ...SILENT]],
])(
  'a payment that %s isn’t called sent. Its refusal: %s',
  async (_, reason, faults, { age, priceMs } = {}) => {
    const { wallet, rawData, sign } = await transfer('0.5');
    const signed = await sign();
    for (const fault of faults) await wallets.services.fail(fault);
    leap(age);
    // The clock is read after leap has replaced the clocks, so that the price's one second counts
    // from the same time as the pauses that follow. Without priceMs, the end stays undefined.
    const priced = { ...rawData, priceEndsAt: priceMs && steadyNow() + priceMs };
    const failure = await wallet.sendSignedTransaction(priced, signed).catch(error => error);
    // If the payment had been called sent, failure would be its ID, a text without a reason. That
    // would look like the case where nobody answers, whose reason is undefined too, so it is also
    // checked that this is an error.
    expect([failure instanceof Error, failure.reason]).toEqual([true, reason]);
    // Sites read it, and could send what has a durable nonce after all: its ID is its signature.
    if (reason) expect(failure.message).not.toContain(await wallet.getTransactionId(rawData, signed));
    expect(await balanceOf(PHONE, SOL, rawData.toAddress)).toBe(0);
    // These records belong to the module and outlive a test. A payment whose end stays unknown
    // would otherwise still be on record when the next case begins.
    signedPayments.eraseAll();
  },
);

test('a node that lags behind doesn’t make a payment count as lost', async () => {
  const { wallet, rawData, sign } = await transfer('0.5');
  const signed = await sign();
  // This answer says that the block hash isn't valid, but as of slot 5, long before that hash was
  // made. Such a node can't know it yet, so its no doesn't prove that the payment has expired.
  const behind = { jsonrpc: '2.0', id: 1, result: { context: { slot: 5 }, value: false } };
  await wallets.services.fail({ path: '/', contains: 'sendTx', status: 502, times: 1 });
  await wallets.services.fail({ path: '/', contains: 'isBlockhashValid', status: 200, body: behind });
  // The sending has to fail, as nobody has confirmed the payment, but not as expired: that would
  // invite the user to pay again while the first payment could still arrive.
  await expect(wallet.sendSignedTransaction(rawData, signed)).rejects.not.toMatchObject({
    reason: 'expired',
  });
  // As long as its end is unknown, the payment is listed with its recipient. Once the same signed
  // bytes have been sent successfully, it leaves the list.
  expect(await wallet.findEarlierPayments(rawData)).toMatchObject([{ recipient: rawData.toAddress }]);
  await wallets.services.reset();
  await wallet.sendSignedTransaction(rawData, signed);
  expect(await wallet.findEarlierPayments(rawData)).toEqual([]);
});

test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
])('%s signs a transaction whose fee somebody else pays', async (_name, cardId) => {
  const sponsor = Keypair.generate();
  await wallets.services.fund({ chain: 'SOL', address: sponsor.publicKey.toBase58(), amount: '1' });
  const toPubkey = Keypair.generate().publicKey;
  const { blockhash } = await getSolanaNode().queryLatestBlockhash();
  const instruction = SystemProgram.transfer({
    fromPubkey: new PublicKey(SENDER),
    toPubkey,
    lamports: 250_000_000,
  });
  // The payer is the first signer of a message, so the sponsor's signature comes first and the
  // sender's second. The wallet has to find its own place instead of taking the first.
  const message = new TransactionMessage({
    payerKey: sponsor.publicKey,
    recentBlockhash: blockhash,
    instructions: [instruction],
  }).compileToV0Message();
  const transaction = new VersionedTransaction(message);
  // This signature covers the whole message, block hash included. The wallet may therefore change
  // nothing and only add its own signature: with a newer block hash, the sponsor's would no longer
  // fit.
  transaction.sign([sponsor]);
  const before = await balanceOf(cardId, SOL, SENDER);
  const data = bytesToHex(transaction.serialize());
  const { wallet, rawData, sign } = await prepare(cardId, {
    dataType: SolDataType.sendSmartTransaction,
    data,
  });
  await wallet.sendSignedTransaction(rawData, await sign());
  expect(await balanceOf(cardId, SOL, toPubkey.toBase58())).toBe(0.25);
  // The sponsor bears the fee, so the sender loses the 0.25 SOL and not a lamport more.
  expect(before - (await balanceOf(cardId, SOL, SENDER))).toBeCloseTo(0.25, 9);
});

/** As a page hands it over: nobody has signed yet, except for somebody else who pays the fee. */
function writeOn(
  recentBlockhash: string,
  payer: string,
  instructions: TransactionInstruction[],
  sponsor?: Keypair,
): string {
  const payerKey = sponsor?.publicKey ?? new PublicKey(payer);
  const message = new TransactionMessage({ payerKey, recentBlockhash, instructions });
  // A new transaction has an empty place for each signature that the message asks for. With a
  // sponsor, only his place is filled here, and that of the sender stays open for the wallet.
  const transaction = new VersionedTransaction(message.compileToV0Message());
  if (sponsor) transaction.sign([sponsor]);
  return bytesToHex(transaction.serialize());
}

/**
 * The block hash is only a place for one, which the wallet fills in when it signs. Simulations
 * also accept it, so tests that never send anything can use the result as it is.
 */
const write = (payer: string, ...instructions: TransactionInstruction[]) =>
  writeOn(PublicKey.default.toBase58(), payer, instructions);

const pay = (from: string, to: string, sol: number) =>
  SystemProgram.transfer({
    fromPubkey: new PublicKey(from),
    toPubkey: new PublicKey(to),
    lamports: sol * LAMPORTS_PER_SOL,
  });

/** An instruction of the token program for the sender's USDC. */
const tellTokens = (data: number[], ...others: string[]) =>
  new TransactionInstruction({
    programId: new PublicKey(TOKEN_PROGRAM_ID),
    keys: [
      findAssociatedTokenAddress(SENDER, getTokenAddress(USDC), TOKEN_PROGRAM_ID),
      ...others,
      SENDER,
    ].map((key, index) => ({
      pubkey: new PublicKey(key),
      isSigner: key === SENDER,
      isWritable: index === 0,
    })),
    data: Buffer.from(data),
  });

const dappInfo = { dappName: 'Dexter', dappDomain: 'dexter.example', dappIconUrl: '', dappUrl: '' };

test.each<
  [
    string,
    string,
    string,
    { age?: number; isCardSlow?: true; isNodeSilent?: true; isAnswerLost?: true; sponsor?: Keypair },
  ]
>([
  ['refused', 'the phone, read for long', PHONE, { age: 50 * SECOND }],
  ['refused', 'the phone, while an answer is lost', PHONE, { age: 50 * SECOND, isAnswerLost: true }],
  ['refused', 'a card that takes long', UVO_CARD, { age: 50 * SECOND, isCardSlow: true }],
  ['refused', 'an NFC card that is held late', HELD_CARD, { age: 50 * SECOND, isCardSlow: true }],
  [
    'refused',
    'the phone, read for long while the node is silent',
    PHONE,
    { age: 50 * SECOND, isNodeSilent: true },
  ],
  [
    'refused',
    'the phone, read for long after somebody else has signed',
    PHONE,
    { age: 50 * SECOND, sponsor: Keypair.generate() },
  ],
  ['made', 'the phone, at once', PHONE, {}],
])(
  'a site’s payment that the site calls expired is %s: with %s',
  async (end, _, cardId, { age = 0, isCardSlow, isNodeSilent, isAnswerLost, sponsor }) => {
    // A finalized block hash is older than the newest one, so less of its life is left when the
    // wallet gets it. That is how a site ends up calling a payment expired while newer ones would
    // still count.
    const { blockhash } = await getSolanaNode().queryLatestBlockhash('finalized');
    const toAddress = newAddress();
    const data = writeOn(blockhash, SENDER, [pay(SENDER, toAddress, 0.25)], sponsor);
    const request = { dataType: SolDataType.sendSmartTransaction, data, dappInfo };
    const { wallet, rawData } = await prepare(cardId, request);
    // Lets the user or the card take their time. It is called either before the signing starts or
    // in its middle, when the card is reached, so that the request also ends when only the card
    // was slow.
    const pass = () => void vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + age });
    if (isNodeSilent)
      await wallets.services.fail({ path: '/', contains: 'isBlockhashValid', drop: true, times: 1 });
    if (!isCardSlow) pass();
    const signed = await wallet.signData({ rawData }, action => {
      if (isCardSlow) pass();
      return reach(cardId, action);
    });
    // The wallet must not make the payment last longer than the site believes, so the site's own
    // block hash has to be in what was signed, also after a long wait.
    expect(readSignedTransaction(signed).recentBlockhash).toBe(blockhash);
    if (isAnswerLost)
      await wallets.services.fail({ path: '/', contains: 'mutation sendTx', drop: true, times: 1 });
    const sent = await wallet.sendSignedTransaction(rawData, signed).catch(error => error);
    // The result is either an ID, which has no such property, or an error. Its reason says that
    // the request is over, so the site has to make a new one, and nothing may have reached the
    // recipient.
    expect(sent.reason).toBe(end === 'refused' ? 'requestEnded' : undefined);
    expect(await balanceOf(PHONE, SOL, toAddress)).toBe(end === 'refused' ? 0 : 0.25);
  },
);

test.each([
  ['the phone', PHONE, SolDataType.transaction],
  ['a card', UVO_CARD, SolDataType.transactions],
  ['an NFC card', HELD_CARD, SolDataType.transaction],
])(
  'a site that only has it signed by %s sends it through its own node, which checks against final blocks',
  async (_name, cardId, dataType) => {
    // Without a commitment, the node goes by final blocks, both for the hash it gives out and for
    // its check before it takes a transaction. Had the wallet put in a newer hash, this node
    // wouldn't know it and would refuse the payment.
    const site = new Connection(`${globalThis.simulatedServices}/nodes/solana`);
    const { blockhash } = await site.getLatestBlockhash();
    const toAddress = newAddress();
    const data = writeOn(blockhash, SENDER, [pay(SENDER, toAddress, 0.25)]);
    // A request for several transactions carries a JSON list of texts, and its answer is such a
    // list again. A request for one has the text alone on both ways.
    const isList = dataType === SolDataType.transactions;
    const fee = { amount: '0.000005', symbol: 'SOL' };
    const request = { dataType, data: isList ? JSON.stringify([data]) : data, dappInfo, fee };
    const { wallet, rawData } = await prepare(cardId, request);
    const answer = await wallet.signData({ rawData }, action => reach(cardId, action));
    const [signed = ''] = isList ? JSON.parse(answer) : [answer];
    await site.sendRawTransaction(Buffer.from(signed, 'hex'));
    expect(await balanceOf(PHONE, SOL, toAddress)).toBe(0.25);
  },
);

test.each([
  ['as soon as a node has taken it', 'finalized', [], ['told', 'asked']],
  ['not while a node doesn’t know its block yet', 'finalized', [UNKNOWN], ['asked', 'told', 'asked']],
  ['once a block has it, where the wallet has chosen the block hash', undefined, [], ['asked']],
] as const)('a site hears of its payment %s', async (_name, commitment, faults, order) => {
  const blockhash = commitment && (await getSolanaNode().queryLatestBlockhash(commitment)).blockhash;
  // PLACE is declared further down. That works because the body of a test runs after the whole
  // module has loaded. The rows given to test.each are read at once, so they can only use what
  // stands above them.
  const data = writeOn(blockhash ?? PLACE, SENDER, [pay(SENDER, newAddress(), 0.25)]);
  const request = { dataType: SolDataType.sendSmartTransaction, data, dappInfo };
  const { wallet, rawData, sign } = await prepare(PHONE, request);
  const signed = await sign();
  const steps: string[] = [];
  const ask = vi.spyOn(getSolanaNode(), 'getSignatureStatus');
  // The spy sits on the node object itself, so the real method is fetched from its prototype.
  // Called through the object, the mock would call itself without end. It also needs the object as
  // its "this", hence the apply.
  const { getSignatureStatus } = Object.getPrototypeOf(getSolanaNode());
  ask.mockImplementation((...question) => {
    steps.push('asked');
    return getSignatureStatus.apply(getSolanaNode(), question);
  });
  for (const fault of faults) await wallets.services.fail({ ...fault, times: 1 });
  // The last argument is called with the ID as soon as the site may hear of it, which can be
  // before a block has the payment. Those calls and the questions to the node go into one list, so
  // their order can be compared.
  const txId = await wallet.sendSignedTransaction(rawData, signed, told => steps.push(told));
  ask.mockRestore();
  // Only the beginning is compared, because the wallet may ask more often until the payment is
  // confirmed. "told" stands for the ID, which isn't known before the sending.
  expect(steps.slice(0, order.length)).toEqual(order.map(step => (step === 'told' ? txId : step)));
  if (!blockhash) expect(steps).not.toContain(txId);
});

test.each<[string, boolean, string, { isInvented?: true; isBehind?: true; isDurable?: true }]>([
  ['that has expired', true, SolDataType.sendSmartTransaction, {}],
  ['that it only has signed', false, SolDataType.transaction, {}],
  ['whose block hash is invented', false, SolDataType.sendSmartTransaction, { isInvented: true }],
  ['that a node which is behind refuses', false, SolDataType.sendSmartTransaction, { isBehind: true }],
  ['with a durable nonce', false, SolDataType.sendSmartTransaction, { isDurable: true }],
])(
  'a site’s request %s ends before it is signed: %s',
  async (_name, isOver, dataType, { isInvented, isBehind, isDurable }) => {
    const { blockhash } = await getSolanaNode().queryLatestBlockhash('finalized');
    // No node has ever taken an invented hash as valid. Sites use such hashes for log-ins, so a
    // node's no to one of them doesn't mean that a request is over.
    const hash = isInvented ? newAddress() : blockhash;
    const nonce = SystemProgram.nonceAdvance({ noncePubkey: thief, authorizedPubkey: sender });
    const data = writeOn(hash, SENDER, [...(isDurable ? [nonce] : []), pay(SENDER, RECIPIENT, 0.25)]);
    const fee = { amount: '0.000005', symbol: 'SOL' };
    const { wallet, rawData } = await prepare(PHONE, { dataType, data, dappInfo, fee });
    // This first question is more than a check. By the rule in hasExpired, a hash has to be seen
    // as valid once, which records its slot, before a later no counts as its end. Without this
    // line, the request that has expired would still pass as open.
    expect(await wallet.findExpiry(rawData)).toBeUndefined();
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 50 * SECOND });
    // Slot 5 is below the slot recorded by the first question, and hasExpired only believes a node
    // that has come at least as far. The no of this one therefore has to be ignored.
    const behind = { id: 1, result: { context: { slot: 5 }, value: false } };
    if (isBehind)
      await wallets.services.fail({ path: '/', contains: 'isBlockhashValid', status: 200, body: behind });
    expect(await wallet.findExpiry(rawData)).toBe(isOver ? 'Blockhash not found' : undefined);
  },
);

test('a site that asks for the same transaction twice hears that the network has it', async () => {
  const { blockhash } = await getSolanaNode().queryLatestBlockhash('finalized');
  const data = writeOn(blockhash, SENDER, [pay(SENDER, newAddress(), 0.25)]);
  const request = { dataType: SolDataType.sendSmartTransaction, data, dappInfo };
  const { wallet, rawData, sign } = await prepare(PHONE, request);
  // The wallet is told that the chain has the payment. Only then is a second request known to be
  // in vain, rather than another try for a payment that may have been lost.
  signedPayments.noteRead(await wallet.sendSignedTransaction(rawData, await sign()), 'sent');
  // The same transaction gives the same ed25519 signature, and so the same ID, which the chain
  // doesn't take twice. The site gets the network's own words for that already when it asks for
  // the signature.
  await expect(sign()).rejects.toMatchObject({
    name: 'EarlierSentError',
    message: 'This transaction has already been processed',
  });
});

const [PLACE, INVENTED] = [PublicKey.default.toBase58(), newAddress()];

test.each([
  ['keeps an invented one, by which sites log in', [INVENTED], [INVENTED]],
  ['fills in the newest where there is only a place for it', [PLACE, PLACE], undefined],
  ['changes nothing where a list has both', [PLACE, INVENTED], [PLACE, INVENTED]],
])('of the block hashes of a site, a signature %s', async (_name, given, kept) => {
  const data = JSON.stringify(given.map(hash => writeOn(hash, SENDER, [pay(SENDER, RECIPIENT, 0.25)])));
  const fee = { amount: '0.00001', symbol: 'SOL' };
  const { sign } = await prepare(PHONE, { dataType: SolDataType.transactions, data, dappInfo, fee });
  // One real block hash is enough to keep the whole list as it is, since keepsBlockhash asks for
  // some and not for all. So the place in the mixed list stays a place, while a list of places
  // alone gets a valid hash in each.
  const signed: string[] = JSON.parse(await sign());
  const hashes = signed.map(each => readSignedTransaction(each).recentBlockhash);
  if (kept) expect(hashes).toEqual(kept);
  else for (const hash of hashes) expect((await getSolanaNode().isBlockhashValid(hash)).value).toBe(true);
});

test('a site’s durable nonce with a byte more isn’t taken for an expired block hash: the payment still arrives', async () => {
  const nonce = SystemProgram.nonceAdvance({
    noncePubkey: new PublicKey(newAddress()),
    authorizedPubkey: new PublicKey(SENDER),
  });
  // The program doesn't mind the additional byte, so the transaction still has a durable nonce.
  // Whoever tells nonces by the exact length of the data would miss it, take the nonce for a block
  // hash, and give the payment up as expired.
  nonce.data = Buffer.from([...nonce.data, 0]);
  const data = writeOn(newAddress(), SENDER, [nonce, pay(SENDER, newAddress(), 0.25)]);
  const { wallet, rawData } = await prepare(PHONE, {
    dataType: SolDataType.sendSmartTransaction,
    data,
    dappInfo,
  });
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 50 * SECOND });
  const signed = await wallet.signData({ rawData });
  const start = performance.now();
  // For the first 1.5 seconds, the node knows nothing of the payment, and then it is confirmed.
  // The slot is higher than any that the chain reaches, so a wallet that judged this payment by
  // the age of its hash would stop too early. The performance clock is real here, as only the date
  // was moved.
  vi.spyOn(getSolanaNode(), 'getSignatureStatus').mockImplementation(async () => ({
    context: { slot: 1e12 },
    value: performance.now() - start > 1500 ? { confirmationStatus: 'confirmed', err: null } : null,
  }));
  await expect(wallet.sendSignedTransaction(rawData, signed)).resolves.toBeTruthy();
  vi.restoreAllMocks();
});

const thief = Keypair.generate().publicKey;
const THIEF = thief.toBase58();
const sender = new PublicKey(SENDER);
/**
 * The first byte picks the instruction, here to approve a delegate. The other eight are the
 * amount, lowest byte first: 1 unit, which is 0.000001 USDC with its six decimals.
 */
const approve = tellTokens([4, 1, 0, 0, 0, 0, 0, 0, 0], THIEF);

test('coins are staked and withdrawn', async () => {
  const [node, vote] = [Keypair.generate(), Keypair.generate()];
  const voter = vote.publicKey.toBase58();
  await wallets.services.fund({ chain: 'SOL', address: node.publicKey.toBase58(), amount: '1' });
  const { blockhash } = await getSolanaNode().queryLatestBlockhash();
  // Coins can only be delegated to a vote account that exists, so one is opened first. Its own key
  // has to sign beside that of the payer, as for each account that the system program creates at a
  // key's address.
  const { instructions } = VoteProgram.createAccount({
    fromPubkey: node.publicKey,
    votePubkey: vote.publicKey,
    voteInit: new VoteInit(node.publicKey, node.publicKey, node.publicKey, 5),
    lamports: 30_000_000,
  });
  const message = new TransactionMessage({
    payerKey: node.publicKey,
    recentBlockhash: blockhash,
    instructions,
  });
  const validator = new VersionedTransaction(message.compileToLegacyMessage());
  validator.sign([node, vote]);
  await getSolanaNode().sendTransaction(validator.serialize());

  const before = await balanceOf(UVO_CARD, SOL, SENDER);
  const run = async (request: Partial<SolanaRawData>) => {
    const { wallet, rawData, sign } = await prepare(UVO_CARD, request);
    const signed = await sign();
    await wallet.sendSignedTransaction(rawData, signed);
    // The wallet picks the address of the stake account itself, and the signed transaction is
    // where the test can read it. The payer is the first key and the stake account the second.
    return VersionedTransaction.deserialize(Buffer.from(signed, 'hex')).message.staticAccountKeys;
  };
  const [, stake] = await run({ dataType: SolDataType.delegate, toAddress: voter, amount: '2' });
  // The sender loses the 2 SOL and the fee. The deposit that the stake account needs is therefore
  // within the 2 SOL and doesn't come on top.
  expect(before - (await balanceOf(UVO_CARD, SOL, SENDER))).toBeCloseTo(2.000029, 9);
  const stakeAccount = stake?.toBase58();
  await run({ dataType: SolDataType.undelegate, stakeAccount });

  // A page could have the stake paid out to itself, or made its own.
  const { wallet } = await wallets.open(PHONE, SOL);
  const attempt = ({ instructions }: { instructions: TransactionInstruction[] }) =>
    wallet.simulateTx({
      coinType: SOL,
      dataType: SolDataType.transaction,
      fromAddress: SENDER,
      toAddress: '',
      amount: '0',
      data: write(SENDER, ...instructions),
    });
  const own = { stakePubkey: new PublicKey(stakeAccount ?? ''), authorizedPubkey: sender };
  const payout = StakeProgram.withdraw({ ...own, toPubkey: thief, lamports: 2 * LAMPORTS_PER_SOL });
  // The signer's own account only loses the fee of 5,000 lamports, as the stake goes straight to
  // the thief. simulateTransaction finds the 2 SOL missing from his stakes and takes them off what
  // he has left: 2 + 0.000005 SOL.
  expect(await attempt(payout)).toMatchObject({
    assetChanges: [{ symbol: 'SOL', amount: '2.000005', changeType: 'send' }],
  });
  const give = (stakeAuthorizationType: StakeAuthorizationType) =>
    attempt(StakeProgram.authorize({ ...own, newAuthorizedPubkey: thief, stakeAuthorizationType }));
  // Nothing is paid out here, but the stake now obeys somebody else. It no longer counts as the
  // signer's afterwards, so the whole of it is shown as sent, with the same amount as in a payout.
  expect(await give(StakeAuthorizationLayout.Withdrawer)).toMatchObject({
    assetChanges: [{ symbol: 'SOL', amount: '2.000005', changeType: 'send' }],
  });
  // A staker can delegate the coins but not take them out. No asset is lost, so only givesRights
  // can tell of it.
  expect(await give(StakeAuthorizationLayout.Staker)).toMatchObject({ givesRights: true });

  await run({ dataType: SolDataType.withdraw, stakeAccount, withdrawAmount: '2' });
  // The 2 SOL are back, and what is missing is the fee of the three transactions: staking, ending
  // the stake, and the withdrawal.
  expect(before - (await balanceOf(UVO_CARD, SOL, SENDER))).toBeCloseTo(3 * 0.000029, 9);
});

test('the simulation shows what leaves, also when an account is emptied', async () => {
  const balance = await balanceOf(PHONE, USDC, SENDER);
  const { wallet, sign } = await prepare(PHONE, {
    coinType: USDC,
    dataType: SolDataType.transfer,
    amount: String(balance),
    toAddress: RECIPIENT,
    tokenInfo: { symbol: 'USDC', decimals: '6', contractAddress: '' },
  });
  const asked = { coinType: SOL, dataType: SolDataType.transaction, fromAddress: SENDER };
  const trial = await wallet.simulateTx({ ...asked, toAddress: '', amount: '0', data: await sign() });
  // The signed payment is only simulated and never sent. An emptied account is missing among the
  // assets afterwards, so simulateTransaction adds the token with zero: without that, the loss of
  // the whole balance wouldn't be shown. No deposit is in the SOL, as the recipient's token
  // account is there from an earlier test.
  expect(trial?.assetChanges).toMatchObject([
    { symbol: 'SOL', amount: '0.000029', changeType: 'send' },
    { coinType: USDC, symbol: 'USDC', amount: String(balance), changeType: 'send' },
  ]);
  expect(trial?.receivers).toEqual([{ coinType: USDC, address: RECIPIENT }]);
});

// In the data for the token program, 5 takes a delegate's right back and 6 hands over an
// authority: 2 is the owner of the account, 3 is who may close it, and the 1 after it says that a
// key follows.
test.each<[string, TransactionInstruction[], boolean, boolean]>([
  ['nothing else', [], false, false],
  ['a delegate that goes again', [approve, tellTokens([5])], false, true],
  ['another owner of the token account', [tellTokens([6, 2, 1, ...thief.toBytes()])], true, true],
  ['somebody who may close it', [tellTokens([6, 3, 1, ...thief.toBytes()])], true, true],
  [
    'another program for the account itself',
    [SystemProgram.assign({ accountPubkey: sender, programId: thief })],
    true,
    true,
  ],
  [
    'data that keeps the account from ever paying again',
    [SystemProgram.allocate({ accountPubkey: sender, space: 8 })],
    true,
    true,
  ],
])('a payment that brings %s', async (_name, beside, isGiving, isSuspicious) => {
  const { wallet } = await wallets.open(PHONE, SOL);
  await wallets.services.fund({ chain: 'SOL', address: SENDER, amount: '1' });
  await wallet.getBalance(USDC, SENDER);
  const rawData = {
    coinType: SOL,
    dataType: SolDataType.transaction,
    fromAddress: SENDER,
    toAddress: '',
    amount: '0',
    data: write(SENDER, pay(SENDER, RECIPIENT, 0.1), ...beside),
  };
  const trial = await wallet.simulateTx(rawData);
  // The simulation compares accounts before and after, so a delegate that is gone at the end
  // leaves no trace in it. The question to the wallet below goes by the request itself, and has to
  // notice him all the same.
  expect(trial?.givesRights).toBe(isGiving);
  expect(trial?.assetChanges?.[0]).toMatchObject({ symbol: 'SOL', amount: '0.100005', changeType: 'send' });
  expect(wallet.givesRights(rawData)).toBe(isSuspicious);
});

const USUAL = { coinType: SOL, dataType: SolDataType.transaction, toAddress: '', amount: '0' };

async function attempt(payer: string, data: string, dataType = SolDataType.transaction) {
  const { wallet } = await wallets.open(PHONE, SOL);
  return wallet.simulateTx({ ...USUAL, dataType, fromAddress: payer, data } as SolanaRawData);
}

test.each([
  ['has paid out first', '5', { assetChanges: [{ symbol: 'SOL', amount: '1.000005' }] }],
  ['has never paid', undefined, { revertedError: expect.stringMatching(/./), isSentByOthers: true }],
])('a site that asks for money which it %s', async (_name, amount, outcome) => {
  const { wallet } = await wallets.open(PHONE, SOL);
  const address = newAddress();
  const data = write(address, pay(address, RECIPIENT, 1));
  const rawData = { ...USUAL, fromAddress: address, data } as SolanaRawData;
  expect(await wallet.simulateTx(rawData)).toMatchObject({ isSentByOthers: true });
  const began = steadyNow();
  const dappInfo = { dappName: 'Dexter', dappDomain: 'dexter.example', dappIconUrl: '', dappUrl: '' };
  // The trial isn't awaited yet, because the money has to arrive while the wallet is still trying.
  // With dappInfo it tries again for a while, whereas the request above got the failure as its
  // first answer.
  const trial = wallet.simulateTx({ ...rawData, dappInfo });
  await delay(SECOND);
  // The spy is only set after a second, so a call that it sees is a later attempt and not the
  // first. Without money, that attempt never gets an answer, and the wallet has to end by itself
  // with the failure it knows.
  const node = vi.spyOn(getSolanaNode(), 'simulateTransaction');
  if (amount) await wallets.services.fund({ chain: 'SOL', address, amount });
  else node.mockReturnValue(new Promise(() => {}));
  expect(await trial).toMatchObject(outcome);
  expect(node).toHaveBeenCalled();
  // Afterwards, it can be confirmed without a warning.
  expect(steadyNow() - began).toBeLessThan(4 * SECOND);
  node.mockRestore();
});

test('after silence, a failure is told at once: the confirmation doesn’t wait for it any longer', async () => {
  const { wallet } = await wallets.open(PHONE, SOL);
  const address = newAddress();
  const dappInfo = { dappName: 'Dexter', dappDomain: 'dexter.example', dappIconUrl: '', dappUrl: '' };
  const data = write(address, pay(address, RECIPIENT, 1));
  const rawData = { ...USUAL, fromAddress: address, data, dappInfo } as SolanaRawData;
  const node = vi.spyOn(getSolanaNode(), 'simulateTransaction');
  // All accounts, and then the sender's own.
  node.mockRejectedValueOnce(new Error('silent')).mockRejectedValueOnce(new Error('silent'));
  await expect(wallet.simulateTx(rawData)).rejects.toThrow('silent');
  // Forgets the calls so far but keeps the spy, so the count below is that of the second trial
  // alone. One call means that the wallet didn't try again after the failure, though the request
  // comes from a site.
  node.mockClear();
  expect(await wallet.simulateTx(rawData)).toMatchObject({ isSentByOthers: true });
  expect(node).toHaveBeenCalledTimes(1);
  node.mockRestore();
});

/** Somebody with 1000 SOL, who can also sign without the wallet. */
async function openAccount() {
  const key = Keypair.generate();
  const address = key.publicKey.toBase58();
  await wallets.services.fund({ chain: 'SOL', address, amount: '1000' });
  const send = async (instructions: TransactionInstruction[], ...others: Keypair[]) => {
    const { blockhash } = await getSolanaNode().queryLatestBlockhash();
    const content = { payerKey: key.publicKey, recentBlockhash: blockhash, instructions };
    const transaction = new VersionedTransaction(new TransactionMessage(content).compileToV0Message());
    transaction.sign([key, ...others]);
    await getSolanaNode().sendTransaction(transaction.serialize());
  };
  return { key: key.publicKey, address, send };
}

/** A lookup table with one address. */
async function planTable(authority: PublicKey, entry: PublicKey) {
  // The address of a table is derived from a recent slot, and the program only accepts slots that
  // this account lists. Its data begins with a count of eight bytes, which is skipped. Then comes
  // the newest entry, whose first eight bytes are its slot.
  const slots = await getSolanaNode().getAccountInfo(SYSVAR_SLOT_HASHES_PUBKEY.toBase58());
  const recentSlot = new ByteReader(slots?.data.subarray(8) ?? new Uint8Array()).little(8);
  const owner = { authority, payer: authority };
  const [create, lookupTable] = AddressLookupTableProgram.createLookupTable({ ...owner, recentSlot });
  const extend = AddressLookupTableProgram.extendLookupTable({ ...owner, lookupTable, addresses: [entry] });
  // Describes the table as it will be, so that a transaction can be compiled with it before it
  // exists on the chain. The highest number as the slot of deactivation means that the table is in
  // use.
  const state = { deactivationSlot: 2n ** 64n - 1n, lastExtendedSlot: 0, lastExtendedSlotStartIndex: 0 };
  const table = new AddressLookupTableAccount({
    key: lookupTable,
    state: { ...state, addresses: [entry] },
  });
  // The instructions come back unsent. One test needs the time before the table exists, and sends
  // them later.
  return { table, create: [create, extend] };
}

const tokenProgram = new PublicKey(TOKEN_PROGRAM_ID);
const call = (
  programId: PublicKey,
  data: number[],
  ...keys: [pubkey: PublicKey, isWritable: boolean, isSigner?: boolean][]
) =>
  new TransactionInstruction({
    programId,
    keys: keys.map(([pubkey, isWritable, isSigner = false]) => ({ pubkey, isWritable, isSigner })),
    data: Buffer.from(data),
  });

const tokensOf = (owner: PublicKey, mint: PublicKey) =>
  new PublicKey(findAssociatedTokenAddress(owner.toBase58(), mint.toBase58(), TOKEN_PROGRAM_ID));

/**
 * Without data, this program opens the account and fails if there is one already. The owner stands
 * in the list twice: first as the one who pays the deposit, and then as the one to whom the
 * account will belong.
 */
const openTokens = (owner: PublicKey, mint: PublicKey) =>
  call(
    new PublicKey(ASSOCIATED_TOKEN_PROGRAM_ID),
    [],
    [owner, true, true],
    [tokensOf(owner, mint), true],
    [owner, false],
    [mint, false],
    [SystemProgram.programId, false],
    [tokenProgram, false],
  );

/** Its owner alone may issue it. It has two decimals. */
const openMint = (owner: PublicKey, mint: PublicKey, programId = tokenProgram) => [
  SystemProgram.createAccount({
    fromPubkey: owner,
    newAccountPubkey: mint,
    lamports: 2_000_000,
    space: 82,
    programId,
  }),
  call(programId, [20, 2, ...owner.toBytes(), 0], [mint, true]),
];

test('a token that the transaction itself creates is counted, also if its supply is final', async () => {
  const { key, address } = await openAccount();
  // The secret key isn't needed, though a new mint has to sign: a simulation runs without the
  // signatures.
  const mint = Keypair.generate().publicKey;
  const data = write(
    address,
    ...openMint(key, mint),
    openTokens(key, mint),
    call(
      tokenProgram,
      [7, ...new Uint8Array(BigUint64Array.of(1234n).buffer)],
      [mint, true],
      [tokensOf(key, mint), true],
      [key, false, true],
    ),
    call(tokenProgram, [6, 0, 0], [mint, true], [key, false, true]),
    pay(address, THIEF, 9),
  );
  // Beside the 9 SOL, the signer pays 0.002 for the mint and 0.00148844 for the token account,
  // which makes 9.00348844 before the fee. The 1234 units are shown as 12.34, with the two
  // decimals read from the mint after the transaction, as there was none before it.
  expect(await attempt(address, data)).toMatchObject({
    assetChanges: [
      { symbol: 'SOL', amount: expect.stringMatching(/^9\.003/), changeType: 'send' },
      { symbol: 'Token', amount: '12.34', changeType: 'receive' },
    ],
    givesRights: false,
  });
});

test('an account that several people share holds no tokens of the signer', async () => {
  const { key, address } = await openAccount();
  const shared = Keypair.generate().publicKey;
  const create = SystemProgram.createAccount({
    fromPubkey: key,
    newAccountPubkey: shared,
    lamports: 3_000_000,
    space: 355,
    programId: tokenProgram,
  });
  // With these two, the signer's key stands where other accounts name their owner.
  const [first, second] = [new Uint8Array(32).fill(7), new Uint8Array(32).fill(7)];
  // An account with several signers has three bytes before its keys, and a token account names its
  // owner from byte 32 on. The first key takes bytes 3 to 34, so its last three bytes and the
  // first 29 of the second fill 32 to 63. There, they spell the signer's key.
  first.set(key.toBytes().subarray(0, 3), 29);
  second.set(key.toBytes().subarray(3));
  const others = [first, second].map((bytes): [PublicKey, boolean] => [new PublicKey(bytes), false]);
  const share = call(tokenProgram, [19, 1], [shared, true], ...others);
  const trial = await attempt(address, write(address, create, share, pay(address, THIEF, 0.1)));
  // The account costs 0.003 SOL, the payment is 0.1, and two signatures cost 0.00001, which makes
  // 0.10301. No token may appear, although the bytes look as if the signer owned some.
  expect(trial?.assetChanges).toMatchObject([{ symbol: 'SOL', amount: '0.10301', changeType: 'send' }]);
});

test.each([
  ['are too long for a gateway', { status: 504 }],
  [
    'are too long for a node',
    { status: 200, body: { id: 1, error: { code: -32008, message: 'Response is too big' } } },
  ],
  ['take a minute to load', { delay: MINUTE }],
])('accounts of strangers that %s don’t hide what a payment takes', async (_name, fault) => {
  const { address } = await openAccount();
  // The signer's own account is the first.
  await wallets.services.fail({ path: '/', contains: `"addresses":["${address}","`, ...fault });
  expect(await attempt(address, write(address, pay(address, THIEF, 0.1)))).toMatchObject({
    assetChanges: [{ symbol: 'SOL', amount: '0.100005', changeType: 'send' }],
  });
});

test.each<[string, { status?: number; delay?: number } | undefined]>([
  ['is shown', undefined],
  ['hides nothing that leaves if its account is too long', { status: 504 }],
  ['hides nothing that leaves if its account takes a minute to load', { delay: MINUTE }],
])('beside long accounts, the first token of its kind %s', async (_name, fault) => {
  const { key, address } = await openAccount();
  const usdc = new PublicKey(getTokenAddress(USDC));
  const sold = tokensOf(key, usdc);
  await wallets.services.fund({
    chain: 'SOL',
    tokenId: usdc.toBase58(),
    address: sold.toBase58(),
    amount: '5',
  });
  const mint = Keypair.generate().publicKey;
  const units = (amount: bigint) => new Uint8Array(BigUint64Array.of(amount).buffer);
  // Burns the 5 USDC and closes their account, and then issues a token that didn't exist before.
  // The signer loses one token and gets another, and both of his token accounts exist on only one
  // side of the transaction.
  const swap = write(
    address,
    call(tokenProgram, [8, ...units(5_000_000n)], [sold, true], [usdc, true], [key, false, true]),
    call(tokenProgram, [9], [sold, true], [key, true], [key, false, true]),
    ...openMint(key, mint),
    openTokens(key, mint),
    call(tokenProgram, [7, ...units(1234n)], [mint, true], [tokensOf(key, mint), true], [key, false, true]),
  );
  // Only once, unlike in the test above. The signer's USDC account is his own too, so the second
  // request also begins with his address and a further one, and would fail as well.
  await wallets.services.fail({ path: '/', contains: `"addresses":["${address}","`, times: 1, status: 504 });
  // The third request asks for accounts that don't exist yet, and the mint is the first of them. A
  // fault there may cost the sight of the new token, but not that of the USDC that leaves.
  const added = `"addresses":["${mint}"`;
  if (fault) await wallets.services.fail({ path: '/', contains: added, ...fault });
  const trial = await attempt(address, swap);
  expect(trial?.assetChanges?.map(({ symbol, changeType, amount }) => [symbol, changeType, amount])).toEqual([
    ['SOL', 'send', expect.any(String)],
    ...(fault ? [] : [['Token', 'receive', '12.34']]),
    ['USDC', 'send', '5'],
  ]);
});

test.each([
  ['for others', THIEF, 0, 0, '0.00149344', 'send'],
  ['for others, beside a gift', THIEF, 0.00002, 0, '0.00147844', 'send'],
  ['for others, beside a gift and a high fee', THIEF, 0.00002, 5, '0.00247844', 'send'],
  ['for the owner', undefined, 0, 0, '0.00148344', 'receive'],
  ['for the owner, at a high fee', undefined, 0, 5, '0.00048344', 'receive'],
])(
  'closing an empty token account sets its deposit free %s',
  async (_name, recipient, gift, price, amount, changeType) => {
    const { key, address, send } = await openAccount();
    const mint = new PublicKey(getTokenAddress(USDC));
    await send([openTokens(key, mint)]);
    const to = recipient ? thief : key;
    const close = call(tokenProgram, [9], [tokensOf(key, mint), true], [to, true], [key, false, true]);
    // The gift comes from another account, which also has to sign, so the signer pays for two
    // signatures. In the second row, he loses 0.00149344 − 0.00002 + 0.000005 = 0.00147844 SOL.
    const given = gift ? [pay((await openAccount()).address, address, gift)] : [];
    // The price is per unit of computing, in millionths of a lamport. A price of 5 lamports for
    // 200,000 units costs 1,000,000 lamports, the 0.001 SOL by which the rows with a high fee
    // differ.
    const budget = [
      ComputeBudgetProgram.setComputeUnitLimit({ units: 200_000 }),
      ComputeBudgetProgram.setComputeUnitPrice({ microLamports: price * 1e6 }),
    ];
    // Whether the deposit of 1,488,440 lamports came back is judged by what the signer gains
    // before the fee. A gift of 20,000 is less than half of it, so the deposit counts as lost. At
    // the high fee, the owner gains only 483,440, but 1,488,440 with the fee of 1,005,000 added
    // back, so it counts as returned.
    expect((await attempt(address, write(address, ...budget, close, ...given)))?.assetChanges).toMatchObject([
      { symbol: 'SOL', amount, changeType },
    ]);
  },
);

test('what fails now could be sent later by the page that has it signed', async () => {
  const { key, address, send } = await openAccount();
  const tooMuch = write(address, pay(address, THIEF, 5000));
  const reason = 'insufficient lamports';
  // A page that only has a transaction signed can keep it until it works, so the failure is
  // reported as a result instead of being thrown. What the wallet sends itself, at once, simply
  // fails.
  expect(await attempt(address, tooMuch)).toEqual({ revertedError: reason, isSentByOthers: true });
  await expect(attempt(address, tooMuch, SolDataType.sendSmartTransaction)).rejects.toThrow(reason);

  // Its recipient is in a table that doesn't exist yet.
  const { table, create } = await planTable(key, thief);
  const instructions = [pay(address, THIEF, 9)];
  const content = { payerKey: key, recentBlockhash: PublicKey.default.toBase58(), instructions };
  // The thief's address is looked up in the table, so the message itself only has the table's
  // address and a position. As long as the table is empty or missing, no 32 bytes can be read
  // there, and readPlaces gives up.
  const compileWith = (lookedUp: AddressLookupTableAccount) =>
    bytesToHex(
      new VersionedTransaction(new TransactionMessage(content).compileToV0Message([lookedUp])).serialize(),
    );
  const data = compileWith(table);
  const incomplete = { revertedError: 'address table is incomplete', isSentByOthers: true };
  expect(await attempt(address, data)).toEqual(incomplete);
  await send(create);
  // The page adds it after the look at the table: the trial runs, but nobody knows what that account loses.
  const body = { id: 1, result: { context: { slot: 1 }, value: [null] } };
  // Only the first look at the table gets this empty answer. The same transaction is then tried
  // once more with nothing in the way, and the recipient and the loss are shown.
  await wallets.services.fail({ path: '/', contains: table.key.toBase58(), status: 200, times: 1, body });
  expect(await attempt(address, data)).toEqual(incomplete);
  expect(await attempt(address, data)).toMatchObject({
    assetChanges: [{ symbol: 'SOL', amount: '9.000005', changeType: 'send' }],
    receivers: [{ address: THIEF }],
  });
  // Nodes don't even simulate a transaction whose accounts they can't load.
  const misled = compileWith(new AddressLookupTableAccount({ ...table, key: SYSVAR_SLOT_HASHES_PUBKEY }));
  expect((await attempt(address, misled))?.revertedError).toMatch(/account with an invalid owner/);
});

test('a transaction that only costs its fee may take what its programs hold, unless those are well known', async () => {
  const { key, address, send } = await openAccount();
  const stake = Keypair.generate();
  const stakePubkey = stake.publicKey;
  const authorized = new Authorized(key, key);
  const create = StakeProgram.createAccount({ fromPubkey: key, stakePubkey, authorized, lamports: 5e9 });
  await send(create.instructions, stake);
  const { table, create: createTable } = await planTable(key, thief);
  await send(createTable);
  const other = AddressLookupTableProgram.deactivateLookupTable({ authority: key, lookupTable: table.key });
  const known = StakeProgram.authorize({
    stakePubkey,
    authorizedPubkey: key,
    newAuthorizedPubkey: key,
    stakeAuthorizationType: StakeAuthorizationLayout.Staker,
  });
  const mayTakeMore = async (...instructions: TransactionInstruction[]) =>
    (await attempt(address, write(address, ...instructions)))?.mayTakeMore;
  // The only change is the fee, which would be suspicious with other programs. The stake program
  // is among those whose accounts show all that they take, so there is no warning.
  expect(await mayTakeMore(...known.instructions)).toBe(false);
  for (const program of [tokenProgram, new PublicKey(TOKEN_2022_PROGRAM_ID)]) {
    const mint = Keypair.generate();
    await send(openMint(key, mint.publicKey, program), mint);
    // The 0 after the 6 stands for the right to issue the token. A further 0 gives it up for good,
    // and a 1 with a key hands it to somebody.
    const leaveIssuing = (...to: number[]) =>
      call(program, [6, 0, ...to], [mint.publicKey, true], [key, false, true]);
    expect(await mayTakeMore(leaveIssuing(0))).toBe(false);
    // Here, it is the right to issue that changes hands, so the warning has to come although the
    // token programs are well known and a payment of 1 SOL is shown as well.
    expect(await mayTakeMore(leaveIssuing(1, ...thief.toBytes()), pay(address, THIEF, 1))).toBe(true);
  }
  // NFTs name their owner like this.
  const vote = Keypair.generate();
  const voteInit = new VoteInit(key, key, key, 5);
  const owned = { fromPubkey: key, votePubkey: vote.publicKey, lamports: 30_000_000, voteInit };
  await send(VoteProgram.createAccount(owned).instructions, vote);
  const leaveVote = VoteProgram.authorize({
    votePubkey: vote.publicKey,
    authorizedPubkey: key,
    newAuthorizedPubkey: thief,
    voteAuthorizationType: VoteAuthorizationLayout.Withdrawer,
  });
  const theft = [...leaveVote.instructions, pay(address, THIEF, 1)];
  expect(await mayTakeMore(...theft)).toBe(true);
  // Beside accounts that make the reply too long.
  await wallets.services.fail({ path: '/', contains: `"addresses":["${address}","`, times: 1, status: 504 });
  // The reply for all accounts is refused, so simulate falls back on the signer's own. The vote
  // account has to be among them because it names him and is shorter than LARGE_BYTES. Otherwise,
  // its old state would also stand for the new one, and the change would go unnoticed.
  expect(await mayTakeMore(...theft)).toBe(true);
  // The table program isn't one of the well-known ones, and nothing but the fee is shown: that is
  // a warning. With a payment of 1 SOL beside it, the signer sees that he gives something, and
  // nobody gains at no cost, so the next line expects none.
  expect(await mayTakeMore(other)).toBe(true);
  expect(await mayTakeMore(other, pay(address, THIEF, 1))).toBe(false);
  // Tokens can have a program that is called with each transfer. It is only named beside the accounts.
  const calling = pay(address, address, 0);
  expect(await mayTakeMore(calling)).toBe(false);
  calling.keys.push({ pubkey: other.programId, isSigner: false, isWritable: false });
  expect(await mayTakeMore(calling)).toBe(true);
});

test('who gives next to nothing is warned if somebody else gets more for nothing', async () => {
  const { key, address, send } = await openAccount();
  const [friend, pool] = [await openAccount(), await openAccount()];
  const usdc = new PublicKey(getTokenAddress(USDC));
  for (const account of [pool, friend]) await account.send([openTokens(account.key, usdc)]);
  await send([openTokens(key, usdc)]);
  const usdcOf = (owner: PublicKey) => tokensOf(owner, usdc);
  await wallets.services.fund({
    chain: 'SOL',
    tokenId: usdc.toBase58(),
    address: usdcOf(pool.key).toBase58(),
    amount: '5',
  });
  const stake = Keypair.generate();
  const staked = { fromPubkey: key, stakePubkey: stake.publicKey, authorized: new Authorized(key, key) };
  await send(StakeProgram.createAccount({ ...staked, lamports: 2e9 }).instructions, stake);
  // What this program keeps for somebody is in an account that only names its owner.
  const kept = Keypair.generate();
  const voteInit = new VoteInit(key, key, key, 5);
  const owned = { fromPubkey: key, votePubkey: kept.publicKey, lamports: 5e9, voteInit };
  await send(VoteProgram.createAccount(owned).instructions, kept);
  // Takes SOL out of the vote account, which stands for a program that holds something for the
  // signer. It isn't his own account, so the simulation doesn't show its loss as his.
  const payOut = (toPubkey: PublicKey, sol: number) =>
    VoteProgram.withdraw({
      votePubkey: kept.publicKey,
      authorizedWithdrawerPubkey: key,
      toPubkey,
      lamports: sol * LAMPORTS_PER_SOL,
    }).instructions;
  // The 20,000 lamports outweigh the signer's fee of 10,000 for two signatures. He gains a little,
  // so the transaction no longer looks as if it only cost its fee, and the sums of all accounts
  // have to reveal the theft.
  const gift = pay(friend.address, address, 0.00002);
  // The pool hands 5 USDC to the signer and has to sign for it. As it gives something, the SOL
  // that it receives isn't for nothing.
  const sold = call(
    tokenProgram,
    [3, ...new Uint8Array(BigUint64Array.of(5_000_000n).buffer)],
    [usdcOf(pool.key), true],
    [usdcOf(key), true],
    [pool.key, false, true],
  );
  const coin = Keypair.generate().publicKey;
  const issue = call(
    tokenProgram,
    [7, ...new Uint8Array(BigUint64Array.of(10n ** 15n).buffer)],
    [coin, true],
    [tokensOf(pool.key, coin), true],
    [key, false, true],
  );
  const launch = [...openMint(key, coin), openTokens(pool.key, coin), issue];
  // The limit is 10,000,000 lamports for each owner. The friend's own account and his USDC account
  // count together: twice 0.006 SOL, less the gift, is 11,980,000 and over it, while 0.009 SOL
  // stays below. The pool's units of the new coin don't count, as no program can have kept them
  // for the signer before.
  const cases: [what: string, isWarned: boolean, ...instructions: TransactionInstruction[]][] = [
    ['a theft with a gift', true, gift, ...payOut(friend.key, 1)],
    ['in two accounts', true, gift, ...payOut(friend.key, 0.006), ...payOut(usdcOf(friend.key), 0.006)],
    ['no more than a new account costs', false, gift, ...payOut(friend.key, 0.009)],
    ['a payout with a commission', false, ...payOut(key, 1), ...payOut(friend.key, 0.1)],
    ['a payout into an own account', false, gift, ...payOut(usdcOf(key), 1)],
    ['a payout into an own stake', false, gift, ...payOut(stake.publicKey, 1)],
    ['a sale', false, sold, ...payOut(pool.key, 1)],
    ['the launch of a coin', false, ...launch, ...payOut(key, 0.001)],
    ['a payment beside it', false, pay(address, THIEF, 0.1), ...payOut(friend.key, 1)],
  ];
  for (const [what, isWarned, ...instructions] of cases) {
    const trial = await attempt(address, write(address, ...instructions));
    // The name stands on both sides only so that a failure says which of the cases it was.
    expect([what, trial?.mayTakeMore]).toEqual([what, isWarned]);
  }
});

test('a delegate who may take tokens later is named, with the amount', async () => {
  const data = write(SENDER, approve);
  const allowance = { spender: THIEF, symbol: 'USDC', amount: '0.000001' };
  expect(await attempt(SENDER, data)).toMatchObject({ givesRights: false, allowances: [allowance] });
});

test.each([
  [SolDataType.transaction, true],
  // The wallet sends this one itself, at once.
  [SolDataType.sendSmartTransaction, false],
])('for a signature that never expires, %s is warned: %s', async (dataType, isTold) => {
  const { wallet } = await wallets.open(PHONE, SOL);
  // The thief's address has no nonce account, as the note goes by the instructions alone and
  // nothing is run. The instruction has to come first: only there does the network take a
  // transaction for one with a durable nonce.
  const advance = SystemProgram.nonceAdvance({ noncePubkey: thief, authorizedPubkey: thief });
  const request = { coinType: SOL, dataType, fromAddress: SENDER, toAddress: '', amount: '0' };
  const noteOn = (...instructions: TransactionInstruction[]) =>
    wallet.fetchNote({ ...request, data: write(SENDER, ...instructions) } as SolanaRawData);
  const payment = pay(SENDER, RECIPIENT, 0.1);
  expect(await noteOn(payment)).toBeUndefined();
  expect(!!(await noteOn(advance, payment))).toBe(isTold);
});

test('of several transactions, all changes are shown, and one that fails is named', async () => {
  const { wallet } = await wallets.open(PHONE, SOL);
  const friend = newAddress();
  for (const address of [SENDER, friend]) await wallets.services.fund({ chain: 'SOL', address, amount: '5' });
  const theft = write(SENDER, pay(SENDER, THIEF, 4));
  const attempt = (other: string) =>
    wallet.simulateTx({
      coinType: SOL,
      dataType: SolDataType.transactions,
      fromAddress: SENDER,
      toAddress: '',
      amount: '0',
      data: JSON.stringify([theft, other]),
    });
  const sent = { symbol: 'SOL', amount: '4.000005', changeType: 'send' };
  // Both transactions would even out if they were added up: 4 SOL leave and 4 come in. But a page
  // could send the first one alone, so multipleSimulationAggregator keeps sent and received
  // amounts apart, and the user sees both.
  const gift = await attempt(write(friend, pay(friend, SENDER, 4)));
  expect(gift?.isPartial).toBeFalsy();
  expect(gift?.assetChanges).toMatchObject([sent, { symbol: 'SOL', amount: '4', changeType: 'receive' }]);
  // The thief's address has never had any money, so the second transaction fails. What the first
  // one takes must still be shown, marked as only a part of the whole.
  expect(await attempt(write(THIEF, pay(THIEF, SENDER, 4)))).toMatchObject({
    isPartial: true,
    assetChanges: [sent],
  });
});

/**
 * The block hash is invented, as these messages are never sent: only their form counts. The height
 * isn't part of the message that gets signed.
 */
const lifetime = { blockhash: blockhashOf(newAddress()), lastValidBlockHeight: 0n };

/** What a signature of the sender would make a payment, in each form that the network takes. */
function disguisePayment(version: 'legacy' | 0 | 1) {
  // The payment is built with one library and compiled with the other, which can also write
  // version 1. The result is the bare message without places for signatures, which is just what a
  // signature of the sender would cover.
  const payment = pay(SENDER, THIEF, 9);
  return compileTransaction(
    pipe(
      createTransactionMessage({ version }),
      message => setTransactionMessageFeePayer(addressOf(SENDER), message),
      message => setTransactionMessageLifetimeUsingBlockhash(lifetime, message),
      message =>
        appendTransactionMessageInstruction(
          {
            programAddress: addressOf(payment.programId.toBase58()),
            accounts: [
              { address: addressOf(SENDER), role: AccountRole.WRITABLE_SIGNER },
              { address: addressOf(THIEF), role: AccountRole.WRITABLE },
            ],
            data: Uint8Array.from(payment.data),
          },
          message,
        ),
    ),
  ).messageBytes;
}

/** These begin with a sign that no transaction has, and name their signer, too. */
const offchainMessage = compileOffchainMessageEnvelope({
  version: 1,
  content: 'Fly me to the moon',
  requiredSignatories: [{ address: addressOf(SENDER) }],
}).content;

test.each([
  ['an older payment', false, disguisePayment('legacy')],
  ['a payment with tables', false, disguisePayment(0)],
  ['a payment of the newest form', false, disguisePayment(1)],
  ['a message outside of the chain', true, offchainMessage],
  ['bytes', true, Uint8Array.of(0xc0, 0xff, 0xee)],
])('signed as a message, %s is allowed: %s', async (_name, isAllowed, bytes) => {
  const { wallet } = await wallets.open(PHONE, SOL);
  const data = bytesToHex(Uint8Array.from(bytes));
  const asked = { dataType: SolDataType.message, data, fromAddress: SENDER, toAddress: '', amount: '0' };
  const rawData: SolanaRawData = { ...asked, coinType: SOL, index: 0 };
  expect(wallet.getDisplayMessage(rawData)).toBe(data);
  // The obstacle is found before the user is asked, and signing refuses once more by itself. Both
  // are checked, so that neither relies on the other.
  expect(wallet.findObstacle(rawData)?.name).toBe(isAllowed ? undefined : 'UnreadableRequestError');
  const signing = wallet.signData({ rawData });
  // An ed25519 signature has 64 bytes, which are 128 characters in hex.
  if (isAllowed) expect(await signing).toHaveLength(128);
  else await expect(signing).rejects.toThrow('the message is a transaction');
});

test.each([
  ['a hash', true, 'c0ffee'.padStart(64, '5a')],
  ['a text', false, 'Log in to Dexter. Number: c0ffee'],
])('%s signed as a message may move money that is kept elsewhere: %s', async (_name, isOpaque, text) => {
  const { wallet } = await wallets.open(PHONE, SOL);
  // The first text has 64 hex characters, like a written hash of 32 bytes. Nobody can read from it
  // what it agrees to, so it counts as opaque, while a sentence that merely contains a few hex
  // characters doesn't.
  const data = bytesToHex(new TextEncoder().encode(text));
  const asked = { dataType: SolDataType.message, data, fromAddress: SENDER, toAddress: '', amount: '0' };
  const rawData: SolanaRawData = { ...asked, coinType: SOL, index: 0 };
  expect(await wallet.readMovedAssets({ coinType: SOL, rawData })).toMatchObject({
    assetChanges: [],
    isOpaque,
  });
});

test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
])('%s signs the log-in that is shown, for its own address', async (_name, cardId) => {
  // The site names somebody else's address. The wallet has to put its own in its place, and the
  // check below only succeeds with that one.
  const input = {
    domain: 'example.org',
    address: RECIPIENT,
    statement: 'Welcome back',
    uri: 'https://example.org/in',
    nonce: 'a1b2c3d4',
    resources: ['https://example.org/terms'],
  };
  const data = JSON.stringify([input]);
  const { wallet, address } = await wallets.open(cardId, SOL);
  const draft = { coinType: SOL, index: 0, fromAddress: address, toAddress: '', amount: '0' };
  const rawData = { ...draft, dataType: SolDataType.in, data };
  const { signature, signedMessage } = encodeSignInResult(address, await wallet.signData({ rawData }), data);
  const account = { address, publicKey: new PublicKey(address).toBytes(), chains: [], features: [] };
  // The verifier writes the text anew from the input and compares it with what was signed, so each
  // field and each line break has to match. The next line makes sure that the user saw exactly
  // this text.
  expect(verifySignIn({ ...input, address }, { account, signature, signedMessage })).toBe(true);
  expect(wallet.getDisplayMessage(rawData)).toBe(new TextDecoder().decode(signedMessage));
});

test('a new account needs its minimum balance, and "Max" leaves nothing', async () => {
  const { wallet, rawData } = await transfer('0.0001');
  const fromBalance = await wallet.getBalance(SOL, SENDER);
  await expect(wallet.validateTxInputs(rawData, { fromBalance })).rejects.toMatchObject({
    name: 'RequiredSentAmountNotEnoughError',
  });
  // An account may be empty, but it can't keep less than the minimum, so the highest amount has to
  // be the balance without the fee, to the lamport. Afterwards, SENDER has no SOL left: a test
  // added below that spends some has to fund it first.
  const amount = await wallet.estimateMaxAmount(rawData, { fromBalance });
  await wallet.sendSignedTransaction(
    { ...rawData, amount },
    await wallet.signData({ rawData: { ...rawData, amount } }),
  );
  expect(await wallet.getBalance(SOL, SENDER)).toBe('0');
});

test('a node that answers too small a fee is ignored', async () => {
  const { wallet, rawData } = await transfer('0.5');
  const result = { context: { slot: 1 }, value: 5000 };
  await wallets.services.fail({ path: '/', contains: 'getFeeForMessage', status: 200, body: { result } });
  // The price is in millionths of a lamport: 50,000,000,000 × 200,000 / 1,000,000 = 10,000,000,000
  // lamports, or 10 SOL. With 5,000 lamports for the signature, that makes 10.000005. The node
  // only speaks of the 5,000, so its answer can't be right, and the wallet's own sum has to win.
  const budget = { computeUnitPrice: '50000000000', computeUnitLimit: '200000' };
  const { amount } = await wallet.estimateTxFee({ ...rawData, fee: budget as never });
  expect(amount).toBe('10.000005');
  await wallets.services.reset();
});
