/**
 * Staking contracts come from the backend's offers. Before the user signs, these checks ask the chain whether the
 * contract behaves like a pool or vault: a fake one would keep the money.
 */
import { Contract, isError } from 'ethers';
import { getMainCoin, getTokenAddress } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getDecimal } from '@/services/coins/coinLookup';
import { BigNumber } from '@/utils/decimal';
import { isSameText } from '@/utils/texts';
import { VAULT_ABI } from './abis.table';
import type { EvmRawData } from './evmRawData';
import { parseAbi } from './parsedAbi';
import { getEthersProvider } from './provider';

type Call = Pick<EvmRawData, 'fromAddress' | 'toAddress' | 'data'>;

/** Whether the contract accepts a call. Throws if that can't be determined. */
async function isTaken(coinType: CoinType, call: Call, value: bigint): Promise<boolean> {
  const { fromAddress: from, toAddress: to, data } = call;
  try {
    await getEthersProvider(getMainCoin(coinType)).call({ from, to, data, value });
    return true;
  } catch (error) {
    if (isError(error, 'CALL_EXCEPTION')) return false;
    throw error;
  }
}

/** No contract has a function with this selector (ERC-165). */
const NO_FUNCTION = '0xffffffff';

/** A pool accepts a stake and reverts on unknown calls. An address without a contract accepts everything. */
export async function requirePool(coinType: CoinType, stake: Call, amount: string): Promise<void> {
  const value = BigInt(new BigNumber(amount).shiftedBy(getDecimal(coinType)).toFixed(0));
  const [takesStake, takesAnything] = await Promise.all([
    isTaken(coinType, stake, value),
    isTaken(coinType, { ...stake, data: NO_FUNCTION }, value),
  ]);
  if (!takesStake || takesAnything) throw new Error(`requirePool >>> ${stake.toAddress} is no staking pool`);
}

const getVault = (coinType: CoinType, vault: string) =>
  new Contract(vault, parseAbi(VAULT_ABI), getEthersProvider(getMainCoin(coinType)));

/** Checked before the contract gets an allowance. */
export async function requireVault(coinType: CoinType, vault: string): Promise<void> {
  const asset: unknown = await getVault(coinType, vault).getFunction('asset').staticCall();
  if (!isSameText(String(asset), getTokenAddress(coinType)))
    throw new Error(`requireVault >>> ${vault} takes ${asset}`);
}

/** The minimum value of the shares right after a deposit, relative to the deposit. */
const LEAST_WORTH = 0.99;

/** Throws when the shares for a deposit would be worth less than the deposit. */
export async function requireFairShares(coinType: CoinType, deposit: Call, amount: string): Promise<void> {
  const { fromAddress, toAddress = '' } = deposit;
  const vault = getVault(coinType, toAddress);
  const assets = new BigNumber(amount).shiftedBy(getDecimal(coinType));
  const shares = await vault
    .getFunction('deposit')
    .staticCall(assets.toFixed(0), fromAddress, { from: fromAddress });
  const worth = await vault.getFunction('convertToAssets').staticCall(shares);
  if (assets.times(LEAST_WORTH).gt(String(worth)))
    throw new Error(`requireFairShares >>> ${toAddress} gives ${worth} for ${assets}`);
}

/** Shares gain value all the time. This is how much their value may differ from the shown one. */
const GROWTH = 0.01;

interface Redemption {
  amount: string;
  /** If all shares are returned, their gains come too, however old the shown value is. */
  isAll: boolean;
}

/** A call that returns shares contains no amount. Throws if they aren't worth the requested amount. */
export async function requireWorth(
  coinType: CoinType,
  { toAddress = '', data = '' }: Call,
  { amount, isAll }: Redemption,
): Promise<void> {
  const vault = getVault(coinType, toAddress);
  const call = vault.interface.parseTransaction({ data });
  if (call?.name !== 'redeem') return;
  const worth = new BigNumber(String(await vault.getFunction('convertToAssets').staticCall(call.args[0])));
  const assets = new BigNumber(amount).shiftedBy(getDecimal(coinType));
  if (worth.lt(assets.times(1 - GROWTH)) || (!isAll && worth.gt(assets.times(1 + GROWTH))))
    throw new Error(`requireWorth >>> shares worth ${worth} would be given back for ${assets}`);
}
