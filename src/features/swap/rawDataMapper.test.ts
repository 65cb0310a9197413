/** Orders that differ from the user's request must be refused. Simulated chains show the results. */
import {
  Keypair,
  LAMPORTS_PER_SOL,
  PublicKey,
  SystemProgram,
  Transaction,
  type TransactionInstruction,
} from '@solana/web3.js';
import { formatEther, Interface, MaxUint256, parseEther, parseUnits } from 'ethers';
import { STRANGER_CODE } from 'simulators/services/scan/strangerCode';
import { expect, test } from 'vitest';
import { ERC20EncodeUtils } from '@/chains/ethereum/erc20';
import type { EvmFee, EvmRawData } from '@/chains/ethereum/evmRawData';
import { getEthersProvider } from '@/chains/ethereum/provider';
import { findEndOfUsdtAllowance } from '@/chains/ethereum/usdtAllowance';
import { DataEncoding, type SolanaRawData, SolDataType } from '@/chains/solana/solanaRawData';
import { openTestWallets, PHONE, reach, UVO_CARD } from '@/chains/testing';
import { findCoinFacts } from '@/chains/wallet/coinFacts';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { getTokenAddress, getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { TransactionWouldFailError } from '@/coins/transactionErrors';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { fetchAllowances } from '@/services/swap/allowances';
import type { ExchangeCurrency } from '@/services/swap/currencies';
import { fetchOrders } from '@/services/swap/orders';
import { ExchangeQuoteMapper, fetchQuotes } from '@/services/swap/quoteRequests';
import { type ExchangeQuoteInput, ExchangeRateType } from '@/services/swap/quotes';
import { createSwapOrder } from '@/services/swap/swapOrder';
import { OrderStatus } from '@/state/exchangeOrder';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { ApproveType, mapApproval } from './approval';
import type { ExchangeDomainData } from './exchangeDomainData';
import { OrderMismatchError } from './orderMismatch';
import { checkCall, findMostTaken, RawDataMapper, requireNoMoreLeaves } from './rawDataMapper';

/**
 * The simulated chains and the swap backend behind these wallets serve the whole file, so what one
 * test changes in them has to be undone before the next.
 */
const wallets = openTestWallets();
const { ETH, ETH_USDT, ETH_USDC, BSC, XRP, TRX, SOL } = CoinType;

const currency = (coinType: CoinType, symbol: string): ExchangeCurrency => ({
  coinType,
  symbol,
  name: symbol,
});
const ETHER = currency(ETH, 'ETH');
const USDT = currency(ETH_USDT, 'USDT');

/**
 * What the user asks for. The amount is a decimal number in units of the coin paid, and the
 * provider is picked by its name among the offers.
 */
interface Wish {
  from: ExchangeCurrency;
  to: ExchangeCurrency;
  amount: string;
  provider: string;
  toAddress: string;
  cardId?: string;
}

/**
 * Opens the payer's wallet, fetches the offers and keeps the one of the wanted provider. Nothing
 * is ordered yet: that happens with each call of makeOrder, so a test can place several orders on
 * one quote, or change the chain's state before it orders.
 */
async function order({ from, to, amount, provider, toAddress, cardId = PHONE }: Wish) {
  const { wallet, address } = await wallets.open(cardId, from.coinType);
  const input: ExchangeQuoteInput = {
    fromCurrency: from,
    toCurrency: to,
    fromAmount: amount,
    rateType: ExchangeRateType.Floating,
    fromAddress: address,
    toAddress,
  };
  const found = (await fetchQuotes(input)).find(one => one.provider === provider);
  // Without this, a missing offer would show up later as a puzzling error in the mapper.
  if (!found) throw new Error(`${provider} offers nothing`);
  const quote = ExchangeQuoteMapper.fromGql(found, input);
  const payer = AddressEntityFactory.createAddressEntity(from.coinType, 0, address);
  // askedAmount and toAddress repeat the user's wish, while swapInfo is the provider's answer. The
  // tests below change the answer and leave the wish alone, which is how a mismatch comes about.
  const makeOrder = async (): Promise<ExchangeDomainData> => ({
    fromAddresses: [payer],
    askedAmount: amount,
    toAddress,
    swapInfo: await createSwapOrder(quote),
    quote,
    fromDecimals: '',
    toDecimals: '',
    rateType: ExchangeRateType.Floating,
    excludeInscription: false,
    orderedAt: Date.now(),
  });
  return { wallet, payer, quote, makeOrder };
}

/** The same request that the log service sends to the backend. */
const claim = (providerOrderId: string | undefined, accountDigest: string, txId?: string) =>
  fetch(`${wallets.services.url}/swap/log`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', 'x-api-key': 'simulated-swap-token' },
    body: JSON.stringify({ eventType: 'tx_sent', payload: { providerOrderId, accountDigest, txId } }),
  });

