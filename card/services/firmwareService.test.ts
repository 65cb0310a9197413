/*
 * Checks the two ways in which a firmware request ends without an answer: the time limit and the
 * loss of the card. Fetch is replaced by a promise that never settles, and fake timers make the
 * minute pass at once.
 */
import { recordingTransport } from 'card-sdk/testing';
import { CardType } from 'card-sdk/transport/transport';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { firmwareServiceFor } from './firmwareService';

const request = { method: 'POST' as const, headers: {}, body: '' };

/** A service that takes the request, and never answers. */
beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', () => new Promise(() => {}));
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('requests to the firmware service time out after a minute, or when the card is lost', async () => {
  const transport = recordingTransport(CardType.Uvo);
  const patient = firmwareServiceFor(transport)('https://firmware.example', request);
  const isOver = vi.fn();
  // Also handles the rejection as soon as it comes, so that it isn't reported as unhandled before
  // the last expectation looks at it.
  patient.catch(isOver);
  await vi.advanceTimersByTimeAsync(59_000);
  expect(isOver).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1000);
  await expect(patient).rejects.toThrow('does not answer');

  const closed = Promise.reject(new Error('gone'));
  await expect(
    firmwareServiceFor({ ...transport, closed })('https://firmware.example', request),
  ).rejects.toThrow('gone');
});
