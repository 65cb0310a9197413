import { FlatList, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { useCoinConfigMap } from '@/services/coins/useCoinConfigMap';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Sheet } from '@/ui/modal/Sheet';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  visible: boolean;
  networks: readonly CoinType[];
  selected: CoinType;
  onSelect: (network: CoinType) => void;
  onClose: () => void;
}

export function NetworkListPopup({ visible, networks, selected, onSelect, onClose }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const coins = useCoinConfigMap();
  const sheetHeight = useModalViewHeight({ figmaModalHeight: 640 });
  const title = t('addressBook_label_network');
  return (
    <Sheet visible={visible} title={title} onClose={onClose} style={{ height: sheetHeight }}>
      <FlatList
        data={networks}
        role="radiogroup"
        keyExtractor={network => network}
        renderItem={({ item }) => (
          <Touchable
            role="radio"
            aria-checked={item === selected}
            style={styles.row}
            onPress={() => onSelect(item)}
          >
            <WalletIcon coinType={item} size={32} style={styles.icon} />
            <View style={styles.name}>
              <Text numberOfLines={1}>{coins[item]?.name}</Text>
            </View>
            {item === selected && <Icon name="check" size={20} color="highlight" />}
          </Touchable>
        )}
      />
    </Sheet>
  );
}

const useStyles = makeStyles(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.input,
    paddingHorizontal: edge.text,
  },
  icon: { marginEnd: 0 },
  name: { flex: 1 },
}));
