/*
 * Holds the form for one contact, either a stored one found by the route's id or a new one that
 * starts with the route's values. The fields are local state, and the store changes only on saving
 * or on a confirmed deletion, after which the page is left. The chosen network drives the rest:
 * the address check, the memo field with its rules and the search for a duplicate all take the
 * current coin type. Their results meet in one flag that enables saving.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { v4 } from 'uuid';
import { findChain } from '@/chains/chains';
import { hasSameKeys } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getNetworkChipCoinType } from '@/coins/featureCoins';
import { useRouteParams } from '@/features/navigation/hooks';
import { AddressInputView } from '@/features/recipient/address/AddressInputView';
import { useAddressInput } from '@/features/recipient/address/useAddressInput';
import { useAddressBookNavigation } from '@/features/recipient/addressBookNavigation';
import {
  useContactNetwork,
  useFindContactAddress,
  useSupportedCoinTypesMemo,
} from '@/features/recipient/contactCoins';
import { MemoView } from '@/features/recipient/memo/MemoView';
import { useIsNeedMemoOrTag, useMainCoinName } from '@/features/recipient/memo/memoCoins';
import { useMemoConfig } from '@/features/recipient/memo/useMemoConfig';
import { useMemoUseCase } from '@/features/recipient/memo/useMemoUseCase';
import {
  type ContactAddress,
  useContactAddress,
  useDispatchContactAddressAdded,
  useDispatchContactAddressChanged,
  useDispatchContactAddressDeleted,
} from '@/state/addressBook';
import { useAsk } from '@/ui/alert/useAsk';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { TwoHorizontalButtons } from '@/ui/button/TwoHorizontalButtons';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { FormPage } from '@/ui/form/FormPage';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { FieldTitle } from '@/ui/input/FieldTitle';
import { TextField } from '@/ui/input/TextField';
import { LiveText } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { NetworkListPopup } from './NetworkListPopup';

/**
 * Limits what can be typed. Spaces at the ends count towards it, as they are only trimmed on
 * saving.
 */
const MAX_LABEL_LENGTH = 40;

