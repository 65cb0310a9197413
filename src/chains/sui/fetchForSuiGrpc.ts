/*
 * Sends a gRPC request through axios and returns the few parts of a `Response` that are filled in
 * here: status, headers and a body with a reader. The reply arrives whole, so the reader gives one
 * chunk and then reports the end.
 */
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { getMrvHttpHeaderObjForUrl } from '@/services/http/makerHeaders';
import { SECOND } from '@/utils/time';

const TIMEOUT_MS = 30 * SECOND;

/**
 * The fetch function for Sui's gRPC client. React Native can't stream responses, so they are requested as base64 text.
 */
export async function fetchForSuiGrpc(input: RequestInfo | URL, init: RequestInit = {}): Promise<Response> {
  const url = typeof input === 'string' ? input : 'url' in input ? input.url : input.href;
  const headers = new Headers(init.headers);
  // Set last, so these replace headers of the same name.
  for (const [name, value] of Object.entries(await getMrvHttpHeaderObjForUrl(url))) headers.set(name, value);
  const { status, statusText, data, ...reply } = await new AxiosFetcher(url).axiosInstance.post<string>(
    '',
    init.body,
    {
      headers: Object.fromEntries(headers.entries()),
      timeout: TIMEOUT_MS,
      signal: init.signal ?? undefined,
      responseType: 'text',
      // Keeps axios from parsing the text.
      transformResponse: text => text,
      // Like `fetch`, resolves for error statuses too.
      validateStatus: () => true,
    },
  );
  // Base64 is ASCII, so each character becomes one byte; it isn't decoded here.
  const chunks = [Uint8Array.from(data, character => character.charCodeAt(0))];
  const read = async () => {
    const value = chunks.pop();
    return { done: !value, value };
  };
  const body = { getReader: () => ({ read }) };
  const replyHeaders = new Headers(
    Object.entries(reply.headers).map(([name, value]) => [name, String(value)]),
  );
  return { status, statusText, headers: replyHeaders, body } as unknown as Response;
}
