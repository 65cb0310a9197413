/*
 * Connects the address selector to the receive context, the database and the dialogs. Others open
 * and close it through a ref in the context, which is filled here. Renaming goes from the pencil
 * to the edit sheet and then to the database; adding goes through an alert first. The two hooks
 * for adding and for hiding report their errors separately, but one panel shows them.
 */
import { useLayoutEffect, useState } from 'react';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { saveChange } from '@/state/saveChange';
import { callShowAlert, DoNotShowAgainAlert, type ShowAlert } from '@/ui/alert/DoNotShowAgainAlert';
import PopoverSlidingPanel from '@/ui/errors/PopoverSlidingPanel';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingDisplayingEffect } from '@/ui/loading/useRootLoadingView';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { ObjectUtils } from '@/utils/objects';
import { type ReceiveAddressItem, useReceiveContext } from '../receiveContext';
import { EditAddressModalContainer } from './EditAddressModalContainer';
import { type AddressItemAddition, SelectAddressModal } from './SelectAddressModal';
import { useAddNewAddress } from './useAddNewAddress';
import { useShowOrHideAddress } from './useShowOrHideAddress';

/**
 * The alert stores under this key that it needn't be shown again. With another key, users who have
 * turned it off would see it again.
 */
const ADDING_IS_KNOWN = 'ADD_NEW_ADDRESS_ALERT_USER_HAS_CHECKED';

interface Props {
  renderAddressItemAdditionalButtons?: AddressItemAddition;
}

/** The addresses of the current wallet, with all actions. */
export function SelectAddressModalContainer({ renderAddressItemAdditionalButtons }: Props) {
  const { t } = useTranslation();
  const { wallet, addresses, selectedAddress, setSelectedAddress, addressSelectorModalRef } =
    useReceiveContext();
  const [visible, setVisible] = useState(false);
  const [isEditing, setIsEditing] = useState(false);
  // The address to rename, which needn't be the selected one, since each row has its own pencil.
  // It stays set after the sheet is closed.
  const [target, setTarget] = useState<ReceiveAddressItem>();
  // Holds just the refusals for showing an address; errors from adding are kept by the hook for
  // adding.
  const [showError, setShowError] = useState<string>();
  // The link between the button for adding and the alert: the same ref goes to both.
  const showAlertRef = useVoidableRef<ShowAlert>();
  const { addNewAddress, loading, error: addError, clearError } = useAddNewAddress(wallet);
  const { showOrHideAddress } = useShowOrHideAddress(wallet.coinType, setShowError);
  useRootLoadingDisplayingEffect(loading);

  // Runs after each render, as it has no dependencies, and before the screen is painted, so the
  // ref is filled by the time a button can be pressed.
  useLayoutEffect(() => {
    addressSelectorModalRef.current = {
      showModal: () => setVisible(true),
      dismissModal: () => setVisible(false),
    };
  });

  const updateAddress = (label: string) => {
    const walletId = ObjectUtils.checkNotNil(
      wallet.walletId,
      'SelectAddressModalContainer: wallet.walletId not found',
    );
    // An index of 0 is valid, so the check is for nil and not for falsy values.
    const index = ObjectUtils.checkNotNil(
      target?.index,
      'SelectAddressModalContainer: targetAddress.index not found',
    );
    // Finds the address by wallet and index, so this changes the label in this wallet's row and
    // not by the address text.
    saveChange(() => getWalletRepository().updateAddressLabel(walletId, index, label));
  };

  // If both are set, the refusal for showing an address comes first.
  const error = showError ?? addError;
  return (
    <>
      <SelectAddressModal
        titleKey="fe_2_title_addresslist"
        addresses={addresses}
        visible={visible}
        setVisible={setVisible}
        selectedAddress={selectedAddress}
        setSelectedAddress={setSelectedAddress}
        onShowHideButtonPress={showOrHideAddress}
        onEditButtonPress={item => {
          // Both states change in the same press, so the sheet opens with the label of this
          // address and not with that of the previous one.
          setTarget(item);
          setIsEditing(true);
        }}
        onPressAddButton={() => callShowAlert(showAlertRef, { onConfirmed: () => void addNewAddress() })}
        renderAddressItemAdditionalButtons={renderAddressItemAdditionalButtons}
      />
      <EditAddressModalContainer
        visible={isEditing}
        setVisible={setIsEditing}
        coinType={wallet.coinType}
        defaultLabel={target?.label ?? ''}
        onConfirm={updateAddress}
      />
      <DoNotShowAgainAlert
        storageKey={ADDING_IS_KNOWN}
        showAlertRef={showAlertRef}
        title={t('receive_con_title_addNewAddress')}
        message={t('receive_con_des_addNewAddress')}
        leftButtonText={t('btn_cancel')}
        rightButtonText={t('btn_add')}
      />
      {!!error && (
        <PopoverSlidingPanel
          messageContent={error}
          buttonText="cmm_gotIt"
          onClick={() => {
            // Both sources have to be cleared. Otherwise the one that was covered would open the
            // panel again.
            setShowError(undefined);
            clearError();
          }}
        />
      )}
    </>
  );
}
