/** The API calls that a wallet needs from a TON node. */

import { base64 } from '@scure/base';
import { addressBits, formatAddress, parseAddress } from 'coin-packages/ton/address';
import { bytesOf, createCell, fromBag, toBag } from 'coin-packages/ton/cells';
import * as v from 'valibot';
import { readTokenDecimals } from '@/coins/foreignToken';
import type { RPCFetcher } from '@/services/http/rpcFetcher';
import { createNodeFetcher } from '@/services/nodes/nodeProxyFetcher';
import { amount, figure, maybe, orNothing, type Read, readAnswer } from '@/utils/schema';
import { SECOND } from '@/utils/time';
import { readContent } from './tokenContent';

const reply = v.object({
  result: v.optional(v.unknown()),
  error: v.nullish(v.union([v.string(), v.object({ message: v.string(), code: maybe(v.number()) })])),
});

const walletInfo = v.object({
  /** Whether a contract is deployed that the node knows as a wallet. */
  wallet: v.boolean(),
  /** "active" with any contract. */
  account_state: orNothing(v.string()),
  seqno: orNothing(figure),
  /** In nanotons. */
  balance: orNothing(amount),
});
export type WalletInfo = Read<typeof walletInfo>;

/** Only an address with a contract can send back what it refuses. Others need a message that isn't bounceable. */
export const isDeployed = ({ wallet, account_state }: WalletInfo): boolean =>
  wallet || account_state === 'active';

/** A message that an address has processed. */
export interface TakenMessage {
  /** The message hash in base64. */
  hash: string;
  /** The number of outgoing messages that it caused. */
  sent: number;
  /** In milliseconds since 1970. */
  at: number;
}

const fees = v.object({
  source_fees: v.object({ in_fwd_fee: figure, storage_fee: figure, gas_fee: figure, fwd_fee: figure }),
});

/** How many messages `getTakenMessages` returns at the most. */
export const NEWEST_MESSAGES = 100;

const transactions = v.array(
  v.object({
    utime: v.fallback(figure, 0),
    in_msg: v.nullish(v.object({ hash: v.nullish(v.string()) })),
    out_msgs: v.nullish(v.array(v.unknown())),
  }),
);

export interface Draft {
  address: string;
  /** All in base64. Code and data are only needed for a wallet that isn't deployed yet. */
  body: string;
  init_code: string;
  init_data: string;
}

/** Its kind, and its value. */
const entry = v.tuple([v.string(), v.union([v.string(), v.looseObject({ bytes: v.string() }), v.unknown()])]);
type Entry = Read<typeof entry>;
const methodResult = v.object({ exit_code: figure, stack: v.nullish(v.array(entry)) });

const bytesIn = (value: unknown): string | undefined =>
  typeof value === 'object' && value && 'bytes' in value ? String(value.bytes) : undefined;

function readAddress(found: Entry | undefined): string | undefined {
  const bytes = bytesIn(found?.[1]);
  const cell = bytes ? fromBag(base64.decode(bytes)).bits : '';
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

  async send<S extends v.GenericSchema>(schema: S, method: string, params: object): Promise<Read<S>> {
    try {
      const answer = await this.fetcher.post('', { jsonrpc: '2.0', method, params, id: 1 });
      const { error, result } = readAnswer(reply, answer, "TON's node");
      if (typeof error === 'string') throw new Error(error);
      if (error) throw Object.assign(new Error(error.message), { code: error.code });
      return readAnswer(schema, result, `TON's ${method}`);
    } catch (error) {
      console.log('QDHttpProvider.send >>> send failed, error=', error);
      throw error;
    }
  }

  /** The signed message in base 64. */
  sendBocReturnHash = (boc: string): Promise<{ hash: string }> =>
    this.send(v.object({ hash: v.string() }), 'sendBocReturnHash', { boc });

  getWalletInfo = (address: string): Promise<WalletInfo> =>
    this.send(walletInfo, 'getWalletInformation', { address });

  /** The wallet's fee in nanotons. Works without a signature. */
  async estimateFee(draft: Draft): Promise<number> {
    const { source_fees } = await this.send(fees, 'estimateFee', {
      ...draft,
      ignore_chksig: true,
    });
    const { in_fwd_fee, storage_fee, gas_fee, fwd_fee } = source_fees;
    return in_fwd_fee + storage_fee + gas_fee + fwd_fee;
  }

  /** The newest ones. */
  async getTakenMessages(address: string): Promise<TakenMessage[]> {
    const found = await this.send(transactions, 'getTransactions', { address, limit: NEWEST_MESSAGES });
    const messages = found.flatMap(({ in_msg, out_msgs, utime }) =>
      in_msg?.hash ? { hash: in_msg.hash, sent: out_msgs?.length ?? 0, at: utime * SECOND } : [],
    );
    // An incomplete response must not look like a payment that was never processed.
    if (found.length && !messages.length) throw new Error('The node names no messages');
    return messages;
  }

  /** Calls a get method; undefined without a contract or such a method. */
  async #read(address: string, method: string, stack: [string, string][] = []): Promise<Entry[]> {
    const question = { address, method, stack };
    const answer = await this.send(methodResult, 'runGetMethod', question);
    return answer.exit_code === 0 ? (answer.stack ?? []) : [];
  }

  /** The owner's token account, from the token's contract. */
  async getTokenAccount(contractAddress: string, owner: string): Promise<string> {
    const slice = base64.encode(toBag(createCell(addressBits(parseAddress(owner)))));
    const [found] = await this.#read(contractAddress, 'get_wallet_address', [['tvm.Slice', slice]]);
    const address = readAddress(found);
    if (!address) throw new Error(`TonHttpProvider.getTokenAccount >>> ${contractAddress} is no token`);
    return address;
  }

  /** Undefined if the decimals aren't on the chain. */
  async getTokenDecimals(contractAddress: string): Promise<number | undefined> {
    const [, , , content] = await this.#read(contractAddress, 'get_jetton_data');
    const bytes = bytesIn(content?.[1]);
    const cell = bytes ? fromBag(base64.decode(bytes)) : undefined;
    if (!cell) throw new Error(`TonHttpProvider.getTokenDecimals >>> ${contractAddress} is no token`);
    return readTokenDecimals(readContent(cell, 'decimals'));
  }

  /** Whether an address is a token's contract or somebody's token account. Neither returns what comes without a message. */
  async belongsToToken(address: string): Promise<boolean> {
    const methods = ['get_jetton_data', 'get_wallet_data'];
    const answers = await Promise.all(methods.map(method => this.#read(address, method)));
    return answers.some(stack => stack.length > 0);
  }

  /** Owner and token of a token account (TEP-74). */
  async getTokenAccountData(account: string): Promise<{ owner?: string; contractAddress?: string }> {
    const [, owner, token] = await this.#read(account, 'get_wallet_data');
    return { owner: readAddress(owner), contractAddress: readAddress(token) };
  }
}

export const getHttpProvider = (): TonHttpProvider => new TonHttpProvider(createNodeFetcher('ton'));
