import type { CoinType } from '@/coins/coinType.table';
import { useSymbolWithChain } from '@/services/wallets/walletListHooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { useAnnounced } from '@/ui/status/useAnnounced';
import { callAddCoins } from './addCoins';

interface Props {
  coinType: CoinType;
  /** What the page needs it for. Not for a search, which has found nothing else. */
  description?: string;
  /** By default, with its network. */
  symbol?: string;
  /** By default, the coin is added. */
  onPress?: () => void;
}

/** In place of a page's content: the wallet has no address for the coin yet, and can add it. */
export function MissingCoin({ coinType, description, ...choice }: Props) {
  const { t } = useTranslation();
  const symbolWithChain = useSymbolWithChain(coinType);
  const { symbol = symbolWithChain, onPress = () => void callAddCoins([coinType]) } = choice;
  const title = t('staking_noCoin_title', { symbol });
  // A new page is read anyway, but the result of a search isn't.
  useAnnounced(description ? undefined : title);
  return (
    <EmptyState
      icon="plus"
      title={title}
      description={description}
      buttonText={t('staking_noCoin_btn', { symbol })}
      onPress={onPress}
    />
  );
}
