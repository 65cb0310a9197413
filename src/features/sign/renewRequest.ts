import type { BtcFee } from '@/chains/bitcoin/btcRawData';
import type { RefusalReason } from '@/chains/wallet/errors';
import { isOwnRequest, type RawData, type TxFee } from '@/chains/wallet/rawData';

/** The spent outputs may be gone, so only the rate stays. Other chains renew such parts before signing. */
const withoutOutputs = (fee?: Partial<TxFee & Pick<BtcFee, 'utxos' | 'feeRate'>>): RawData['fee'] =>
  fee?.utxos ? ({ feeRate: fee.feeRate } as RawData['fee']) : fee;

/**
 * A confirmed request that must be signed again, with everything that the user has changed. A fee that nobody has set is
 * left out, so that it is estimated again.
 */
export function renewRequest(
  confirmed: RawData,
  request: RawData,
  canModifyTxFee = true,
  refusal?: RefusalReason,
): RawData {
  if (refusal === 'registered') return { ...confirmed, ...confirmed.ifRegistered, fee: undefined };
  // The amount of "Max" depends on the fee.
  if (confirmed.isFeeTyped || confirmed.isMax) return { ...confirmed, fee: withoutOutputs(confirmed.fee) };
  const isOfAsker = !canModifyTxFee || !isOwnRequest(request);
  return { ...confirmed, fee: isOfAsker ? request.fee : undefined };
}
