/** What is offered in place of an amount that can't be paid isn't refused again, at the next attempt's fee either. */
import { getLedger } from 'simulators/services/nodes/ledger';
import { expect, test } from 'vitest';
import { createRawDataForSending } from '@/chains/createRawDataForSending';
import { openTestWallets, PHONE, UVO_CARD } from '@/chains/testing';
import { findCoinFacts } from '@/chains/wallet/coinFacts';
import type { RawData } from '@/chains/wallet/rawData';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { findSmallerAmount, isTooMuch } from './smallerAmount';

const wallets = openTestWallets();
const { DOT, KAS, ADA, XRP, SOL } = CoinType;

// The last two columns are the amount reported as locked and the number of separate payments of 1
// that the address receives first.
test.each([
  ['a part is staked', UVO_CARD, DOT, '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5', 50, 0],
  [
    'it lies in many pieces',
    PHONE,
    KAS,
    'kaspa:qr35ennsep3hxfe7lnz5ee7j5jgmkjswsn35ennsep3hxfe7ln35cdv0dy335',
    0,
    50,
  ],
  [
    'it lies beside tokens',
    PHONE,
    ADA,
    'addr1qyz85693g4fr8c55mfyxhae8j2u04pydxrgqr73vmwpx3a8927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mqu2c0f9',
    0,
    0,
  ],
  ['the account keeps a reserve', PHONE, XRP, 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17', 0, 0],
  ['the account keeps nothing or its rent', PHONE, SOL, 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk', 0, 0],
])(
  'somebody has typed the whole balance, and %s',
  async (_why, cardId, coinType, toAddress, locked, pieces) => {
    const opened = await wallets.open(cardId, coinType);
    const { address } = opened;
    const ledger = getLedger(getApiCoinSymbol(coinType));
    // 60 arrives while 50 is reported as locked, so something payable is left over for the
    // expectations at the end.
    if (locked) ledger.fund(address, '60');
    // Fifty payments of 1, not one of 50, so that the balance is spread over many pieces.
    for (let count = 0; count < pieces; count += 1) ledger.fund(address, '1');
    // Read after the funding, as this is the "whole balance" that gets typed.
    const fromBalance = await opened.wallet.getBalance(coinType, address);
    // The copy keeps the wallet's prototype and fields, and only its fee estimate differs.
    // Spreading a `locked` of 0 adds nothing, so the other rows see the real estimate.
    const wallet = Object.assign(Object.create(opened.wallet), opened.wallet, {
      estimateTxFee: async (rawData: RawData) => ({
        ...(await opened.wallet.estimateTxFee(rawData)),
        ...(locked && { lockedAmount: String(locked) }),
      }),
    }) as typeof opened.wallet;
    // Turns a refusal into a value, so that the first attempt and the smaller one go through the
    // same steps. Undefined means that the amount was accepted.
    const pay = async (amount: string) => {
      const rawData = createRawDataForSending({
        ...{ coinType, amount, toAddress },
        selectedAddress: AddressEntityFactory.createAddressEntity(coinType, 0, address),
        walletEntity: { symbol: '', decimals: 0, ...findCoinFacts(coinType, cardId) },
      });
      const check = async () => {
        // Estimated anew for each amount: the second attempt is checked against its own fee, not
        // against the one that `findSmallerAmount` returned.
        const fee = await wallet.estimateTxFee(rawData);
        await opened.wallet.validateTxInputs({ ...rawData, fee }, { fromBalance });
      };
      return {
        rawData,
        refusal: await check().then(
          () => undefined,
          error => error,
        ),
      };
    };
    const { rawData, refusal } = await pay(fromBalance);
    // The whole balance leaves nothing for the fee. The refusal must be of a kind that a smaller
    // amount can cure.
    expect(isTooMuch(refusal)).toBe(true);
    const smaller = await findSmallerAmount(wallet, rawData, fromBalance);
    // If nothing was offered, `Number(undefined)` is NaN, which isn't greater than 0, so the test
    // fails here.
    expect(Number(smaller?.amount)).toBeGreaterThan(0);
    expect((await pay(smaller?.amount ?? '')).refusal).toBeUndefined();
  },
);
