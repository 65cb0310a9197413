/** Builds what is signed on Tron: the same bytes for the software wallet and all cards. */

import { bytesToHex } from '@noble/hashes/utils.js';
import type { TronTransaction } from 'coin-packages/tron/transaction';
import { encode, type TokenTransfer, type Transfer } from 'coin-packages/tron/trx';
import { isToken } from '@/coins/coinType';
import { amountToTokenUnit } from '@/coins/units';
import { BigNumber } from '@/utils/decimal';
import { TronDataType, type TronFee, type TronRawData } from './tronRawData';
import { TronUtils } from './tronUtils';
import { encodeTrx, findMissing, isTrxKind, toSun, toTrxRequest } from './trxContracts';

/**
 * The constant tuple is also the source of the BaseFee type, so a name added here is both checked
 * and required by the type. The returned object below has to be extended with it.
 */
const BASE = ['refBlockBytes', 'refBlockHash', 'timestamp', 'expiration'] as const;

type BaseFee = Pick<TronFee, (typeof BASE)[number]>;

/**
 * Refuses a fee in which one of the four fields is missing, empty or zero. The result is a new
 * object with these fields alone, because the builders spread it into the transaction, where extra
 * fields such as isEnergyRented don't belong.
 */
export function requireBaseFee(
  fee: Partial<TronFee> | undefined,
  toMessage: (name: string) => string,
): BaseFee {
  for (const name of BASE) if (!fee?.[name]) throw new Error(toMessage(`fee.${name}`));
  // The cast holds because the loop has thrown for an undefined fee or a missing field.
  const { refBlockBytes, refBlockHash, timestamp, expiration } = fee as TronFee;
  return { refBlockBytes, refBlockHash, timestamp, expiration };
}

export interface Payment {
  from: string;
  to: string;
  /** In units of the coin or token. */
  amount: string;
}

export const toTransfer = ({ from, to, amount }: Payment, fee: BaseFee): TronTransaction<Transfer> => ({
  ...fee,
  contract: {
    ownerAddress: TronUtils.toHexAddress(from),
    toAddress: TronUtils.toHexAddress(to),
    amount: toSun(amount),
  },
});

export interface TokenFee {
  feeLimit: string;
  tokenSymbol: string;
  tokenDecimals: number;
}

/**
 * The amount is scaled by the token's decimals, but the fee limit by those of TRX: a limit of 13.5
 * TRX becomes 13500000 sun. Fractions of a sun are cut off, so the limit is never rounded above
 * the given one.
 */
export const toTokenTransfer = (
  { from, to, amount }: Payment,
  contractAddress: string,
  fee: BaseFee,
  { feeLimit, tokenSymbol, tokenDecimals }: TokenFee,
): TronTransaction<TokenTransfer> => ({
  ...fee,
  contract: {
    ownerAddress: TronUtils.toHexAddress(from),
    contractAddress: TronUtils.toHexAddress(contractAddress),
    receiverAddress: TronUtils.toHexAddress(to),
    amount: amountToTokenUnit(amount, tokenDecimals),
  },
  feeLimit: new BigNumber(toSun(feeLimit)).integerValue(BigNumber.ROUND_FLOOR).toNumber(),
  option: { info: { symbol: tokenSymbol, decimals: tokenDecimals } },
});

/**
 * Decimals are compared with undefined, since a token may have 0 decimals. The limit and the
 * symbol must not be empty.
 */
export function requireTokenFee(fee: Partial<TronFee> | undefined, caller: string): TokenFee {
  const { feeLimit, tokenInfo } = fee ?? {};
  if (!feeLimit) throw new Error(`${caller} >>> fee.feeLimit is undefined.`);
  if (!tokenInfo?.symbol) throw new Error(`${caller} >>> fee.tokenInfo.symbol is undefined.`);
  if (tokenInfo.decimals === undefined) throw new Error(`${caller} >>> fee.tokenInfo.decimals is undefined.`);
  return { feeLimit, tokenSymbol: tokenInfo.symbol, tokenDecimals: tokenInfo.decimals };
}

/**
 * A class of its own, so that callers can tell a changed payment from incomplete input.
 */
export class PreparedTransactionError extends Error {
  override readonly name = 'PreparedTransactionError';
}

const NAME = 'TronRawData';

/** Without an estimate, the token info comes from the request. */
export const feeOf = ({ fee, tokenInfo }: TronRawData): Partial<TronFee> | undefined =>
  tokenInfo && fee
    ? { tokenInfo: { symbol: tokenInfo.symbol, decimals: Number(tokenInfo.decimals) }, ...fee }
    : fee;

/**
 * Encodes a request for signing. A transaction that a service has prepared is rebuilt from the confirmed values: the IDs have
 * to be equal.
 */
export function encodeRequest(rawData: TronRawData): Uint8Array {
  const bytes = encodeConfirmed(rawData);
  const { txID } = rawData.fullTransaction ?? {};
  // The computed ID is in lower case, so the given one is converted before the comparison.
  // Requests without a prepared transaction skip this check.
  if (txID && txID.toLowerCase() !== TronUtils.decodeTxIdFromRawDataHex(bytesToHex(bytes)))
    throw new PreparedTransactionError(`${NAME} >>> ${txID} is another payment than the confirmed one`);
  return bytes;
}

function encodeConfirmed(rawData: TronRawData): Uint8Array {
  const {
    dataType,
    coinType,
    fromAddress: from,
    toAddress,
    tokenTransferToAddress: to,
    amount,
    fee,
  } = rawData;
  const base = requireBaseFee(fee, name => `${NAME} >>> ${name} is undefined.`);
  // Both conditions count: a TRX kind with a token's coin type goes on to the token check below,
  // instead of being encoded as a payment in TRX.
  if (isTrxKind(dataType) && !isToken(coinType)) {
    const request = toTrxRequest(rawData);
    const missing = findMissing(request);
    if (missing) throw new Error(`${NAME} >>> ${missing} is invalid.`);
    return encodeTrx(request, base);
  }
  if (dataType !== TronDataType.trc20Transfer || !isToken(coinType) || !to)
    throw new Error(`${NAME} >>> unsupported dataType=${dataType} of coinType=${coinType}`);
  if (!amount) throw new Error(`${NAME} >>> amount is invalid.`);
  // The token info may come from the request, by way of feeOf, while the fee limit has to be in
  // the fee itself.
  return encode.token(
    toTokenTransfer({ from, to, amount }, toAddress, base, requireTokenFee(feeOf(rawData), NAME)),
  );
}
