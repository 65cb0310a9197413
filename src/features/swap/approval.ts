/** The approvals that a provider needs before it can take a token. Never for more than the payment needs. */
import { attempt } from '@/chains/ethereum/contractCalls';
import { ERC20DecodeUtils, ERC20EncodeUtils } from '@/chains/ethereum/erc20';
import { EthActionType, EthDataType, type EvmRawData } from '@/chains/ethereum/evmRawData';
import type { AddressEntity } from '@/coins/addressEntity';
import { getTokenAddress, isEvmToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { moveDecimal, toWholeUnits } from '@/coins/units';
import type { ExchangeAllowanceInfo } from '@/services/swap/allowances';
import { isSameText } from '@/utils/texts';
import { OrderMismatchError } from './orderMismatch';

export enum ApproveType {
  /** Some tokens require the old allowance to be set to zero first. */
  ApproveZero = 'ApproveZero',
  ApproveMax = 'ApproveMax,',
}

export interface Approval {
  approveType: ApproveType;
  approveRawData: EvmRawData;
}

interface Payment {
  coinType: CoinType;
  decimals: string | number;
  /** In coin units. */
  amount: string;
  fromAddress: Pick<AddressEntity, 'address' | 'index'>;
}

/** Undefined if the current allowance is large enough. */
export function mapApproval(info: ExchangeAllowanceInfo | undefined, payment: Payment): Approval | undefined {
  const { coinType, decimals, amount, fromAddress } = payment;
  const { to = '', data } = info?.approveTransaction ?? {};
  const proposed = data && isEvmToken(coinType) && attempt(() => ERC20DecodeUtils.decodeErc20Approve(data));
  if (!info || !proposed) return undefined;
  if (!isSameText(to, getTokenAddress(coinType))) throw new OrderMismatchError('token');
  const { spender, value } = proposed;
  const isEnd = BigInt(value) === 0n;
  const units = isEnd ? '0' : toWholeUnits(amount, Number(decimals));
  if (BigInt(value) < BigInt(units)) throw new OrderMismatchError('allowance');
  return {
    approveType: isEnd ? ApproveType.ApproveZero : ApproveType.ApproveMax,
    approveRawData: {
      amount: '0',
      toAddress: to,
      data: ERC20EncodeUtils.encodeApprove(spender, units),
      fromAddress: fromAddress.address,
      index: fromAddress.index,
      dataType: EthDataType.SmartContract,
      coinType,
      tokenContractAddress: to,
      displayInfo: {
        actionType: EthActionType.Approve,
        approvalRequesterName: info.provider,
        approval: { spender, amount: moveDecimal(units, -Number(decimals)) },
      },
      // The payment is only valid once the approval was mined.
      waitForTransactionConfirmed: true,
    },
  };
}