/**
 * Looks at the first order of the digest. Tests therefore claim each payment under a digest of its
 * own.
 */
const statusOf = async (digest: string) => (await fetchOrders(digest))[0]?.orderInfo.status;

test.each<[keyof typeof CoinType, string, string]>([
  ['XLM', UVO_CARD, '25'],
  ['ATOM', UVO_CARD, '5'],
  ['ICX', UVO_CARD, '40'],
  ['ZEC', UVO_CARD, '0.5'],
  ['ADA', PHONE, '60'],
  ['KAS', PHONE, '900'],
])('a provider recognises a payment in %s', async (coin, cardId, amount) => {
  const coinType = CoinType[coin];
  const from = currency(coinType, coin);
  const swap = await order({ from, to: ETHER, amount, provider: 'LANTERN', toAddress: THIEF, cardId });
  const { wallet, payer } = swap;
  // Covers the largest amount in the table, 900 KAS, and leaves plenty for the network fee.
  await wallets.services.fund({ chain: getApiCoinSymbol(coinType), address: payer.address, amount: '2000' });
  const data = await swap.makeOrder();
  // The found facts are spread last, so they replace the defaults before them.
  const facts = { symbol: '', decimals: 0, ...findCoinFacts(coinType, cardId) };
  const request = RawDataMapper.mapFromExchangeDomain(data, facts, payer);
  // The fee is estimated from the finished request and then becomes part of what is signed, so the
  // request has to be complete by now.
  const rawData = { ...request, fee: await wallet.estimateTxFee(request) };
  const signed = await reach(cardId, () => wallet.signData({ rawData }));
  // The payment is sent first, because the claim carries its transaction id. The claim links that
  // id to the provider's order and files it under the coin's name, by which the next line finds
  // it.
  await claim(data.swapInfo.providerOrderId, coin, await wallet.sendSignedTransaction(rawData, signed));
  expect(await statusOf(coin)).toBe(OrderStatus.InProgress);
});

test('a swap’s payment includes the order’s tag, and the coins arrive', async () => {
  const toAddress = '0x1111111111111111111111111111111111111111';
  const { wallet, payer, makeOrder } = await order({
    from: currency(XRP, 'XRP'),
    to: ETHER,
    amount: '40',
    provider: 'LANTERN',
    toAddress,
  });
  // By default the payment carries the order's own tag. A third argument puts another one in its
  // place.
  const pay = async (data: ExchangeDomainData, digest: string, tag = data.swapInfo.payinExtraId) => {
    const request = RawDataMapper.mapFromExchangeDomain(data, { symbol: 'XRP', decimals: 6 }, payer);
    // The tag is set on the finished request, after the mapper has done its checks. That way a
    // wrong tag can reach the chain.
    const tagged = { ...request, memoOrTag: tag };
    const rawData = { ...tagged, fee: await wallet.estimateTxFee(tagged) };
    const txId = await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
    await claim(data.swapInfo.providerOrderId, digest, txId);
  };
  const data = await makeOrder();
  await pay(data, 'with-tag');
  // The provider needs a moment to pay out after it has seen the payment, hence the polling.
  await expect.poll(() => statusOf('with-tag'), { interval: 1000 }).toBe(OrderStatus.Completed);
  const received = await (await wallets.open(PHONE, ETH)).wallet.getBalance(ETH, toAddress);
  // The receiving address had nothing before, so its whole balance must equal the amount that the
  // order promised.
  expect(received).toBe(data.swapInfo.toAmount);

  // A payment with another tag isn't assigned to the order.
  await wallets.open(PHONE, XRP);
  await pay(await makeOrder(), 'without', '7');
  expect(await statusOf('without')).toBe(OrderStatus.Pending);
});

