import { ERC20DecodeUtils, ERC20EncodeUtils, isErc20Approve } from '@/chains/ethereum/erc20';
import { isNft } from '@/chains/ethereum/ethereumDisplayAdapter';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import { moveDecimal } from '@/coins/units';

/** Lets a person allow less than an application asks for, or more. */
export const EvmApproveRawDataModifier = {
  /** The approval of an NFT looks the same, but its amount is the number of the NFT. */
  isErc20ApproveTx: (rawData: EvmRawData): boolean => !isNft(rawData) && isErc20Approve(rawData.data),

  /** The amount is in token units. One that is finer than the token throws. */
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
      // What the person has chosen is what is asked for from now on.
      ...(displayInfo?.approval && {
        displayInfo: { ...displayInfo, approval: { ...displayInfo.approval, amount } },
      }),
    };
  },
};
