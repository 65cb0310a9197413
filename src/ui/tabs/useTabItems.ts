import { useMemo } from 'react';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import type { Tab } from './Tabs';

/** The pages of the wallet home. */
export enum WalletTab {
  Wallet = 'wallet',
  Earn = 'earn',
  NFT = 'nft',
}

/** Tabs with their names in the person's language. */
export function useTabItems(tabs: readonly { key: string; nameKey: TextKey }[]): Tab[] {
  const { t } = useTranslation();
  return useMemo(() => tabs.map(({ key, nameKey }) => ({ key, name: t(nameKey) })), [tabs, t]);
}