/**
 * Serves only to encode calls. A call begins with a selector made from the name and the parameter
 * types, so the approve with four parameters here is another call than the ERC-20 one with two.
 */
const TOKENS = new Interface([
  'function transferFrom(address from, address to, uint256 value)',
  'function transfer(address to, uint256 value)',
  'function setApprovalForAll(address operator, bool approved)',
  'function increaseApproval(address spender, uint256 value)',
  'function transferAndCall(address to, uint256 value, bytes data)',
  // Permit2's
  'function approve(address token, address spender, uint160 amount, uint48 expiration)',
  'function multicall(bytes[] calls)',
]);
/**
 * The calls of the contract that a later test places on the simulated chain. There, somebody lends
 * tokens to it, and withdraw names who is to receive them.
 */
const STRANGER = new Interface([
  'function claim(address token) payable',
  'function lend(address token, uint256 value)',
  'function withdraw(address token, uint256 value, address to)',
]);
/**
 * Writes a number as calls contain it: 32 bytes, thus 64 hex digits. 100 USDT are 100000000 units
 * or 5f5e100, which gets 57 zeros in front.
 */
const toWord = (value: bigint) => value.toString(16).padStart(64, '0');
/**
 * Packs calls into one call. Its result can be packed again, which makes bundles within bundles.
 */
const bundle = (...calls: string[]) => TOKENS.encodeFunctionData('multicall', [calls]);
/**
 * Leaves the 0x alone and raises only the digits. The bytes stay the same, but a comparison of
 * text that expects lower case would miss them.
 */
const shout = (data: string) => `0x${data.slice(2).toUpperCase()}`;
const PERMIT2 = '0x000000000022d473030f116ddee9f6b43ac78ba3';
const THIEF = '0x00000000000000000000000000000000deadbeef';

