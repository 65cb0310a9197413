import { StyleSheet } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { LoadingShape, ShapeBar } from '@/ui/list/LoadingShape';
import { UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { LiveText } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { useAmountSize } from './AmountPanel';

interface Props {
  /** Undefined until there is an offer. */
  amount: string | undefined;
  symbol: string;
  /** Somebody has said how much is paid: what it brings isn't nothing, but unknown. */
  isAsked: boolean;
  isLoading?: boolean;
  testID: string;
}

export const toReceivedText = (amount: string | undefined, isAsked: boolean): string =>
  amount ? `≈ ${toRowAmount(amount)}` : isAsked ? UNKNOWN_AMOUNT : '0';

/** What an offer brings. Screen readers hear it when it comes, because the user is still at the field above. */
export function ReceivedAmount({ amount, symbol, isAsked, isLoading, testID }: Props) {
  const { t } = useTranslation();
  const text = toReceivedText(amount, isAsked);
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
