/**
 * A thief tells what outputs are worth, and passes payments on. He says that the second of two is worth less, keeps the payment
 * back, says it of the first one when the person tries again, and joins the two halves that are true.
 */
import bitcore from 'bitcore-lib';
import { getLedger } from 'simulators/services/nodes/ledger';
import type { Messenger } from 'simulators/services/server';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { signedPayments } from '@/services/payments/signedPayments';
import { canHold } from '@/services/wallets/canHold';
import { getQDFlowTypeByCardId } from '@/utils/cardId';
import { createRawDataForSending } from '../createRawDataForSending';
import { HELD_CARD, M_CARD, openTestWallets, PHONE, reach, skipPauses, UVO_CARD } from '../testing';
import { SignedOtherwiseError } from '../wallet/errors';
import { toSatoshi } from './payment';

/** In coin units, by the transaction that has paid it. Nothing else is listed then. */
let worth: Record<string, string> | undefined;
/** Changes how a list is written, and not what it says. */
let isRewritten = false;

const tell: Messenger = (_, reply) => {
  const told = worth;
  if (!told) return reply;
  const body = JSON.parse(JSON.stringify(reply.body ?? null), (_key, value) => {
    if (Array.isArray(value)) {
      const listed = value.filter(({ txid }) => !txid || txid.toLowerCase() in told);
      return isRewritten ? listed.reverse() : listed;
    }
    const amount = told[value?.txid];
    if (!amount) return value;
    const txid = isRewritten ? value.txid.toUpperCase() : value.txid;
    return {
      ...value,
      txid,
      ...('satoshis' in value ? { satoshis: Number(toSatoshi(amount)) } : { amount }),
    };
  });
  return { ...reply, body };
};
const wallets = openTestWallets(tell);

beforeEach(() => {
  skipPauses();
  signedPayments.eraseAll();
});
afterEach(() => {
  worth = undefined;
  isRewritten = false;
  vi.unstubAllGlobals();
});

const RECIPIENTS: Readonly<Record<string, string>> = {
  BTC: '37VucYSaXLCAsxYyAPfbSi9eh4iEcbShgf',
  BTC49: '37VucYSaXLCAsxYyAPfbSi9eh4iEcbShgf',
  BTC84: '37VucYSaXLCAsxYyAPfbSi9eh4iEcbShgf',
  LTC: 'M7wtsL7wSHDBJVMWWhtQfTMSYYkyooAAXM',
  BCH: 'bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a',
  KAS: 'kaspa:qr35ennsep3hxfe7lnz5ee7j5jgmkjswsn35ennsep3hxfe7ln35cdv0dy335',
  ZEC: 't1gtRERLXEZ1xS4fPMnR1K8DyHCHUjAgWni',
};

const PAYERS = Object.entries({ 'the phone': PHONE, Uvo: UVO_CARD, Ro: HELD_CARD, M: M_CARD }).flatMap(
  ([name, cardId]) =>
    Object.entries(RECIPIENTS)
      .map(([coin, to]) => [coin, name, cardId, CoinType[coin as keyof typeof CoinType], to] as const)
      .filter(([, , , coinType]) => canHold(coinType, getQDFlowTypeByCardId(cardId))),
);

/** What follows the signature of each input: the key, which all share, or the next field of Kaspa's text. */
const AFTER_SIGNATURE = /(0[23][\da-f]{64})(?=.*\1)|2273657175656e636522/;

/** The first input has its signature from one payment, the second one from the other. */
const join = (one: string, other: string): string =>
  one.slice(0, one.search(AFTER_SIGNATURE)) + other.slice(other.search(AFTER_SIGNATURE));