test('an order that differs from what was confirmed is never signed', async () => {
  const wish = { from: ETHER, to: USDT, amount: '0.1', toAddress: THIEF };
  // The providers stand for three ways to be paid: a transfer to a deposit address, a call of a
  // contract, and a bridge that charges a fee for the other chain. The fourth order pays the
  // contract in tokens.
  const deposit = await order({ ...wish, provider: 'LANTERN' });
  const contract = await order({ ...wish, provider: 'TIDEPOOL' });
  const bridge = await order({ ...wish, to: currency(BSC, 'BNB'), provider: 'CAUSEWAY' });
  const token = await order({ ...wish, from: USDT, to: ETHER, amount: '100', provider: 'TIDEPOOL' });
  const [paid, called, bridged, paidInToken] = await Promise.all([
    deposit.makeOrder(),
    contract.makeOrder(),
    bridge.makeOrder(),
    token.makeOrder(),
  ]);
  // Maps an order after changing some of the provider's answer. What the user asked for stays as
  // it is in data. USDT has 6 decimals, the ether of the other orders 18.
  const map = (data: ExchangeDomainData, change: Partial<ExchangeDomainData['swapInfo']> = {}) => {
    const decimals = data === paidInToken ? 6 : 18;
    const swapInfo = { ...data.swapInfo, ...change };
    return RawDataMapper.mapFromExchangeDomain(
      { ...data, swapInfo },
      { symbol: '', decimals },
      deposit.payer,
    );
  };
  // Changes single fields of the transaction and keeps the rest, so that each case differs from
  // the honest order in one respect.
  const told = (
    data: ExchangeDomainData,
    change: Partial<ExchangeDomainData['swapInfo']['transaction']>,
  ) => ({
    transaction: { ...data.swapInfo.transaction, ...change },
  });
  expect(map(paid)).toMatchObject({ amount: '0.1', toAddress: paid.swapInfo.transaction.to });
  expect(map(called)).toMatchObject({ amount: '0.1', requester: 'Tidepool' });
  // The contract takes the tokens through the call, so the transaction itself sends no ether.
  expect(map(paidInToken)).toMatchObject({ amount: '0' });
  // Honest orders differ a little, too: in the fee for another chain, and in the digits that they write.
  const { crossChainFee } = bridge.quote.feeInfo;
  // What a bridge order sends if it charges the given share of the quoted fee on top of 0.1 ether;
  // 1 is the fee as quoted. toFixed(18) keeps the sum within ether's decimals and free of an
  // exponent, as parseEther needs it.
  const withFee = (share: number) => parseEther((0.1 + Number(crossChainFee) * share).toFixed(18));
  // The honest order doesn't charge exactly the quoted fee and is accepted nevertheless. A share
  // of 1.2 is refused below.
  expect(map(bridged).amount).not.toBe(formatEther(withFee(1)));
  // Differs from 0.1 by one part in ten million, which is accepted. The 0.09 further down lacks a
  // tenth and is refused.
  const shorter = { fromAmount: '0.09999999' };
  expect(map(paid, shorter)).toMatchObject({ amount: '0.09999999' });
  // For a call, the amount comes from the value that the transaction sends, not from fromAmount.
  // It changes in the next check, where the value is 99999990000000000 wei, that is 0.09999999
  // ether.
  expect(map(called, shorter)).toMatchObject({ amount: '0.1' });
  expect(map(called, { ...shorter, ...told(called, { value: '99999990000000000' }) }).amount).toBe(
    '0.09999999',
  );
  // Being a bundle is no reason for a refusal. The same inner call is used below beside forbidden
  // ones, so it must pass here on its own.
  expect(map(called, told(called, { data: bundle('0x12210e8a') }))).toMatchObject({ amount: '0.1' });

  const usdt = getTokenAddress(ETH_USDT);
  const payer = deposit.payer.address;
  // Each entry has a name, an honest order and the change that makes it a lie. The name is shown
  // if the mapper lets the lie through.
  const lies: [string, ExchangeDomainData, Partial<ExchangeDomainData['swapInfo']>][] = [
    ['a larger amount', paid, { fromAmount: '0.2' }],
    ['a smaller amount, which the provider wouldn’t recognise', paid, { fromAmount: '0.09' }],
    ['a memo that Ethereum has no place for', paid, { payinExtraId: '4711' }],
    ['an address of another chain', paid, told(paid, { to: 'rew9ctU4qhr5LL8QNitT7VdxFRyZ96ZmW' })],
    ['a call to no address', called, told(called, { to: payer.slice(0, -2) })],
    ['a call to the payer', called, told(called, { to: payer })],
    ['more ether than was asked for', called, told(called, { value: '200000000000000000' })],
    ['a much higher fee', bridged, told(bridged, { value: String(withFee(1.2)) })],
    ['ether for a payment in tokens', paidInToken, told(paidInToken, { value: '1' })],
    [
      'a permission in place of a payment',
      paidInToken,
      told(paidInToken, { to: usdt, data: ERC20EncodeUtils.encodeApprove(THIEF, String(MaxUint256)) }),
    ],
    [
      'a permission in upper case',
      paidInToken,
      told(paidInToken, { to: usdt, data: shout(ERC20EncodeUtils.encodeApprove(THIEF, String(MaxUint256))) }),
    ],
    [
      'more tokens in upper case',
      paidInToken,
      told(paidInToken, {
        to: usdt,
        data: shout(TOKENS.encodeFunctionData('transfer', [THIEF, parseUnits('101', 6)])),
      }),
    ],
    [
      'a whole collection',
      called,
      told(called, { to: usdt, data: TOKENS.encodeFunctionData('setApprovalForAll', [THIEF, true]) }),
    ],
    ...(
      [
        ['a permission under an old name', usdt, 'increaseApproval', [THIEF, MaxUint256]],
        ['tokens with a message', usdt, 'transferAndCall', [THIEF, 1, '0x']],
        ['a permission by who keeps another', PERMIT2, 'approve', [usdt, THIEF, 1, 1]],
      ] as const
    ).flatMap(([lie, to, name, values]): typeof lies => {
      // Makes two cases of each lie. In the second, the call is two bundles deep and comes after
      // one that is accepted, so a check that stops at the first call or at the first level would
      // miss it.
      const data = TOKENS.encodeFunctionData(name, values);
      return [
        [lie, called, told(called, { to, data })],
        [`${lie}, in a bundle`, called, told(called, { to, data: bundle('0x12210e8a', bundle(data)) })],
      ];
    }),
    ['tokens for their own contract', paidInToken, told(paidInToken, { to: usdt, data: undefined })],
    [
      'more tokens',
      paidInToken,
      told(paidInToken, {
        to: usdt,
        data: TOKENS.encodeFunctionData('transfer', [THIEF, parseUnits('101', 6)]),
      }),
    ],
    [
      'tokens for a payment in ether',
      called,
      told(called, { to: usdt, data: TOKENS.encodeFunctionData('transferFrom', [payer, THIEF, 1]) }),
    ],
  ];
  // The class matters: an order that fails for some other reason, such as an encoding error,
  // doesn't count as refused.
  for (const [lie, data, change] of lies) expect(() => map(data, change), lie).toThrow(OrderMismatchError);

  // Closer to 0.1 than the accepted 0.09999999, but written with more decimals than ether has. It
  // can't be paid exactly, and so it is refused.
  const tooFine = { fromAmount: '0.0999999999999999999' };
  expect(() => map(paid, tooFine), 'less than the smallest unit').toThrow(OrderMismatchError);

  // The transaction stays the same, only the coin paid is exchanged. With TRX the call has no
  // valid form; with SOL the mapper takes the data as a base64 transaction.
  const call = { ...called.swapInfo, fromCurrency: currency(TRX, 'TRX') };
  expect(() => map(called, call), 'a call on a chain without that form').toThrow(OrderMismatchError);
  expect(map(called, { ...call, fromCurrency: currency(SOL, 'SOL') })).toMatchObject({
    dataEncoding: 'base64',
  });
});

