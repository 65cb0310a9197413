/** What an ERC-20 contract says of itself. */
import { Contract, decodeBytes32String, type InterfaceAbi, isError } from 'ethers';
import { getMainCoin, getTokenAddress, getTokenType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { readTokenSymbol } from '@/coins/foreignToken';
import { getTokenItemFromMap } from '@/coins/tokenMap';
import { ERC20_ABI, ERC20_BYTES_ABI } from './abis.table';
import type { EvmTokenInfo } from './evmRawData';
import { getEthersProvider, type MrvJsonRpcProvider } from './provider';

export const getErc20Contract = (coinType: CoinType, abi: InterfaceAbi = ERC20_ABI): Contract =>
  new Contract(getTokenAddress(coinType), abi, getEthersProvider(getMainCoin(coinType)));

/** Old tokens write their symbol in 32 bytes: pass `ERC20_BYTES_ABI` for them. Empty when it can't be read. */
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
  const read = (abi: InterfaceAbi) => new Contract(contractAddress, abi, provider).getFunction('symbol')();
  return readTokenSymbol(
    await read(ERC20_ABI).catch(async () => decodeBytes32String(await read(ERC20_BYTES_ABI))),
  );
}

/** Nothing for a contract that is no token, or not one of this kind. */
export async function fetchTokenInfo(
  contractAddress: string,
  provider: MrvJsonRpcProvider,
): Promise<EvmTokenInfo | undefined> {
  try {
    const contract = new Contract(contractAddress, ERC20_ABI, provider);
    const [symbol, decimals] = await Promise.all([
      readSymbol(contractAddress, provider),
      contract.getFunction('decimals')(),
    ]);
    return { symbol, decimals: String(decimals), contractAddress };
  } catch (error) {
    if (isError(error, 'CALL_EXCEPTION') || isError(error, 'BAD_DATA')) return undefined;
    throw error;
  }
}

/** An official token comes with the maker's word for it; of any other the contract is asked. */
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
