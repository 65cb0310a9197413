/*
 * Converts a token balance into the number of shares it stands for, using the market data from the
 * page's context. The balance comes from the caller, so the card follows the address it is placed
 * under.
 */
import { StyleSheet, View } from 'react-native';
import { computeApproxShares, convertibleShares } from '@/services/market/convertedShares';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { HelpButton } from '@/ui/icon/HelpButton';
import { stringToLocalForDisplay, UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { useTokenPageContext } from '../tokenPageContext';
import { InfoCard } from './InfoCard';

/** How many shares the balance of a tokenised stock represents. */
export function ConvertedSharesCardContainer({ tokenBalance }: { tokenBalance: string }) {
  const { t } = useTranslation();
  const { ondoMarketData, showConversionTooltip } = useTokenPageContext();
  const shares = convertibleShares(ondoMarketData);
  // Without data to convert with, the whole card is left out.
  if (!shares) return null;
  // If the amount can't be computed, the card stays and shows the placeholder for unknown amounts
  // before the ticker.
  const amount = computeApproxShares(tokenBalance, shares);
  return (
    <InfoCard>
      <View style={styles.row}>
        <Text variant="support" color="text3">
          {t('tokenPage_con_label_convertedShares')}
        </Text>
        <HelpButton onPress={showConversionTooltip} />
      </View>
      <Text variant="heading" numeric>
        {amount ? stringToLocalForDisplay(amount) : UNKNOWN_AMOUNT} {shares.ticker}
      </Text>
    </InfoCard>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: space.xxs } });
