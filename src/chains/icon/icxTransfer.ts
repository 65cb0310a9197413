/*
 * Builds ICX transfers for a signer outside this module and turns the result into the signed JSON
 * text. An amount goes through toLoop into a hex value, getDigest gives what has to be signed, and
 * serializeSignedTransaction joins the signature to the same transfer. The transfer must stay
 * unchanged between the last two steps, because the signature covers its digest. The step limit is
 * a constant, so the fee is one too.
 */
import { attachSignature, digestOf, type IcxTransfer, pubKeyToAddress } from 'coin-packages/icon/transaction';
import { moveDecimal } from '@/coins/units';

const ICX_DECIMALS = 18;
const STEP_LIMIT = '0x186a0';
const MAINNET_NID = '0x1';
const TX_VERSION = '0x3';

/** Fixed: 100,000 steps at the network's price. */
const TRANSACTION_FEE = '0.00125';
export const getTransactionFee = (): string => TRANSACTION_FEE;

export class RoIcxAccountMismatchError extends Error {
  override readonly name = 'RoIcxAccountMismatchError';
}

export class RoIcxInvalidAmountError extends Error {
  override readonly name = 'RoIcxInvalidAmountError';
}

const NAME = 'RoIcxTxBuilder';

/** Builds transfers for all cards. */
export const RoIcxTxBuilder = {
  ICX_DECIMALS,
  STEP_LIMIT,
  MAINNET_NID,
  TX_VERSION,

  buildTransfer: ({
    fromAddress,
    toAddress,
    amount,
    timestampMicros,
  }: {
    fromAddress: string;
    toAddress: string;
    amount: string;
    timestampMicros: number;
  }): IcxTransfer => ({
    to: toAddress.toLowerCase(),
    from: fromAddress.toLowerCase(),
    stepLimit: STEP_LIMIT,
    nid: MAINNET_NID,
    version: TX_VERSION,
    timestamp: `0x${timestampMicros.toString(16)}`,
    value: `0x${BigInt(RoIcxTxBuilder.toLoop(amount)).toString(16)}`,
  }),

  /** Converts without rounding. */
  toLoop(amount: string): string {
    const loop = moveDecimal(amount, ICX_DECIMALS);
    // A fraction smaller than one loop leaves a decimal point, which fails here, as does a minus
    // sign. So "1.5" becomes 1500000000000000000, while an amount with 19 decimal places throws
    // instead of losing its last digit.
    if (!/^\d+$/.test(loop))
      throw new RoIcxInvalidAmountError(`${NAME} >> ${amount} ICX is not a whole number of loop`);
    return loop;
  },

  getDigest: digestOf,

  assertPublicKeyMatchesAccount(publicKey: string, account: string): void {
    const derived = pubKeyToAddress(publicKey);
    if (derived !== account.toLowerCase())
      throw new RoIcxAccountMismatchError(
        `${NAME} >> public key address ${derived} does not match ${account}`,
      );
  },

  serializeSignedTransaction: (
    transfer: IcxTransfer,
    signature: { r: string; s: string },
    recovery: number,
  ): string => JSON.stringify(attachSignature(transfer, { ...signature, recovery })),
};
