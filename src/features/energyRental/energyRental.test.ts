/**
 * Rents energy from the simulated service. Tron's own library creates its payments and decodes everything
 * that is signed.
 */
import { expect, test } from 'vitest';
import { createRawDataForSending } from '@/chains/createRawDataForSending';
import { openTestWallets, PHONE, reach, skipPauses, UVO_CARD } from '@/chains/testing';
import type { TronFee } from '@/chains/tron/tronRawData';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import {
  PayFeeStatus,
  PaymentMethod,
  type PreorderResult,
  PreorderStatus,
} from '@/services/energyRental/records';
import { getTronifyClient, RentalRefusedError } from '@/services/energyRental/tronifyClient';
import { isUnanswered } from '@/services/http/unanswered';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { HOUR } from '@/utils/time';
import { checkPayFeeStatus } from './payFeeStatus';
import { createRentalOrder, fetchPreorder, RentalPriceError } from './preorders';
import { getTotalFee, PreorderUtils } from './preorderUtils';
import { findPaymentState, RentalUploadError, uploadRental, waitForEnergy } from './rental';
import { trackGoChangePayFeeEvent } from './rentalEvents';
import { RentEnergyRawDataMapper } from './rentEnergyRawDataMapper';

skipPauses();
const wallets = openTestWallets();
const { TRX, TRX_USDT } = CoinType;
const { RentEnergyWithTRX, RentEnergyWithUSDT } = PaymentMethod;
/**
 * A coin type made of the chain and a contract address, and different from TRX_USDT. When this
 * token is sent, a fee in USDT comes from another balance than the amount does.
 */
const OTHER_TOKEN: CoinType = `${TRX}:TUpMhErZL2fhh4sVNULAbNKLokS4GjC1F4`;
const RECIPIENT = 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq';
const SERVICE = '/energy-rental/api/tronRent';
const UPLOAD = `${SERVICE}/uploadHash`;

/** Like the form and the confirmations, until both transactions are signed. */
async function signBoth(cardId: string, method: PaymentMethod, amount: string) {
  const { wallet, address } = await wallets.open(cardId, TRX);
  const transfer = { coinType: TRX_USDT, amount, toAddress: RECIPIENT };
  // The order of steps matters: the preorder supplies the prices, the order is made from the
  // preorder and the chosen method, and the payment is mapped from the order. The payment can't be
  // signed before all three exist.
  const preorder = await fetchPreorder({ ...transfer, fromAddress: address });
  const order = await createRentalOrder(preorder, method, address);
  const holder = AddressEntityFactory.createAddressEntity(TRX, 0, address);
  const payment = RentEnergyRawDataMapper.mapTronRawData(order, holder);
  const tx1 = await reach(cardId, () => wallet.signData({ rawData: payment }));
  // This is the user's own transfer of USDT, the second transaction. It is signed before the
  // energy has arrived and sent later, so its fee has to be settled here.
  const draft = createRawDataForSending({
    ...transfer,
    selectedAddress: holder,
    walletEntity: { symbol: 'USDT', decimals: 6 },
  });
  const fee = (await wallet.estimateTxFee(draft)) as TronFee;
  // Rented energy covers the contract call, so what remains to be burnt is the bandwidth of the
  // second transaction. That figure replaces the amount in the wallet's own estimate, while the
  // other fields of the estimate stay as they are.
  const burnt = order.bandwidthEstimate?.secondTxBandwidthFee ?? '';
  const rawData = { ...draft, fee: { ...fee, amount: burnt, isEnergyRented: true } };
  const tx2 = await reach(cardId, () => wallet.signData({ rawData }));
  const balanceOf = async (coinType: string, who: string) => Number(await wallet.getBalance(coinType, who));
  return { wallet, address, preorder, order, tx1, tx2, rawData, balanceOf };
}

