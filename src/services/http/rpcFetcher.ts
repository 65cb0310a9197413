import { AxiosFetcher, FetcherError, type HeaderRecord } from './axiosFetcher';

export interface RpcReply<T> {
  error?: { message: string; code?: number; data?: unknown };
  /** Some relays answer their own failures with status 200 and this code. */
  status_code?: number;
  message?: string;
  result?: T | null;
}

/** A JSON-RPC 2.0 client: one endpoint, one request ID for all calls. */
export class RPCFetcher extends AxiosFetcher {
  readonly defaultId: string;

  constructor(url: string, options?: { headers?: HeaderRecord }, id = 'rpc-call') {
    super(url, options);
    this.defaultId = id;
  }

  /** Most nodes take parameters by their places, some by name. */
  async call<T>(method: string, params: unknown[] | object = []): Promise<T> {
    return this.handleRpcResponse(await this.post<RpcReply<T>>('', this.createRpcRequest(method, params)));
  }

  createRpcRequest(method: string, params: unknown[] | object = []) {
    return { jsonrpc: '2.0', method, params, id: this.defaultId };
  }

  handleRpcResponse<T>({ error, status_code, message, result }: RpcReply<T>): T {
    if (error) throw Object.assign(new Error(error.message), { code: error.code, data: error.data });
    if (status_code !== undefined && status_code >= 400) {
      throw new FetcherError(message || 'RPC Error', status_code);
    }
    if (result === null) throw new FetcherError('RPC call returned null result', status_code);
    return result as T;
  }
}
