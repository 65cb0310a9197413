/** Builds what is signed on Solana: the same bytes for the software wallet and all cards. */
import { bytesToHex, hexToBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base58, base64 } from '@scure/base';
import { refreshBlockhash, requiredSigners, type WholeMessage } from 'coin-packages/solana/cosigning';
import {
  createWithSeed,
  findAssociatedTokenAddress,
  STAKE_PROGRAM_ID,
  toHex,
} from 'coin-packages/solana/keys';
import { type AnyMessage, Message, VersionedTransaction } from 'coin-packages/solana/message';
import {
  compileTransaction,
  type TransactionKind,
  type TransactionRecords,
} from 'coin-packages/solana/transaction';
import { isToken } from '@/coins/coinType';
import { moveDecimal } from '@/coins/units';
import { ObjectUtils } from '@/utils/objects';
import { decodeSignInRequest } from './signInCodec';
import { DataEncoding, type SolanaFee, type SolanaRawData, SolDataType } from './solanaRawData';
import { toLamport } from './solanaUnits';

/** A transaction that this app builds itself. */
export type OwnTransaction = {
  /**
   * Looking up the mapped type by its own keys gives a union that ties each kind to its record, so
   * 'Transfer' can't carry the record of a stake.
   */
  [K in TransactionKind]: { kind: K; record: TransactionRecords[K] };
}[TransactionKind];

type TransferFee = Partial<SolanaFee>;

/** True if the recipient has no token account yet, and the address isn't one itself. */
export const shouldCreateRecipientTokenAccount = ({
  tokenProgramId,
  revealed,
  isToAddressTokenAccount,
}: TransferFee): boolean => !!tokenProgramId && !revealed && !isToAddressTokenAccount;

/**
 * Works out both token accounts from the wallets' addresses. Throws if the fee lacks the token's
 * details or program, which can't be derived from the request here.
 */
function toTokenTransfer(
  { fromAddress, toAddress, amount }: SolanaRawData,
  fee: TransferFee,
): OwnTransaction {
  const {
    symbol,
    decimals,
    contractAddress: mint,
  } = ObjectUtils.checkNotNil(fee.tokenInfo, 'signTokenTransaction: fee.tokenInfo is required');
  const programId = ObjectUtils.checkNotNil(
    fee.tokenProgramId,
    'signTokenTransaction: fee.tokenProgramId is required',
  );
  // The program is part of the derivation: the same owner and mint give another account under
  // Token-2022 than under SPL Token.
  const accountOf = (owner: string) => findAssociatedTokenAddress(owner, mint, programId);
  // An entered token account is used as it is, because deriving from it would lead to a different
  // account. An empty recipient falls back to the sender. With 6 decimals, an amount of 1.5
  // becomes 1500000.
  const record = {
    ...baseOf(fee),
    fromTokenAccount: accountOf(fromAddress),
    toTokenAccount: fee.isToAddressTokenAccount ? toAddress : accountOf(toAddress || fromAddress),
    amount: moveDecimal(amount || '0', decimals),
    programId: base58.decode(programId),
    tokenInfo: { symbol, decimals, address: mint },
  };
  // Creating the account takes the owner's address as well, since the token account alone doesn't
  // tell whose it will be.
  return shouldCreateRecipientTokenAccount(fee)
    ? { kind: 'CreateAndTransferSplToken', record: { ...record, toPubkey: toAddress || fromAddress } }
    : { kind: 'SplTokenTransfer', record };
}

/**
 * Shared by every kind of own transaction. Only the block hash is mandatory; the compute unit
 * fields may stay undefined.
 */
const baseOf = ({ blockhash, computeUnitPrice, computeUnitLimit }: TransferFee) => ({
  recentBlockhash: ObjectUtils.checkNotNil(blockhash, 'SolanaRawData >>> fee.blockhash is undefined.'),
  computeUnitPrice,
  computeUnitLimit,
});

/** Undefined for requests that already contain a transaction, and for messages. */
export function toOwnTransaction(rawData: SolanaRawData): OwnTransaction | undefined {
  const { dataType, coinType, fromAddress, toAddress, amount, stakeAccount = '', fee = {} } = rawData;
  switch (dataType) {
    case SolDataType.transfer:
      return isToken(coinType)
        ? toTokenTransfer(rawData, fee)
        : {
            kind: 'Transfer',
            record: {
              ...baseOf(fee),
              toPubkey: toAddress || fromAddress,
              lamports: toLamport(amount || '0'),
            },
          };
    // The seed is random, so each call yields another stake account and other bytes. Compile the
    // result of one call instead of calling again for the same request.
    case SolDataType.delegate: {
      // Seeds are limited to 32 characters.
      const seed = bytesToHex(randomBytes(16));
      const newAccountPubkey = createWithSeed(fromAddress, seed, STAKE_PROGRAM_ID);
      const stake = { newAccountPubkey, votePubkey: toAddress, seed, lamports: toLamport(amount) };
      return { kind: 'DelegateAndCreateAccountWithSeed', record: { ...baseOf(fee), ...stake } };
    }
    // The request's amount doesn't enter the record: the stake account is undelegated as a whole.
    case SolDataType.undelegate:
      return {
        kind: 'Undelegate',
        record: { ...baseOf(fee), stakePubkey: stakeAccount, authorizedPubkey: fromAddress },
      };
    case SolDataType.withdraw: {
      // The amount is used only if withdrawAmount is null or undefined; a "0" there is kept.
      const lamports = toLamport(rawData.withdrawAmount ?? amount);
      const stake = { stakePubkey: stakeAccount, withdrawToPubKey: fromAddress, lamports };
      return { kind: 'StakingWithdraw', record: { ...baseOf(fee), ...stake } };
    }
    default:
      return undefined;
  }
}