test.each([
  ['the phone', 'TRX', PHONE, RentEnergyWithTRX],
  ['the phone', 'USDT', PHONE, RentEnergyWithUSDT],
  ['a card', 'TRX', UVO_CARD, RentEnergyWithTRX],
  ['a card', 'USDT', UVO_CARD, RentEnergyWithUSDT],
])('%s pays for energy in %s, and the transfer burns none', async (_who, _coin, cardId, method) => {
  await wallets.services.reset();
  const signed = await signBoth(cardId, method, '2.5');
  const { wallet, address, preorder, order, tx1, tx2, rawData, balanceOf } = signed;
  const { coinType, tronSendData } = order;
  // Read after signing and before the upload, so the differences measured below come from the
  // payment and the transfer alone.
  const before = {
    coins: await balanceOf(TRX, address),
    cashBox: await balanceOf(coinType, tronSendData.to),
    recipient: await balanceOf(TRX_USDT, RECIPIENT),
  };
  const rental = { key: '', order, tx1 };

  // Neither a lost request nor a lost reply makes a second payment.
  await wallets.services.fail({ path: UPLOAD, drop: true, times: 1 });
  await wallets.services.fail({ path: UPLOAD, dropAnswer: true, times: 1 });
  await uploadRental(cardId, rental);
  // The service has seen exactly two requests, although one request and one reply were lost on the
  // way. The next upload of the same rental is refused instead of being paid again, and the state
  // found on the network is "paid".
  expect(await wallets.services.requests(UPLOAD)).toHaveLength(2);
  await expect(uploadRental(cardId, rental)).rejects.toThrow(RentalRefusedError);
  expect(await findPaymentState({ ...rental, isHandedOver: true })).toBe('paid');
  // One payment raises the balance by the ordered amount, two would raise it by twice that. Six
  // digits allow a difference below 0.0000005, which is less than the smallest unit of TRX or
  // USDT.
  expect(await balanceOf(coinType, tronSendData.to)).toBeCloseTo(
    before.cashBox + Number(tronSendData.amount),
    6,
  );
  // The rental is paid but the transfer hasn't been sent, so the recipient must still have the old
  // balance.
  expect(await balanceOf(TRX_USDT, RECIPIENT)).toBeCloseTo(before.recipient, 6);

  // The transfer may go out only after this wait. Sent earlier, it would burn TRX for the energy
  // that the account doesn't have yet.
  expect(await waitForEnergy(rental, address)).toBe('here');
  await wallet.sendSignedTransaction(rawData, tx2);
  expect(await balanceOf(TRX_USDT, RECIPIENT)).toBeCloseTo(before.recipient + 2.5, 6);
  const { firstTxBandwidthFee = '', secondTxBandwidthFee = '' } = order.bandwidthEstimate ?? {};
  // A rental paid in USDT takes nothing from the TRX balance except bandwidth, so its price counts
  // as 0 here.
  const price = coinType === TRX ? Number(tronSendData.amount) : 0;
  const cost = price + Number(firstTxBandwidthFee) + Number(secondTxBandwidthFee);
  // An order in USDT can also bring some TRX, which has to be added to the starting balance. For
  // example, 0.5 TRX plus 0.8 bought, with 0.605 left at the end, means that 0.695 was spent.
  const bought = Number(order.requestExtraTrx ?? 0);
  expect(before.coins + bought - (await balanceOf(TRX, address))).toBeCloseTo(cost, 6);
  // Renting has to pay off clearly: the TRX spent must stay below half of what the transfer would
  // burn without it.
  expect(cost).toBeLessThan(Number(preorder.trxFeeInfo?.fee) / 2);
  // The amount in the order must match the price that the preorder showed for the same method, up
  // to a difference of 0.00005.
  expect(Number(tronSendData.amount)).toBeCloseTo(
    Number((method === RentEnergyWithTRX ? preorder.trxPreorder : preorder.usdtPreorder)?.fee),
    // The price in USDT changes with each request.
    4,
  );
});

