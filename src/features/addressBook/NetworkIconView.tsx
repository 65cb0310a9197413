/*
 * Draws a network as a rounded pill with its icon and, if the coin configuration has one, its
 * name.
 */
import { View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { useCoinConfigMap } from '@/services/coins/useCoinConfigMap';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  network: CoinType;
  /** Announced, but not available yet. */
  isDeveloping?: boolean;
}

export function NetworkIconView({ network, isDeveloping = false }: Props) {
  const styles = useStyles();
  // A coin that is missing from the map gives undefined; the pill then consists of the icon alone.
  const name = useCoinConfigMap()[network]?.name;
  return (
    <View style={styles.pill}>
      <WalletIcon coinType={network} size={24} />
      {!!name && (
        <Text variant="supportStrong" color={isDeveloping ? 'text4' : 'text1'}>
          {name}
        </Text>
      )}
    </View>
  );
}

/**
 * paddingEnd takes precedence over padding at that end, which gives the name more room towards the
 * round edge than the icon has.
 */
const useStyles = makeStyles(({ colors }) => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    padding: space.xxs,
    paddingEnd: space.s,
    borderRadius: corner.round,
    backgroundColor: colors.surface2_v2,
  },
}));
