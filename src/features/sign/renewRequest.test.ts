/*
 * Checks which fee a confirmed request carries once it has to be signed again. Each row hands a
 * confirmed and an asked request to renewRequest and compares only the fee that comes out. The
 * last test covers the refusal that also changes the kind of staking request.
 */
import { expect, test } from 'vitest';
import type { RawData } from '@/chains/wallet/rawData';
import { CoinType } from '@/coins/coinType.table';
import { renewRequest } from './renewRequest';

const fee = { amount: '0.1', symbol: 'SOL', computeUnitPrice: '5' };
const outputs = {
  amount: '0.00001',
  symbol: 'BTC',
  feeRate: '0.00000006',
  utxos: ['spent elsewhere'],
};
/**
 * Empty fields are enough: that the object is there makes the site's own fee win in the row below.
 */
const dappInfo = { dappName: '', dappDomain: '', dappIconUrl: '', dappUrl: '' };
const request = (more: object): RawData => ({
  coinType: CoinType.SOL,
  fromAddress: 'a',
  toAddress: 'b',
  amount: '1',
  ...more,
});

// An undefined result means that the fee is to be estimated anew. "Estimated" expects that
// although both requests carry a fee.
test.each<
  [name: string, confirmed: object, asked: object, canModifyTxFee: boolean, renewed: object | undefined]
>([
  ['typed', { fee, isFeeTyped: true }, {}, true, fee],
  ['estimated', { fee }, { fee }, true, undefined],
  [
    'named by a site',
    { fee, dappInfo },
    { dappInfo, fee: { computeUnitPrice: '2' } },
    true,
    { computeUnitPrice: '2' },
  ],
  ['fixed by an order', { fee }, { fee: { amount: '0.2' } }, false, { amount: '0.2' }],
  [
    'a typed rate of Bitcoin, without its outputs',
    { coinType: CoinType.BTC84, fee: outputs, isFeeTyped: true },
    {},
    true,
    { feeRate: outputs.feeRate },
  ],
])('the fee of a request that is signed again: %s', (_name, confirmed, asked, canModifyTxFee, renewed) => {
  expect(renewRequest(request(confirmed), request(asked), canModifyTxFee).fee).toEqual(renewed);
});

test('who is registered for staking already signs again without that', () => {
  // The fields of ifRegistered are spread over the request, so its dataType replaces
  // registerAndDelegate. The fee goes too, as it was for the other kind.
  const stake = request({ fee, dataType: 'registerAndDelegate', ifRegistered: { dataType: 'Delegate' } });
  expect(renewRequest(stake, stake, true, 'registered')).toMatchObject({
    dataType: 'Delegate',
    fee: undefined,
  });
});