export const compileOwnTransaction = ({ kind, record }: OwnTransaction, fromAddress: string): AnyMessage =>
  compileTransaction(kind, record as never, fromAddress);

/**
 * Hex is assumed when the request names no encoding, and its 0x prefix is optional: "0x01ff" and
 * "01ff" both give the bytes 1 and 255.
 */
const decodeData = (data: string, encoding: DataEncoding = DataEncoding.Hex): Uint8Array =>
  encoding === DataEncoding.Base64 ? base64.decode(data) : hexToBytes(data.replace(/^0x/, ''));

/** Throws if encoding it again gives other bytes: existing signatures would become invalid. */
export function decodeVersionedTransaction(data: string, encoding?: DataEncoding): VersionedTransaction {
  const bytes = decodeData(data, encoding);
  const transaction = VersionedTransaction.deserialize(bytes);
  // Bytes that parsing passes over, such as some after the end, are absent from the new encoding,
  // so the comparison fails.
  if (bytesToHex(transaction.serialize()) !== bytesToHex(bytes))
    throw new Error('decodeVersionedTransaction >>> more than one transaction');
  return transaction;
}

/** The messages of a request, ready for signing. Those of a payment gateway must keep their block hash. */
export function readWholeMessages(rawData: SolanaRawData): WholeMessage[] {
  const { dataType, data = '', dataEncoding, fromAddress, fee } = rawData;
  // Only the plural type holds a JSON array; a single transaction is wrapped so that both take the
  // same path.
  const texts: string[] = dataType === SolDataType.transactions ? JSON.parse(data) : [data];
  const blockhash = dataType === SolDataType.payTransaction ? undefined : fee?.blockhash;
  return texts.map(text => {
    const { signatures, message } = decodeVersionedTransaction(text, dataEncoding);
    // Without a place among the required signers, this account's signature would have nowhere to
    // go. One such transaction rejects the whole request.
    if (!requiredSigners(message).includes(toHex(fromAddress)))
      throw new Error(`SolanaRawData >>> ${fromAddress} is no signer of this transaction`);
    return refreshBlockhash({ signatures, message }, blockhash);
  });
}

/** Detects a transaction that is disguised as a message: signing it would be a payment. */
function isTransactionOf(bytes: Uint8Array, signer: string): boolean {
  // Empty input counts as 0 and goes on to the parser. A version 0 message starts with 0x80; in
  // that range, finding the signer's key anywhere in the bytes is enough, so versions the parser
  // doesn't know are caught too.
  const [first = 0] = bytes;
  // Transactions of any version, also of later ones, begin like this. No text does.
  if (first >= 0x80 && first < 0xc0) return bytesToHex(bytes).includes(toHex(signer));
  // Legacy messages have no version byte, so only parsing can tell. The result must encode to the
  // same bytes, or else data that merely starts like a message would count.
  try {
    const message = Message.from(bytes);
    const isWhole = bytesToHex(message.serialize()) === bytesToHex(bytes);
    return isWhole && requiredSigners(message).includes(toHex(signer));
  } catch {
    // What can't be parsed is treated as an ordinary message.
    return false;
  }
}

/** The bytes of a message or sign-in request; undefined for transactions. */
export function readMessage(rawData: SolanaRawData): Uint8Array | undefined {
  const { dataType, data = '', dataEncoding, fromAddress } = rawData;
  if (dataType === SolDataType.in) return utf8ToBytes(decodeSignInRequest(fromAddress, data).signedMessage);
  // Callers tell messages from transactions by this undefined. An empty message is still an array,
  // and so truthy.
  if (dataType !== SolDataType.message) return undefined;
  const bytes = decodeData(data, dataEncoding);
  // Throwing here stops signing, and lets the display adapter report the same error as an obstacle
  // beforehand.
  if (isTransactionOf(bytes, fromAddress))
    throw new Error('SolanaRawData >>> the message is a transaction of this account');
  return bytes;
}
