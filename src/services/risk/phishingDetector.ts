import * as v from 'valibot';
import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { readAnswer } from '@/utils/schema';
import { MINUTE, SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';
import { UrlUtils } from '@/utils/urlUtils';
import type { WebsiteRiskInfo } from './riskInfo';

export interface PhishingDetector {
  /** A URL or a host name. */
  detectPhishingByUrl(url: string): Promise<boolean>;
}

const HAS_PROTOCOL = /^[a-z][a-z\d+.-]*:\/\//i;
const WWW = 'www.';
const PATIENCE_MS = 2 * SECOND;

/** An invalid entry is skipped, so that the rest of the list still protects. */
const sites = v.pipe(
  v.array(v.unknown()),
  v.transform(list => list.filter(site => typeof site === 'string')),
);
const phishingList = v.object({ blacklist: v.fallback(sites, []), whitelist: v.fallback(sites, []) });

/** "thief.example" and "example" for "claim.thief.example". */
const domainsAbove = (host: string): string[] => {
  const labels = host.split('.');
  return labels.slice(1).map((_, index) => labels.slice(index + 1).join('.'));
};

/** A public list of phishing sites. Two organisations publish one in this format. */
export class MetaMaskPhishingDetector implements PhishingDetector {
  static readonly ExpireMillis = 10 * MINUTE;

  blacklist: readonly string[] = [];
  /** Honest sites below listed ones. */
  whitelist: readonly string[] = [];
  lastFetchTimestampMillis = 0;
  #download: Promise<void> | undefined;
  readonly #fetcher = new AxiosFetcher(Config.getPhishingListsUrl());

  constructor(readonly org = 'MetaMask') {}

  async detectPhishingByUrl(url: string): Promise<boolean> {
    const address = HAS_PROTOCOL.test(url) ? url : `https://${url}`;
    if (!URL.canParse(address)) return false;
    // "thief.example." is the same site.
    const host = UrlUtils.getHostName(address).replace(/\.$/, '');
    const download = this.#refresh();
    // The new list may leave it out again. If it doesn't come, a listed site isn't harmless.
    if (this.#lists(host)) await timeout(download, PATIENCE_MS).catch(() => {});
    else await download;
    return this.#lists(host);
  }

  #lists(host: string): boolean {
    const withWww = host.startsWith(WWW) ? host : WWW + host;
    if (this.blacklist.includes(withWww) || this.blacklist.includes(withWww.slice(WWW.length))) return true;
    // The list leaves out what lies below a listed site.
    const above = domainsAbove(host);
    return (
      above.some(domain => this.blacklist.includes(domain)) &&
      ![host, ...above].some(domain => this.whitelist.includes(domain))
    );
  }

  /** The list has several megabytes: all who ask meanwhile wait for the same download. */
  async #refresh(): Promise<void> {
    if (Date.now() - this.lastFetchTimestampMillis <= MetaMaskPhishingDetector.ExpireMillis) return;
    this.#download ??= this.#fetch().finally(() => {
      this.#download = undefined;
    });
    await this.#download;
  }

  async #fetch(): Promise<void> {
    const answer = await this.#fetcher.get(`/${this.org}/eth-phishing-detect/main/src/config.json`);
    const { blacklist, whitelist } = readAnswer(phishingList, answer, 'the list of sites that steal');
    this.blacklist = blacklist;
    this.whitelist = whitelist;
    this.lastFetchTimestampMillis = Date.now();
  }
}

/** True as soon as any list contains the site. One of them is enough. */
export class CompositePhishingDetector implements PhishingDetector {
  constructor(private readonly detectors: readonly PhishingDetector[]) {}

  /** Never rejects: if no list could be loaded, its failure stands beside the answer. */
  async check(url: string): Promise<WebsiteRiskInfo> {
    const findings = this.detectors.map(
      async detector => (await detector.detectPhishingByUrl(url)) || Promise.reject(),
    );
    return Promise.any(findings).then(
      isPhishing => ({ url, isPhishing }),
      ({ errors }: AggregateError) => ({
        url,
        isPhishing: false,
        failure: errors.every(Boolean) ? errors[0] : undefined,
      }),
    );
  }

  detectPhishingByUrl = async (url: string): Promise<boolean> => (await this.check(url)).isPhishing;
}

let composite: CompositePhishingDetector | undefined;

export function initPhishingDetector(): void {
  const maker = Config.getPhishingListOrganisation();
  composite = new CompositePhishingDetector([
    new MetaMaskPhishingDetector(),
    ...(maker ? [new MetaMaskPhishingDetector(maker)] : []),
  ]);
}

export function getPhishingDetector(): CompositePhishingDetector {
  if (!composite) throw new Error('PhishingDetector is not initialized');
  return composite;
}
