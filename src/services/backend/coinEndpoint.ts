import { type AxiosResponse, isAxiosError } from 'axios';
import { Config } from '@/platform/config/config';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { lazy } from '@/utils/singleton';
import { MINUTE, now } from '@/utils/time';
import { Endpoint, type GqlError, type GqlReply, getBaseUrl, type PostOptions } from './endpoint';

type Response = AxiosResponse<GqlReply>;

/** A query for a list of coins, whose response has one entry for each. */
interface ListQuery {
  /** The list's variable. */
  name: string;
  entries: unknown[];
  /** The chain of each entry. */
  chains: string[];
}

/** Undefined for other queries. */
function findList({ variables = {} }: { variables?: object }): ListQuery | undefined {
  for (const [name, entries] of Object.entries(variables)) {
    const list: Record<string, unknown>[] = Array.isArray(entries) ? entries : [];
    const chains = list.map(entry => entry?.cryptoCurrency ?? entry?.chain);
    const isForCoins = (names: unknown[]): names is string[] => names.every(one => typeof one === 'string');
    if (list.length && isForCoins(chains)) return { name, entries: list, chains };
  }
  return undefined;
}

/** The response for the coins at some positions of the list. */
interface Part {
  positions: number[];
  response: Response;
}

/** The errors of a backend that didn't understand the request and has answered nothing. Those of single coins have a path. */
function readRefusal(response?: Response): GqlError[] {
  // Some backends refuse with status 200, some with 400.
  if (response?.status !== 200 && response?.status !== 400) return [];
  const { data, errors = [] } = response.data;
  return data || errors.some(({ path }) => path) ? [] : errors;
}

/** What follows are names that the backend does know. */
const SUGGESTIONS = /Did you mean.*/is;

const isNamed = (chain: string, errors: readonly GqlError[]): boolean =>
  errors.some(({ message }) => message.replace(SUGGESTIONS, '').split(/\W+/).includes(chain));

/** Puts the entries at the positions of their coins. Those that weren't asked for get null. */
function spread(length: number, { positions, response }: Part): Response {
  const { data, errors } = response.data;
  if (positions.length === length || !data) return response;
  const fields = Object.entries(data as Record<string, unknown[] | null>).map(([field, entries]) => [
    field,
    Array.from({ length }, (_, position) => entries?.[positions.indexOf(position)] ?? null),
  ]);
  const placed = errors?.map(error => {
    const [field = '', index, ...rest] = error.path ?? [];
    const position = positions[Number(index)];
    // Without a position, it isn't about a single coin.
    return position === undefined ? error : { ...error, path: [field, position, ...rest] };
  });
  return { ...response, data: { data: Object.fromEntries(fields), ...(placed && { errors: placed }) } };
}

/**
 * Services differ in the case of addresses, in leading zeros, and in Bitcoin Cash's prefix. TON's two kinds of the same address
 * differ in the first letter and in the checksum.
 */
const toPlainForm = (address: unknown): string =>
  String(address)
    .toLowerCase()
    .replace(/^(0x0*|bitcoincash:)/, '')
    .replace(/^[eu](q.{43}).{3}$/, '$1');

/**
 * Puts what is known of a coin's addresses in the order in which they were asked for. A backend may sort them, or leave some
 * out: then their own names count, and null stands for the missing ones. But only if each names another one that was asked for.
 * Otherwise the order does: there are more ways to write an address than are recognised here, and its money would be missing.
 */
function placeInfos(entry: unknown, wallet: unknown): unknown {
  const { addresses } = (entry ?? {}) as { addresses?: unknown };
  const { infoList } = (wallet ?? {}) as { infoList?: ({ address?: unknown } | null)[] };
  if (!Array.isArray(addresses) || !Array.isArray(infoList)) return wallet;
  const told = infoList.filter(info => info !== null);
  const byName = new Map(told.map(info => [toPlainForm(info.address), info]));
  const placed = addresses.map(address => byName.get(toPlainForm(address)) ?? null);
  const isEachNamed = new Set(placed.filter(info => info !== null)).size === told.length;
  return isEachNamed ? { ...(wallet as object), infoList: placed } : wallet;
}

/** For the response to these entries. */
function placeAddresses(entries: readonly unknown[], response: Response): Response {
  const { data } = response.data;
  const { getWallets } = (data ?? {}) as { getWallets?: unknown };
  if (!Array.isArray(getWallets)) return response;
  const placed = getWallets.map((wallet, position) => placeInfos(entries[position], wallet));
  return { ...response, data: { ...response.data, data: { ...(data as object), getWallets: placed } } };
}

/** Backends learn new chains. */
const FORGOTTEN_AFTER_MS = 10 * MINUTE;

/**
 * The coin backend refuses a request for many coins if it doesn't know the name of one chain. Such a chain is left out for
 * a while, so that it only costs its own coins. Any other refusal says nothing about a chain.
 */
class CoinEndpoint extends Endpoint {
  /** When each of them was refused. */
  readonly #unknownChains = new Map<string, number>();

  /** Whether the coins of a chain are left out at present. */
  isUnknown(chain: string): boolean {
    const refusedAt = this.#unknownChains.get(chain);
    return refusedAt !== undefined && Math.abs(now() - refusedAt) < FORGOTTEN_AFTER_MS;
  }

  override async post(body: object, options?: PostOptions): Promise<Response> {
    const list = findList(body);
    if (!list) return super.post(body, options);
    const { name, entries, chains } = list;
    const known = [...entries.keys()].filter(at => !this.isUnknown(chains[at] ?? ''));
    const positions = known.length ? known : [...entries.keys()];
    const asked = positions.map(at => entries[at]);
    const variables = { ...(body as { variables: object }).variables, [name]: asked };
    try {
      const response = placeAddresses(asked, await super.post({ ...body, variables }, options));
      if (!this.#learn(positions, chains, response)) return spread(entries.length, { positions, response });
    } catch (error) {
      if (!isAxiosError<GqlReply>(error) || !this.#learn(positions, chains, error.response)) throw error;
    }
    return this.post(body, options);
  }

  /** Whether some of the requested chains turned out to be unknown, and others are left to ask for. */
  #learn(positions: number[], chains: string[], response?: Response): boolean {
    const refusal = readRefusal(response);
    const asked = [...new Set(positions.map(at => chains[at] ?? ''))];
    const unknown = asked.filter(chain => isNamed(chain, refusal));
    if (!unknown.length || unknown.length === asked.length) return false;
    for (const chain of unknown) this.#unknownChains.set(chain, now());
    const error = new Error(`The backend doesn't know these chains: ${unknown.join(', ')}`);
    SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: 'CoinEndpoint' });
    return true;
  }
}

export const getCoinEndpoint = lazy(
  () => new CoinEndpoint(getBaseUrl(), { 'x-token': Config.getMrvApiToken() }),
);
