import { findChain } from '@/chains/chains';
import { TxFlow } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin, getTokenType, isEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { isTerraStableCoin } from '@/coins/tokenMap';

interface Request {
  /** The wallet of the coin's chain, which also signs for its tokens. */
  wallet: Wallet;
  coinType: CoinType;
  rawData?: RawData & { isUsdtOmni?: boolean; tokenContractAddress?: string };
  blindSigning?: boolean;
}

/** The coin that a request is signed, shown and tracked as, and the wallet that signs it. */
export interface SigningChoice {
  coinType: CoinType;
  wallet: Wallet;
}

export function useMainOrTokenTxFlow({
  wallet,
  coinType,
  rawData,
  blindSigning = false,
}: Request): SigningChoice | undefined {
  if (!rawData) return undefined;
  const mainCoin = getMainCoin(coinType);
  if (mainCoin === CoinType.BTC && rawData.isUsdtOmni) return { coinType: CoinType.BTC_OMNI, wallet };
  if (isTerraStableCoin(coinType)) return { coinType, wallet };
  const movesToken = wallet.getTxFlow(rawData) === TxFlow.Token && !blindSigning;
  return { coinType: movesToken ? tokenOf(rawData) : mainCoin, wallet };
}

function tokenOf(rawData: NonNullable<Request['rawData']>): CoinType {
  const { coinType, toAddress, tokenContractAddress } = rawData;
  if (findChain(coinType)?.namesItsToken) return coinType;
  return getTokenType(coinType, (isEvm(coinType) && tokenContractAddress) || toAddress);
}