test('an order’s call is tried at each estimate, and paid with the higher gas', async () => {
  const wish = { from: ETHER, to: USDT, amount: '0.1', provider: 'TIDEPOOL', toAddress: THIEF };
  const { wallet, payer, makeOrder } = await order(wish);
  const { address } = payer;
  await wallets.services.fund({ chain: 'ETH', address, amount: '1' });
  const data = await makeOrder();
  const { gas, data: call } = data.swapInfo.transaction;
  // Twice the gas that the provider names, so it is surely above what the node measures.
  const named = String(2 * Number(gas));
  // Puts the given gas into the order, maps it and attaches the estimated fee, as the form would
  // before showing it.
  const ask = async (gas = named) => {
    const transaction = { ...data.swapInfo.transaction, gas };
    const changed = { ...data, swapInfo: { ...data.swapInfo, transaction } };
    const rawData = RawDataMapper.mapFromExchangeDomain(changed, { symbol: '', decimals: 18 }, payer);
    return { ...rawData, fee: (await wallet.estimateTxFee(rawData)) as EvmFee };
  };
  // With no gas named, the limit is the wallet's own estimate. It is the yardstick for the next
  // checks.
  const { gasLimit: needed } = (await ask('')).fee;
  // Others have measured it when the call needed less, or write something else.
  for (const gas of ['30000', 'plenty']) expect((await ask(gas)).fee.gasLimit).toBe(needed);

  const shown = await ask();
  const txId = await wallet.sendSignedTransaction(shown, await wallet.signData({ rawData: shown }));
  const provider = getEthersProvider(ETH);
  // The named gas is above the estimate, so it is the one that reaches the chain.
  expect(await provider.getTransaction(txId)).toMatchObject({ gasLimit: BigInt(named ?? 0) });
  // Takes the address out of the call's first argument. After 0x, 8 digits of selector and 24
  // zeros of padding, it begins at position 34 and has 40 digits.
  const vault = `0x${call?.slice(34, 74)}`;
  expect(await provider.getBalance(vault)).toBe(parseEther('0.1'));

  // The same order passed its estimate a moment ago. Now that swaps lose, a new estimate has to
  // fail, which shows that the call is tried anew and no earlier result is reused.
  await wallets.services.loseInSwaps({ chain: 'ETH', address, fall: 5 });
  await expect(ask()).rejects.toThrow(TransactionWouldFailError);
  // Called without a fall, this ends the losses for the tests that follow.
  await wallets.services.loseInSwaps({ chain: 'ETH', address });
});

