/*
 * Tells the holder of an XRP address how much of the balance is reserved, with a link to an
 * explanation. The amount comes from the address's payload, and the explanation is opened through
 * the page's context.
 */
import { StyleSheet } from 'react-native';
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { useTokenPageContext } from '../tokenPageContext';
import { InfoCard } from './InfoCard';

interface Props {
  coinType: CoinType;
  symbol: string;
  addressEntity: AddressEntity;
}

/** On the XRP Ledger, a part of each account's XRP is reserved and can't be spent. Tokens aren't affected. */
export function ReservedBalanceHintContainer({ coinType, symbol, addressEntity }: Props) {
  const { t } = useTranslation();
  const { showReservedBalanceModal } = useTokenPageContext();
  // Compares the exact coin, so a token with a coin type of its own doesn't get the hint.
  if (coinType !== CoinType.XRP) return null;
  // If the payload or its amount is missing, the hint still appears, with a reserve of 0.
  const amount = stringToLocalForDisplay(String(addressEntity.payload?.reservedAmount ?? '0'));
  return (
    <InfoCard style={styles.row}>
      <Icon name="info" size={16} color="text3" />
      <Text variant="support" color="text3" style={styles.text}>
        {t('tokenPage_reservedBalance_des', { amount, symbol })}
      </Text>
      <Touchable hitSlop={16} onPress={showReservedBalanceModal}>
        <Text variant="supportStrong" color="highlight">
          {t('sk_1_con_button_learnMore')}
        </Text>
      </Touchable>
    </InfoCard>
  );
}

/**
 * The text takes the width between icon and link and wraps there, so a long translation doesn't
 * push the link out of the card.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  text: { flex: 1 },
});
