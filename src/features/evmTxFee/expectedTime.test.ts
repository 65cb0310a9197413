/*
 * Checks which waiting time is promised for custom prices, with backend replies parsed by the real
 * readers instead of hand-made suggestions. Both kinds of fee use rising steps, so each row of a
 * table lands on or between two of them.
 */
import { expect, test } from 'vitest';
import { readEip1559Fee, readLegacyFee } from '@/services/fees/ethereumFees';
import { getComparedEstimatedTimeWording, getComparedEstimatedTimeWordingEIP1559 } from './expectedTime';

const replyOf = <Params>(txParams: Params) => ({ getTxParams: { txParamInfo: { ETH: [{ txParams }] } } });
const caps = (maxFeePerGas: string, maxPriorityFeePerGas: string) => ({ maxFeePerGas, maxPriorityFeePerGas });

const legacy = readLegacyFee(replyOf({ legacyFee: { slow: '9', standard: '10', fast: '20' } }));
const capped = readEip1559Fee(
  replyOf({ eip1559Fee: { slow: caps('9', '1'), standard: caps('10', '2'), fast: caps('20', '3') } }),
);

// A price equal to a step reaches it: 9 is slow without a warning, while 8.9 warns. An empty text
// counts as zero.
test.each([
  ['20', /15 seconds/, undefined],
  ['10', /30 seconds/, undefined],
  ['9', /minutes/, undefined],
  ['8.9', /minutes/, true],
  ['', /minutes/, true],
])('a price of %o takes %s', (price, wording, isNeedShowWarning) => {
  const time = getComparedEstimatedTimeWording(price, legacy);
  expect(time.wording).toMatch(wording);
  expect(time.isNeedShowWarning).toBe(isNeedShowWarning);
});

// The weaker of the two caps decides. With 100 and 1.5 the tip misses the standard 2 but reaches
// the slow 1, so the time is slow without a warning.
test.each([
  ['20', '3', /15 seconds/, undefined],
  ['100', '2', /30 seconds/, undefined],
  ['100', '1.5', /minutes/, undefined],
  ['100', '0.5', /minutes/, true],
  ['8', '3', /minutes/, true],
])('caps of %s and %s take %s', (fee, priority, wording, isNeedShowWarning) => {
  const time = getComparedEstimatedTimeWordingEIP1559(fee, priority, capped);
  expect(time.wording).toMatch(wording);
  expect(time.isNeedShowWarning).toBe(isNeedShowWarning);
});

test('a reply without prices suggests none', () => {
  const nothing = { lowGasPrice: '0', mediumGasPrice: '0', highGasPrice: '0' };
  expect(readLegacyFee({ getTxParams: { txParamInfo: { ETH: [] } } })).toEqual(nothing);
  expect(readLegacyFee(undefined)).toEqual(nothing);
});
