/*
 * Derives addresses of the XRP Ledger and has a card sign payments, trust lines, token transfers
 * and plain messages. Each transaction takes two forms: the argument that a kind's fields build
 * for the card, and the ledger's binary format that serialize writes. The signature comes from the
 * first and is put into the second, so both must be made from the same content and agree in every
 * value. The public methods pick the kind and cut token values. They share one private method,
 * which reads the key, completes the content, gets the signature and serializes.
 */
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { coin, type Transport, tx } from 'card-sdk';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { scripts } from 'maker-data/ripple/scripts.table';
import { isSameText } from '@/utils/texts';
import { numberField, textField } from '../engine/argument';
import { type Kind, readAddressKey, signOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import { SYMBOL_BYTES, toCardSymbol } from '../engine/token';
import { getAccount, toRippleAddress } from './address';
import { cutIouValue, encodeIouAmount } from './iouAmount';
import { rlpItem, rlpList } from './rlp';
import {
  type IouPayment,
  type Memo,
  type Payment,
  serialize,
  type TrustSet,
  type XrplToken,
} from './transaction';

/** 144', the index of the XRP Ledger (SLIP-44). */
export const COIN_TYPE = '80000090';

/** Tokens with signing scripts of their own, whose arguments need no token data. */
export const TOKENTYPE = [
  {
    symbol: 'RLUSD',
    contractAddress: '524C555344000000000000000000000000000000.rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De',
  },
];

/**
 * Symbol, code and issuer must all match, because the scripts for known tokens get none of them in
 * their argument. The same code from another issuer is another token, and takes the general
 * script.
 */
const isKnown = ({ code, name, issuer }: XrplToken): boolean =>
  TOKENTYPE.some(({ symbol, contractAddress }) => {
    const [knownCode = '', knownIssuer] = contractAddress.split('.');
    return isSameText(knownCode, code) && symbol === name && knownIssuer === issuer;
  });

/** In hex, padded to the given number of bytes. */
export function toHexValue(value: string | number | bigint, bytes?: number): string {
  // Strings are read as hex, numbers and bigints by value: '12' stays 12, but 12n becomes 0c.
  // Decimal strings such as amounts and fees therefore have to go through BigInt first.
  const digits = typeof value === 'string' ? value.trim().replace(/^0x/i, '') : value.toString(16);
  if (digits.startsWith('-')) throw new Error(`Negative value is not supported: ${value}`);
  const whole = digits.padStart(digits.length + (digits.length % 2), '0');
  if (bytes === undefined) return whole;
  if (whole.length > bytes * 2) throw new Error(`Value exceeds ${bytes} bytes: ${value}`);
  return whole.padStart(bytes * 2, '0');
}

/** An undefined value becomes an empty item, so that the others keep their places. */
const item = (value: string | number | bigint | undefined, bytes: number): string =>
  rlpItem(value === undefined ? '' : toHexValue(value, bytes));

/**
 * An item of 20 bytes, so its prefix is 94 (0x80 + 20).
 */
const account = (address: string) => item(getAccount(address), 20);

/**
 * Without a memo the list is empty (c0), but it still takes its place. With one, it has three
 * items in fixed order, and a missing part becomes an empty item (80).
 */
function memoList(memos: Memo[] = []): string {
  if (memos.length > 1) throw new Error('Only one memo is supported at this time.');
  const [{ Memo: memo } = { Memo: undefined }] = memos;
  return rlpList(
    memo ? [memo.MemoType, memo.MemoData, memo.MemoFormat].map((hex = '') => rlpItem(hex.toLowerCase())) : [],
  );
}

/** 48 bytes: length and text of the symbol, currency code, issuer. */
function tokenInfo({ name, code, issuer }: XrplToken): string {
  // Signed transactions carry code and issuer but not the name, so shortening it here changes what
  // the card is told and not what the ledger reads.
  const shown = toCardSymbol(name);
  return rlpItem(
    toHexValue(shown.length, 1) +
      textField(shown, SYMBOL_BYTES, 'token symbol') +
      code.toLowerCase() +
      getAccount(issuer),
  );
}

/** The first Uvo firmware with scripts for memos, trust lines and tokens. */
const SINCE = 345;

/** The older card reads fields of fixed widths, and every payment has a tag and flags there. */
const legacyPayment: Kind<Payment> = {
  script: scripts.PAYMENT_LEGACY,
  // The order and widths are the format, as nothing separates the fields: 20 + 33 + 20 + 8 + 8 + 4
  // × 4 = 105 bytes.
  fields: ({
    Account,
    SigningPubKey,
    Destination,
    Amount,
    Fee,
    Sequence,
    LastLedgerSequence,
    DestinationTag = 0,
    Flags = 0,
  }) => [
    getAccount(Account),
    toHexValue(SigningPubKey, 33),
    getAccount(Destination),
    numberField(BigInt(Amount), 8, 'amount'),
    numberField(BigInt(Fee), 8, 'fee'),
    ...[Sequence, LastLedgerSequence, DestinationTag, Flags].map(value => numberField(value, 4, 'number')),
  ],
};

const payment: Kind<Payment> = {
  script: scripts.PAYMENT,
  uvoVersion: SINCE,
  // Items are found by their place in the list, so a missing tag is sent as 80 and not left out.
  // Numbers keep their leading zeros: a fee of '12' becomes 87 0000000000000c. Amounts and fees of
  // 2^56 drops or more throw, as they exceed 7 bytes.
  fields: ({ Memos, ...it }) => [
    rlpList([
      item(it.Flags, 4),
      item(it.Sequence, 4),
      item(it.DestinationTag, 4),
      item(it.LastLedgerSequence, 4),
      item(BigInt(it.Amount), 7),
      item(BigInt(it.Fee), 7),
      item(it.SigningPubKey, 33),
      account(it.Account),
      account(it.Destination),
      memoList(Memos),
    ]),
  ],
};

const trustSet = (script: string, namesToken: boolean): Kind<TrustSet> => ({
  script,
  uvoVersion: SINCE,
  // The empty third item stands where payments have their destination tag. The limit goes to the
  // card as the ledger stores it, in 8 bytes: '1' is D4838D7EA4C68000.
  fields: it => [
    rlpList([
      item(it.Flags, 4),
      item(it.Sequence, 4),
      item(undefined, 4),
      item(it.LastLedgerSequence, 4),
      item(encodeIouAmount(it.Token.value).encoded, 8),
      item(BigInt(it.Fee), 7),
      item(it.SigningPubKey, 33),
      account(it.Account),
      ...(namesToken ? [tokenInfo(it.Token)] : []),
    ]),
  ],
});

const iouTransfer = (script: string, namesToken: boolean): Kind<IouPayment> => ({
  script,
  uvoVersion: SINCE,
  // The card gets mantissa and exponent apart, the latter with its sign turned: '1.5' is
  // 1500000000000000 and 15. Values from 10^16 on have an exponent above 0, which turns negative
  // here and makes toHexValue throw, as does a negative mantissa.
  fields({ Memos, Token, ...it }) {
    const { mantissa, exponent } = encodeIouAmount(Token.value);
    return [
      rlpList([
        item(it.Flags, 4),
        item(it.Sequence, 4),
        item(it.DestinationTag, 4),
        item(it.LastLedgerSequence, 4),
        item(mantissa, 8),
        item(-exponent, 1),
        item(BigInt(it.Fee), 7),
        item(it.SigningPubKey, 33),
        account(it.Account),
        account(it.Destination),
        memoList(Memos),
        ...(namesToken ? [tokenInfo(Token)] : []),
      ]),
    ];
  },
});

const message: Kind<string> = {
  script: scripts.MESSAGE,
  fields: text => [bytesToHex(utf8ToBytes(text))],
};

const kinds = {
  legacyPayment,
  payment,
  trustSet: trustSet(scripts.TRUST_SET, true),
  trustSetOfKnown: trustSet(scripts.TRUST_SET_RLUSD, false),
  iouTransfer: iouTransfer(scripts.IOU_TRANSFER, true),
  iouTransferOfKnown: iouTransfer(scripts.IOU_TRANSFER_RLUSD, false),
};

/** The card adds the key, and to a plain payment the sender. */
type Unsigned<T extends { Account: string; SigningPubKey: string }> = Omit<T, 'Account' | 'SigningPubKey'> & {
  Account?: string;
};

/**
 * The key must be in its compressed form, since the address is a hash of exactly these bytes.
 */
const toAddress = (publicKey: string): string => toRippleAddress(hexToBytes(publicKey));

/** The ledger has room for 16 digits: card and transaction get the same ones. */
const cut = <T extends { Token: XrplToken }>(transaction: T): T => ({
  ...transaction,
  Token: { ...transaction.Token, value: cutIouValue(transaction.Token.value) },
});

/** Has a Uvo or Ro card sign for the XRP Ledger. Each method resolves to the signed transaction in hex. */
export default class XRP extends coin.ECDSACoin {
  constructor() {
    super(COIN_TYPE);
  }

  async getAddress(transport: Transport, appPrivateKey: AppPrivateKey, appId: string, addressIndex: number) {
    return toAddress(await this.getPublicKey(transport, appPrivateKey, appId, addressIndex));
  }

  /**
   * Needs no card: the key of the address is derived from the account's public key and chain code.
   */
  getAddressByAccountKey(accountPublicKey: string, chainCode: string, addressIndex: number): string {
    return toAddress(this.getAddressPublicKey(accountPublicKey, chainCode, addressIndex));
  }

  signTransaction(data: SignTxData & { payment: Unsigned<Payment> }): Promise<string> {
    const { Memos, Flags, DestinationTag } = data.payment;
    // The older script signs flags and a tag in every payment, while serialize leaves out
    // undefined ones. Both must be given, or the signature would cover other bytes than those
    // returned. A tag of 0 counts as given, and an empty list of memos already leads to the newer
    // script.
    const isLegacy = !Memos && Flags !== undefined && DestinationTag !== undefined;
    return this.#sign(data, data.payment, isLegacy ? kinds.legacyPayment : kinds.payment);
  }

  signTrustSet(data: SignTxData & { tokenPayment: Unsigned<TrustSet> }): Promise<string> {
    // Neither the scripts' fields nor serialize have a place for memos in a trust line, so they
    // are dropped.
    const { Memos: _memos, ...trustSet } = cut(data.tokenPayment);
    return this.#sign(data, trustSet, isKnown(trustSet.Token) ? kinds.trustSetOfKnown : kinds.trustSet);
  }

  signIouTransfer(data: SignTxData & { iouPayment: Unsigned<IouPayment> }): Promise<string> {
    const transfer = cut(data.iouPayment);
    return this.#sign(data, transfer, isKnown(transfer.Token) ? kinds.iouTransferOfKnown : kinds.iouTransfer);
  }

  /** Resolves to the signature alone. */
  async signMessage(data: SignTxData & { message: string }): Promise<string> {
    const { signature } = await signOnCard(data, {
      kind: message,
      content: data.message,
      readKey: () => readAddressKey(this, data),
      signatureType: tx.SignatureType.DER,
    });
    return bytesToHex(signature).toUpperCase();
  }

  async #sign<T extends Payment | IouPayment | TrustSet>(
    request: SignTxData,
    unsigned: Unsigned<T>,
    kind: Kind<T>,
  ): Promise<string> {
    // The key is read first because the sender and the public key are themselves part of what is
    // signed.
    const key = await readAddressKey(this, request);
    const Account = unsigned.Account ?? toAddress(key.publicKey);
    // A sender given by the caller must belong to this key. It is checked before the card is asked
    // to sign.
    if (Account !== toAddress(key.publicKey)) throw new Error('The card has another account');
    const content = { ...unsigned, Account, SigningPubKey: key.publicKey.toUpperCase() } as unknown as T;
    const { signature } = await signOnCard(request, {
      kind,
      content,
      // Hands over the key read above, so that the content and the signature rest on the same one.
      readKey: async () => key,
      signatureType: tx.SignatureType.DER,
    });
    return serialize(content, bytesToHex(signature));
  }
}