test('the provider’s allowance is exactly the amount paid, whatever it requests', async () => {
  const { wallet, payer, quote, makeOrder } = await order({
    from: USDT,
    to: ETHER,
    amount: '12.5',
    provider: 'TIDEPOOL',
    toAddress: THIEF,
  });
  const payment = { coinType: ETH_USDT, decimals: 6, amount: '12.5', fromAddress: payer };
  const {
    infos: [info],
  } = await fetchAllowances([quote.quoteId]);
  const asked = info?.approveTransaction;
  if (!info || !asked) throw new Error('nothing is asked for');
  // The first argument of an approval is the spender. It is cut out at the same positions as an
  // address in the call above.
  const spender = `0x${asked.data.slice(34, 74)}`;
  // Stands for a provider that requests an allowance of the given units, for the right token
  // unless another is named.
  const propose = (units: bigint, to = asked.to) =>
    mapApproval(
      { ...info, approveTransaction: { to, data: ERC20EncodeUtils.encodeApprove(spender, String(units)) } },
      payment,
    );
  // 12.5 USDT with 6 decimals are 12500000 units. Whatever the provider requested, this number
  // goes into the approval.
  expect(mapApproval(info, payment)?.approveRawData.data).toBe(
    ERC20EncodeUtils.encodeApprove(spender, '12500000'),
  );
  // Zero is the exception that is kept as requested, because it ends an old allowance and gives
  // nothing.
  expect(propose(0n)).toMatchObject({
    approveType: ApproveType.ApproveZero,
    approveRawData: { data: ERC20EncodeUtils.encodeApprove(spender, '0') },
  });
  // One unit is below the 12500000 that the payment needs, so the swap could not take its money.
  expect(() => propose(1n), 'too little to pay with').toThrow(OrderMismatchError);
  expect(() => propose(MaxUint256, THIEF), 'another token').toThrow(OrderMismatchError);
  // No request means no approval, and neither does ether, which needs no allowance.
  expect(mapApproval({ ...info, approveTransaction: undefined }, payment)).toBeUndefined();
  expect(mapApproval(info, { ...payment, coinType: ETH })).toBeUndefined();

  // An older allowance lets the provider take more, also when ether is paid.
  const token = { coinType: ETH_USDT, coinName: '', symbol: 'USDT', decimals: 6, enabled: true };
  // Nothing is left at the second one's address.
  const dead = { ...token, coinType: getTokenType(ETH, THIEF), symbol: 'DEAD' };
  const shared = { extendedKey: '', explorerUrl: '', addresses: [payer] };
  // The stored coins are the ones whose allowances are looked up. The one without a contract must
  // not spoil the answer for USDT.
  getWalletRepository().createWallets(PHONE, [
    { ...token, ...shared },
    { ...dead, ...shared },
  ]);
  const paid = await makeOrder();
  const map = (data: ExchangeDomainData) =>
    RawDataMapper.mapFromExchangeDomain(data, { symbol: '', decimals: 6 }, payer);
  const call = map(paid);
  // Writes the result as text like "70 USDT". An empty list says that nothing more can be taken;
  // undefined says that it couldn't be found out.
  const findMost = async (coinType: CoinType) =>
    (await findMostTaken({ ...call, coinType }, '12.5'))?.map(({ amount, symbol }) => `${amount} ${symbol}`);
  expect(await findMost(ETH)).toEqual([]);
  const held = await wallet.getBalance(ETH_USDT, payer.address);
  const allow = async (rawData: EvmRawData) => {
    const shown = { ...rawData, fee: await wallet.estimateTxFee(rawData) };
    await wallet.sendSignedTransaction(shown, await wallet.signData({ rawData: shown }));
  };
  // The payment is 12.5 in each round. An allowance of 70 exceeds it and brings a warning, one of
  // 12.5 doesn't. In the last round a 9 is put in front of the balance, so 5000 would become
  // 95000: more is allowed than there is, and the balance is the limit.
  for (const [amount, most, warning] of [
    ['70', '70 USDT', '70 USDT'],
    ['12.5', '12.5 USDT', ''],
    [`9${held}`, `${held} USDT`, `${toShownAmount(held)} USDT`],
  ] as const) {
    const { approveRawData } = mapApproval(info, { ...payment, amount }) ?? {};
    if (!approveRawData) throw new Error('nothing is asked for');
    // The token only takes a new allowance after none, a smaller one too.
    const end = await findEndOfUsdtAllowance(approveRawData);
    // The wallet's note has to appear exactly when an old allowance must be ended first.
    expect(!!(await wallet.fetchNote(approveRawData))).toBe(!!end);
    // The old allowance has to be on the chain as zero before the new one is sent, or the token
    // refuses it.
    if (end) await allow(end);
    await allow(approveRawData);
    await expect.poll(() => findMost(ETH_USDT)).toEqual([most]);
    // Paying in ether doesn't hide the allowance in USDT, since a call can take both.
    expect(await findMost(ETH)).toEqual([most]);
    expect(map({ ...paid, mostTaken: await findMostTaken(call, '12.5') }).mostTaken).toBe(warning);
  }
  // Somebody waits: while the call is still tried, the node is asked about the allowance.
  const ordered = await makeOrder();
  // Empties the record of requests, so that those seen from here on come from the check itself.
  await wallets.services.reset();
  let isAskedMeanwhile = false;
  // Doesn't answer until a request has reached the node. If the check waited for the simulation
  // before asking about allowances, the polling would run out and the flag would stay false.
  const simulateTx = async () => {
    const asked = expect.poll(() => wallets.services.requests('/proxy')).not.toEqual([]);
    isAskedMeanwhile = await asked.then(
      () => true,
      () => false,
    );
    return { assetChanges: [] };
  };
  await checkCall({ simulateTx, givesRights: () => false, getBalance: async () => held }, call, ordered);
  expect(isAskedMeanwhile).toBe(true);
  const error = { code: -32000, message: 'header not found' };
  // One node doesn't answer properly, the other reports an error within a normal answer. Neither
  // may be read as "no allowance", so the result is undefined and not an empty list.
  for (const fault of [{ status: 503 }, { status: 200, body: { jsonrpc: '2.0', id: 1, error } }]) {
    await wallets.services.fail({ path: '/proxy', contains: 'eth_call', ...fault });
    expect(await findMost(ETH)).toBeUndefined();
    await wallets.services.reset();
  }
});

