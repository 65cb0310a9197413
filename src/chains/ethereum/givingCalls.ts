import { Interface } from 'ethers';
import { lazy } from '@/utils/singleton';
import { EthSmartContractCallParser } from './contractCalls';

/** Functions of tokens and allowance contracts that let others take the caller's tokens or NFTs later. */
const getAllowances = lazy(
  () =>
    new Interface([
      'function approve(address spender, uint256 value)',
      'function setApprovalForAll(address operator, bool approved)',
      'function increaseAllowance(address spender, uint256 value)',
      'function increaseApproval(address spender, uint256 value)',
      'function approveDelegation(address delegatee, uint256 amount)',
      // ERC-677 and ERC-1363
      'function approveAndCall(address spender, uint256 value)',
      'function approveAndCall(address spender, uint256 value, bytes data)',
      // ERC-777
      'function authorizeOperator(address operator)',
      // ERC-6909
      'function setOperator(address operator, bool approved)',
      'function approve(address spender, uint256 id, uint256 amount)',
      // Permit2, which many users have allowed to take all of a token
      'function approve(address token, address spender, uint160 amount, uint48 expiration)',
    ]),
);

/** Functions of tokens, vaults and allowance contracts that give away the caller's tokens at once, or by a signature. */
const getGifts = lazy(
  () =>
    new Interface([
      'function transfer(address to, uint256 value)',
      'function burn(uint256 value)',
      // ERC-2612, and DAI's
      'function permit(address owner, address spender, uint256 value, uint256 deadline, uint8 v, bytes32 r, bytes32 s)',
      'function permit(address holder, address spender, uint256 nonce, uint256 expiry, bool allowed, uint8 v, bytes32 r, bytes32 s)',
      // ERC-677 and ERC-1363
      'function transferAndCall(address to, uint256 value)',
      'function transferAndCall(address to, uint256 value, bytes data)',
      'function transferFromAndCall(address from, address to, uint256 value)',
      'function transferFromAndCall(address from, address to, uint256 value, bytes data)',
      // ERC-777
      'function send(address to, uint256 amount, bytes data)',
      'function burn(uint256 amount, bytes data)',
      // ERC-4626: the receiver may be somebody else than the owner
      'function withdraw(uint256 assets, address receiver, address owner)',
      'function redeem(uint256 shares, address receiver, address owner)',
      // ERC-6909
      'function transfer(address receiver, uint256 id, uint256 amount)',
      // Permit2
      'function permit(address owner, ((address token, uint160 amount, uint48 expiration, uint48 nonce) details, address spender, uint256 sigDeadline) permitSingle, bytes signature)',
      'function permit(address owner, ((address token, uint160 amount, uint48 expiration, uint48 nonce)[] details, address spender, uint256 sigDeadline) permitBatch, bytes signature)',
      'function transferFrom(address from, address to, uint160 amount, address token)',
      'function transferFrom((address from, address to, uint160 amount, address token)[] details)',
    ]),
);

/** Functions that run several calls to the same contract for the caller. */
const getBundles = lazy(
  () =>
    new Interface([
      'function multicall(bytes[] data)',
      'function multicall(uint256 deadline, bytes[] data)',
      'function multicall(bytes32 previousBlockhash, bytes[] data)',
      'function batch(bytes[] data, bool revertOnFail)',
    ]),
);

/** Whether a call, or one of those that it bundles, is to one of these functions. */
function calls(data: string, contracts: readonly Interface[]): boolean {
  const bundle = getBundles().parseTransaction({ data });
  if (bundle)
    return bundle.args.some(part => Array.isArray(part) && part.some(call => calls(call, contracts)));
  return contracts.some(contract => !!contract.getFunction(data.slice(0, 10)));
}

/** Whether a call is known to give away the caller's tokens or NFTs, or the right to take them. */
export function givesTokensAway(data: string): boolean {
  const { erc721Interface, erc1155Interface } = EthSmartContractCallParser;
  return calls(data, [getAllowances(), getGifts(), erc721Interface, erc1155Interface]);
}

export const givesAllowance = (data: string): boolean => calls(data, [getAllowances()]);
