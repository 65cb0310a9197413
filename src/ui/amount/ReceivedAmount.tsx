import { StyleSheet } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { LoadingShape, ShapeBar } from '@/ui/list/LoadingShape';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { LiveText } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { useAmountSize } from './AmountPanel';

interface Props {
  /** Undefined until there is an offer. */
  amount: string | undefined;
  symbol: string;
  isLoading?: boolean;
  testID: string;
}

export const toReceivedText = (amount?: string): string => (amount ? `≈ ${toRowAmount(amount)}` : '0');

/** What an offer brings. Screen readers hear it when it comes, because the user is still at the field above. */
export function ReceivedAmount({ amount, symbol, isLoading, testID }: Props) {
  const { t } = useTranslation();
  const text = toReceivedText(amount);
  const fontSize = useAmountSize(text);
  return (
    <>
      {isLoading ? (
        <LoadingShape>
          <ShapeBar style={styles.shape} />
        </LoadingShape>
      ) : (
        <Text
          variant="title"
          numeric
          numberOfLines={1}
          color={amount ? 'text1' : 'text4'}
          style={{ fontSize }}
          testID={testID}
        >
          {text}
        </Text>
      )}
      <LiveText role="status" style={styles.heard}>
        {amount && !isLoading ? `${t('purchase_label_getAbout')} ${toRowAmount(amount)} ${symbol}` : ''}
      </LiveText>
    </>
  );
}

const styles = StyleSheet.create({
  shape: { width: 112, height: 22 },
  heard: { position: 'absolute', opacity: 0, width: 1, height: 1, overflow: 'hidden' },
});