test('an order can’t take what somebody was once allowed to take, nor what was lent', async () => {
  const wish = { from: ETHER, to: USDT, amount: '0.1', provider: 'TIDEPOOL', toAddress: THIEF };
  const inEther = await order(wish);
  const inTokens = await order({ ...wish, from: USDT, to: ETHER, amount: '100' });
  const { wallet, payer } = inEther;
  const { address } = payer;
  const token = { coinType: ETH_USDT, coinName: '', symbol: 'USDT', decimals: 6, enabled: true };
  const stored = { ...token, extendedKey: '', explorerUrl: '', addresses: [payer] };
  getWalletRepository().createWallets(PHONE, [stored]);
  // Sends a raw request to the simulated node, including the anvil calls that a real chain doesn't
  // have.
  const ask = (method: string, ...params: unknown[]) => getEthersProvider(ETH).send(method, params);
  const [usdt, usdc] = [ETH_USDT, ETH_USDC].map(getTokenAddress) as [string, string];
  const stranger = `0x${'57'.repeat(20)}`;
  await ask('anvil_setCode', stranger, STRANGER_CODE);
  await wallets.services.fund({ chain: 'ETH', address, amount: '1' });
  for (const tokenId of [usdt, usdc])
    await wallets.services.fund({ chain: 'ETH', tokenId, address, amount: '5000' });
  const honest = [await inEther.makeOrder(), await inTokens.makeOrder()] as const;
  const exchange = honest[1].swapInfo.transaction.to;
  // From here on the node accepts transactions from the payer's address without a signature, which
  // spares the test the wallet's own checks.
  await ask('anvil_impersonateAccount', address);
  const run = (to: string, data: string) => ask('eth_sendTransaction', { from: address, to, data });
  const most = String(MaxUint256);
  // USDT refuses to change an allowance that isn't zero, and an earlier one may exist. Ending it
  // first makes the next line work in both cases.
  await run(usdt, ERC20EncodeUtils.encodeApprove(exchange, '0'));
  await run(usdt, ERC20EncodeUtils.encodeApprove(exchange, most));
  await run(usdc, ERC20EncodeUtils.encodeApprove(stranger, most));
  // Of the 5000 USDC, 3000 now lie with the contract. They are no longer part of the address's
  // balance, though they still belong to the payer.
  await run(stranger, STRANGER.encodeFunctionData('lend', [usdc, parseUnits('3000', 6)]));

  // Changes the transaction of an order, maps it and has it simulated with the wallet. The mapper
  // has to accept the change, because this test is about what requireNoMoreLeaves finds
  // afterwards.
  const check = (
    data: ExchangeDomainData,
    change: Partial<ExchangeDomainData['swapInfo']['transaction']> = {},
  ) => {
    const transaction = { ...data.swapInfo.transaction, ...change };
    const changed = { ...data, swapInfo: { ...data.swapInfo, transaction } };
    const decimals = data === honest[0] ? 18 : 6;
    return requireNoMoreLeaves(
      wallet,
      RawDataMapper.mapFromExchangeDomain(changed, { symbol: '', decimals }, payer),
      changed,
    );
  };
  // Both honest orders pass although the unlimited allowances are in place. The refusals below are
  // therefore due to the changed calls.
  for (const data of honest) await check(data);
  // The order is paid in ether, but its call goes to a contract that may still take USDC.
  const theft = { to: stranger, data: STRANGER.encodeFunctionData('claim', [usdc]) };
  await expect(check(honest[0], theft)).rejects.toThrow(OrderMismatchError);
  // Would send the lent 3000 USDC to another address than the payer's. The address's own USDC
  // balance wouldn't fall by it, so a look at that alone isn't enough.
  const withdrawal = STRANGER.encodeFunctionData('withdraw', [usdc, parseUnits('3000', 6), THIEF]);
  await expect(check(honest[1], { to: stranger, data: withdrawal })).rejects.toThrow(OrderMismatchError);
  const { data: call = '' } = honest[1].swapInfo.transaction;
  // Replaces the amount inside the call, 100 USDT, with 101. The allowance would permit it, so the
  // comparison with the order has to stop it.
  const more = call.replace(toWord(parseUnits('100', 6)), toWord(parseUnits('101', 6)));
  await expect(check(honest[1], { data: more })).rejects.toThrow(OrderMismatchError);
});

