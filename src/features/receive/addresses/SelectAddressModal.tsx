/*
 * Draws the rows of the address selector and the button for adding an address. It keeps no state:
 * the selection, the visibility and the actions come from the props. A press on a row selects the
 * address and closes the modal, while the buttons in the row just call back with the whole item.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { AddressChoice } from '@/ui/addressPicker/AddressChoice';
import { SelectAddressModalView } from '@/ui/addressPicker/SelectAddressModalView';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { IconButton } from '@/ui/button/IconButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { edge, height, space } from '@/ui/theme/scale';
import type { ReceiveAddressItem } from '../receiveContext';

/** Additional buttons in a row, for some chains. */
export type AddressItemAddition = (item: ReceiveAddressItem) => ReactNode;

interface Props {
  /**
   * Reaches the shared view through the rest object, as visible and setVisible do. Any further
   * prop that isn't destructured in the component would go there too.
   */
  titleKey: TextKey;
  addresses: readonly ReceiveAddressItem[];
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /**
   * Compared by index and not by identity, so a row stays selected when the addresses are read
   * again as new objects.
   */
  selectedAddress?: ReceiveAddressItem;
  setSelectedAddress: (item: ReceiveAddressItem) => void;
  /**
   * The item still has its old state: if it is hidden, the press asks to show it.
   */
  onShowHideButtonPress: (item: ReceiveAddressItem) => void;
  onEditButtonPress: (item: ReceiveAddressItem) => void;
  onPressAddButton: () => void;
  /**
   * Comes before the pencil and the eye in each row, and may return nothing for an item.
   */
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
    // The name is called label here to fit the placeholder in the button texts. The item also has
    // a label field of its own, from which renaming starts.
    const { name: label, hidden, index } = item;
    return (
      <AddressChoice
        item={item}
        isSelected={index === selectedAddress?.index}
        isFaded={hidden}
        buttons={
          <>
            {renderAddressItemAdditionalButtons?.(item)}
            <IconButton
              icon="pencil"
              label={t('receive_btn_rename', { label })}
              onPress={() => onEditButtonPress(item)}
            />
            <IconButton
              icon={hidden ? 'eye-off' : 'eye'}
              label={t(hidden ? 'receive_btn_show' : 'receive_btn_hide', { label })}
              isLast
              onPress={() => onShowHideButtonPress(item)}
            />
          </>
        }
        onPress={() => {
          setSelectedAddress(item);
          view.setVisible(false);
        }}
      />
    );
  };
  return (
    <SelectAddressModalView
      {...view}
      addresses={addresses}
      renderAddressItem={address => {
        // The shared view hands over an address of its own, so the full item with its name and
        // hidden state is looked up by keyId. Without a match the row stays empty.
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

const styles = StyleSheet.create({ add: { marginHorizontal: edge.card, marginTop: space.s } });
