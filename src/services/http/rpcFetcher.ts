import * as v from 'valibot';
import { maybe, readAnswer } from '@/utils/schema';
import { AxiosFetcher, FetcherError, type HeaderRecord } from './axiosFetcher';

const rpcReply = v.object({
  error: v.nullish(
    v.object({ message: v.fallback(v.string(), ''), code: maybe(v.number()), data: v.optional(v.unknown()) }),
  ),
  /** Some relays report their own errors with HTTP status 200 and this code. */
  status_code: maybe(v.number()),
  message: maybe(v.string()),
  result: v.optional(v.unknown()),
});

/** Some nodes send their errors with an HTTP error status: the body is their reply all the same. */
function readErrorStatus(error: unknown): unknown {
  if (error instanceof FetcherError && v.is(v.object({ error: v.object({}) }), error.errorBody))
    return error.errorBody;
  throw error;
}

/** A JSON-RPC 2.0 client for one endpoint. All requests share one ID. */
export class RPCFetcher extends AxiosFetcher {
  readonly defaultId: string;

  constructor(url: string, options?: { headers?: HeaderRecord }, id = 'rpc-call') {
    super(url, options);
    this.defaultId = id;
  }

  /** Most nodes take positional parameters, some take named ones. */
  async call(method: string, params: unknown[] | object = []): Promise<unknown> {
    const reply = this.post('', this.createRpcRequest(method, params)).catch(readErrorStatus);
    return this.handleRpcResponse(await reply);
  }

  createRpcRequest(method: string, params: unknown[] | object = []) {
    return { jsonrpc: '2.0', method, params, id: this.defaultId };
  }

  handleRpcResponse(reply: unknown): unknown {
    const { error, status_code, message, result } = readAnswer(rpcReply, reply, 'the node');
    if (error) throw Object.assign(new Error(error.message), { code: error.code, data: error.data });
    if (status_code !== undefined && status_code >= 400) {
      throw new FetcherError(message || 'RPC Error', status_code);
    }
    if (result === null) throw new FetcherError('RPC call returned null result', status_code);
    return result;
  }
}
