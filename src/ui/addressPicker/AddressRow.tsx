import { View } from 'react-native';
import { getDisplayFiatAmountText } from '@/ui/numbers/localNumbers';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { RadioMark } from '@/ui/radioButton/RadioButton';
import { Text } from '@/ui/text/Text';
import { besideOrBelow } from '@/ui/theme/besideOrBelow';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { AddressLine } from './AddressLine';
import type { AddressProps } from './addressProps';

interface Props {
  item: AddressProps;
  /** The symbol of the user's currency. Without it, no values in that currency are shown. */
  fiatSymbol?: string;
  isSelected: boolean;
  onPress: () => void;
}

export function AddressRow({ item, fiatSymbol, isSelected, onPress }: Props) {
  const styles = useStyles();
  const { label, name = label, address, balance, symbol, fiatBalance, hasNoPrice } = item;
  return (
    <Touchable style={styles.row} role="radio" aria-checked={isSelected} onPress={onPress}>
      <RadioMark isSelected={isSelected} />
      <AddressLine name={name} address={address}>
        <View style={[besideOrBelow.amount, styles.amounts]}>
          <Text variant="bodyStrong" numeric numberOfLines={1}>
            {`${toRowAmount(balance)} ${symbol}`}
          </Text>
          {!!fiatSymbol && !hasNoPrice && (
            <Text variant="support" color="text3" numeric numberOfLines={1}>
              {getDisplayFiatAmountText(fiatBalance, fiatSymbol)}
            </Text>
          )}
        </View>
      </AddressLine>
    </Touchable>
  );
}

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 72, paddingHorizontal: 24 },
  amounts: { flexGrow: 1, alignItems: 'flex-end' },
}));
