import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddressLine } from '@/ui/addressPicker/AddressLine';
import { SelectAddressModalView } from '@/ui/addressPicker/SelectAddressModalView';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { IconButton } from '@/ui/button/IconButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { RadioMark } from '@/ui/radioButton/RadioButton';
import { Text } from '@/ui/text/Text';
import { besideOrBelow } from '@/ui/theme/besideOrBelow';
import { edge, height, space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import type { ReceiveAddressItem } from '../receiveContext';

/** Additional buttons in a row, for some chains. */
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

/** All addresses of a wallet, including hidden ones. They can be selected, renamed and hidden. */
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
    const { name: label, hidden, index } = item;
    return (
      <View style={styles.row}>
        <AddressChoice
          item={item}
          isSelected={index === selectedAddress?.index}
          onPress={() => {
            setSelectedAddress(item);
            view.setVisible(false);
          }}
        />
        {renderAddressItemAdditionalButtons?.(item)}
        <IconButton
          icon="pencil"
          label={t('receive_btn_rename', { label })}
          onPress={() => onEditButtonPress(item)}
        />
        <IconButton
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
      hint={addresses.some(({ hidden }) => hidden) ? t('receive_des_hiddenAddresses') : undefined}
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

interface ChoiceProps {
  item: ReceiveAddressItem;
  isSelected: boolean;
  onPress: () => void;
}

/** Narrower than in other lists, to leave room for the buttons. */
function AddressChoice({ item, isSelected, onPress }: ChoiceProps) {
  const { name, address, balance, symbol, hidden } = item;
  return (
    <Touchable
      role="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.address, hidden && styles.hidden]}
    >
      <RadioMark isSelected={isSelected} />
      <AddressLine name={name} address={address}>
        <Text variant="supportStrong" numeric numberOfLines={1} style={besideOrBelow.amount}>
          {toRowAmount(balance)} {symbol}
        </Text>
      </AddressLine>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingEnd: space.xs },
  address: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: height.row,
    paddingStart: edge.text,
  },
  hidden: { opacity: 0.5 },
  add: { marginHorizontal: edge.card, marginTop: space.s },
});
