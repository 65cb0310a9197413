/*
 * Answers the Solana calls of a page: checks the input, turns it into raw data for the selected
 * address and hands that to the inherited `sign`. The signing operations build this data in
 * `#map`; transactions that are signed but not sent go through `#mapSigned`, which adds their fee.
 * Signing in connects first, because its input is checked against the connected address.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { toHex } from 'coin-packages/solana/keys';
import { feeOfMessage } from '@/chains/solana/readBack';
import { encodeSignInResult } from '@/chains/solana/signInCodec';
import { DataEncoding, type SolanaRawData, SolDataType } from '@/chains/solana/solanaRawData';
import { decodeVersionedTransaction } from '@/chains/solana/solanaSigning';
import { CoinType } from '@/coins/coinType.table';
import { SignFlowType } from '@/features/requests/foreignRequest';
import { CoinUtils } from '@/services/coins/coinUtils';
import { plusBN } from '@/utils/decimal';
import { isOneLine } from '@/utils/foreignText';
import { ProviderBridge } from './providerBridge';

const TEXTS = [
  'domain',
  'statement',
  'uri',
  'version',
  'chainId',
  'nonce',
  'issuedAt',
  'expirationTime',
  'notBefore',
  'requestId',
] as const;

const isLine = (text: unknown): text is string => typeof text === 'string' && isOneLine(text);

/**
 * Checks a page's request to sign in. The signed message has one field per line, so a line break could fake
 * other fields. Another domain could be used to log in to that site.
 */
export function readSignInInput(input: unknown, { origin, address }: { origin: string; address: string }) {
  // Null and undefined count as an empty request, so a page may sign in without giving fields.
  const given = (input ?? {}) as Record<string, unknown>;
  const host = new URL(origin).host;
  const filled = { domain: host, ...given };
  if (filled.domain !== host)
    throw new Error(`The request to sign in is for ${filled.domain}, not for ${host}`);
  if (given.address !== undefined && given.address !== address)
    throw new Error('The requested account has not been authorized.');
  // An absent field is left out, but one that is null, a number or has several lines stops the
  // request. Names outside `TEXTS` are dropped without an error.
  const fields = TEXTS.flatMap(name => {
    const value = filled[name as keyof typeof filled];
    if (value === undefined) return [];
    if (!isLine(value)) throw new Error(`The request to sign in has no readable ${name}`);
    return [[name, value]];
  });
  const { resources } = given;
  if (resources !== undefined && !(Array.isArray(resources) && resources.every(isLine)))
    throw new Error('The request to sign in has no readable resources');
  return { ...Object.fromEntries(fields), ...(resources !== undefined && { resources }) };
}

/**
 * Accepts one or more whole bytes without a prefix: "0aFF" passes, while "", "abc" and "0x0a"
 * throw.
 */
const requireHex = (value: unknown): string => {
  if (typeof value !== 'string' || !/^([\da-f]{2})+$/i.test(value)) throw new Error('Invalid Request');
  return value;
};

/** Data is encoded as hexadecimal, but keys and the signatures of sent transactions as base 58. */
export class SolanaProviderBridge extends ProviderBridge {
  constructor() {
    super(CoinType.SOL, 'SolanaProvider');
  }

  /**
   * The keys are the method names that the page's provider sends, so both sides must be renamed
   * together.
   */
  protected override readonly operations = {
    connect: async (options: { onlyIfTrusted?: boolean } | null | undefined, origin: string) =>
      this.connect(origin, options?.onlyIfTrusted === true),

    disconnect: async (_: unknown, origin: string) => this.disconnect(origin),

    signAndSendTransaction: async (transaction: unknown, origin: string) =>
      this.sign(
        this.#map(SolDataType.sendSmartTransaction, requireHex(transaction)),
        SignFlowType.SignAndSend,
        origin,
      ),

    signTransaction: async (transaction: unknown, origin: string) =>
      this.sign(
        this.#mapSigned(SolDataType.transaction, [requireHex(transaction)]),
        SignFlowType.OnlySign,
        origin,
      ),

    signAllTransactions: async (transactions: unknown, origin: string) => {
      if (!Array.isArray(transactions) || !transactions.length) throw new Error('Invalid Request');
      // One bad entry throws here, before `sign` is called for the list.
      const rawData = this.#mapSigned(SolDataType.transactions, transactions.map(requireHex));
      const signed = await this.sign(rawData, SignFlowType.OnlySign, origin);
      // `sign` resolves to a single string, which for a list holds a JSON array.
      return JSON.parse(signed) as string[];
    },

    signMessage: async (message: unknown, origin: string) =>
      this.sign(this.#map(SolDataType.message, requireHex(message)), SignFlowType.OnlySign, origin),

    /** Also connects the page, if necessary. */
    signIn: async (input: unknown, origin: string) => {
      const address = await this.connect(origin);
      // The same string goes to `sign` and to `encodeSignInResult`, so the message returned to the
      // page is built from the input that was signed.
      const data = JSON.stringify([readSignInInput(input, { origin, address })]);
      const signature = await this.sign(this.#map(SolDataType.in, data), SignFlowType.OnlySign, origin);
      const { signedMessage } = encodeSignInResult(address, signature, data);
      return { address, signature, signedMessage: bytesToHex(signedMessage) };
    },
  };

  /** The page sends the signed transactions itself. Their fees and payers are read from the transactions. */
  #mapSigned(dataType: SolDataType, transactions: string[]): SolanaRawData {
    const rawData = this.#map(
      dataType,
      dataType === SolDataType.transactions ? JSON.stringify(transactions) : (transactions[0] ?? ''),
    );
    // Adds up the fees of those transactions whose first account, the payer, is the selected
    // address. With own fees of 5000 and 7000 and a third transaction paid by another account, the
    // sum is 12000. If others pay for all of them, it stays '0'.
    const amount = transactions
      .map(text => decodeVersionedTransaction(text, DataEncoding.Hex).message)
      .filter(({ accountKeys: [payer] }) => payer === toHex(rawData.fromAddress))
      .map(feeOfMessage)
      .reduce((sum, fee) => plusBN(sum, fee), '0');
    return { ...rawData, fee: { amount, symbol: CoinUtils.getSymbolByCoinType(CoinType.SOL) } };
  }

  /**
   * The page's data is passed on as it is, so the destination and amount aren't read from it and
   * stay '' and '0'.
   */
  #map(dataType: SolDataType, data: string): SolanaRawData {
    const { address, index } = this.requireSelectedAddress();
    return {
      coinType: CoinType.SOL,
      dataType,
      fromAddress: address,
      toAddress: '',
      amount: '0',
      index,
      data,
      dataEncoding: DataEncoding.Hex,
    };
  }
}
