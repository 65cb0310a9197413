/** Reads symbol and decimals from ERC-20 contracts. */
import { Contract, decodeBytes32String, type InterfaceAbi, isError } from 'ethers';
import { getMainCoin, getTokenAddress, getTokenType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { readTokenSymbol } from '@/coins/foreignToken';
import { getTokenItemFromMap } from '@/coins/tokenMap';
import { ERC20_ABI, ERC20_BYTES_ABI } from './abis.table';
import type { EvmTokenInfo } from './evmRawData';
import { parseAbi } from './parsedAbi';
import { getEthersProvider, type MrvJsonRpcProvider } from './provider';

/** What nodes say of a contract that fails. */
const CONTRACT_FAILED = /revert|execution|opcode|out of gas|invalid jump|stack/i;

/** The contract reverts, or answers nothing readable. All other errors are the node's own. */
export function isContractError(error: unknown): boolean {
  if (!isError(error, 'CALL_EXCEPTION')) return isError(error, 'BAD_DATA');
  // The library takes each error of a call for the contract's, also that of a node which lacks the block.
  const { error: told } = (error.info ?? {}) as { error?: { message?: string } };
  return !!error.data || CONTRACT_FAILED.test(told?.message ?? '');
}

export const getErc20Contract = (coinType: CoinType, abi: InterfaceAbi = ERC20_ABI): Contract =>
  new Contract(getTokenAddress(coinType), parseAbi(abi), getEthersProvider(getMainCoin(coinType)));

/** Some old tokens return bytes32: pass `ERC20_BYTES_ABI` for them. Empty on failure. */
export async function getErc20ContractSymbol(
  coinType: CoinType,
  abi: InterfaceAbi = ERC20_ABI,
): Promise<string> {
  const isStringAbi = abi === ERC20_ABI;
  try {
    const symbol: string = await getErc20Contract(coinType, abi).getFunction('symbol')();
    return readTokenSymbol(isStringAbi ? symbol : decodeBytes32String(symbol));
  } catch {
    console.log(`getErc20ContractSymbol failed. coinType=${coinType} isStringAbi=${isStringAbi}`);
    return '';
  }
}

async function readSymbol(contractAddress: string, provider: MrvJsonRpcProvider): Promise<string> {
  const read = (abi: InterfaceAbi) =>
    new Contract(contractAddress, parseAbi(abi), provider).getFunction('symbol')();
  return readTokenSymbol(
    await read(ERC20_ABI).catch(async () => decodeBytes32String(await read(ERC20_BYTES_ABI))),
  );
}

/** Undefined when the contract is no ERC-20 token. */
export async function fetchTokenInfo(
  contractAddress: string,
  provider: MrvJsonRpcProvider,
): Promise<EvmTokenInfo | undefined> {
  try {
    const contract = new Contract(contractAddress, parseAbi(ERC20_ABI), provider);
    const [symbol, decimals] = await Promise.all([
      readSymbol(contractAddress, provider),
      contract.getFunction('decimals')(),
    ]);
    return { symbol, decimals: String(decimals), contractAddress };
  } catch (error) {
    if (isContractError(error)) return undefined;
    throw error;
  }
}

/** From the token list for official tokens, else from the contract. */
export async function findTokenInfo(
  mainCoinType: CoinType,
  contractAddress: string,
  provider: MrvJsonRpcProvider,
): Promise<EvmTokenInfo | undefined> {
  const official = getTokenItemFromMap(getTokenType(mainCoinType, contractAddress.toLowerCase()));
  if (!official) return fetchTokenInfo(contractAddress, provider);
  const { symbol, decimals, signature } = official;
  return { symbol, decimals: String(decimals), contractAddress, signature };
}
