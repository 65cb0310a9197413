/**
 * Shared by all packages of the Ethereum family: completes the transaction, chooses its kind, and adds the card's signature.
 * Each package defines the argument format of its scripts.
 */
import { coin, type Transport, tx } from 'card-sdk';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { handleHex } from 'card-sdk/utils/hex';
import { keccak256, type Signature } from 'ethers/crypto';
import { computeAddress, type Transaction } from 'ethers/transaction';
import { numberField } from '../engine/argument';
import { toRecoverable } from '../engine/recoverable';
import { type Kind, readAddressKey, signOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import { isErc20Transfer } from './erc20';
import { getEIP712MessageRawHex } from './message';
import { canShowToken, type ListedToken, tokenField } from './token';
import { type EIP1559Transaction, type LegacyTransaction, toBigInt } from './transaction';
import { getEIP712TypedDataRawHex, requireTypedData, type TypedData } from './typedData';

export interface SignTransactionData<T extends LegacyTransaction | EIP1559Transaction> extends SignTxData {
  transaction: T;
}

export interface SignMessageData extends SignTxData {
  message: string;
}

export interface SignTypedDataData extends SignTxData {
  typedData: unknown;
}

/** A complete transaction, ready for signing. */
export interface Unsigned {
  transaction: Transaction;
  /** Token data for the card's screen, with the maker's signature. */
  token: string;
}

export const unsignedHex = (transaction: Transaction): string => transaction.unsignedSerialized.slice(2);

/** Without the call data, which are sent separately. */
export function unsignedWithoutData(transaction: Transaction): string {
  const rest = transaction.clone();
  rest.data = '0x';
  return unsignedHex(rest);
}

export const lengthOfData = ({ data }: Transaction): string =>
  numberField((data.length - 2) / 2, 4, 'length of the call data');

/** What the card displays: a payment, a token payment, or a contract call. */
export type KindName = 'transfer' | 'token' | 'contract';

/** A transaction type (legacy or EIP-1559) with its scripts. */
export interface Form<T> {
  build(transaction: T): Transaction;
  kinds: Readonly<Record<KindName | 'longContract', Kind<Unsigned>>>;
  /** A contract call that the card can display in more detail. */
  findKnownCall?(transaction: Transaction): Kind<Unsigned> | undefined;
}

export interface Dialect {
  findToken(contract?: string): ListedToken | undefined;
  legacy: Form<LegacyTransaction>;
  message: Kind<string>;
  typedData: Kind<TypedData>;
}

/** In hex digits. Longer call data are sent in segments. */
const LONGEST_DATA = 8000;

interface Choice<T> {
  kind: KindName;
  /** Includes token data for known tokens. */
  transaction: T;
  tokenSignature?: string | undefined;
}

/** For chains with legacy transactions only. */
export class LegacyEvmCoin extends coin.ECDSACoin {
  constructor(
    coinType: string,
    private readonly dialect: Dialect,
  ) {
    super(coinType);
  }

  async getAddress(transport: Transport, appPrivateKey: AppPrivateKey, appId: string, addressIndex: number) {
    return computeAddress(`0x${await this.getPublicKey(transport, appPrivateKey, appId, addressIndex)}`);
  }

  getAddressByAccountKey(accountPublicKey: string, chainCode: string, addressIndex: number): string {
    return computeAddress(`0x${this.getAddressPublicKey(accountPublicKey, chainCode, addressIndex)}`);
  }

  /** Like the methods below, resolves to the signed transaction in hex. */
  async signTransaction(data: SignTransactionData<LegacyTransaction>): Promise<string> {
    const { kind, transaction, tokenSignature } = this.choose(data.transaction);
    return this.sign(this.dialect.legacy, kind, { ...data, transaction }, tokenSignature);
  }

  signTransferTransaction = (data: SignTransactionData<LegacyTransaction>) =>
    this.sign(this.dialect.legacy, 'transfer', data);
  signERC20Transaction = (data: SignTransactionData<LegacyTransaction>, tokenSignature?: string) =>
    this.sign(this.dialect.legacy, 'token', data, tokenSignature);
  signSmartContractTransaction = (data: SignTransactionData<LegacyTransaction>) =>
    this.sign(this.dialect.legacy, 'contract', data);

  protected choose<T extends LegacyTransaction | EIP1559Transaction>(transaction: T): Choice<T> {
    const data = handleHex(transaction.data);
    if (!data) return { kind: 'transfer', transaction };
    if (toBigInt(transaction.value) === 0n && isErc20Transfer(`0x${data}`)) {
      const token = this.dialect.findToken(transaction.to);
      const option = token ? { info: { symbol: token.symbol, decimals: token.unit } } : transaction.option;
      if (canShowToken(option)) {
        return { kind: 'token', transaction: { ...transaction, option }, tokenSignature: token?.signature };
      }
    }
    return { kind: 'contract', transaction };
  }

  protected async sign<T extends LegacyTransaction | EIP1559Transaction>(
    form: Form<T>,
    kind: KindName,
    data: SignTransactionData<T>,
    tokenSignature = '',
  ): Promise<string> {
    const { to, option, data: callData = '' } = data.transaction;
    const transaction = form.build(data.transaction);
    const token = kind === 'token' ? tokenField(to, option, tokenSignature) : '';
    const isLong = kind === 'contract' && callData.length > LONGEST_DATA;
    const knownCall = kind === 'contract' ? form.findKnownCall?.(transaction) : undefined;
    const signature = await this.#signDigest(data, transaction.unsignedHash, {
      kind: knownCall ?? form.kinds[isLong ? 'longContract' : kind],
      content: { transaction, token },
    });
    transaction.signature = signature;
    return transaction.serialized;
  }

  /** Resolves to r, s and v in hex: 27 or 28 for v. */
  async signMessage(data: SignMessageData): Promise<string> {
    const digest = keccak256(getEIP712MessageRawHex(data.message));
    const what = { kind: this.dialect.message, content: data.message };
    return (await this.#signDigest(data, digest, what)).serialized;
  }

  /** The same for typed data (EIP-712). */
  async signTypedData(data: SignTypedDataData): Promise<string> {
    const content = data.typedData;
    requireTypedData(content, 'signTypedData');
    const digest = keccak256(getEIP712TypedDataRawHex(content));
    return (await this.#signDigest(data, digest, { kind: this.dialect.typedData, content })).serialized;
  }

  /** Also verifies that the card's signature belongs to this digest and key. */
  async #signDigest<T>(
    data: SignTxData,
    digest: string,
    what: { kind: Kind<T>; content: T },
  ): Promise<Signature> {
    const { signature, publicKey } = await signOnCard(data, {
      ...what,
      readKey: () => readAddressKey(this, data),
      signatureType: tx.SignatureType.Canonical,
    });
    return toRecoverable(digest, signature, publicKey);
  }
}

/** For chains with legacy and EIP-1559 transactions. */
export class EvmCoin extends LegacyEvmCoin {
  constructor(
    coinType: string,
    dialect: Dialect,
    private readonly eip1559: Form<EIP1559Transaction>,
  ) {
    super(coinType, dialect);
  }

  async signEIP1559Transaction(data: SignTransactionData<EIP1559Transaction>): Promise<string> {
    const { kind, transaction, tokenSignature } = this.choose(data.transaction);
    return this.signEIP1559(kind, { ...data, transaction }, tokenSignature);
  }

  signEIP1559TransferTransaction = (data: SignTransactionData<EIP1559Transaction>) =>
    this.signEIP1559('transfer', data);
  signEIP1559ERC20Transaction = (data: SignTransactionData<EIP1559Transaction>, tokenSignature?: string) =>
    this.signEIP1559('token', data, tokenSignature);
  signEIP1559SmartContractTransaction = (data: SignTransactionData<EIP1559Transaction>) =>
    this.signEIP1559('contract', data);

  protected signEIP1559(
    kind: KindName,
    data: SignTransactionData<EIP1559Transaction>,
    tokenSignature?: string,
  ): Promise<string> {
    return this.sign(this.eip1559, kind, data, tokenSignature);
  }
}
