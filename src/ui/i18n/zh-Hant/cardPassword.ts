/*
 * Guides the change of a card set's shared password in Traditional Chinese: check every card
 * first, then tap each again, beginning with the primary card.
 */
import type { cardPassword as english } from '../en/cardPassword';

/**
 * Cards change one at a time, so a set can hold two passwords midway. The leave texts therefore
 * tell the user to keep both, and the wiped variant lists cards that are now empty and no longer
 * backups.
 */
export const cardPassword: Record<keyof typeof english, string> = {
  changeRoPwd_title: '變更卡片密碼',
  changeRoPwd_des: '其他手機要使用你的卡片時，需要這組密碼。同組卡片的密碼都相同。',
  changeRoPwd_step_1: '準備好同組的所有卡片：主卡和備份卡。',
  changeRoPwd_step_2: '選擇新的八位數字，並寫下來。',
  changeRoPwd_step_3: '每張卡片再感應一次，就會改用新密碼。',
  changeRoPwd_title_checkCards: '檢查你的卡片',
  changeRoPwd_des_checkCards: '請加入同組的每張卡片。漏掉的卡片仍使用舊密碼，所以舊密碼也要保留。',
  changeRoPwd_row_check: '先點這裡',
  changeRoPwd_title_reset: '換成新密碼',
  changeRoPwd_des_reset: '從主卡開始。每完成一張，舊密碼就在那張卡片上失效。',
  changeRoPwd_leave_title: '還有卡片沒完成',
  changeRoPwd_leave_des: '有些卡片已是新密碼，有些還是舊密碼。全部完成之前，兩組密碼都要保留。',
  changeRoPwd_leave_des_wiped:
    '以下卡片現已清空，不再是備份卡：%{cardIds}。請在這裡完成，或之後再新增備份卡。',
  changeRoPwd_leave_btn_stay: '留在此頁',
  changeRoPwd_error_noWallet: '這張卡片上沒有錢包。',
  changeRoPwd_error_notPaired: '這張卡片不認得此手機。請先配對。',
  changeRoPwd_error_notMainCard: '這不是你的主卡。請感應卡片 %{cardId}。',
  changeRoPwd_error_mainCardOnBackupRow: '這是你的主卡。請改用備份卡。',
  changeRoPwd_error_duplicateBackupCard: '這張卡片已經檢查過了。請改用另一張。',
  changeRoPwd_error_notRowCard: '這是另一張卡片。請感應卡片 %{cardId}。',
  changeRoPwd_error_privateKeyMismatch: '這張卡片上的錢包與主卡 %{cardId} 的不同。',
  changeRoPwd_error_firmwareUpdateRequired: '這張卡片需要先更新，才能設定新密碼。',
  changeRoPwd_error_firmwareUpdateRequired_unknown:
    '這張卡片需要更新，而且不認得此手機。請重置卡片、更新韌體，再重新新增為備份卡。',
  changeRoPwd_error_registerBackupPending: '這張卡片先前的更新沒有完成。請再更新一次，然後變更密碼。',
};
