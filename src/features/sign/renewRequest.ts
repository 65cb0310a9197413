import type { BtcFee } from '@/chains/bitcoin/btcRawData';
import { isUtxoCoin } from '@/chains/bitcoin/utxoCoins';
import type { RawData } from '@/chains/wallet/rawData';
import { getMainCoin } from '@/coins/coinType';

/** The spent outputs may be gone, so only the rate stays. Other chains renew such parts before signing. */
const withoutOutputs = ({ coinType, fee }: RawData): RawData['fee'] =>
  isUtxoCoin(getMainCoin(coinType))
    ? ({ feeRate: (fee as Partial<BtcFee> | undefined)?.feeRate } as RawData['fee'])
    : fee;

/**
 * A confirmed request that must be signed again, with everything that the user has changed. A fee that nobody has set is
 * left out, so that it is estimated again.
 */
export function renewRequest(confirmed: RawData, request: RawData, canModifyTxFee = true): RawData {
  // The amount of "Max" depends on the fee.
  if (confirmed.isFeeTyped || confirmed.isMax) return { ...confirmed, fee: withoutOutputs(confirmed) };
  const isOfAsker = !canModifyTxFee || !!request.dappInfo || !!request.qrHotWalletSource;
  return { ...confirmed, fee: isOfAsker ? request.fee : undefined };
}
