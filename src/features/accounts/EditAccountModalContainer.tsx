/*
 * Lets the user rename the current wallet in a sheet. The container owns the text being edited and
 * the saving, while the view below it only lays out the fields and buttons. Typing updates the
 * container's state, and saving writes the trimmed text to the card repository; the sheets close
 * and a toast appears only if that write succeeded. Focus travels the other way: the name field
 * puts a function into a ref, and the container calls it once the sheet has had time to open.
 */
import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { useDefaultCardLabel } from '@/database/cards/cardHooks';
import { getCardRepository } from '@/database/cards/cardRepository';
import { useCardIdV2 } from '@/state/currentCard';
import { saveChange } from '@/state/saveChange';
import { TwoHorizontalButtons } from '@/ui/button/TwoHorizontalButtons';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { TextField } from '@/ui/input/TextField';
import { Sheet } from '@/ui/modal/Sheet';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { edge, space } from '@/ui/theme/scale';
import { useShowToast } from '@/ui/toast/useShowToast';
import { CardTypeMapper } from '@/utils/cardId';
import { ObjectUtils } from '@/utils/objects';
import { ACCOUNTS_SHEET } from './sheetName';

/** Open the keyboard after the sheet's animation; earlier makes it jump. */
const FOCUS_AFTER_MS = 300;

interface Props {
  isVisible: boolean;
  hideEditAccountModal: () => void;
  /** Closes this sheet and the one that opened it. */
  hideAllModals: () => void;
}

/** Renames the current wallet. */
export function EditAccountModalContainer({ isVisible, hideEditAccountModal, hideAllModals }: Props) {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const cardId = useCardIdV2();
  const label = useDefaultCardLabel(cardId ?? '');
  // The draft starts as the current label. The effect below resets it when the label changes or
  // the sheet opens or closes, so a cancelled edit doesn't reappear the next time.
  const [editingCardLabel, setEditingCardLabel] = useState(label);
  // Filled by `NameField` while it is mounted. It is a ref because storing the function needs no
  // new render.
  const focusRef = useRef<() => void>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: reset when the sheet opens or closes
  useEffect(() => setEditingCardLabel(label), [label, isVisible]);
  useEffect(() => {
    if (!isVisible) return;
    // The ref is read when the timer fires, not when it is set. Closing the sheet within the 300
    // ms clears the timer, so the keyboard doesn't open for a sheet that has gone.
    const timer = setTimeout(() => focusRef.current?.(), FOCUS_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isVisible]);

  // Runs when the user saves. The order matters: the sheets close and the toast appears after the
  // write, so neither can suggest success for a name that wasn't stored.
  const confirm = () => {
    const id = ObjectUtils.checkNotNil(cardId, 'EditAccountModalContainer >> cardId is null');
    // Without a name, the wallet shows its default name.
    const name = editingCardLabel.trim();
    // On failure the sheet stays open and the draft is untouched, so the user can press save again
    // without retyping.
    if (!saveChange(() => getCardRepository().updateCardLabel(id, name))) return;
    console.log(`EditAccountModalContainer >>> change card label to "${name}"`);
    hideAllModals();
    showToast(t('cmm_edit_success'));
  };
  return (
    <EditAccountModalView
      isVisible={isVisible}
      cardId={cardId ?? ''}
      editingCardLabel={editingCardLabel}
      focusRef={focusRef}
      setEditingCardLabel={setEditingCardLabel}
      hideModal={hideEditAccountModal}
      onCancel={hideEditAccountModal}
      onConfirm={confirm}
    />
  );
}

/**
 * `hideModal` is called when the sheet itself is closed and `onCancel` by the cancel button. The
 * container passes the same function for both.
 */
interface ViewProps {
  isVisible: boolean;
  cardId: string;
  editingCardLabel: string;
  /** Receives the function that opens the keyboard. */
  focusRef: RefObject<(() => void) | undefined>;
  setEditingCardLabel: (label: string) => void;
  hideModal: () => void;
  onCancel: () => void;
  onConfirm: () => void;
}

/**
 * The props not named here are gathered in `form`, which feeds both the name field and the
 * buttons. A card ID is displayed for hardware wallets only. The name field is mounted just while
 * the sheet is visible, so each opening starts with a fresh input.
 */
function EditAccountModalView({ isVisible, cardId, hideModal, ...form }: ViewProps) {
  const { t } = useTranslation();
  const height = useModalViewHeight({ figmaModalHeight: 716 });
  const title = t('walletManagement_title_editWalletLabel');
  return (
    <Sheet visible={isVisible} name={ACCOUNTS_SHEET} title={title} onClose={hideModal} style={{ height }}>
      <View style={styles.fields}>
        {!CardTypeMapper.isHotWallet(cardId) && <TextField label={t('cmm_cardId')} value={cardId} disabled />}
        {isVisible && <NameField {...form} />}
      </View>
      <TwoHorizontalButtons
        leftButtonText={t('btn_cancel')}
        onLeftButtonClicked={form.onCancel}
        rightButtonText={t('addressBook_btn_save')}
        rightButtonDisable={!form.editingCardLabel}
        onRightButtonClicked={form.onConfirm}
        style={styles.buttons}
      />
    </Sheet>
  );
}

function NameField({
  focusRef,
  editingCardLabel,
  setEditingCardLabel,
}: Pick<ViewProps, 'focusRef' | 'editingCardLabel' | 'setEditingCardLabel'>) {
  const { t } = useTranslation();
  const input = useRef<TextInput>(null);
  // A layout effect has stored the function before the container's timer can fire. After the field
  // unmounts the function stays in the ref, but `input.current` is null by then and the call does
  // nothing.
  useLayoutEffect(() => {
    focusRef.current = () => input.current?.focus();
  }, [focusRef]);
  return (
    <TextField
      ref={input}
      testID="wallet_name"
      label={t('cmm_walletName')}
      value={editingCardLabel}
      onChangeText={setEditingCardLabel}
    />
  );
}

const styles = StyleSheet.create({
  fields: { flex: 1, gap: space.l, paddingHorizontal: edge.card, paddingTop: space.xs },
  buttons: { paddingVertical: space.m },
});
