import { ActivityIndicator } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { besideOrBelow } from '@/ui/theme/besideOrBelow';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { AddressLine } from './AddressLine';

interface Props {
  name: string;
  address: string;
  /** Includes the unit. */
  balance: string;
  isLoading?: boolean;
  /** Set if there is a problem with the address. */
  frameColor?: string;
  disabled?: boolean;
  testID: string;
  onPress: () => void;
}

/** The address that sends or receives coins. A press lets the user select another one. */
export function AddressChip({ name, address, balance, isLoading, frameColor, ...press }: Props) {
  const styles = useStyles();
  return (
    <Touchable
      style={[
        styles.chip,
        !!frameColor && { borderColor: frameColor, borderWidth: 1 },
        press.disabled && styles.disabled,
      ]}
      {...press}
    >
      <AddressLine name={name} address={address}>
        {!isLoading && (
          <Text variant="bodyStrong" numeric numberOfLines={1} style={besideOrBelow.amount}>
            {balance}
          </Text>
        )}
      </AddressLine>
      {isLoading ? <ActivityIndicator size="small" /> : <Icon name="chevron-down" size={20} color="text3" />}
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: 60,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: corner.input,
    backgroundColor: colors.surface,
  },
  disabled: { opacity: 0.4 },
}));
