import { type AxiosResponse, isAxiosError } from 'axios';
import { Config } from '@/platform/config/config';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { lazy } from '@/utils/singleton';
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

type Outcome = PromiseSettledResult<Part>;

/** The response for the coins at some positions of the list. */
interface Part {
  positions: number[];
  response: Response;
}

/** The backend didn't understand the request and has answered nothing. Errors of single coins have a path. */
function isRefused(outcome: Outcome): boolean {
  const response =
    outcome.status === 'fulfilled'
      ? outcome.value.response
      : isAxiosError<GqlReply>(outcome.reason) && outcome.reason.response;
  // Some backends refuse with status 200, some with 400.
  if (!response || (response.status !== 200 && response.status !== 400)) return false;
  const { data, errors } = response.data;
  return !data && !!errors?.length && errors.every(({ path }) => !path);
}

function unwrap(outcome: Outcome): Part {
  if (outcome.status === 'rejected') throw outcome.reason;
  return outcome.value;
}

/** Puts the entries at the positions of their coins. Coins without a response get null. */
function merge(length: number, parts: readonly Part[]): Response {
  const [first] = parts as [Part];
  if (first.positions.length === length) return first.response;
  const data: Record<string, unknown[]> = {};
  const errors: GqlError[] = [];
  for (const { positions, response } of parts) {
    for (const [field, entries] of Object.entries((response.data.data ?? {}) as Record<string, unknown[]>)) {
      const all = data[field] ?? Array.from({ length }, () => null);
      for (const [index, position] of positions.entries()) all[position] = entries?.[index] ?? null;
      data[field] = all;
    }
    for (const error of response.data.errors ?? []) {
      const [field = '', index, ...rest] = error.path ?? [];
      const position = positions[Number(index)];
      // Without a position, it isn't about a single coin.
      errors.push(position === undefined ? error : { ...error, path: [field, position, ...rest] });
    }
  }
  return { ...first.response, data: { data, ...(errors.length > 0 && { errors }) } };
}

/**
 * The coin backend refuses a request for many coins if it doesn't know the name of one chain. Then every chain is
 * requested by itself, once. Unknown ones are left out from then on, so that they only cost their own coins.
 */
class CoinEndpoint extends Endpoint {
  readonly #unknownChains = new Set<string>();

  override async post(body: object, options?: PostOptions): Promise<Response> {
    const list = findList(body);
    if (!list) return super.post(body, options);
    const { name, entries, chains: chainOf } = list;
    const ask = async (wanted: readonly string[]): Promise<Part> => {
      const positions = [...entries.keys()].filter(at => wanted.includes(chainOf[at] ?? ''));
      const variables = {
        ...(body as { variables: object }).variables,
        [name]: positions.map(at => entries[at]),
      };
      return { positions, response: await super.post({ ...body, variables }, options) };
    };
    const chains = [...new Set(chainOf)];
    const known = chains.filter(chain => !this.#unknownChains.has(chain));
    const [whole] = await Promise.allSettled([ask(known.length ? known : chains)]);
    if (known.length < 2 || !isRefused(whole)) return merge(entries.length, [unwrap(whole)]);

    const alone = await Promise.allSettled(known.map(chain => ask([chain])));
    const unknown = known.filter((_, index) => isRefused(alone[index] as Outcome));
    // If every chain is refused, their names aren't the reason.
    if (unknown.length === known.length) return merge(entries.length, [unwrap(whole)]);
    for (const chain of unknown) this.#unknownChains.add(chain);
    const error = new Error(`The backend doesn't know these chains: ${unknown.join(', ')}`);
    SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: 'CoinEndpoint' });
    const answered = alone.filter(outcome => outcome.status === 'fulfilled' && !isRefused(outcome));
    return merge(entries.length, (answered.length ? answered : [whole]).map(unwrap));
  }
}

export const getCoinEndpoint = lazy(
  () => new CoinEndpoint(getBaseUrl(), { 'x-token': Config.getMrvApiToken() }),
);