/** Adds or edits a contact. */
export function AddressBookPage() {
  const { t } = useTranslation();
  const styles = useStyles();
  const navigation = useAddressBookNavigation();
  const given = useRouteParams('ADDRESS_BOOK_PAGE') ?? {};
  // Decides between editing and adding throughout the page: initial values, id, title, buttons and
  // which action is dispatched.
  const stored = useContactAddress(given.id);
  // Like the other fields, this reads its initial value on the first render only, so a later
  // change in the store doesn't overwrite what was typed.
  const [label, setLabel] = useState(stored?.label ?? '');
  // All types of Bitcoin share their recipients.
  const first = getNetworkChipCoinType(useContactNetwork(stored?.coinType ?? given.coinType ?? ''));
  // If there is no chain for the starting coin, the form begins with Bitcoin, so the hooks below
  // get a coin they can work with. `first` keeps the original value for the comparison in save.
  const [coinType, setCoinType] = useState(findChain(first) ? first : CoinType.BTC);
  const [address, setAddress] = useState(stored?.address ?? given.address ?? '');
  // Created before the address input, which receives it: a payment link entered as the address can
  // fill in the memo, and changing to another complete address clears it.
  const memo = useMemoUseCase(coinType, stored?.memo ?? given.memo);
  const [isChoosingNetwork, setIsChoosingNetwork] = useState(false);
  const { ask, question } = useAsk();

  const addressInput = useAddressInput({ coinType, address, setAddress, memo });
  const memoConfig = useMemoConfig(coinType);
  // Where this is false, the memo field is hidden, its validity is ignored and an empty memo is
  // looked up and saved, even if text remains from a network chosen before.
  const hasMemo = useIsNeedMemoOrTag(coinType);
  const networkName = useMainCoinName(coinType);
  const networks = useSupportedCoinTypesMemo();
  // The memo is part of the lookup, in the same trimmed form in which save stores it.
  const known = useFindContactAddress(coinType, address, hasMemo ? memo.trimmedMemo : '');
  // A match only counts if it isn't the contact being edited and its coin has the same keys as the
  // chosen one. So an address stored for ETH can be saved again for FLR, but not a second time for
  // ETH.
  const isKnown = !!known && known.id !== stored?.id && hasSameKeys(known.coinType, coinType);
  // A name of nothing but spaces isn't enough, since the label is saved trimmed.
  const isComplete = !!label.trim() && addressInput.isValid && (!hasMemo || memo.isMemoValid) && !isKnown;

  const add = useDispatchContactAddressAdded();
  const change = useDispatchContactAddressChanged();
  const remove = useDispatchContactAddressDeleted();
  // Runs only while the form is complete, as the buttons are disabled otherwise. The memo is
  // reported to the route's callback only if it isn't empty and both network and address are still
  // those the form began with. For example, a payment to address A with the memo "invoice", saved
  // with "4021", reports "4021"; saved for address B, it reports nothing.
  const save = () => {
    // An edited contact keeps its id, by which the store can tell which one to change; a new one
    // gets a random UUID.
    const contact = {
      id: stored?.id ?? v4(),
      label: label.trim(),
      coinType,
      address,
      memo: hasMemo ? memo.trimmedMemo : '',
    };
    if (stored) change(contact);
    else add(contact);
    // It is meant for the payment that is being entered, too. One that was taken out may still belong there, as an invoice's.
    if (contact.memo && coinType === first && address === given.address) given.onMemoSaved?.(contact.memo);
    navigation.goBack();
  };

  // Takes the stored contact, so the question shows the saved name and not an edit in progress.
  // Its label hides the state variable of the same name here.
  const askToRemove = async ({ id, label }: ContactAddress) => {
    // Waits for the answer to a dialog that only appears because `question` is rendered at the end
    // of the page.
    const isSure = await ask({
      title: t('addressBook_delete_title', { label }),
      message: t('addressBook_delete_des'),
      yes: t('addressBook_btn_delete'),
      isDestructive: true,
    });
    // After a refusal the form stays open with everything that was typed.
    if (!isSure) return;
    remove({ id });
    navigation.goBack();
  };

  // Deleting doesn't depend on isComplete, so a contact without an address or with an unknown
  // network can still be removed. A new contact has nothing to delete and gets the save button
  // alone.
  const buttons = stored ? (
    <TwoHorizontalButtons
      height={height.button}
      style={styles.buttons}
      leftButtonText={t('addressBook_btn_delete')}
      onLeftButtonClicked={() => askToRemove(stored)}
      rightButtonText={t('addressBook_btn_save')}
      rightButtonTestId="save_contact"
      rightButtonDisable={!isComplete}
      onRightButtonClicked={save}
    />
  ) : (
    <ContainedButton
      textKey="addressBook_btn_save"
      testId="save_contact"
      disabled={!isComplete}
      onClicked={save}
    />
  );

  // The warning about a known address names the contact that already has it, which explains why
  // saving is disabled. The address field gets no access to the address book here, as this page is
  // part of it.
  return (
    <>
      <FormPage
        title={t(stored ? 'addressBook_title_edit' : 'addressBook_title_new')}
        onBackPressed={navigation.goBack}
        style={styles.form}
        foot={buttons}
      >
        <TextField
          label={t('addressBook_label_name')}
          value={label}
          onChangeText={setLabel}
          maxLength={MAX_LABEL_LENGTH}
          testID="contact_name"
          end={
            !!label && (
              <Touchable aria-label={t('cmm_clear')} hitSlop={14} onPress={() => setLabel('')}>
                <Icon name="x" size={16} color="text3" />
              </Touchable>
            )
          }
        />
        <View style={styles.field}>
          <FieldTitle title={t('addressBook_label_network')} />
          <Touchable
            style={styles.network}
            testID="contact_network"
            onPress={() => setIsChoosingNetwork(true)}
          >
            <WalletIcon coinType={coinType} size={28} />
            <Text style={styles.fill}>{networkName}</Text>
            <Icon name="chevron-down" size={20} color="text3" />
          </Touchable>
        </View>
        <AddressInputView
          {...addressInput.props}
          title={t('cmm_address')}
          label=""
          uiBorderType="bordered"
          hasAddressBook={false}
          shouldShowAddContactButton={false}
        />
        {isKnown && (
          <LiveText variant="support" color="warning" role="alert">
            {t('addressBook_des_known', { label: known.label })}
          </LiveText>
        )}
        {hasMemo && (
          <MemoView
            {...memo}
            {...memoConfig}
            uiBorderType="bordered"
            inputInvalid={!memo.isMemoValid}
            isClearMemoVisible={memo.memo !== ''}
          />
        )}
      </FormPage>
      <NetworkListPopup
        visible={isChoosingNetwork}
        networks={networks}
        selected={coinType}
        onClose={() => setIsChoosingNetwork(false)}
        onSelect={network => {
          // Only the network is set. The typed address stays and is passed to useAddressInput
          // along with the new coin.
          setCoinType(network);
          // The popup reports a choice but doesn't close itself.
          setIsChoosingNetwork(false);
        }}
      />
      {question}
    </>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  fill: { flex: 1 },
  form: { gap: space.l },
  field: { gap: space.xs },
  network: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.input,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: colors.stroke,
    borderRadius: corner.input,
    backgroundColor: colors.surface,
  },
  // The footer already has this padding.
  buttons: { paddingHorizontal: 0 },
}));
