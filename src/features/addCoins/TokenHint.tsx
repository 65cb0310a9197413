import { CoinType } from '@/coins/coinType.table';
import { useRootNavigation } from '@/features/navigation/hooks';
import { HintLink } from '@/ui/button/HintLink';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useSupportedAddCustomTokenNetworks } from './customToken/useSupportedAddCustomTokenNetworks';

interface Props {
  coinType?: CoinType;
  /** For pages where adding a coin may not be enough. */
  textKey?: TextKey;
  /** For pages that keep the list of coins that they began with: they make way for the other one. */
  closesPage?: boolean;
  /** By default, the list of all coins opens. */
  onPress?: () => void;
}

/** Asks whether a network's tokens only show once they are added. */
export function useShowsOnlyAddedTokens(): (mainCoinType: CoinType) => boolean {
  const networks = useSupportedAddCustomTokenNetworks();
  // Cardano's tokens are added by themselves.
  return coinType => coinType !== CoinType.ADA && networks.includes(coinType);
}

/** Explains that received tokens only show once they are added, and opens the screen for that. */
export function TokenHint({
  coinType,
  textKey = 'addCoin_des_tokensShow',
  closesPage = false,
  onPress,
}: Props) {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const showsOnlyAddedTokens = useShowsOnlyAddedTokens();
  if (coinType && !showsOnlyAddedTokens(coinType)) return null;
  return (
    <HintLink
      text={t(textKey)}
      linkText={t('title_add_coin')}
      testID="token_hint"
      onPress={onPress ?? (() => navigation[closesPage ? 'replace' : 'navigate']('ADD_COIN_TOKENS'))}
    />
  );
}