test('an order that isn’t what was shown is never signed', async () => {
  await wallets.services.reset();
  const { address } = await wallets.open(PHONE, TRX);
  const transfer = { coinType: TRX_USDT, amount: '1', toAddress: RECIPIENT, fromAddress: address };
  const preorder = await fetchPreorder(transfer);
  // Pretends that the user was shown a price of 1 TRX. The real order costs more, so it must be
  // turned down before there is anything to sign.
  const cheap = { ...preorder, trxPreorder: { requestEnergy: 65_000, neededEnergy: 65_000, fee: '1' } };
  await expect(createRentalOrder(cheap, RentEnergyWithTRX, address)).rejects.toThrow(RentalPriceError);

  // Two genuine orders are fetched directly from the client, without the checks in
  // createRentalOrder. The one with extraTrx is to be paid in USDT, the other in TRX. They serve
  // as material for the altered replies below.
  const request = { fromAddress: address, pledgeEnergy: preorder.usdtPreorder?.requestEnergy ?? 0 };
  const inTrx = await getTronifyClient().createOrder(request);
  const inUsdt = await getTronifyClient().createOrder({ ...request, extraTrx: '0.8' });
  const answer = async (data: object) => {
    // A forced reply without "times" stays in force, so the previous one is cleared before the
    // next is set.
    await wallets.services.reset();
    const body = { resCode: '100', data };
    await wallets.services.fail({ path: `${SERVICE}/addTronRentRecord`, status: 200, body });
  };
  // Each row breaks one property of an order: its coin (in both directions), its recipient, its
  // amount of energy, or the ID that belongs to its transaction. The expected text differs from
  // row to row, so a row can't pass because another check happened to fail first.
  for (const [method, data, why] of [
    [RentEnergyWithTRX, inUsdt, 'the order pays TR7'],
    [RentEnergyWithUSDT, inTrx, 'the order pays TRX'],
    [RentEnergyWithUSDT, { ...inUsdt, platformAddr: RECIPIENT }, `not ${TRX_USDT} to ${RECIPIENT}`],
    [RentEnergyWithUSDT, { ...inUsdt, pledgeNum: 1 }, 'too little'],
    [
      RentEnergyWithUSDT,
      { ...inUsdt, transaction: { ...inUsdt.transaction, txID: inTrx.transaction.txID } },
      'another one',
    ],
  ] as const) {
    await answer(data);
    await expect(createRentalOrder(preorder, method, address)).rejects.toThrow(why);
  }
  await wallets.services.reset();
  const refusals = [{ field: 'expiration', message: String(5 * HOUR) }];
  await wallets.services.fail({ path: `${SERVICE}/addTronRentRecord`, refusals });
  await expect(createRentalOrder(preorder, RentEnergyWithTRX, address)).rejects.toThrow('given up');
  // The tests share one set of simulated services, so a forced reply left behind here would reach
  // the next test.
  await wallets.services.reset();
});

test('a payment is replaced only once it has expired', async () => {
  await wallets.services.reset();
  const { address, order, tx1, tx2 } = await signBoth(PHONE, RentEnergyWithTRX, '1');
  const rental = { key: '', order, tx1 };
  // Passes the signed transfer off as the payment. The upload has to notice that this isn't the
  // transaction that was ordered.
  await expect(uploadRental(PHONE, { ...rental, tx1: tx2 })).rejects.toThrow('was ordered');
  // Sets the time of the latest block to the given number of seconds after the order's timestamp,
  // then asks for the payment's state. Expiry is therefore judged by the time of the network. The
  // forced block is served once, and a further look gets the real one.
  const stateAfter = async (seconds: number, isHandedOver: boolean) => {
    const timestamp = order.tronFee.timestamp + seconds * 1000;
    const body = { blockID: '0'.repeat(64), block_header: { raw_data: { number: 1, timestamp } } };
    await wallets.services.reset();
    await wallets.services.fail({ path: '/', contains: '"detail"', status: 200, body, times: 1 });
    return findPaymentState({ ...rental, isHandedOver });
  };
  // A payment that wasn't handed over is finished somewhere between 45 and 55 seconds. Once the
  // service has it, 65 seconds is still too early and 80 is enough. Calling it "over" too soon
  // would allow a second payment beside the first.
  expect(await stateAfter(45, false)).toBe('open');
  expect(await stateAfter(55, false)).toBe('over');
  expect(await stateAfter(80, true)).toBe('over');
  // The service may still broadcast it. The second look is at the real time.
  expect(await stateAfter(65, true)).toBe('open');

  // The failure is permanent here, so the upload stops after three requests and reports an error
  // that leaves the payment's fate undecided.
  await wallets.services.fail({ path: UPLOAD, status: 503 });
  await expect(uploadRental(PHONE, rental)).rejects.toThrow(RentalUploadError);
  expect(await wallets.services.requests(UPLOAD)).toHaveLength(3);
  await wallets.services.reset();
  await wallets.services.fail({ path: UPLOAD, refusals: [{ field: 'energy', message: 'timeout' }] });
  // This upload succeeds although no energy will follow. At 65 seconds the state is now "paid",
  // where it was "open" before the upload. Much later, at 700 seconds, it is "gone", and the wait
  // for energy ends with "never" instead of going on forever.
  await uploadRental(PHONE, rental);
  expect(await stateAfter(65, true)).toBe('paid');
  expect(await stateAfter(700, true)).toBe('gone');
  expect(await waitForEnergy(rental, address)).toBe('never');
});

