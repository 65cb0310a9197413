import { ActivityIndicator } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { AddressRow } from './AddressRow';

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
export function AddressChip({ balance, isLoading, frameColor, ...row }: Props) {
  const styles = useStyles();
  return (
    <AddressRow
      value={!isLoading && balance}
      end={
        isLoading ? <ActivityIndicator size="small" /> : <Icon name="chevron-down" size={20} color="text3" />
      }
      inset={space.m}
      style={[styles.chip, !!frameColor && { borderColor: frameColor, borderWidth: 1 }]}
      {...row}
    />
  );
}

const useStyles = makeStyles(({ colors }) => ({
  chip: { minHeight: 60, borderRadius: corner.input, backgroundColor: colors.surface },
}));
