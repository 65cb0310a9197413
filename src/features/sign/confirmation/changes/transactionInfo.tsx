import { createContext, type ReactNode, useContext, useId, useMemo, useState } from 'react';
import type { AssetChangeType, TokenType } from '@/chains/wallet/assetChange';
import type { CoinType } from '@/coins/coinType.table';
import type { LoadingStatus } from '@/state/wallet';

export interface AmountInfo {
  /** A decimal string without a sign. */
  amount: string;
  symbol: string;
}

/** One change to the user's assets, as the confirmation shows it. */
export interface UiAssetChangeItem {
  coinType: CoinType;
  tokenType: TokenType;
  nftId?: string;
  iconUrl?: string;
  amountInfo: AmountInfo;
  /** What comes for it, if it belongs to one of several orders. */
  inReturn?: string;
  /** Only for coins and tokens, not for NFTs. */
  fiatAmountInfo?: AmountInfo & { loadingStatus?: LoadingStatus };
  transactionType: AssetChangeType;
  errorMessage?: string;
}

interface TransactionInfo {
  /** Identifies the sheet that shows the confirmation and then the result. */
  sheetName: string;
  uiAssetChangeItems: UiAssetChangeItem[];
  setUiAssetChangeItems: (items: UiAssetChangeItem[]) => void;
}

const TransactionInfoContext = createContext<TransactionInfo | undefined>(undefined);

/** Keeps what the confirmation showed until the transaction is sent. Must be mounted around both. */
export function TransactionInfoContextProvider({ children }: { children: ReactNode }) {
  const [uiAssetChangeItems, setUiAssetChangeItems] = useState<UiAssetChangeItem[]>([]);
  const sheetName = useId();
  const info = useMemo(
    () => ({ sheetName, uiAssetChangeItems, setUiAssetChangeItems }),
    [sheetName, uiAssetChangeItems],
  );
  return <TransactionInfoContext value={info}>{children}</TransactionInfoContext>;
}

export function useTransactionInfo(): TransactionInfo {
  const info = useContext(TransactionInfoContext);
  if (!info) throw new Error('useTransactionInfo must be used within a TransactionInfoContextProvider');
  return info;
}
