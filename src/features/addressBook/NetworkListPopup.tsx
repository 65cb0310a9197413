/*
 * Offers networks in a sheet as a radio group and reports the pressed one. It keeps no state: the
 * caller owns visibility and selection, and has to close the sheet after a choice.
 */
import { FlatList } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { useCoinConfigMap } from '@/services/coins/useCoinConfigMap';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Row } from '@/ui/list/Row';
import { Sheet } from '@/ui/modal/Sheet';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';

interface Props {
  visible: boolean;
  /**
   * The coin type serves as the list key, so each may occur only once.
   */
  networks: readonly CoinType[];
  selected: CoinType;
  onSelect: (network: CoinType) => void;
  onClose: () => void;
}

export function NetworkListPopup({ visible, networks, selected, onSelect, onClose }: Props) {
  const { t } = useTranslation();
  const coins = useCoinConfigMap();
  // A set height gives the FlatList bounds to scroll within, however many networks there are.
  const sheetHeight = useModalViewHeight({ figmaModalHeight: 640 });
  const title = t('addressBook_label_network');
  return (
    <Sheet visible={visible} title={title} onClose={onClose} style={{ height: sheetHeight }}>
      <FlatList
        data={networks}
        role="radiogroup"
        keyExtractor={network => network}
        renderItem={({ item }) => (
          <Row
            icon={<WalletIcon coinType={item} size={40} />}
            title={coins[item]?.name}
            isChosen={item === selected}
            onPress={() => onSelect(item)}
          />
        )}
      />
    </Sheet>
  );
}
