import { CardType, coin, info, tx } from 'card-sdk';
import type { Transport } from 'card-sdk/transport/transport';
import { handleHex } from 'card-sdk/utils/hex';
import { keccak256 } from 'ethers/crypto';
import { computeAddress, type Transaction } from 'ethers/transaction';
import { numberField, pathField } from '../engine/argument';
import { requireUvoVersion, signOnCard } from '../engine/signOnCard';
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
  toEthSignature,
} from './transaction';
import { encodeTypedData, getEIP712TypedDataRawHex, requireTypedData } from './typedData';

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

/** What a card shows of a transaction: a payment, a payment in tokens, or that a contract is called. */
type Kind = 'transfer' | 'token' | 'contract';

/** One of the two forms of a transaction, with the scripts that read it. */
interface Form<T> {
  build(transaction: T): Transaction;
  scripts: Record<Kind | 'longContract', string>;
}

const legacyForm: Form<LegacyTransaction> = {
  build: buildLegacy,
  scripts: {
    transfer: scripts.TRANSFER,
    token: scripts.ERC20,
    contract: scripts.SmartContract,
    longContract: scripts.SmartContractSegment,
  },
};

const eip1559Form: Form<EIP1559Transaction> = {
  build: buildEIP1559,
  scripts: {
    transfer: scripts.EIP1559Transfer,
    token: scripts.EIP1559ERC20,
    contract: scripts.EIP1559SmartContract,
    longContract: scripts.EIP1559SmartContractSegment,
  },
};

/** The first Uvo firmware that signs the newer form. */
const UVO_EIP1559_VERSION = 311;
const UVO_MESSAGE_VERSION = 81;
const UVO_TYPED_DATA_VERSION = 84;

/** Call data with more digits follows the argument in segments. */
const LONGEST_DATA = 8000;

const unsignedHex = (transaction: Transaction) => transaction.unsignedSerialized.slice(2);

/** Length of the call data, then the transaction without it. */
function withoutData(transaction: Transaction): string {
  const rest = transaction.clone();
  rest.data = '0x';
  return numberField((transaction.data.length - 2) / 2, 4, 'length of the call data') + unsignedHex(rest);
}

interface Choice {
  kind: Kind;
  tokenSignature?: string;
}

/** Fills in what the card is to show of a token that the maker knows. */
function chooseKind(transaction: LegacyTransaction | EIP1559Transaction): Choice {
  const data = handleHex(transaction.data);
  if (!data) return { kind: 'transfer' };
  if (toBigInt(transaction.value) === 0n && isErc20Transfer(`0x${data}`)) {
    const token = findToken(transaction.to);
    if (token) transaction.option = { info: { symbol: token.symbol, decimals: token.unit } };
    if (canShowToken(transaction.option)) return { kind: 'token', tokenSignature: token?.signature };
  }
  return { kind: 'contract' };
}

/** Has a Uvo or Ro card sign for Ethereum. */
export default class ETH extends coin.ECDSACoin {
  constructor() {
    super(COIN_TYPE);
  }

  async getAddress(transport: Transport, appPrivateKey: string, appId: string, addressIndex: number) {
    return computeAddress(`0x${await this.getPublicKey(transport, appPrivateKey, appId, addressIndex)}`);
  }

  getAddressByAccountKey(accountPublicKey: string, chainCode: string, addressIndex: number): string {
    return computeAddress(`0x${this.getAddressPublicKey(accountPublicKey, chainCode, addressIndex)}`);
  }

  /** Resolves, as do all below it, to the signed transaction in hex. */
  async signTransaction(data: SignTransactionData<LegacyTransaction>): Promise<string> {
    const { kind, tokenSignature } = chooseKind(data.transaction);
    return this.#sign(legacyForm, kind, data, tokenSignature);
  }

  async signEIP1559Transaction(data: SignTransactionData<EIP1559Transaction>): Promise<string> {
    const { kind, tokenSignature } = chooseKind(data.transaction);
    return this.#signEIP1559(kind, data, tokenSignature);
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
    kind: Kind,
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
    kind: Kind,
    data: SignTransactionData<T>,
    tokenSignature = '',
  ): Promise<string> {
    const { to, option, data: callData = '' } = data.transaction;
    const transaction = form.build(data.transaction);
    const isLong = kind === 'contract' && callData.length > LONGEST_DATA;
    let content = isLong ? withoutData(transaction) : unsignedHex(transaction);
    if (kind === 'token') content += tokenField(to, option, tokenSignature);
    const argument = (await pathField(COIN_TYPE, data.addressIndex)) + content;

    const publicKey = await this.#readPublicKey(data);
    const signature = await signOnCard(data, {
      script: form.scripts[isLong ? 'longContract' : kind],
      argument,
      longData: isLong ? handleHex(callData) : undefined,
      signatureType: tx.SignatureType.Canonical,
    });
    transaction.signature = toEthSignature(transaction.unsignedHash, signature, publicKey);
    return transaction.serialized;
  }

  /** Resolves to r, s and v in hex: 27 or 28 for v. */
  async signMessage(data: SignMessageData): Promise<string> {
    await requireUvoVersion(data.transport, UVO_MESSAGE_VERSION);
    const publicKey = await this.#readPublicKey(data);
    const content = messageToHex(data.message);
    return this.#signText(
      data,
      scripts.SIGN_MESSAGE,
      content,
      getEIP712MessageRawHex(data.message),
      publicKey,
    );
  }

  /** The same, for data that an application has described (EIP-712). */
  async signTypedData(data: SignTypedDataData): Promise<string> {
    await requireUvoVersion(data.transport, UVO_TYPED_DATA_VERSION);
    const publicKey = await this.#readPublicKey(data);
    const { typedData } = data;
    requireTypedData(typedData, 'signTypedData');
    const { domainSeparator, message } = encodeTypedData(typedData);
    const content = handleHex(domainSeparator) + handleHex(message);
    return this.#signText(
      data,
      scripts.SIGN_TYPED_DATA,
      content,
      getEIP712TypedDataRawHex(typedData),
      publicKey,
    );
  }

  async #signText(
    data: SignTxData,
    script: string,
    content: string,
    signedText: string,
    publicKey: string,
  ): Promise<string> {
    const signature = await signOnCard(data, {
      script,
      argument: (await pathField(COIN_TYPE, data.addressIndex)) + content,
      signatureType: tx.SignatureType.Canonical,
    });
    return toEthSignature(keccak256(signedText), signature, publicKey).serialized;
  }

  #readPublicKey = ({ transport, appPrivateKey, appId, addressIndex }: SignTxData): Promise<string> =>
    this.getPublicKey(transport, appPrivateKey, appId, addressIndex);
}
