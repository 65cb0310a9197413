/*
 * Draws a faded coin row on a warning background, with a note that support has stopped; the row
 * shows no balance, and what a press opens is left to the parent through onPress.
 */
import type { UiWalletItem } from '@/services/wallets/walletRows';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CoinRow } from '@/ui/list/CoinRow';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  walletItem: Pick<UiWalletItem, 'coinType' | 'coinName'>;
  onPress: () => void;
}

/** A coin that the app no longer supports. */
export function DeprecatedWalletItem({ walletItem, onPress }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <CoinRow
      coinType={walletItem.coinType}
      name={walletItem.coinName}
      isFaded
      note={t('wallet_con_des_stopSupport')}
      hasArrow
      style={{ backgroundColor: colors.statusBarBgWarning }}
      onPress={onPress}
    />
  );
}
