import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { SECOND } from '@/utils/time';
import { getSolanaNode, type LatestBlockhash } from './connection';

const FETCH_TIMEOUT_MS = 5 * SECOND;
const LATE_BOUND_BLOCKHASH_COMMITMENT = 'confirmed';
const NAME = 'LatestBlockhashProvider';

/**
 * A transaction expires half a minute after its block hash, and confirming on a card takes time. So the hash is fetched right
 * before signing. Transactions that are signed together share one hash.
 */
export class LatestBlockhashProvider {
  #pending?: Promise<LatestBlockhash>;

  /** @param eagerBlockhash the fallback when fetching a newer one takes too long */
  constructor(private readonly eagerBlockhash: LatestBlockhash) {}

  fetchBlockhash = async (): Promise<string> => (await this.fetchLatestBlockhashOnce()).blockhash;

  fetchLatestBlockhashOnce(): Promise<LatestBlockhash> {
    this.#pending ??= this.#fetch();
    return this.#pending;
  }

  async #fetch(): Promise<LatestBlockhash> {
    const abort = new AbortController();
    const timer = setTimeout(() => abort.abort(), FETCH_TIMEOUT_MS);
    const start = Date.now();
    const eager = this.eagerBlockhash.blockhash;
    try {
      const latest = await getSolanaNode().queryLatestBlockhash(
        LATE_BOUND_BLOCKHASH_COMMITMENT,
        abort.signal,
      );
      const elapsed = Date.now() - start;
      console.log(
        `${NAME} >>> signing with ${latest.blockhash}, fetched in ${elapsed}ms, replacing ${eager}`,
      );
      return latest;
    } catch (error) {
      const elapsed = Date.now() - start;
      console.log(
        `${NAME} >>> fetch failed after ${elapsed}ms, signing with the eager ${eager} instead, error=`,
        error,
      );
      SentryWrapper.reportError(error, { domain: SentryDomain.Transaction, caller: NAME });
      return this.eagerBlockhash;
    } finally {
      clearTimeout(timer);
    }
  }
}
