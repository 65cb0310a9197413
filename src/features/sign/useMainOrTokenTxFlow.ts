import { TxFlow } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import { useWallet } from '@/chains/wallet/useWallet';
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

/** The coin under which a request is signed, shown and tracked, and the wallet that signs it. */
export interface SigningChoice {
  coinType: CoinType;
  wallet: Wallet;
}

/** Chains whose requests name the token itself; on the others it is known by the contract that is called. */
const NAME_THEIR_TOKEN: readonly CoinType[] = [
  CoinType.TRX,
  CoinType.SOL,
  CoinType.TON,
  CoinType.SUI,
  CoinType.XRP,
  CoinType.ADA,
];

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
  if (NAME_THEIR_TOKEN.includes(getMainCoin(coinType))) return coinType;
  return getTokenType(coinType, (isEvm(coinType) && tokenContractAddress) || toAddress);
}
