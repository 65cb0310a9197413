/** The API calls that a wallet needs from a TON node. */
import { base64 } from '@scure/base';
import { addressBits, formatAddress, parseAddress } from 'coin-packages/ton/address';
import { bytesOf, createCell, fromBag, toBag } from 'coin-packages/ton/cells';
import { readTokenDecimals } from '@/coins/foreignToken';
import { FetcherError } from '@/services/http/axiosFetcher';
import type { RPCFetcher } from '@/services/http/rpcFetcher';
import { createNodeFetcher } from '@/services/nodes/nodeProxyFetcher';
import { readContent } from './tokenContent';

interface Reply<T> {
  result?: T;
  error?: string | { message: string };
}

export interface WalletInfo {
  /** Whether the wallet contract is deployed. */
  wallet: boolean;
  seqno?: number;
  /** In nanotons. */
  balance?: string | number;
}

/** A message that an address has processed. */
export interface TakenMessage {
  /** The message hash in base64. */
  hash: string;
  /** The number of outgoing messages that it caused. */
  sent: number;
}

interface Fees {
  in_fwd_fee: number;
  storage_fee: number;
  gas_fee: number;
  fwd_fee: number;
}

export interface Draft {
  address: string;
  /** All in base64. Code and data are only needed for a wallet that isn't deployed yet. */
  body: string;
  init_code: string;
  init_data: string;
}

type Entry = [kind: string, value: { bytes: string } | string];

function readAddress(entry: Entry | undefined): string | undefined {
  const cell = typeof entry?.[1] === 'object' ? fromBag(base64.decode(entry[1].bytes)).bits : '';
  const [, workchain, hash] = /^100(.{8})(.{256})$/.exec(cell) ?? [];
  if (!workchain || !hash) return undefined;
  return formatAddress({
    workchain: Number.parseInt(workchain, 2) ? -1 : 0,
    hash: bytesOf(hash),
    isBounceable: true,
  });
}

export class TonHttpProvider {
  constructor(private readonly fetcher: RPCFetcher) {}

  async send<T>(method: string, params: object): Promise<T> {
    try {
      const reply = await this.fetcher.post<Reply<T>>('', { jsonrpc: '2.0', method, params, id: 1 });
      const { error, result } = reply;
      if (error) throw new FetcherError(typeof error === 'string' ? error : error.message);
      return result as T;
    } catch (error) {
      console.log('QDHttpProvider.send >>> send failed, error=', error);
      throw error;
    }
  }

  /** The signed message in base 64. */
  sendBocReturnHash = (boc: string): Promise<{ hash: string }> => this.send('sendBocReturnHash', { boc });

  getWalletInfo = (address: string): Promise<WalletInfo> => this.send('getWalletInformation', { address });

  /** The wallet's fee in nanotons. Works without a signature. */
  async estimateFee(draft: Draft): Promise<number> {
    const { source_fees } = await this.send<{ source_fees: Fees }>('estimateFee', {
      ...draft,
      ignore_chksig: true,
    });
    const { in_fwd_fee, storage_fee, gas_fee, fwd_fee } = source_fees;
    return in_fwd_fee + storage_fee + gas_fee + fwd_fee;
  }

  /** The newest ones. */
  async getTakenMessages(address: string): Promise<TakenMessage[]> {
    const transactions = await this.send<{ in_msg?: { hash?: string }; out_msgs?: unknown[] }[]>(
      'getTransactions',
      { address, limit: 30 },
    );
    const messages = transactions.flatMap(({ in_msg, out_msgs = [] }) =>
      in_msg?.hash ? { hash: in_msg.hash, sent: out_msgs.length } : [],
    );
    // An incomplete response must not look like a payment that was never processed.
    if (transactions.length && !messages.length) throw new Error('The node names no messages');
    return messages;
  }

  /** Calls a get method; undefined without a contract or such a method. */
  async #read(address: string, method: string, stack: [string, string][] = []): Promise<Entry[]> {
    const question = { address, method, stack };
    const answer = await this.send<{ exit_code: number; stack?: Entry[] }>('runGetMethod', question);
    return answer.exit_code === 0 ? (answer.stack ?? []) : [];
  }

  /** The owner's token account, from the token's contract. */
  async getTokenAccount(contractAddress: string, owner: string): Promise<string> {
    const slice = base64.encode(toBag(createCell(addressBits(parseAddress(owner)))));
    const [entry] = await this.#read(contractAddress, 'get_wallet_address', [['tvm.Slice', slice]]);
    const address = readAddress(entry);
    if (!address) throw new Error(`TonHttpProvider.getTokenAccount >>> ${contractAddress} is no token`);
    return address;
  }

  /** Undefined if the decimals aren't on the chain. */
  async getTokenDecimals(contractAddress: string): Promise<number | undefined> {
    const [, , , content] = await this.#read(contractAddress, 'get_jetton_data');
    const cell = typeof content?.[1] === 'object' ? fromBag(base64.decode(content[1].bytes)) : undefined;
    if (!cell) throw new Error(`TonHttpProvider.getTokenDecimals >>> ${contractAddress} is no token`);
    return readTokenDecimals(readContent(cell, 'decimals'));
  }

  /** Owner and token of a token account (TEP-74). */
  async getTokenAccountData(account: string): Promise<{ owner?: string; contractAddress?: string }> {
    const [, owner, token] = await this.#read(account, 'get_wallet_data');
    return { owner: readAddress(owner), contractAddress: readAddress(token) };
  }
}

export const getHttpProvider = (): TonHttpProvider => new TonHttpProvider(createNodeFetcher('ton'));
