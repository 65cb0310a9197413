import { useMemo } from 'react';
import { useTranslation } from '@/ui/i18n/useTranslation';
import type { Tab } from './Tabs';

/** The pages of the wallet home. */
export enum WalletTab {
  Wallet = 'wallet',
  Earn = 'earn',
  NFT = 'nft',
}

/** The tabs of the wallet home; with `hasAllTabs` unset, its coins alone. */
export function useTabItems(hasAllTabs: boolean): Tab[] {
  const { t } = useTranslation();
  return useMemo(() => {
    const coins = { key: WalletTab.Wallet, name: t('wallet_listTab_crypto') };
    if (!hasAllTabs) return [coins];
    return [
      coins,
      { key: WalletTab.Earn, name: t('mk_btn_title_earn') },
      { key: WalletTab.NFT, name: t('wallet_listTab_nft') },
    ];
  }, [hasAllTabs, t]);
}
