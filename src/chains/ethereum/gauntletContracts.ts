/** A partner's vaults for USDC. Orders for their shares go to a provisioner contract, and are filled later. */
import { Contract, Interface } from 'ethers';
import { GAUNTLET_CONTRACTS, type GauntletContracts } from '@/services/staking/gauntletContracts.table';
import { getProviderBrandName, ProviderName } from '@/services/staking/providers';
import type { CoinStakingInfo, StakingValidator } from '@/state/stakingInfo';
import { BigNumber } from '@/utils/decimal';
import { lazy } from '@/utils/singleton';
import { isSameText } from '@/utils/texts';
import { ERC20_ABI, PRICE_CALCULATOR_ABI, PROVISIONER_ABI } from './abis.table';
import { attempt } from './contractCalls';
import { getL1DataFeeChainConfig } from './l1DataFee';
import { parseAbi } from './parsedAbi';
import { ethersProviderFactory } from './provider';

export function getGauntletContracts(chainId: number | undefined): GauntletContracts {
  const contracts = GAUNTLET_CONTRACTS[chainId ?? 0];
  if (contracts) return contracts;
  throw new Error(`getGauntletContracts >>> Gauntlet vault not found for chainId:${chainId}`);
}

export const GAUNTLET_UNIT_DECIMALS = 18;
export const GAUNTLET_UNIT_SYMBOL = 'gtLPQD';

const getProvisioner = lazy(() => new Interface(PROVISIONER_ABI));

const selectorOf = (name: string): string => getProvisioner().getFunction(name)?.selector ?? '';

export interface RefundRequest {
  /** The payment is returned; otherwise, the shares are. */
  isDeposit: boolean;
  units: string;
  tokens: string;
}

/** In the smallest units. Undefined for any other call. */
export function decodeRefundRequest(data: string): RefundRequest | undefined {
  if (!data.startsWith(selectorOf('refundRequest'))) return undefined;
  const call = attempt(() => getProvisioner().parseTransaction({ data }));
  if (!call) return undefined;
  const { requestType, units, tokens } = call.args.request;
  return { isDeposit: requestType % 2n === 0n, units: String(units), tokens: String(tokens) };
}

/** What an order pays, and the minimum that it must return. Each in its smallest unit. */
export interface OrderTerms {
  units: BigNumber;
  tokens: BigNumber;
  /** It returns exactly the minimum, whatever the current price. */
  isFixedPrice: boolean;
}

export function decodeOrder(name: 'requestDeposit' | 'requestRedeem', data: string): OrderTerms {
  const [, given, least, , , , isFixedPrice] = getProvisioner().decodeFunctionData(name, data);
  const [units, tokens] = name === 'requestRedeem' ? [given, least] : [least, given];
  return { units: toBigNumber(units), tokens: toBigNumber(tokens), isFixedPrice };
}

const SELECTOR_LENGTH = 10;
const WORD_LENGTH = 64;
const DEADLINE_WORD = 4;

/** In seconds since 1970. Data of other calls are returned unchanged. */
export function overrideRequestDeadline(data: string, deadline: number): string {
  const isOrder = ['requestDeposit', 'requestRedeem'].some(
    name => data.slice(0, SELECTOR_LENGTH) === selectorOf(name),
  );
  const start = SELECTOR_LENGTH + DEADLINE_WORD * WORD_LENGTH;
  const end = start + WORD_LENGTH;
  if (!isOrder || data.length < end || !Number.isSafeInteger(deadline) || deadline < 0) return data;
  return data.slice(0, start) + deadline.toString(16).padStart(WORD_LENGTH, '0') + data.slice(end);
}

export const selectGauntletValidators = (offer: CoinStakingInfo | undefined): StakingValidator[] =>
  (offer?.validators ?? []).filter(validator =>
    isSameText(getProviderBrandName(validator), ProviderName.Gauntlet),
  );

/** The backend lists the partner's contracts, and this one isn't among them. False if it lists none. */
export function isProvisionerUnlistedByBackend(
  provisioner: string,
  offer: CoinStakingInfo | undefined,
): boolean {
  const listed = selectGauntletValidators(offer).map(({ address }) => address[0] ?? '');
  return !!listed.length && !listed.some(address => isSameText(address, provisioner));
}

/** Converts whatever the decoder returns for integers. */
export const toBigNumber = (value: bigint | number | string): BigNumber => new BigNumber(String(value));

const readToken = async (chainId: number, token: string, name: string, ...values: string[]) =>
  toBigNumber(
    await new Contract(token, parseAbi(ERC20_ABI), ethersProviderFactory(chainId))
      .getFunction(name)
      .staticCall(...values),
  );

/** In the token's smallest unit. */
export const readAllowance = (
  chainId: number,
  token: string,
  owner: string,
  spender: string,
): Promise<BigNumber> => readToken(chainId, token, 'allowance', owner, spender);
export const readShareBalance = (chainId: number, token: string, owner: string): Promise<BigNumber> =>
  readToken(chainId, token, 'balanceOf', owner);

/** What a vault's shares are worth at present, in the token's smallest unit. */
export async function readShareValue(chainId: number, token: string, units: BigNumber): Promise<BigNumber> {
  const { vault, provisioner } = getGauntletContracts(chainId);
  const provider = ethersProviderFactory(chainId);
  const calculator = await new Contract(provisioner, parseAbi(PROVISIONER_ABI), provider)
    .getFunction('PRICE_FEE_CALCULATOR')
    .staticCall();
  const prices = new Contract(calculator, parseAbi(PRICE_CALCULATOR_ABI), provider);
  return toBigNumber(
    await prices.getFunction('convertUnitsToToken').staticCall(vault, token, units.toFixed()),
  );
}

/** The highest L1 data fee of a transaction of this size, in addition to its gas. */
export async function readL1DataFeeUpperBoundInWei(chainId: number, size: number): Promise<BigNumber> {
  const chain = getL1DataFeeChainConfig(chainId);
  if (!chain) return new BigNumber(0);
  const abi = ['function getL1FeeUpperBound(uint256 _unsignedTxSize) view returns (uint256)'];
  const oracle = new Contract(chain.oracleAddress, abi, ethersProviderFactory(chainId));
  return toBigNumber(await oracle.getFunction('getL1FeeUpperBound').staticCall(size));
}
