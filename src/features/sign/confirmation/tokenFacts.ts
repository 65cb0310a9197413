import { getEthersProvider } from '@/chains/ethereum/provider';
import { findTokenInfo } from '@/chains/ethereum/tokenContract';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin, isEvmToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';

export interface TokenFacts {
  symbol: string;
  decimals: number;
}

/**
 * What it takes to write an amount of a token. Applications ask for tokens that this wallet has never seen: their
 * contract is asked then.
 */
export async function findTokenFacts(
  coinType: CoinType,
  wallet: Wallet,
  rawData: RawData,
): Promise<TokenFacts | undefined> {
  const decimals = wallet.getDecimals(coinType);
  if (decimals !== undefined) return { symbol: await wallet.getSymbol(coinType), decimals };
  if (!isEvmToken(coinType)) return undefined;
  const mainCoin = getMainCoin(coinType);
  const info = await findTokenInfo(mainCoin, rawData.toAddress, getEthersProvider(mainCoin));
  return info && { symbol: info.symbol, decimals: Number(info.decimals) };
}