test.each(PAYERS)(
  '%s, %s: two signatures can’t be joined into a payment with a higher fee',
  async (_coin, _name, cardId, coinType, toAddress) => {
    const { wallet, address } = await wallets.open(cardId, coinType);
    const ledger = getLedger(getApiCoinSymbol(coinType));
    const former = ledger.getOutputs(address).map(({ txId }) => txId);
    ledger.fund(address, '100');
    const [large = '', small = ''] = ledger
      .getOutputs(address)
      .sort((a, b) => Number(b.amount - a.amount))
      .flatMap(({ txId }) => (former.includes(txId) ? [] : txId));

    const sign = async (told: typeof worth) => {
      worth = told;
      const form = createRawDataForSending({
        ...{ coinType, amount: '80.5', toAddress },
        selectedAddress: AddressEntityFactory.createAddressEntity(coinType, 0, address),
        walletEntity: { symbol: '', decimals: 8 },
      });
      const rawData = { ...form, fee: await wallet.estimateTxFee(form) };
      return { rawData, signed: await reach(cardId, () => wallet.signData({ rawData })) };
    };
    const { rawData, signed } = await sign({ [large]: '60', [small]: '21' });
    const error = { code: -25, message: 'Unpaid actions' };
    await wallets.services.fail({ path: '/', contains: 'send', status: 200, body: { error } });
    await expect(wallet.sendSignedTransaction(rawData, signed)).rejects.toThrow();
    await wallets.services.reset();

    const burn = async () => {
      const again = await sign({ [large]: '41', [small]: '40' });
      const txId = await ledger.send(address, join(signed, again.signed));
      return `${ledger.find(txId)?.fee} burnt, ${rawData.fee.amount} shown`;
    };
    await expect(burn()).rejects.toBeInstanceOf(SignedOtherwiseError);
    // The same payment once more, and the truth.
    isRewritten = true;
    await sign({ [large]: '60', [small]: '21' });
    await sign({ [large]: '60', [small]: '40' });
  },
);

/** Each test has addresses of its own. */
let lastIndex = 100;
const takeNextAddress = () => {
  lastIndex += 1;
};

/** The inputs of both payments, and the outputs of one. */
function joinInputs(one: string, other: string): string {
  const joined = new bitcore.Transaction(one);
  joined.inputs.push(...new bitcore.Transaction(other).inputs);
  return String(joined);
}

test.each<[string, wish: { amount: string; isMax?: boolean }, next?: () => void]>([
  ['of the same amount', { amount: '50.5' }],
  ['with the smallest change', { amount: '59.98774' }],
  ['by two phones', { amount: '50.5' }, signedPayments.eraseAll],
  ['of all that two addresses have', { amount: '0', isMax: true }, takeNextAddress],
])('Dogecoin, Uvo: two payments %s can’t be joined', async (_name, wish, next) => {
  const coinType = CoinType.DOGE;
  const { wallet } = await wallets.open(UVO_CARD, coinType);
  const extendedKey = await reach(UVO_CARD, wallet.getExtendedKey);
  const ledger = getLedger('DOGE');
  const pay = async () => {
    const address = await wallet.getAddressByExtendedKey({ extendedKey, index: lastIndex });
    ledger.fund(address, '100');
    const form = createRawDataForSending({
      ...{ coinType, toAddress: 'DBus3bamQjgJULBJtYXpEzDWQRwF5iwxgC', ...wish },
      selectedAddress: AddressEntityFactory.createAddressEntity(coinType, lastIndex, address),
      walletEntity: { symbol: '', decimals: 8 },
    });
    const rawData = { ...form, fee: await wallet.estimateTxFee(form) };
    if (wish.isMax) rawData.amount = await wallet.estimateMaxAmount(rawData, { fromBalance: '' });
    const signed = await reach(UVO_CARD, () => wallet.signData({ rawData }));
    const txId = await wallet.sendSignedTransaction(rawData, signed);
    expect(ledger.find(txId)?.fee).toBe(toSatoshi(rawData.fee.amount));
    return signed;
  };
  takeNextAddress();
  const first = await pay();
  next?.();
  const joined = joinInputs(first, await pay());
  await expect(ledger.send('', joined)).rejects.toThrow('script-verify');
});