test('USDT buys the energy for the transfer and its own payment, whatever the service adds by itself', async () => {
  await wallets.services.reset();
  const { address } = await wallets.open(PHONE, TRX);
  const transfer = { coinType: TRX_USDT, amount: '1', toAddress: RECIPIENT, fromAddress: address };
  // Only the offer in USDT matters in this test, so the rest of the preorder is dropped.
  const ask = async () => (await fetchPreorder(transfer)).usdtPreorder;
  const usual = await ask();
  expect(usual?.requestEnergy).toBeLessThan(70_000);
  const path = `${SERVICE}/queryPreorderInfo`;
  // The text in "contains" limits the forced reply to price requests that ask for extra TRX, which
  // are those for paying in USDT. Other requests get the usual answer.
  const answer = (data: object) => ({
    path,
    contains: 'extraTrxNum',
    status: 200,
    body: { resCode: 100, data },
  });
  const price = { pledgeNum: usual?.requestEnergy, payCoinAmt: '1', usdtModeAvailable: true };
  // A busy service hasn't said that it takes no USDT.
  const busy = { path, contains: 'extraTrxNum', status: 200, body: { resCode: 777 } };
  await wallets.services.fail({ ...busy, times: 1 });
  // The preorder doesn't reject when the service is busy. It resolves and carries the cause in
  // "failure", which must count as a missing answer and not as a refusal.
  expect(isUnanswered((await fetchPreorder(transfer)).failure)).toBe(true);
  // Two replies are queued, each for one request: a price in TRX, then one in USDT. The price in
  // TRX must not be taken for an offer in USDT, and the energy finally requested must equal what
  // is needed.
  await wallets.services.fail({ ...answer({ ...price, payCoinCode: 'TRX' }), times: 1 });
  await wallets.services.fail({ ...answer({ ...price, payCoinCode: 'USDT' }), times: 1 });
  expect(await ask()).toMatchObject({ requestEnergy: usual?.neededEnergy, requestExtraTrx: '0.8' });
  await wallets.services.reset();
});

test('while the rental service is down, a transfer costs the usual fee', async () => {
  const { address } = await wallets.open(PHONE, TRX);
  await wallets.services.fail({ path: SERVICE, status: 503 });
  const transfer = {
    coinType: TRX_USDT,
    amount: '1',
    toAddress: RECIPIENT,
    fromAddress: address,
  };
  // Resolves despite the 503, because the fee for burning TRX doesn't depend on the rental
  // service. A missing fee would become NaN in the last check and fail it.
  const result = await fetchPreorder(transfer);
  expect(result.status).toBe(PreorderStatus.ServiceUnavailable);
  expect(Number(getTotalFee(PaymentMethod.TRX, result))).toBeGreaterThan(0);
  await wallets.services.reset();
});

