import { Config } from '@/platform/config/config';
import { getMmkv } from '@/platform/keyValueStore';
import { AxiosFetcher, FetcherError } from '@/services/http/axiosFetcher';
import { getMrvLogService } from '@/services/tracking/logService';
import { readAnswer } from '@/utils/schema';
import { initOnce } from '@/utils/singleton';
import { BlockaidPaths } from './blockaidPaths.table';
import {
  BlockaidServiceMapper,
  scanReply,
  type TokenRiskRequest,
  tokenReply,
  verdictReply,
  websiteReply,
} from './blockaidServiceMapper';
import { MrvLogFetcher } from './mrvLogFetcher';
import {
  type ScanOutcome,
  type SimulateTxRequest,
  type TokenRiskInfo,
  TxSimulationMethod,
  type WebsiteRiskInfo,
} from './riskInfo';

/** Remembered over restarts: a first request in vain would make the first warning late. */
const REFUSES_EMPTY_DOMAIN = 'scan.refusesEmptyDomain';

interface ScanBody {
  metadata: { domain: string };
}

/** The service that simulates transactions before they are signed, and knows malicious sites and tokens. */
export class BlockaidService {
  readonly #fetcher: MrvLogFetcher;

  constructor() {
    const baseUrl = this.getBaseUrl();
    this.#fetcher = new MrvLogFetcher(
      getMrvLogService(),
      new AxiosFetcher(baseUrl, { headers: this.getHeader() }),
      { vendor: 'Blockaid', baseUrl },
    );
  }

  getBaseUrl = (): string => Config.getBlockaidApiUrl();

  getHeader = () => ({ accept: 'application/json', 'x-api-key': Config.getBlockaidApiKey() });

  async detectWebsiteRisk({ url }: { url: string }): Promise<WebsiteRiskInfo> {
    const body = BlockaidServiceMapper.mapWebsiteRiskRequest({ url });
    const answer = await this.#post(BlockaidPaths.website, body, 'smartScan_websiteDetection');
    const reply = readAnswer(websiteReply, answer, 'the verdict on a site');
    return BlockaidServiceMapper.mapWebsiteRiskResponse(url, reply);
  }

  async detectTokenRisk(request: TokenRiskRequest): Promise<TokenRiskInfo> {
    if (!BlockaidPaths.getNetwork(request.chainId)) return {};
    const body = BlockaidServiceMapper.mapTokenRiskRequest(request);
    const answer = await this.#scan(BlockaidPaths.token, body, 'smartScan_tokenDetection');
    return BlockaidServiceMapper.mapTokenRiskResponse(
      readAnswer(tokenReply, answer, 'the verdict on a token'),
    );
  }

  async simulateTransaction(request: SimulateTxRequest): Promise<ScanOutcome> {
    if (request.method === TxSimulationMethod.TypedData) return this.scanJsonRpc(request);
    const body = BlockaidServiceMapper.mapSimulateTxRequest(request);
    return toOutcome(await this.#scan(BlockaidPaths.transaction, body, 'smartScan_assetChanges'));
  }

  async scanJsonRpc(request: SimulateTxRequest): Promise<ScanOutcome> {
    const body = BlockaidServiceMapper.mapJsonRpcScanRequest(request);
    return toOutcome(await this.#scan(BlockaidPaths.jsonRpc, body, 'smartScan_eip712'));
  }

  /**
   * The service may refuse a domain that isn't an http(s) address: an empty one, or whatever a dApp claims. The scan
   * must not depend on that.
   */
  async #scan(path: string, body: ScanBody, eventType: string): Promise<unknown> {
    const { domain } = body.metadata;
    const withoutDapp = { ...body, metadata: { non_dapp: true } };
    if (!domain && getMmkv().getBoolean(REFUSES_EMPTY_DOMAIN))
      return this.#post(path, withoutDapp, eventType);
    try {
      return await this.#post(path, body, eventType);
    } catch (error) {
      if (!(error instanceof FetcherError) || error.httpCode !== 422) throw error;
      const answer = await this.#post(path, withoutDapp, eventType);
      if (!domain) getMmkv().set(REFUSES_EMPTY_DOMAIN, true);
      return answer;
    }
  }

  #post = (path: string, body: unknown, eventType: string): Promise<unknown> =>
    this.#fetcher.post(path, body, { eventType });
}

/** A token can answer with data that nobody can read. The warning about who takes it still counts. */
function toOutcome(answer: unknown): ScanOutcome {
  try {
    return readOutcome(answer);
  } catch (error) {
    const { validation } = readAnswer(verdictReply, answer, 'the verdict on a request');
    const riskInfo = BlockaidServiceMapper.mapTxRiskInfo(validation);
    if (!Object.keys(riskInfo).length) throw error;
    return { riskInfo };
  }
}

/** What the service can't try is no reverted transaction: a chain, or a signature of a kind that it doesn't know. */
function readOutcome(answer: unknown): ScanOutcome {
  const reply = readAnswer(scanReply, answer, 'the simulation');
  const { error = '', error_details } = reply.simulation ?? {};
  if (error.includes('not supported') || error_details?.category === 'INVALID_INPUT') throw new Error(error);
  return BlockaidServiceMapper.mapSimulateTxResponse(reply);
}

const service = initOnce(() => {
  console.log('BlockaidService >>> initBlockaidSevice');
  return new BlockaidService();
}, 'BlockaidService is uninitialized.');

export const initBlockaidSevice = service.init;
export const getBlockaidSevice = service.get;
