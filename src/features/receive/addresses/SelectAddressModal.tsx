import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddressRow } from '@/ui/addressPicker/AddressRow';
import { SelectAddressModalView } from '@/ui/addressPicker/SelectAddressModalView';
import { ContainedButton } from '@/ui/button/ContainedButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { edge, height, space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import type { ReceiveAddressItem } from '../receiveContext';

/** What a chain adds to a row. */
export type AddressItemAddition = (item: ReceiveAddressItem) => ReactNode;

interface Props {
  titleKey: TextKey;
  addresses: readonly ReceiveAddressItem[];
  visible: boolean;
  setVisible: (visible: boolean) => void;
  selectedAddress?: ReceiveAddressItem;
  setSelectedAddress: (item: ReceiveAddressItem) => void;
  onShowHideButtonPress: (item: ReceiveAddressItem) => void;
  onEditButtonPress: (item: ReceiveAddressItem) => void;
  onPressAddButton: () => void;
  renderAddressItemAdditionalButtons?: AddressItemAddition;
}

/** The addresses of a wallet, hidden ones too: to choose from, to name, and to hide. */
export function SelectAddressModal({
  addresses,
  selectedAddress,
  setSelectedAddress,
  onShowHideButtonPress,
  onEditButtonPress,
  onPressAddButton,
  renderAddressItemAdditionalButtons,
  ...view
}: Props) {
  const { t } = useTranslation();
  const renderRow = (item: ReceiveAddressItem) => {
    const { label, hidden, index } = item;
    return (
      <View style={styles.row}>
        <View style={[styles.address, hidden && styles.hidden]}>
          <AddressRow
            item={item}
            isSelected={index === selectedAddress?.index}
            onPress={() => {
              setSelectedAddress(item);
              view.setVisible(false);
            }}
          />
        </View>
        {renderAddressItemAdditionalButtons?.(item)}
        <RowButton
          icon="pencil"
          label={t('receive_btn_rename', { label })}
          onPress={() => onEditButtonPress(item)}
        />
        <RowButton
          icon={hidden ? 'eye-off' : 'eye'}
          label={t(hidden ? 'receive_btn_show' : 'receive_btn_hide', { label })}
          onPress={() => onShowHideButtonPress(item)}
        />
      </View>
    );
  };
  return (
    <SelectAddressModalView
      {...view}
      addresses={addresses}
      renderAddressItem={address => {
        const item = addresses.find(({ keyId }) => keyId === address.keyId);
        return item && renderRow(item);
      }}
      bottomElement={
        <ContainedButton
          shape="rectangle"
          height={height.button}
          textKey="receive_btn_addAddress"
          testId="receive_add_address"
          style={styles.add}
          onClicked={onPressAddButton}
        />
      }
    />
  );
}

interface RowButtonProps {
  icon: IconName;
  label: string;
  onPress: () => void;
}

/** Beside an address. */
export function RowButton({ icon, label, onPress }: RowButtonProps) {
  return (
    <Touchable aria-label={label} style={styles.button} onPress={onPress}>
      <Icon name={icon} size={20} color="text3" />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingEnd: space.xs },
  address: { flex: 1 },
  hidden: { opacity: 0.5 },
  button: { width: height.touch, height: height.touch, alignItems: 'center', justifyContent: 'center' },
  add: { marginHorizontal: edge.card, marginTop: space.s },
});
