import { isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { edge, height } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { useSupportedAddCustomTokenNetworks } from './customToken/useSupportedAddCustomTokenNetworks';

interface Props {
  coinType?: CoinType;
  /** For pages that keep the list of coins that they began with: they make way for the other one. */
  closesPage?: boolean;
}

/** Explains that received tokens only show once they are added, and opens the screen for that. */
export function TokenHint({ coinType, closesPage = false }: Props) {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const networks = useSupportedAddCustomTokenNetworks();
  // Cardano's tokens are added by themselves.
  if (coinType === CoinType.ADA) return null;
  if (coinType && (isToken(coinType) || !networks.includes(coinType))) return null;
  return (
    <Touchable
      style={{ minHeight: height.touch, justifyContent: 'center', paddingHorizontal: edge.card }}
      testID="token_hint"
      onPress={() => navigation[closesPage ? 'replace' : 'navigate']('ADD_COIN_TOKENS')}
    >
      <Text variant="support" color="text3" style={{ textAlign: 'center' }}>
        {t('addCoin_des_tokensShow')}{' '}
        <Text variant="supportStrong" color="highlight">
          {t('title_add_coin')}
        </Text>
      </Text>
    </Touchable>
  );
}
