/*
 * Runs each pairing of four refusals and four lookup answers through judgeFailedBroadcast, as a
 * first try and as a retry.
 */
import { expect, test } from 'vitest';
import { judgeFailedBroadcast } from './failedBroadcast';

test('a refused retry counts as refused only once no earlier try can be mined', () => {
  for (const refusal of ['funds', 'fee', 'other', 'expired'] as const)
    for (const is of [undefined, 'open', 'beside', 'never'] as const) {
      const first = judgeFailedBroadcast({ refusal, is, isRetry: false });
      const again = judgeFailedBroadcast({ refusal, is, isRetry: true });
      expect([first.told, first.record]).toEqual(['error', 'lost']);
      // No answer, 'open' and 'beside' all leave the earlier try possible.
      expect([again.told, again.record]).toEqual(is === 'never' ? ['error', 'lost'] : ['unknown', 'unclear']);
    }
});
