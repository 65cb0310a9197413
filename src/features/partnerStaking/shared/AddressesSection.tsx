/*
 * Turns address entities into plain display items and draws them in a card, with an icon, a name
 * and a shortened address per row. The mapper picks the few fields that are shown, so the view
 * depends on `UiAddressItem` and not on the stored entity. Rows keep the order of the items.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { EndsText } from '@/ui/text/EndsText';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

export interface UiAddressItem {
  coinType: CoinType;
  address: string;
  index: number;
  /**
   * If this is empty, the address number is used as the name: index 0 without a label gives '1'.
   * The view tests it with `||`, since `??` would keep an empty string.
   */
  label: string;
}

export const UiAddressItemMapper = {
  getUiAddressItem: (coinType: CoinType, { address, index, label }: AddressEntity): UiAddressItem => ({
    coinType,
    address,
    index,
    label,
  }),
  // The coin type comes from the position of the argument, not from the entity. Swapped arguments
  // would still compile, and each address would then get the other's icon and name.
  getUiAddressItems: (btcAddressEntity: AddressEntity, ethAddressEntity: AddressEntity): UiAddressItem[] => [
    UiAddressItemMapper.getUiAddressItem(CoinType.BTC86, btcAddressEntity),
    UiAddressItemMapper.getUiAddressItem(CoinType.ETH, ethAddressEntity),
  ],
};

interface Props {
  style?: StyleProp<ViewStyle>;
  /** The role of the addresses in the payment. */
  title?: string;
  /**
   * Coin type and address together form the React key, so a pair may occur once. The same address
   * under two coins is fine.
   */
  items: readonly UiAddressItem[];
}

/** The addresses that take part in a payment. */
export function AddressesSection({ style, title, items }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  // Without items the title goes too. This return must stay below the hooks, which have to run in
  // the same order on each render.
  if (!items.length) return null;
  return (
    <View style={[styles.section, style]}>
      <Text variant="supportStrong" color="text3" style={styles.title}>
        {title ?? t('cmm_addr')}
      </Text>
      <View style={styles.card}>
        {items.map(({ coinType, address, index, label }) => (
          <View key={`${coinType}-${address}`} style={styles.item}>
            <WalletIcon coinType={coinType} size={20} />
            <Text variant="supportStrong" numberOfLines={1} style={styles.fill}>
              {CoinUtils.getAddressName(coinType, label || String(index + 1))}
            </Text>
            <EndsText variant="support" color="text2" text={shortenAddress(address)} />
          </View>
        ))}
      </View>
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  section: { gap: space.xs },
  title: { paddingHorizontal: space.xs },
  card: { gap: space.m, padding: space.m, borderRadius: corner.card, backgroundColor: colors.surface },
  item: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  fill: { flex: 1 },
}));
