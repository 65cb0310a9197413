/*
 * Asks what to do with a coin that the user wants to delete. The prompt decides on the message and
 * the buttons: a mere OK, an offer to hide the coin, or the deletion itself. The alert is visible
 * as long as there is a row, and its buttons only call back, so the parent has to clear the row to
 * close it.
 */
import { Alert } from '@/ui/alert/Alert';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { removeParentheses } from '@/ui/names/parentheses';
import type { ManageRow } from './manageRows';
import { DeletePrompt } from './planDeletion';

/**
 * As a Record of all prompts, this fails the type check when a new prompt has no message.
 */
const MESSAGES: Record<DeletePrompt, TextKey> = {
  [DeletePrompt.Confirm]: 'dialog_title_deleting_coin_existed_token_formatted',
  [DeletePrompt.CannotDelete]: 'dialog_msg_deleting_coin_existed_token_formatted',
  [DeletePrompt.ConfirmCardano]: 'walletManagement_dialog_msg_deleteCardanoAssets',
  [DeletePrompt.OfferHiding]: 'walletManagement_dialog_msg_hideCardanoToken',
};

interface Props {
  row: ManageRow | undefined;
  prompt: DeletePrompt;
  onDelete: () => void;
  onHide: () => void;
  onClose: () => void;
}

export function DeleteAlert({ row, prompt, onDelete, onHide, onClose }: Props) {
  const { t } = useTranslation();
  // Without a row the alert is still rendered, only invisible, so the name falls back to an empty
  // text.
  const name = removeParentheses(row?.item.coinName ?? '');
  const message = t(MESSAGES[prompt], { name });
  if (prompt === DeletePrompt.CannotDelete)
    return (
      <Alert
        isVisible={!!row}
        message={message}
        centerButtonText={t('dialog_btn_ok')}
        onCenterButtonClicked={onClose}
      />
    );
  if (prompt === DeletePrompt.OfferHiding)
    return (
      <Alert
        isVisible={!!row}
        message={message}
        leftButtonText={t('cmm_cancel')}
        onLeftButtonClicked={onClose}
        rightButtonText={t('manage_btn_hide', { name: row?.item.symbol })}
        onRightButtonClicked={onHide}
      />
    );
  // Confirm and ConfirmCardano both end up here and call onDelete. Only the button differs: the
  // first says delete, the second continue.
  return (
    <Alert
      isVisible={!!row}
      message={message}
      isDestructive
      leftButtonText={t('cmm_cancel')}
      onLeftButtonClicked={onClose}
      rightButtonText={t(prompt === DeletePrompt.Confirm ? 'btn_delete' : 'btn_continue')}
      rightButtonTestId="manage_confirm_delete"
      onRightButtonClicked={onDelete}
    />
  );
}
