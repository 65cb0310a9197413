import { ERC20DecodeUtils, ERC20EncodeUtils, isErc20Approve } from '@/chains/ethereum/erc20';
import { isNft } from '@/chains/ethereum/ethereumDisplayAdapter';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import { moveDecimal } from '@/coins/units';

/** Changes the amount of an approval that an app has requested. */
export const EvmApproveRawDataModifier = {
  /** The approval of an NFT looks the same in call data, but its amount is the token ID. */
  isErc20ApproveTx: (rawData: EvmRawData): boolean => !isNft(rawData) && isErc20Approve(rawData.data),

  /** The amount is in token units. Throws if it has more decimals than the token. */
  modifyApproveRawData(
    rawData: EvmRawData,
    amount: string | undefined,
    decimals: number | string,
  ): EvmRawData {
    const { data, displayInfo } = rawData;
    if (!amount || !data || !EvmApproveRawDataModifier.isErc20ApproveTx(rawData)) return rawData;
    const { spender } = ERC20DecodeUtils.decodeErc20Approve(data);
    return {
      ...rawData,
      data: ERC20EncodeUtils.encodeApprove(spender, moveDecimal(amount, decimals)),
      // The displayed amount must match the changed call.
      ...(displayInfo?.approval && {
        displayInfo: { ...displayInfo, approval: { ...displayInfo.approval, amount } },
      }),
    };
  },
};
