import { useMemo } from 'react';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import type { Tab } from './Tabs';

/** The tabs of the wallet home. */
export enum WalletTab {
  Wallet = 'wallet',
  Earn = 'earn',
  NFT = 'nft',
}

/** Adds translated names to tabs. */
export function useTabItems(tabs: readonly { key: string; nameKey: TextKey }[]): Tab[] {
  const { t } = useTranslation();
  return useMemo(() => tabs.map(({ key, nameKey }) => ({ key, name: t(nameKey) })), [tabs, t]);
}
