import type { CallAPI, ServiceResponse } from 'card-sdk/ota/service';
import type { Transport } from 'card-sdk/transport/transport';
import { deviceFacts } from '@/platform/device';
import { steadyNow } from '@/platform/steadyClock';
import { noteTime } from '@/services/backend/networkTime';
import type { HeaderRecord } from '@/services/http/axiosFetcher';
import { MINUTE } from '@/utils/time';
import { timeout } from '@/utils/timeout';

/** The card shows its update screen until then. */
const TIMEOUT_MS = MINUTE;

async function fetchWhole(url: string, options: RequestInit): Promise<ServiceResponse> {
  const askedAt = steadyNow();
  const response = await fetch(url, options);
  const body = await response.text();
  // It can be the first service that a new phone talks to. The next request is dated by it.
  noteTime(response.headers.get('date'), askedAt);
  return { status: response.status, text: async () => body };
}

/**
 * Sends requests to the maker's firmware service. If the card is removed, they are cancelled, so that the next card
 * doesn't have to wait. Only requests for the M card have more headers than the app's name.
 */
export const firmwareServiceFor =
  ({ closed }: Transport, getMoreHeaders: () => Promise<HeaderRecord> = async () => ({})): CallAPI =>
  async (url, options) => {
    const { appVersion, platform } = deviceFacts;
    const headers = {
      ...options.headers,
      ...(await getMoreHeaders()),
      'User-Agent': `Quendalion/${appVersion} (${platform})`,
    };
    const request = new AbortController();
    const answer = fetchWhole(url, { ...options, headers, signal: request.signal });
    const failure = new Error('The firmware service does not answer');
    return timeout(closed ? Promise.race([answer, closed]) : answer, TIMEOUT_MS, failure).finally(() =>
      request.abort(),
    );
  };
