/** Signing with cards for the chains of the Cosmos family that need nothing special. */
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { coin, type Transport, tx } from 'card-sdk';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { SDKError } from 'card-sdk/error';
import { isAscii } from '../engine/argument';
import { type Kind, readAddressKey, signOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import type { AnyMessage } from './codec';
import {
  addressField,
  type CosmosTransaction,
  composeSigned,
  encodeBody,
  keyField,
  longField,
  messages,
  toCosmosAddress,
  type Whole,
} from './transaction';

/**
 * The values are also the keys under which a chain's `scripts` and the kinds made from them are
 * looked up.
 */
export enum TX_TYPE {
  SEND = 'SEND',
  DELEGATE = 'DELEGATE',
  UNDELEGATE = 'UNDELEGATE',
  WITHDRAW = 'WITHDRAW',
}

/** Amounts are in the smallest unit. */
export interface CosmosRequest {
  /**
   * `signTransaction` accepts only the ID of the chain that the object was made for.
   */
  chainId: string;
  /**
   * SEND reads this address and the next one, the other three kinds read the delegator and the
   * validator. A missing address counts as empty text.
   */
  fromAddress?: string;
  toAddress?: string;
  delegatorAddress?: string;
  validatorAddress?: string;
  /**
   * Counts as 0 if missing. WITHDRAW has no use for it.
   */
  amount?: Whole;
  feeAmount: Whole;
  gas: Whole;
  accountNumber: Whole;
  sequence: Whole;
  memo: string;
}

/**
 * One request is encoded twice: `fields` for the card, `toMessage` for the transaction that is
 * sent. The signature fits only if both say the same, so change them together.
 */
interface CosmosKind extends Kind<CosmosRequest> {
  toMessage(request: CosmosRequest): AnyMessage;
}

/** Order of the fields: key, two addresses, the amount (if any), the numbers that all kinds have, memo. */
const kind = (
  script: string,
  addressesOf: (request: CosmosRequest) => [string | undefined, string | undefined],
  movesAmount: boolean,
  toMessage: (first: string, second: string, amount: Whole) => AnyMessage,
): CosmosKind => ({
  script,
  // All fields but the memo have a fixed length, so the memo must stay last. With an amount it
  // starts after 33 + 2 × 64 + 5 × 8 = 201 bytes, for WITHDRAW after 193, not counting the path in
  // front.
  fields(request, publicKey) {
    const { amount = 0, feeAmount, gas, accountNumber, sequence, memo } = request;
    // Line breaks and tabs are refused too. An empty memo passes and adds nothing to the argument.
    if (!isAscii(memo)) throw new RangeError('memo: cards take ASCII only');
    return [
      keyField(publicKey),
      ...addressesOf(request).map((address = '') => addressField(address)),
      ...(movesAmount ? [longField(amount, 'amount')] : []),
      longField(feeAmount, 'fee'),
      longField(gas, 'gas'),
      longField(accountNumber, 'account number'),
      longField(sequence, 'sequence'),
      bytesToHex(utf8ToBytes(memo)),
    ];
  },
  // Uses the same defaults as `fields`, empty text and 0, so that both encodings agree on what is
  // missing.
  toMessage(request) {
    const [first = '', second = ''] = addressesOf(request);
    return toMessage(first, second, request.amount ?? 0);
  },
});

/**
 * The order counts here and in `delegator`: it is the order of the card's address fields and of
 * the message builders' parameters.
 */
const sender = (request: CosmosRequest): [string?, string?] => [request.fromAddress, request.toAddress];
const delegator = (request: CosmosRequest): [string?, string?] => [
  request.delegatorAddress,
  request.validatorAddress,
];

export interface CosmosChain {
  /**
   * In hex with the hardened bit, such as 8000018a for 394'.
   */
  coinType: string;
  chainId: string;
  prefix: string;
  /**
   * The unit of both the moved amount and the fee.
   */
  denom: string;
  /** By kind; a chain may have fewer. */
  scripts: Partial<Record<TX_TYPE, string>>;
}

/**
 * A kind without a script stays undefined, which `#kindOf` turns into an error. `withdraw` is
 * passed as it is: it takes two addresses and ignores the amount that comes third.
 */
function kindsOf({ scripts, denom }: CosmosChain): Partial<Record<TX_TYPE, CosmosKind>> {
  const { SEND, DELEGATE, UNDELEGATE, WITHDRAW } = scripts;
  const { send, delegate, undelegate, withdraw } = messages;
  return {
    SEND: SEND
      ? kind(SEND, sender as never, true, (from, to, amount) => send(from, to, [denom, amount]))
      : undefined,
    DELEGATE: DELEGATE
      ? kind(DELEGATE, delegator as never, true, (from, to, amount) => delegate(from, to, denom, amount))
      : undefined,
    UNDELEGATE: UNDELEGATE
      ? kind(UNDELEGATE, delegator as never, true, (from, to, amount) => undelegate(from, to, denom, amount))
      : undefined,
    WITHDRAW: WITHDRAW ? kind(WITHDRAW, delegator as never, false, withdraw) : undefined,
  };
}

/** Has a Uvo or Ro card sign. The result is the signed transaction in base64. */
export class CosmosCoin extends coin.ECDSACoin {
  readonly #kinds: Partial<Record<TX_TYPE, CosmosKind>>;

  constructor(private readonly chain: CosmosChain) {
    super(chain.coinType);
    this.#kinds = kindsOf(chain);
  }

  /**
   * The key must be compressed, as its bytes are hashed just as they come. The other form of the
   * same key would give another address.
   */
  publicKeyToAddress = (publicKey: string): string =>
    toCosmosAddress(hexToBytes(publicKey), this.chain.prefix);

  async getAddress(transport: Transport, appPrivateKey: AppPrivateKey, appId: string, addressIndex: number) {
    return this.publicKeyToAddress(await this.getPublicKey(transport, appPrivateKey, appId, addressIndex));
  }

  /**
   * Needs no card: the address key is derived from the account's public key and chain code.
   */
  getAddressByAccountKey(accountPublicKey: string, chainCode: string, addressIndex: number): string {
    return this.publicKeyToAddress(this.getAddressPublicKey(accountPublicKey, chainCode, addressIndex));
  }

  #kindOf(txType: TX_TYPE): CosmosKind {
    const found = this.#kinds[txType];
    if (!found) throw new SDKError('signCosmosTransaction', 'not support input tx type');
    return found;
  }

  /** What is signed, by whoever has the key. */
  toTransaction = (request: CosmosRequest, txType: TX_TYPE): CosmosTransaction => ({
    ...request,
    body: encodeBody([this.#kindOf(txType).toMessage(request)], request.memo),
    fee: { denom: this.chain.denom, amount: request.feeAmount },
  });

  async signTransaction(data: SignTxData & { transaction: CosmosRequest; txType: TX_TYPE }): Promise<string> {
    const { chainId } = data.transaction;
    // Checked before the first command, so a request for another chain never reaches the card.
    if (chainId !== this.chain.chainId)
      throw new SDKError('signTransaction', `not support input chainId: ${chainId}`);
    return this.signCosmosTransaction(data);
  }

  async signCosmosTransaction(
    data: SignTxData & { transaction: CosmosRequest; txType: TX_TYPE },
  ): Promise<string> {
    const { transaction: request, txType } = data;
    // Read before anything is built, because the public key is needed again for the signed
    // transaction. An unsupported kind then fails in `toTransaction`, before the script is sent.
    const key = await readAddressKey(this, data);
    const transaction = this.toTransaction(request, txType);
    const { signature } = await signOnCard(data, {
      kind: this.#kindOf(txType),
      content: request,
      // Hands over the key from above instead of asking the card twice. `signOnCard` still passes
      // it to `requireKey`.
      readKey: async () => key,
      signatureType: tx.SignatureType.Canonical,
    });
    return composeSigned(transaction, key.publicKey, signature);
  }
}
