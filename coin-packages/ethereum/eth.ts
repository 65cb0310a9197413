import { CardType, coin, info, tx } from 'card-sdk';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import type { Transport } from 'card-sdk/transport/transport';
import { handleHex } from 'card-sdk/utils/hex';
import { keccak256, type Signature } from 'ethers/crypto';
import { computeAddress, type Transaction } from 'ethers/transaction';
import { bytesField, numberField } from '../engine/argument';
import { toRecoverable } from '../engine/recoverable';
import { type Kind, readAddressKey, signOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import { isErc20Transfer } from './erc20';
import { getEIP712MessageRawHex, messageToHex } from './message';
import { scripts } from './scripts.table';
import { canShowToken, findToken, tokenField } from './token';
import {
  buildEIP1559,
  buildLegacy,
  type EIP1559Transaction,
  type LegacyTransaction,
  toBigInt,
} from './transaction';
import { encodeTypedData, getEIP712TypedDataRawHex, requireTypedData, type TypedData } from './typedData';

/** 60', the index of Ethereum (SLIP-44). */
export const COIN_TYPE = '8000003c';

export interface SignTransactionData<T extends LegacyTransaction | EIP1559Transaction> extends SignTxData {
  transaction: T;
}

export interface SignMessageData extends SignTxData {
  message: string;
}

export interface SignTypedDataData extends SignTxData {
  typedData: unknown;
}

/** One form of a transaction, completed and ready to be signed. */
interface Unsigned {
  transaction: Transaction;
  /** What the card is to show of a token, and the maker's word for it. */
  token: string;
}

const unsignedHex = (transaction: Transaction) => transaction.unsignedSerialized.slice(2);

/** What a card shows of a transaction: a payment, a payment in tokens, or that a contract is called. */
const kindsOf = (scripts: Record<'transfer' | 'token' | 'contract' | 'longContract', string>) =>
  ({
    transfer: { script: scripts.transfer, fields: ({ transaction }) => [unsignedHex(transaction)] },
    token: {
      script: scripts.token,
      fields: ({ transaction, token }) => [unsignedHex(transaction), token],
    },
    contract: { script: scripts.contract, fields: ({ transaction }) => [unsignedHex(transaction)] },
    longContract: {
      script: scripts.longContract,
      fields({ transaction: { data }, transaction }) {
        const rest = transaction.clone();
        rest.data = '0x';
        return [numberField((data.length - 2) / 2, 4, 'length of the call data'), unsignedHex(rest)];
      },
      longData: ({ transaction }) => transaction.data.slice(2),
    },
  }) satisfies Record<string, Kind<Unsigned>>;

type KindName = 'transfer' | 'token' | 'contract';

/** One of the two forms of a transaction, with the scripts that read it. */
interface Form<T> {
  build(transaction: T): Transaction;
  kinds: ReturnType<typeof kindsOf>;
}

const legacyForm: Form<LegacyTransaction> = {
  build: buildLegacy,
  kinds: kindsOf({
    transfer: scripts.TRANSFER,
    token: scripts.ERC20,
    contract: scripts.SmartContract,
    longContract: scripts.SmartContractSegment,
  }),
};

const eip1559Form: Form<EIP1559Transaction> = {
  build: buildEIP1559,
  kinds: kindsOf({
    transfer: scripts.EIP1559Transfer,
    token: scripts.EIP1559ERC20,
    contract: scripts.EIP1559SmartContract,
    longContract: scripts.EIP1559SmartContractSegment,
  }),
};

/** The first Uvo firmware that signs the newer form. */
const UVO_EIP1559_VERSION = 311;

const message: Kind<string> = {
  script: scripts.SIGN_MESSAGE,
  fields: text => [messageToHex(text)],
  uvoVersion: 81,
};

const typedData: Kind<TypedData> = {
  script: scripts.SIGN_TYPED_DATA,
  fields(data) {
    const encoded = encodeTypedData(data);
    return [bytesField(encoded.domainSeparator, 32, 'domain separator'), handleHex(encoded.message)];
  },
  uvoVersion: 84,
};

/** Call data with more digits follows the argument in segments. */
const LONGEST_DATA = 8000;

interface Choice<T> {
  kind: KindName;
  /** With what the card is to show of a token that the maker knows. */
  transaction: T;
  tokenSignature?: string | undefined;
}

function choose<T extends LegacyTransaction | EIP1559Transaction>(transaction: T): Choice<T> {
  const data = handleHex(transaction.data);
  if (!data) return { kind: 'transfer', transaction };
  if (toBigInt(transaction.value) === 0n && isErc20Transfer(`0x${data}`)) {
    const token = findToken(transaction.to);
    const option = token ? { info: { symbol: token.symbol, decimals: token.unit } } : transaction.option;
    if (canShowToken(option)) {
      return { kind: 'token', transaction: { ...transaction, option }, tokenSignature: token?.signature };
    }
  }
  return { kind: 'contract', transaction };
}

/** Has a Uvo or Ro card sign for Ethereum. */
export default class ETH extends coin.ECDSACoin {
  constructor() {
    super(COIN_TYPE);
  }

  async getAddress(transport: Transport, appPrivateKey: AppPrivateKey, appId: string, addressIndex: number) {
    return computeAddress(`0x${await this.getPublicKey(transport, appPrivateKey, appId, addressIndex)}`);
  }

  getAddressByAccountKey(accountPublicKey: string, chainCode: string, addressIndex: number): string {
    return computeAddress(`0x${this.getAddressPublicKey(accountPublicKey, chainCode, addressIndex)}`);
  }

  /** Resolves, as do all below it, to the signed transaction in hex. */
  async signTransaction(data: SignTransactionData<LegacyTransaction>): Promise<string> {
    const { kind, transaction, tokenSignature } = choose(data.transaction);
    return this.#sign(legacyForm, kind, { ...data, transaction }, tokenSignature);
  }

  async signEIP1559Transaction(data: SignTransactionData<EIP1559Transaction>): Promise<string> {
    const { kind, transaction, tokenSignature } = choose(data.transaction);
    return this.#signEIP1559(kind, { ...data, transaction }, tokenSignature);
  }

  signTransferTransaction = (data: SignTransactionData<LegacyTransaction>) =>
    this.#sign(legacyForm, 'transfer', data);
  signERC20Transaction = (data: SignTransactionData<LegacyTransaction>, tokenSignature?: string) =>
    this.#sign(legacyForm, 'token', data, tokenSignature);
  signSmartContractTransaction = (data: SignTransactionData<LegacyTransaction>) =>
    this.#sign(legacyForm, 'contract', data);

  signEIP1559Transfer = (data: SignTransactionData<EIP1559Transaction>) =>
    this.#signEIP1559('transfer', data);
  signEIP1559ERC20 = (data: SignTransactionData<EIP1559Transaction>, tokenSignature?: string) =>
    this.#signEIP1559('token', data, tokenSignature);
  signEIP1559Smart = (data: SignTransactionData<EIP1559Transaction>) => this.#signEIP1559('contract', data);

  /** Older Uvo firmware gets the older form, which pays the same at most. */
  async #signEIP1559(
    kind: KindName,
    data: SignTransactionData<EIP1559Transaction>,
    tokenSignature?: string,
  ): Promise<string> {
    const version = await info.getSEVersion(data.transport);
    if (data.transport.cardType !== CardType.Uvo || version >= UVO_EIP1559_VERSION) {
      return this.#sign(eip1559Form, kind, data, tokenSignature);
    }
    const transaction = { gasPrice: data.transaction.gasFeeCap, ...data.transaction };
    return this.#sign(legacyForm, kind, { ...data, transaction }, tokenSignature);
  }

  async #sign<T extends LegacyTransaction | EIP1559Transaction>(
    form: Form<T>,
    kind: KindName,
    data: SignTransactionData<T>,
    tokenSignature = '',
  ): Promise<string> {
    const { to, option, data: callData = '' } = data.transaction;
    const transaction = form.build(data.transaction);
    const token = kind === 'token' ? tokenField(to, option, tokenSignature) : '';
    const isLong = kind === 'contract' && callData.length > LONGEST_DATA;
    const signature = await this.#signDigest(data, transaction.unsignedHash, {
      kind: form.kinds[isLong ? 'longContract' : kind],
      content: { transaction, token },
    });
    transaction.signature = signature;
    return transaction.serialized;
  }

  /** Resolves to r, s and v in hex: 27 or 28 for v. */
  async signMessage(data: SignMessageData): Promise<string> {
    const digest = keccak256(getEIP712MessageRawHex(data.message));
    const signature = await this.#signDigest(data, digest, { kind: message, content: data.message });
    return signature.serialized;
  }

  /** The same, for data that an application has described (EIP-712). */
  async signTypedData(data: SignTypedDataData): Promise<string> {
    const content = data.typedData;
    requireTypedData(content, 'signTypedData');
    const digest = keccak256(getEIP712TypedDataRawHex(content));
    return (await this.#signDigest(data, digest, { kind: typedData, content })).serialized;
  }

  /** The card's signature, once it is certain that it belongs to this digest and key. */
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