test('energy for a payment in USDT isn’t taken for that of the transfer', async () => {
  await wallets.services.reset();
  const { address, order, tx1 } = await signBoth(PHONE, RentEnergyWithUSDT, '1');
  await wallets.services.fail({ path: UPLOAD, refusals: [{ field: 'payment', message: '1500' }] });
  const rental = { key: '', order, tx1 };
  await uploadRental(PHONE, rental);
  // The first reply was lost, and the service hasn't broadcast the payment yet.
  await expect(uploadRental(PHONE, { ...rental, isHandedOver: true })).rejects.toThrow(RentalUploadError);
  // Giving up doesn't make the payment replaceable. While it can still be broadcast, it stays
  // "open".
  expect(await findPaymentState({ ...rental, isHandedOver: true, isGivenUp: true })).toBe('open');
  // The payment in USDT is a contract call too and needs energy of its own. The wait must outlast
  // that phase, and the state "paid" right after it shows that it did.
  expect(await waitForEnergy(rental, address)).toBe('here');
  expect(await findPaymentState({ ...rental, isHandedOver: true })).toBe('paid');
  // It brought nothing, so the user leaves. It would be paid twice if the payment could still be made.
  expect(await findPaymentState({ ...rental, isHandedOver: true, isGivenUp: true })).toBe('gone');
  await wallets.services.reset();
});

/**
 * Holds just the fields that the selection reads, hence the cast. At 0.1 dollars per TRX, the 0.3
 * USDT equal 3 TRX, which is less than the 3.695 TRX for renting in TRX.
 */
const OFFERS = {
  status: PreorderStatus.Available,
  trxFeeInfo: { fee: '13.4' },
  trxPreorder: {
    fee: '3',
    bandwidthEstimate: { firstTxBandwidthFee: '0.35', secondTxBandwidthFee: '0.345' },
  },
  usdtPreorder: { fee: '0.3' },
} as PreorderResult;

// No balances are given, so the lowest cost decides alone. An undefined price of TRX falls back to
// 0, the division makes the cost in USDT infinite, and renting in TRX wins. Without the status
// Available, costs aren't compared at all.
test.each([
  ['USDT, where the wallet has it', {}, RentEnergyWithUSDT],
  ['TRX, where it has no USDT', { hasAddedUsdt: false }, RentEnergyWithTRX],
  ['the cheapest in TRX, without a price', { trxUsdPrice: undefined }, RentEnergyWithTRX],
  [
    'nothing rented, while nobody rents out',
    { preorderResult: { ...OFFERS, status: PreorderStatus.ServiceUnavailable } },
    PaymentMethod.TRX,
  ],
])('the cheapest way to pay the fee is %s', (_name, changes, method) => {
  const offers = { preorderResult: OFFERS, trxUsdPrice: '0.1', usdtUsdPrice: '1', hasAddedUsdt: true };
  expect(PreorderUtils.preselectPaymentMethod({ ...offers, ...changes })).toBe(method);
});

/** Without renting, the transfer burns 13.4 TRX. Renting takes 3.695 TRX. */
test.each([
  // TRX, USDT, the sent token, the price of renting in USDT, that of TRX
  ['0', '2', 'USDT', '1', '0.1', RentEnergyWithUSDT],
  ['0.455', '2', 'USDT', '1', '0.1', RentEnergyWithUSDT],
  // "Max" would send less than it costs.
  ['0', '1.99', 'USDT', '1', '0.1', RentEnergyWithTRX],
  ['0', '1', 'another token', '1', '0.1', RentEnergyWithUSDT],
  ['0', '0.99', 'another token', '1', '0.1', RentEnergyWithTRX],
  ['3.695', '100', 'USDT', '1', '0.1', RentEnergyWithTRX],
  ['3.694', '100', 'USDT', '1', '0.1', RentEnergyWithUSDT],
  [undefined, '100', 'USDT', '1', '0.1', RentEnergyWithTRX],
  ['0', undefined, 'USDT', '1', '0.1', RentEnergyWithTRX],
  // The cheapest one is in USDT.
  ['4', '0.5', 'USDT', '0.3', '0.1', RentEnergyWithTRX],
  ['0', '0.5', 'USDT', '0.3', '0.1', RentEnergyWithTRX],
  ['4', undefined, 'USDT', '0.3', '0.1', RentEnergyWithUSDT],
  // Dear is what costs more than 10 USDT and more than twice the 13.4 TRX.
  ['0', '100', 'USDT', '10', '0.1', RentEnergyWithUSDT],
  ['0', '100', 'USDT', '10.01', '0.1', RentEnergyWithTRX],
  ['0', '100', 'USDT', '26.8', '1', RentEnergyWithUSDT],
  ['0', '100', 'USDT', '26.81', '1', RentEnergyWithTRX],
  ['0', '100', 'USDT', '1', undefined, RentEnergyWithTRX],
])(
  'with %s TRX and %s USDT, who sends %s and could rent for %s USDT (1 TRX = $ %s) begins with %s',
  (trx, usdt, sent, fee, trxUsdPrice, method) => {
    const preorderResult = { ...OFFERS, usdtPreorder: { fee } } as PreorderResult;
    const sentCoinType = sent === 'USDT' ? TRX_USDT : OTHER_TOKEN;
    // An undefined balance means unknown. It doesn't rule out the cheapest method, but it isn't
    // enough to switch to another one. With 0 TRX and 1.99 USDT, renting in TRX is cheapest but
    // can't be paid, and a fee of 1 USDT needs 2 when USDT is sent. Nothing is payable, so the
    // cheapest method in TRX remains.
    const funds = { balances: { [TRX]: trx, [TRX_USDT]: usdt }, sentCoinType };
    const offers = { preorderResult, trxUsdPrice, hasAddedUsdt: true, funds };
    expect(PreorderUtils.preselectPaymentMethod(offers)).toBe(method);
    // Without USDT in the wallet, the same balances must lead to renting in TRX in every row, even
    // where the address can't pay for it.
    const without = PreorderUtils.preselectPaymentMethod({ ...offers, hasAddedUsdt: false });
    expect(without).toBe(RentEnergyWithTRX);
  },
);

