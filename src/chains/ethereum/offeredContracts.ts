/**
 * Which contract takes a stake, only the offer says. Before anybody signs, the chain is asked what the contract does:
 * one that isn't what it is offered as would keep what it gets.
 */
import { Contract, isError } from 'ethers';
import { getMainCoin, getTokenAddress } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getDecimal } from '@/services/coins/coinLookup';
import { BigNumber } from '@/utils/decimal';
import { isSameText } from '@/utils/texts';
import { VAULT_ABI } from './abis.table';
import type { EvmRawData } from './evmRawData';
import { getEthersProvider } from './provider';

type Call = Pick<EvmRawData, 'fromAddress' | 'toAddress' | 'data'>;

/** Throws where nobody can say. */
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

/** No contract has a function of this selector (ERC-165). */
const NO_FUNCTION = '0xffffffff';

/** A pool takes a stake and refuses what it doesn't know. An address without a contract takes everything. */
export async function requirePool(coinType: CoinType, stake: Call, amount: string): Promise<void> {
  const value = BigInt(new BigNumber(amount).shiftedBy(getDecimal(coinType)).toFixed(0));
  const [takesStake, takesAnything] = await Promise.all([
    isTaken(coinType, stake, value),
    isTaken(coinType, { ...stake, data: NO_FUNCTION }, value),
  ]);
  if (!takesStake || takesAnything) throw new Error(`requirePool >>> ${stake.toAddress} is no staking pool`);
}

const getVault = (coinType: CoinType, vault: string) =>
  new Contract(vault, VAULT_ABI, getEthersProvider(getMainCoin(coinType)));

/** Before it is allowed to take anything. */
export async function requireVault(coinType: CoinType, vault: string): Promise<void> {
  const asset: unknown = await getVault(coinType, vault).getFunction('asset').staticCall();
  if (!isSameText(String(asset), getTokenAddress(coinType)))
    throw new Error(`requireVault >>> ${vault} takes ${asset}`);
}

/** Of what is lent, at least this much is the lender's right after. */
const LEAST_WORTH = 0.99;

/** What the vault would give for a deposit has to be worth it. */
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
