/*
 * Turns payments, staking, contract calls and token transfers into two things made from one
 * request: hex fields for a card's script, and the protobuf body that goes to the chain. The
 * entries of `kinds` hold both recipes for the requests that a card can display. A request in the
 * chain's own JSON is first sorted by its message type, and becomes either one of those kinds or a
 * blind request. Both ways end in #run, which has the card sign and then joins body, fee, key and
 * signature. Fields and body must agree, since the signature has to fit the transaction composed
 * afterwards.
 */
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { coin, type Transport, tx } from 'card-sdk';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { DENOMTYPE_CLASSIC } from 'maker-data/terra/classicDenominations.table';
import { DENOMTYPE } from 'maker-data/terra/denominations.table';
import { scripts } from 'maker-data/terra/scripts.table';
import { isSameText } from '@/utils/texts';
import type { AnyMessage } from '../cosmos/codec';
import {
  addressField,
  type CosmosTransaction,
  composeSigned,
  encodeBody,
  keyField,
  leadingTextField,
  longField,
  messages,
  toCosmosAddress,
  type Whole,
} from '../cosmos/transaction';
import { numberField, textField } from '../engine/argument';
import { type Kind, readAddressKey, signOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';

export { DENOMTYPE, DENOMTYPE_CLASSIC };

/** 330', the index of Terra (SLIP-44). */
export const COIN_TYPE = '8000014a';
/**
 * An ID other than these two counts as a test network: it gets the scripts with "_TEST" and the
 * denominations of the main chain.
 */
export const CHAIN_ID = { MAIN: 'phoenix-1', CLASSIC: 'columbus-5' } as const;

/** A coin of the chain, with the maker's signature over its name. */
export interface Denomination {
  name: string;
  /**
   * The denomination as the chain writes it. Lookups compare this one, and messages and fees carry
   * it.
   */
  unit: string;
  /**
   * Hex for the card only, filled up with zeros on the left to 16 digits.
   */
  protoUnit: string;
  /**
   * Hex, of which denominationBlock skips the first 32 digits and fills the rest up to 144.
   */
  signature: string;
}

interface TokenRow {
  contractAddress: string;
  symbol: string;
  /**
   * The number of decimals, which takes the place of the caller's.
   */
  unit: string;
  signature: string;
}
/** CW20 contracts that cards know by name. There are none yet. */
export const TOKENTYPE: readonly TokenRow[] = [];

/** The fields that all requests share. Amounts are in the smallest unit. */
interface Common {
  /**
   * Signed along with the rest, and also decides which script runs.
   */
  chainId: string;
  fee: { amount: Whole; gas_limit: Whole; denom: Denomination };
  accountNumber: Whole;
  sequence: Whole;
  memo: string;
}
export interface Transfer extends Common {
  fromAddress: string;
  toAddress: string;
  coin: { amount: Whole; denom: Denomination };
}
export interface Staking extends Common {
  delegatorAddress: string;
  validatorAddress: string;
  /**
   * Has no denomination, because staking fills in LUNA's itself.
   */
  coin: { amount: Whole };
}
export type Withdrawal = Omit<Staking, 'coin'>;
export interface ContractCall extends Common {
  senderAddress: string;
  contractAddress: string;
  /**
   * An object, or the same as JSON text when it comes through signMsgExecuteContractTransaction.
   */
  execute_msg: unknown;
  funds?: { amount: Whole; denom: Denomination };
}
interface TransferCall {
  transfer: { amount: string; recipient: string };
}
export interface TokenTransfer extends Common {
  senderAddress: string;
  contractAddress: string;
  execute_msg: TransferCall;
  /**
   * The caller's word for symbol and decimals, used only if TOKENTYPE has no row for the contract.
   */
  option?: { info: { symbol: string; decimals: number | string } };
}

/** A coin's record, followed by the maker's signature over it. */
const denominationBlock = ({ name, protoUnit, signature }: Denomination): string =>
  leadingTextField(name, 8, 'coin') + protoUnit.padStart(16, '0') + signature.slice(32).padStart(144, '0');
/**
 * 96 zero bytes in the place of a denomination block and its amount, for a call that sends no
 * coins.
 */
const NO_FUNDS = '0'.repeat(2 * 96);

/**
 * The flag is 1 when there is no memo and 0 when there is one.
 */
const memoPair = (memo: string): string =>
  numberField(memo ? 0 : 1, 1, 'memo flag') + leadingTextField(memo, 128, 'memo');

const counters = ({ accountNumber, sequence }: Common): string[] => [
  longField(accountNumber, 'account number'),
  longField(sequence, 'sequence'),
];
const feeNumbers = ({ fee }: Common): string[] => [
  longField(fee.amount, 'fee'),
  longField(fee.gas_limit, 'gas'),
];

/** Decimals, symbol and contract of a token. */
export const getSetTokenPayload = (contractAddress: string, symbol: string, decimals: number): string => {
  // Cut before its length is taken, so that length and text agree: "ABCDEFGHI" is sent as length 7
  // and "ABCDEFG".
  const name = symbol.slice(0, 7);
  return [
    numberField(decimals, 1, 'token decimals'),
    numberField(name.length, 1, 'token symbol'),
    textField(name, 7, 'token symbol'),
    bytesToHex(utf8ToBytes(contractAddress)),
  ].join('');
};

/**
 * The UTF-8 bytes of the JSON in hex: {"a":1} becomes 7b2261223a317d.
 */
const json = (value: unknown): string => bytesToHex(utf8ToBytes(JSON.stringify(value)));

/**
 * One kind of request that a card can display. `fields` lists what the script receives, in its
 * order and without the public key, which #sign puts in front. `toMessage` makes the message for
 * the body from the same request. Whoever changes one has to change the other, or the card signs
 * something else than what is sent. `script` is the name without the chain's suffix.
 */
interface TerraKind<T extends Common> {
  script: 'TRANSFER' | 'DELEGATE' | 'UNDELEGATE' | 'WITHDRAW' | 'SMART' | 'CW20';
  fields(request: T): string[];
  toMessage(request: T): AnyMessage;
}

/**
 * Delegating and undelegating differ in nothing but the script and the type of the message.
 */
const staking = (script: 'DELEGATE' | 'UNDELEGATE', make: typeof messages.delegate): TerraKind<Staking> => ({
  script,
  fields: it => [
    addressField(it.delegatorAddress),
    addressField(it.validatorAddress),
    longField(it.coin.amount, 'amount'),
    ...feeNumbers(it),
    ...counters(it),
    // Staked coins are called LUNA on the card, on both chains.
    denominationBlock(DENOMTYPE.LUNA),
    denominationBlock(it.fee.denom),
    memoPair(it.memo),
  ],
  // The unit is LUNA's here too, matching the block above, so that the message names the coin that
  // the card is told.
  toMessage: it => make(it.delegatorAddress, it.validatorAddress, DENOMTYPE.LUNA.unit, it.coin.amount),
});

/**
 * `satisfies` checks each entry but keeps its own request type, from which #sign knows which
 * transaction belongs to it.
 */
const kinds = {
  transfer: {
    script: 'TRANSFER',
    // The block of the coin comes before that of the fee. They are separate because a fee may be
    // paid in another coin than the one sent.
    fields: it => [
      addressField(it.fromAddress),
      addressField(it.toAddress),
      longField(it.coin.amount, 'amount'),
      ...feeNumbers(it),
      ...counters(it),
      denominationBlock(it.coin.denom),
      denominationBlock(it.fee.denom),
      memoPair(it.memo),
    ],
    toMessage: it => messages.send(it.fromAddress, it.toAddress, [it.coin.denom.unit, it.coin.amount]),
  } satisfies TerraKind<Transfer>,
  delegate: staking('DELEGATE', messages.delegate),
  undelegate: staking('UNDELEGATE', messages.undelegate),
  withdraw: {
    script: 'WITHDRAW',
    // The amount of a reward isn't part of the message, so there is no amount here, and the only
    // block is the fee's.
    fields: it => [
      addressField(it.delegatorAddress),
      addressField(it.validatorAddress),
      ...feeNumbers(it),
      ...counters(it),
      denominationBlock(it.fee.denom),
      memoPair(it.memo),
    ],
    toMessage: it => messages.withdraw(it.delegatorAddress, it.validatorAddress),
  } satisfies TerraKind<Withdrawal>,
  execute: {
    script: 'SMART',
    // Unlike in a transfer, the funds' block precedes their amount, and the fee's block precedes
    // its numbers. The call itself, whose length varies, comes last.
    fields: it => [
      addressField(it.senderAddress),
      addressField(it.contractAddress),
      it.funds ? denominationBlock(it.funds.denom) + longField(it.funds.amount, 'funds') : NO_FUNDS,
      denominationBlock(it.fee.denom),
      ...feeNumbers(it),
      ...counters(it),
      memoPair(it.memo),
      json(it.execute_msg),
    ],
    // Without funds, the last argument is undefined. With them, the amount becomes text, as it may
    // have come as a number.
    toMessage: ({ senderAddress, contractAddress, execute_msg, funds }) =>
      messages.execute(
        senderAddress,
        contractAddress,
        execute_msg,
        funds && [{ denom: funds.denom.unit, amount: String(funds.amount) }],
      ),
  } satisfies TerraKind<ContractCall>,
  token: {
    script: 'CW20',
    fields(it) {
      // As TOKENTYPE is empty, no row is found for now: symbol and decimals come from the caller,
      // or are '' and 0, and the signature is 144 zeros.
      const row = TOKENTYPE.find(({ contractAddress }) => isSameText(contractAddress, it.contractAddress));
      const { symbol = '', decimals = 0 } = row ? { ...row, decimals: row.unit } : (it.option?.info ?? {});
      return [
        addressField(it.senderAddress),
        addressField(it.contractAddress),
        addressField(it.execute_msg.transfer.recipient),
        longField(it.execute_msg.transfer.amount, 'amount'),
        denominationBlock(it.fee.denom),
        ...feeNumbers(it),
        ...counters(it),
        memoPair(it.memo),
        getSetTokenPayload(it.contractAddress, symbol, Number(decimals)),
        (row?.signature ?? '').slice(106).padStart(144, '0'),
        json(it.execute_msg),
      ];
    },
    // The same execute_msg that the fields carry as JSON, with no funds.
    toMessage: it => messages.execute(it.senderAddress, it.contractAddress, it.execute_msg),
  } satisfies TerraKind<TokenTransfer>,
};

/** A message as the chain writes it in JSON. */
export interface ChainMessage {
  '@type': string;
  /**
   * Of unknown type, so readers turn fields into text or parse them first.
   */
  [field: string]: unknown;
}
interface ChainCoin {
  denom: string;
  amount: string;
}
export interface ChainRequest {
  chainId: string;
  msgs: ChainMessage[];
  /**
   * The coin comes as a list, of which the first entry is used.
   */
  fee: { amount: ChainCoin[]; gas_limit: Whole };
  memo: string;
  accountNumber: Whole;
  sequence: Whole;
}

type Request<T> = SignTxData & { transaction: T };

/**
 * Lets callers pass a contract's message as an object or as JSON text. Text that isn't JSON comes
 * back unchanged, and so does a value parsed before, so parsing twice does no harm.
 */
export function tryParseJson(value: unknown): unknown {
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
}

/** The coin of a fee, by the name that the maker has signed for it. */
export function getDenomFromFee(
  { amount }: ChainRequest['fee'],
  caller: string,
  chainId: string,
): Denomination {
  const table: Record<string, Denomination> = chainId === CHAIN_ID.CLASSIC ? DENOMTYPE_CLASSIC : DENOMTYPE;
  // Compares the chain's unit, not the table's keys. An empty list has no first coin, matches no
  // row and ends in the error below.
  const found = Object.values(table).find(({ unit }) => unit === amount[0]?.denom);
  // Signing blindly needs a fee coin from the table as well, so there is no way around this error.
  if (!found) throw new Error(`${caller} >>> cards don't know ${amount[0]?.denom}`);
  return found;
}

/**
 * "TRANSFER" becomes "TRANSFER_CLASSIC" for columbus-5, and stays as it is for phoenix-1.
 */
const suffixOf = (chainId: string) =>
  chainId === CHAIN_ID.MAIN ? '' : chainId === CHAIN_ID.CLASSIC ? '_CLASSIC' : '_TEST';
/**
 * The name is put together at run time, hence the cast. A name that isn't in the table gives an
 * empty string.
 */
const scriptOf = (kind: string, chainId: string): string =>
  (scripts as Record<string, string>)[`${kind}${suffixOf(chainId)}`] ?? '';

/**
 * An empty amount or recipient doesn't count, but the text "0" does. The fallback to {} is for
 * null, which tryParseJson returns for the text "null".
 */
const isTransferCall = (call: unknown): call is TransferCall => {
  const { transfer } = (call ?? {}) as Partial<TransferCall>;
  return !!transfer?.amount && !!transfer.recipient;
};

/** Encodes the chain's messages, as far as this package knows them. */
function encodeMessage(msg: ChainMessage): AnyMessage {
  const text = (name: string) => String(msg[name] ?? '');
  // MsgSend has a list of coins, staking a single one. Wrapping and flattening makes a list of
  // either, and an empty one if the field is missing.
  const coins = [msg.amount ?? []].flat() as ChainCoin[];
  const [first] = coins;
  // Only the last part of the type counts: "/cosmos.bank.v1beta1.MsgSend" gives "MsgSend".
  switch (msg['@type'].split('.').pop()) {
    case 'MsgSend':
      return messages.send(
        text('from_address'),
        text('to_address'),
        ...coins.map(({ denom, amount }): [string, string] => [denom, amount]),
      );
    case 'MsgDelegate':
    case 'MsgUndelegate': {
      // The capital D tells them apart: "MsgUndelegate" doesn't end with "MsgDelegate".
      const make = msg['@type'].endsWith('MsgDelegate') ? messages.delegate : messages.undelegate;
      return make(
        text('delegator_address'),
        text('validator_address'),
        first?.denom ?? '',
        first?.amount ?? 0,
      );
    }
    case 'MsgWithdrawDelegatorReward':
      return messages.withdraw(text('delegator_address'), text('validator_address'));
    case 'MsgExecuteContract':
      return messages.execute(
        text('sender'),
        text('contract'),
        tryParseJson(msg.msg),
        (msg.funds ?? []) as ChainCoin[],
      );
    default:
      // Blind signing comes through here too, so it is limited to the types above.
      throw new Error(`Terra >>> nobody here can write ${msg['@type']}`);
  }
}

/** The transaction to be signed, for all kinds of signers. */
const toTransaction = (
  { fee, chainId, accountNumber, sequence }: Common,
  body: Uint8Array,
): CosmosTransaction => ({
  body,
  ...{ chainId, accountNumber, sequence, gas: fee.gas_limit },
  fee: { denom: fee.denom.unit, amount: fee.amount },
});

/**
 * Gives the transaction of a transfer without a card, from the same recipe that
 * signTransferTransaction uses.
 */
export const toTransferTransaction = (transfer: Transfer): CosmosTransaction =>
  toTransaction(transfer, encodeBody([kinds.transfer.toMessage(transfer)], transfer.memo));

/** Has a Uvo or Ro card sign for Terra and Terra Classic. Each method resolves to the signed transaction in base64. */
export default class Terra extends coin.ECDSACoin {
  constructor() {
    super(COIN_TYPE);
  }

  static publicKeyToAddress = (publicKey: string): string => toCosmosAddress(hexToBytes(publicKey), 'terra');

  async getAddress(transport: Transport, appPrivateKey: AppPrivateKey, appId: string, addressIndex: number) {
    return Terra.publicKeyToAddress(await this.getPublicKey(transport, appPrivateKey, appId, addressIndex));
  }

  /**
   * Needs no card: the key of the address is derived from the account's public key and chain code.
   */
  getAddressByAccountKey(accountPublicKey: string, chainCode: string, addressIndex: number): string {
    return Terra.publicKeyToAddress(this.getAddressPublicKey(accountPublicKey, chainCode, addressIndex));
  }

  signTransferTransaction = (data: Request<Transfer>) => this.#sign(data, kinds.transfer);
  signDelegateTransaction = (data: Request<Staking>) => this.#sign(data, kinds.delegate);
  signUndelegateTransaction = (data: Request<Staking>) => this.#sign(data, kinds.undelegate);
  signWithdrawTransaction = (data: Request<Withdrawal>) => this.#sign(data, kinds.withdraw);
  /**
   * Parsed before #sign, because stringifying a text again would put it in quotes, in the card's
   * field and not as the object that the contract expects.
   */
  signMsgExecuteContractTransaction = ({ transaction, ...data }: Request<ContractCall>) =>
    this.#sign(
      { ...data, transaction: { ...transaction, execute_msg: tryParseJson(transaction.execute_msg) } },
      kinds.execute,
    );
  signMsgCW20Transaction = (data: Request<TokenTransfer>) => this.#sign(data, kinds.token);

  /**
   * Signs requests that come as messages of the chain. Those that a card can display are displayed, all others are
   * signed blindly.
   */
  async signTransaction(data: Request<ChainRequest>): Promise<string> {
    const { msgs, fee, chainId, ...rest } = data.transaction;
    const [msg] = msgs;
    // No message at all, or more than one, can't be put into the fields of a single kind.
    if (!msg || msgs.length > 1) return this.signBlindTransaction(data);
    const text = (name: string) => String(msg[name] ?? '');
    // Payments and staking have `amount`, contract calls have `funds`.
    const [first, ...others] = [msg.amount ?? msg.funds ?? []].flat() as ChainCoin[];
    const kind = msg['@type'].split('.').pop() ?? '';
    const denom = getDenomFromFee(fee, `Terra.${kind}`, chainId);
    const common = {
      ...rest,
      chainId,
      fee: { amount: fee.amount[0]?.amount ?? 0, gas_limit: fee.gas_limit, denom },
    };
    // Dresses the coin up as a fee to use the same lookup. A coin that isn't in the table
    // therefore throws, and isn't signed blindly.
    const coinOf = ({ denom: unit, amount }: ChainCoin) => ({
      amount,
      denom: getDenomFromFee({ ...fee, amount: [{ denom: unit, amount }] }, `Terra.${kind}`, chainId),
    });
    // A card can display only one coin. Showing one of several would hide the others, so sign blindly.
    if (others.length) return this.signBlindTransaction(data);
    const parties = {
      delegatorAddress: text('delegator_address'),
      validatorAddress: text('validator_address'),
    };
    switch (kind) {
      case 'MsgSend': {
        // A payment without coins leaves the switch and is signed blindly.
        if (!first) break;
        const transaction = {
          ...common,
          fromAddress: text('from_address'),
          toAddress: text('to_address'),
          coin: coinOf(first),
        };
        return this.signTransferTransaction({ ...data, transaction });
      }
      case 'MsgDelegate':
      case 'MsgUndelegate': {
        const transaction = { ...common, ...parties, coin: { amount: first?.amount ?? 0 } };
        return kind === 'MsgDelegate'
          ? this.signDelegateTransaction({ ...data, transaction })
          : this.signUndelegateTransaction({ ...data, transaction });
      }
      case 'MsgWithdrawDelegatorReward':
        return this.signWithdrawTransaction({ ...data, transaction: { ...common, ...parties } });
      case 'MsgExecuteContract': {
        const call = tryParseJson(msg.msg);
        const contract = { ...common, senderAddress: text('sender'), contractAddress: text('contract') };
        // A token call that also sends coins is more than the card would show of it.
        if (isTransferCall(call) && !first)
          return this.signMsgCW20Transaction({ ...data, transaction: { ...contract, execute_msg: call } });
        // Stays undefined when the call sends nothing. The spread below then adds no `funds`, and
        // the card gets NO_FUNDS.
        const funds = first && coinOf(first);
        return this.signMsgExecuteContractTransaction({
          ...data,
          transaction: { ...contract, execute_msg: call, ...(funds && { funds }) },
        });
      }
    }
    // Reached by payments without coins and by types without a case. For the latter, encodeMessage
    // throws.
    return this.signBlindTransaction(data);
  }

  async signBlindTransaction(data: Request<ChainRequest>): Promise<string> {
    const { msgs, memo, fee, chainId, ...rest } = data.transaction;
    // Encoded before the card is asked for anything, so an unknown type fails early.
    const body = encodeBody(msgs.map(encodeMessage), memo);
    const denom = getDenomFromFee(fee, 'Terra.signBlindTransaction', chainId);
    const feeAmount = fee.amount[0]?.amount ?? 0;
    const common: Common = {
      ...rest,
      chainId,
      memo,
      fee: { amount: feeAmount, gas_limit: fee.gas_limit, denom },
    };
    const kind: Kind<Common> = {
      script: scriptOf('BLIND', chainId),
      // Says nothing of the messages but their length in bytes. The card gets fee and counters as
      // fields, and the body separately as long data.
      fields: (it, publicKey) => [
        keyField(publicKey),
        ...feeNumbers(it),
        ...counters(it),
        denominationBlock(denom),
        numberField(body.length, 4, 'body length'),
      ],
      // The very body that #run puts into the signed transaction.
      longData: () => bytesToHex(body),
    };
    return this.#run(data, common, kind, body);
  }

  /**
   * Makes both halves of a displayed request. The body is encoded at once, while the fields wait
   * for the public key, which signOnCard hands over.
   */
  #sign<T extends Common>(data: Request<T>, { script, fields, toMessage }: TerraKind<T>): Promise<string> {
    const { transaction } = data;
    const kind: Kind<T> = {
      script: scriptOf(script, transaction.chainId),
      fields: (it, publicKey) => [keyField(publicKey), ...fields(it)],
    };
    return this.#run(data, transaction, kind, encodeBody([toMessage(transaction)], transaction.memo));
  }

  /**
   * The end of every way to sign. `content` supplies chain, counters and fee to the card's fields
   * and to the final transaction alike, so `body` has to be made from that same request.
   */
  async #run<T extends Common>(
    request: SignTxData,
    content: T,
    kind: Kind<T>,
    body: Uint8Array,
  ): Promise<string> {
    const { signature, publicKey } = await signOnCard(request, {
      kind,
      content,
      readKey: () => readAddressKey(this, request),
      signatureType: tx.SignatureType.Canonical,
    });
    // Uses the key that came back with the signature, so that the two belong together.
    return composeSigned(toTransaction(content, body), publicKey, signature);
  }
}
