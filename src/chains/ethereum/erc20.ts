/** Encodes and decodes ERC-20 calls. */
import { isErc20Transfer, TRANSFER_SELECTOR } from 'coin-packages/ethereum/erc20';
import { moveDecimal } from '@/coins/units';
import { BigNumber } from '@/utils/decimal';
import { isSameText } from '@/utils/texts';
import { ERC20_ABI } from './abis.table';
import { parseAbi } from './parsedAbi';

/** Function selectors. */
export const Erc20FunctionId = {
  transfer: TRANSFER_SELECTOR,
  approve: '0x095ea7b3',
  transferFrom: '0x23b872dd',
  increaseAllowance: '0x39509351',
} as const;

const SELECTOR_LENGTH = 10;

const getErc20Interface = () => parseAbi(ERC20_ABI);

export const getErc20FunctionId = (data?: string): string => data?.slice(0, SELECTOR_LENGTH) ?? '';

/** Case-sensitive: data from outside has been converted to lower case before. */
export const isErc20Approve = (data?: string): boolean =>
  getErc20FunctionId(data) === Erc20FunctionId.approve;

/** Raises an allowance. Not in the standard, but many tokens have it. */
export const isErc20IncreaseAllowance = (data?: string): boolean =>
  getErc20FunctionId(data) === Erc20FunctionId.increaseAllowance;

/** Both calls allow somebody to spend tokens later. */
export const isErc20Grant = (data?: string): data is string =>
  isErc20Approve(data) || isErc20IncreaseAllowance(data);

/** The address and the amount that these calls take. */
function decodeArguments(method: 'transfer' | 'approve' | 'increaseAllowance', data: string) {
  const [address, value] = getErc20Interface().decodeFunctionData(method, data) as unknown as [
    string,
    bigint,
  ];
  return { address: address.toLowerCase(), value: `0x${value.toString(16)}` };
}

export const ERC20DecodeUtils = {
  /** 2^256 - 1: an approval without a limit. */
  MAX_APPROVAL_AMOUNT: `0x${'f'.repeat(64)}`,

  decodeErc20Transfer(data: string): { to: string; value: string } {
    const { address, value } = decodeArguments('transfer', data);
    return { to: address, value };
  },

  decodeErc20Approve(data: string): { spender: string; value: string } {
    const { address, value } = decodeArguments('approve', data);
    return { spender: address, value };
  },

  /** The amount in the call, without earlier allowances. */
  decodeErc20Grant(data: string): { spender: string; value: string } {
    const { address, value } = decodeArguments(isErc20Approve(data) ? 'approve' : 'increaseAllowance', data);
    return { spender: address, value };
  },

  /** The amount that `transfer` or `transferFrom` takes from the sender, in smallest units; undefined for other calls. */
  findErc20SentUnits(data: string, sender: string): string | undefined {
    if (isErc20Transfer(data)) return ERC20DecodeUtils.decodeErc20Transfer(data).value;
    if (getErc20FunctionId(data) !== Erc20FunctionId.transferFrom) return undefined;
    const [from, , value] = getErc20Interface().decodeFunctionData('transferFrom', data);
    return isSameText(from, sender) ? `0x${BigInt(value).toString(16)}` : undefined;
  },

  /** In token units. */
  decodeErc20TransferAmount: (data: string, decimals: number | string): string =>
    moveDecimal(ERC20DecodeUtils.decodeErc20Transfer(data).value, -Number(decimals)),

  isMaxApprovalAmount: (amount: string, decimals?: number): boolean =>
    new BigNumber(amount).eq(moveDecimal(ERC20DecodeUtils.MAX_APPROVAL_AMOUNT, -(decimals || 0))),
};

export const parseTokenTransferToAddress = (data?: string): string =>
  data && isErc20Transfer(data) ? ERC20DecodeUtils.decodeErc20Transfer(data).to : '';

export const parseTokenApproveToAddress = (data?: string): string =>
  isErc20Grant(data) ? ERC20DecodeUtils.decodeErc20Grant(data).spender : '';

export const ERC20EncodeUtils = {
  /** The amount is in token units. Empty counts as 0. */
  encodeTokenTransfer(_coinType: string, to: string, amount: string, decimals: number): string {
    const value = moveDecimal(amount === '' ? 0 : amount, decimals);
    return getErc20Interface().encodeFunctionData('transfer', [to, value]);
  },

  /** The value is in the token's smallest unit. */
  encodeApprove: (spender: string, value: string): string =>
    getErc20Interface().encodeFunctionData('approve', [spender, new BigNumber(value).toFixed()]),
};
