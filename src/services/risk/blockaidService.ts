import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { getMrvLogService } from '@/services/tracking/logService';
import { initOnce } from '@/utils/singleton';
import { BlockaidPaths } from './blockaidPaths.table';
import { BlockaidServiceMapper, type ScanReply, type TokenRiskRequest } from './blockaidServiceMapper';
import { MrvLogFetcher } from './mrvLogFetcher';
import {
  type ScanOutcome,
  type SimulateTxRequest,
  type TokenRiskInfo,
  TxSimulationMethod,
  type WebsiteRisk,
} from './riskInfo';

/** The service that tries transactions before they are signed, and knows sites and tokens that steal. */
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

  async detectWebsiteRisk({ url }: { url: string }): Promise<WebsiteRisk> {
    const body = BlockaidServiceMapper.mapWebsiteRiskRequest({ url });
    const reply = await this.#post<{ status?: string; is_malicious?: boolean }>(
      BlockaidPaths.website,
      body,
      'smartScan_websiteDetection',
    );
    return BlockaidServiceMapper.mapWebsiteRiskResponse(url, reply);
  }

  async detectTokenRisk(request: TokenRiskRequest): Promise<TokenRiskInfo> {
    const body = BlockaidServiceMapper.mapTokenRiskRequest(request);
    return BlockaidServiceMapper.mapTokenRiskResponse(
      await this.#post(BlockaidPaths.token, body, 'smartScan_tokenDetection'),
    );
  }

  async simulateTransaction(request: SimulateTxRequest): Promise<ScanOutcome> {
    if (request.method === TxSimulationMethod.TypedData) return this.scanJsonRpc(request);
    const body = BlockaidServiceMapper.mapSimulateTxRequest(request);
    return toOutcome(await this.#post(BlockaidPaths.transaction, body, 'smartScan_assetChanges'));
  }

  async scanJsonRpc(request: SimulateTxRequest): Promise<ScanOutcome> {
    const body = BlockaidServiceMapper.mapJsonRpcScanRequest(request);
    return toOutcome(await this.#post(BlockaidPaths.jsonRpc, body, 'smartScan_eip712'));
  }

  #post = <T>(path: string, body: unknown, eventType: string): Promise<T> =>
    this.#fetcher.post<T>(path, body, { eventType });
}

/** "Not supported" is an error of the service, and not a reverted transaction. */
function toOutcome(reply: ScanReply): ScanOutcome {
  const error = reply.simulation?.error ?? '';
  if (error.includes('not supported')) throw new Error(error);
  return BlockaidServiceMapper.mapSimulateTxResponse(reply);
}

const service = initOnce(() => {
  console.log('BlockaidService >>> initBlockaidSevice');
  return new BlockaidService();
}, 'BlockaidService is uninitialized.');

export const initBlockaidSevice = service.init;
export const getBlockaidSevice = service.get;
