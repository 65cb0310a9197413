import type { CallAPI, ServiceResponse } from 'card-sdk/ota/service';
import type { Transport } from 'card-sdk/transport/transport';
import { deviceFacts } from '@/platform/device';
import { MINUTE } from '@/utils/time';
import { timeout } from '@/utils/timeout';

/** The card is stuck on its update screen meanwhile. */
const TIMEOUT_MS = MINUTE;

async function fetchWhole(url: string, options: RequestInit): Promise<ServiceResponse> {
  const response = await fetch(url, options);
  const body = await response.text();
  return { status: response.status, text: async () => body };
}

/**
 * Asks the maker's firmware service, which learns what application asks. Gives up once the card is gone: nobody needs the
 * answer then, and whoever holds the next card to the phone would have to wait for it.
 */
export const firmwareServiceFor =
  ({ closed }: Transport): CallAPI =>
  async (url, options) => {
    const { appVersion, platform } = deviceFacts;
    const headers = { ...options.headers, 'User-Agent': `Quendalion/${appVersion} (${platform})` };
    const request = new AbortController();
    const answer = fetchWhole(url, { ...options, headers, signal: request.signal });
    const failure = new Error('The firmware service does not answer');
    return timeout(closed ? Promise.race([answer, closed]) : answer, TIMEOUT_MS, failure).finally(() =>
      request.abort(),
    );
  };