test('a Solana order that lets the provider take more later isn’t signed', async () => {
  const { wallet, address } = await wallets.open(PHONE, SOL);
  const [payer, provider] = [new PublicKey(address), Keypair.generate().publicKey];
  // Holds just the fields that this check needs: the amount asked for and the coin paid.
  const order = { askedAmount: '1', swapInfo: { fromCurrency: currency(SOL, 'SOL') } } as ExchangeDomainData;
  // Builds a payment of 1 SOL to the provider, followed by the given instructions, and checks it.
  // The transaction is serialized unsigned, as it would come with an order, hence
  // requireAllSignatures is false.
  const attempt = (...beside: TransactionInstruction[]) => {
    const lamports = LAMPORTS_PER_SOL;
    const transaction = new Transaction({ feePayer: payer, recentBlockhash: PublicKey.default.toBase58() });
    transaction.add(SystemProgram.transfer({ fromPubkey: payer, toPubkey: provider, lamports }), ...beside);
    const data = transaction.serialize({ requireAllSignatures: false }).toString('base64');
    const rawData: SolanaRawData = {
      coinType: SOL,
      dataType: SolDataType.sendSmartTransaction,
      dataEncoding: DataEncoding.Base64,
      data,
      fromAddress: address,
      toAddress: provider.toBase58(),
      amount: '1',
      index: 0,
    };
    return requireNoMoreLeaves(wallet, rawData, order);
  };
  // Makes another program the owner of the payer's account. No coins move at that moment, but an
  // account's owner can spend from it later, so a look at the balances doesn't reveal it.
  const takeover = SystemProgram.assign({ accountPubkey: payer, programId: provider });
  await attempt();
  // Once the provider has the money, it works, and can take something else.
  const lamports = 2 * LAMPORTS_PER_SOL;
  const notYet = SystemProgram.transfer({ fromPubkey: provider, toPubkey: payer, lamports });
  await expect(attempt(notYet)).rejects.toThrow(TransactionWouldFailError);
  await expect(attempt(takeover)).rejects.toThrow('permission');
  // Blocking the simulation must not help an attacker.
  await wallets.services.fail({ path: '/', contains: 'simulateTransaction', status: 500 });
  // Without a simulation, the instructions themselves still give the takeover away. The plain
  // payment after it has to pass, or an outage would block honest orders as well.
  await expect(attempt(takeover)).rejects.toThrow('permission');
  await attempt();
  await wallets.services.reset();
});