test('the fee’s coin can be chosen for a token that was added by its contract', () => {
  expect(() => trackGoChangePayFeeEvent(OTHER_TOKEN, [])).not.toThrow();
});

// The transfer takes 65,000. With 10,000 left, 65,000 - 10,000 + 1,000 of margin gives 56,000,
// which is raised to 60,000 if that is the smallest order. With enough energy the result is 0, and
// the smallest order doesn't apply.
test.each([
  [10_000, 32_000, 56_000],
  [10_000, 60_000, 60_000],
  [65_000, 32_000, 0],
])(
  'with %i energy left and a smallest order of %i, %i are rented',
  (accountOwnEnergy, lowEnergyCanBuy, needed) => {
    const need = { accountOwnEnergy, lowEnergyCanBuy, txCostEnergy: 65_000 };
    expect(PreorderUtils.calculateNeededEnergy(need)).toBe(needed);
  },
);

// The fee is 0.3 USDT. A stored balance wins over the one from the network, even when it is "0".
// Only an empty one gives way to the network, where 5 is enough and 0.1 isn't. If both are
// unknown, the payment isn't blocked.
test.each([
  ['stored', '5', '0', PayFeeStatus.RentEnergyEnabled],
  ['stored', '0', '5', PayFeeStatus.BalanceNotEnough],
  ['only known to the network', '', '5', PayFeeStatus.RentEnergyEnabled],
  ['only known to the network', '', '0.1', PayFeeStatus.BalanceNotEnough],
  ['unknown', '', undefined, PayFeeStatus.RentEnergyEnabled],
])(
  'a balance that is %s (%j, %j) decides whether it can pay in USDT',
  (_where, stored, usdtBalance, status) => {
    const { createAddressEntity } = AddressEntityFactory;
    const addresses = [createAddressEntity(TRX_USDT, 0, RECIPIENT, stored)];
    // Differs in each row, so no row finds the address that another one stored.
    const cardId = `QDU${stored}-${usdtBalance}`;
    getWalletRepository().createWallets(cardId, [newTestWallet(TRX_USDT, [], { addresses })]);
    // The balance is looked up for the current card, so the card has to be switched before the
    // check.
    getStore().dispatch(currentCardActions.cardSwitched(cardId));
    const fromAddress = { address: RECIPIENT, balance: '100' };
    // TRX is sent here, so the amount of 100 isn't added to the fee in USDT.
    const sendData = { coinType: CoinType.TRX, fromAddress, toAddress: RECIPIENT, amount: '100' };
    const preorderResult = { ...OFFERS, usdtBalance };
    const check = checkPayFeeStatus({ preorderResult, paymentMethod: RentEnergyWithUSDT, sendData });
    expect(check.status).toBe(status);
  },
);
