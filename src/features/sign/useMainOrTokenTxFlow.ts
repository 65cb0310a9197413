import { findChain } from '@/chains/chains';
import { useWallet } from '@/chains/useWallet';
import { TxFlow } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin, getTokenType, isEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { isTerraStableCoin } from '@/coins/tokenMap';
import { ObjectUtils } from '@/utils/objects';

interface Request {
  wallet?: Wallet;
  coinType?: CoinType;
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
  const mainCoin = getMainCoin(coinType ?? '');
  const mainWallet = useWallet(coinType);
  if (!rawData || !coinType || !wallet) return undefined;
  const main = ObjectUtils.checkNotNil(
    mainWallet,
    `SignContainer: useWallet() for mainCoinType "${mainCoin}" is null`,
  );
  if (mainCoin === CoinType.BTC && rawData.isUsdtOmni) return { coinType: CoinType.BTC_OMNI, wallet: main };
  if (isTerraStableCoin(coinType)) return { coinType, wallet: main };
  const movesToken = wallet.getTxFlow(rawData) === TxFlow.Token && !blindSigning;
  return movesToken ? { coinType: tokenOf(rawData), wallet } : { coinType: mainCoin, wallet: main };
}

function tokenOf(rawData: NonNullable<Request['rawData']>): CoinType {
  const { coinType, toAddress, tokenContractAddress } = rawData;
  if (findChain(coinType)?.namesItsToken) return coinType;
  return getTokenType(coinType, (isEvm(coinType) && tokenContractAddress) || toAddress);
}
