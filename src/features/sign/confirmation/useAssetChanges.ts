import { useEffect, useState } from 'react';
import { ERC20DecodeUtils, isErc20Transfer } from '@/chains/ethereum/erc20';
import type { AssetChange } from '@/chains/wallet/assetChange';
import { CardDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { BigNumber } from '@/utils/decimal';
import { findTokenFacts } from './tokenFacts';

interface Request {
  coinType: CoinType;
  wallet: Wallet;
  rawData: RawData;
}

const NO_CHANGES: AssetChange[] = [];

/** What the request itself says that it moves. */
export async function deriveAssetChanges({ coinType, wallet, rawData }: Request): Promise<AssetChange[]> {
  if (!wallet.shouldGenAssetChanges(rawData)) return NO_CHANGES;
  const changes = await wallet.genAssetChanges({ rawData, coinType });
  // A contract call without coins says nothing by an amount of 0.
  if (wallet.getCardDisplayType(rawData) === CardDisplayType.Smart)
    return changes.filter(({ amount }) => !new BigNumber(amount).isZero());

  const { data } = rawData;
  if (wallet.getDecimals(coinType) !== undefined || !data || !isErc20Transfer(data)) return changes;
  const facts = await findTokenFacts(coinType, wallet, rawData);
  if (!facts) throw new Error(`no decimals of coinType=${coinType}`);
  const amount = ERC20DecodeUtils.decodeErc20TransferAmount(data, facts.decimals);
  return changes.map(change => ({ ...change, amount, symbol: facts.symbol }));
}

export function useAssetChanges({ coinType, wallet, rawData }: Request): AssetChange[] {
  const [changes, setChanges] = useState(NO_CHANGES);
  useEffect(() => {
    let isCurrent = true;
    deriveAssetChanges({ coinType, wallet, rawData }).then(
      found => isCurrent && setChanges(found),
      error => {
        console.log('useAssetChanges >>> error = ', error);
        reportErrorToSentry(error, SentryDomain.Transaction, 'useAssetChanges');
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [coinType, wallet, rawData]);
  return changes;
}
