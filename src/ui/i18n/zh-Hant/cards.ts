/*
 * Gathers the Traditional Chinese words for contact with a card: connecting it, holding it to the
 * phone, and the outcomes when it is empty, unpaired, outdated, already used or holds another
 * wallet. Many situations come as a plain text and a variant ending in set; the variant adds the
 * way out that another card of the same set offers. Choosing the plain one for a set would hide
 * that way, and the reverse would send the user looking for a card that doesn't exist.
 */
import type { cards as english } from '../en/cards';

/**
 * Counts must be passed in the sense of the sentence. The wrong-password text says how many of 5
 * tries are used, not how many are left: with amount 2 it reads 5 次機會已用掉 2 次. The
 * interrupted-signing text names the total before the finished ones, so totalCount 3 and
 * signedCount 1 give 3 個簽名中，已完成 1 個; swapping them would still compile. The limit itself is
 * written out here and again in the freeze text. The copy hint quotes the label of cancel, so
 * those two must stay the same.
 */
export const cards: Record<keyof typeof english, string> = {
  cmm_connectCardRequest: '請將卡片開機',
  cmm_connectCard_inUse: '如果卡片已經開機，可能是另一支手機正在使用它。',
  cmm_connectCard_copy: '如要改用卡片 %{cardId}，請按「取消」，然後在錢包清單中選擇它。',
  cmm_cardSerial: '卡號',
  cmm_connectRequest: '連線完成之前，請將卡片放在此手機旁邊。',
  hintPressingCard_pleasePressText: '請按卡片上的按鈕',
  title_confirm: '在卡片上確認',
  cancel: '取消',

  bleConnect_des_waiting: '卡片正在完成另一項操作，完成後會自動繼續。',
  bleConnect_title_failed: '卡片沒有回應',
  bleConnect_des_failed: '請確認卡片已開機、有電、靠近此手機，而且沒有其他手機正在使用。然後再試一次。',

  bleConnect_title_refused: '卡片拒絕了請求',
  bleConnect_des_refused: '卡片回應的代碼是 %{code}。請將卡片關機再開機，然後再試一次。',

  nfc_title_connecting: '用手機感應卡片',
  nfc_des_connecting: '將卡片平貼在手機背面的上半部。如果沒有反應，請稍微往上或往下移。',
  nfc_des_connecting_named: '請將卡片 %{cardId} 平貼在手機背面的上半部。如果沒有反應，請稍微往上或往下移。',
  nfc_title_waiting: '請稍候',
  nfc_des_preparing: '先向區塊鏈網路查詢，再由卡片簽署。',
  nfc_des_waiting: '手機還在結束上一次感應。',
  nfc_des_connecting_set: '請將卡片 %{cardId} 或同組的另一張卡片，平貼在手機背面的上半部。',
  tappingCard_des: '請不要移開',
  nfc_des_otherCard: '這不是你的卡片，或太早移開。請只將你的卡片平貼在手機背面。',
  nfc_title_noCard: '找不到卡片',
  nfc_title_off: 'NFC 已關閉',
  nfc_des_off: '手機需要 NFC 才能感應卡片。請在設定中開啟。',
  nfc_title_failed: '沒有成功',
  nfc_errorSessionBusy: '此手機還在處理卡片。請稍後再試。',
  cardError_title_senseInterrupted: '卡片太早移開',
  cardError_senseInterrupted: '請再試一次，手機完成前請勿移動卡片。',
  cardError_des_senseInterruptedWithProgress:
    '卡片太早移開：%{totalCount} 個簽名中，已完成 %{signedCount} 個。請重新感應卡片，完成其餘的簽名。',

  cmm_softwareWallet: '手機錢包',
  lostPairing_title: '未與此手機配對',
  lostPairing_des: '要使用你的資產，請重新配對：%{cards}。',
  lostPairing_des_set:
    '卡片 %{cards} 尚未與此手機配對。請改用同組的另一張卡片，或在「新增錢包」中配對這張卡片。',
  emptyCard_title: '這張卡片是空的',
  emptyCard_btn: '復原錢包',
  emptyCard_des_set: '%{cardId} 上沒有錢包。請改用同組的另一張卡片，或用助記詞把錢包復原到這張卡片。',
  emptyCard_des: '%{cardId} 上沒有錢包。要再次使用你的資產，請用助記詞把錢包復原到這張卡片。',
  newWallet_des:
    '此手機仍顯示原錢包的資產。只有原錢包的助記詞才能找回它們。開啟新錢包後，它們就不再顯示於此。',
  emptyCard_des_known: '此手機仍顯示 %{cardId} 的原錢包。請先移除它，再將卡片用於其他錢包。',
  badWallet_title: '這個錢包無法使用',
  badWallet_des:
    '早期韌體的瑕疵損壞了它。請先在另一個錢包輸入你的助記詞，確認資產都在那裡，然後再重置這張卡片。',
  otherWallet_title: '這張卡片上現在是另一個錢包',
  otherWallet_des:
    '%{cardId} 已重新設定。你在這裡看到的資產，只有原錢包的助記詞才能找回。開啟新錢包後，它們就不再顯示於此手機。',
  otherWallet_des_set:
    '%{cardId} 已重新設定。要使用你在這裡看到的資產，請改用同組的另一張卡片，或原錢包的助記詞。',
  otherWallet_btn: '開啟新錢包',
  takePlace_title: '卡片 %{newCardId} 可以開啟此錢包',
  takePlace_des:
    '在此手機上，此錢包屬於卡片 %{knownCardId}。若那張卡片遺失，可由這張取代。名稱和地址都會保留。',
  takePlace_btn_keep: '沒有遺失',
  takePlace_btn_replace: '取代',
  tv_warning_firmware_update_required: '你的卡片需要更新',
  dialog_msg_firmware_update_required: '卡片的韌體太舊，無法執行這項操作。更新需要幾分鐘。',
  pls_update_firmware: '如果上次的更新中斷了，這次更新會恢復卡片上儲存的內容。如果你有助記詞，也請先準備好。',
  pls_update_firmware_kept: '上次的更新中斷了。卡片上的內容仍然保留，更新後就會恢復。',

  cardErrorCreateWallet_des: '這張卡片已經與另一支手機配對。',
  cardErrorCreateWallet_title: '這張卡片已在使用中',
  cardErrorCreateWallet_des_choices: '請開啟卡片上的錢包，或重置卡片以建立新錢包。',
  card_des_whoseWallet:
    '卡片上的錢包不是你自己建立的？建立它的人可以取走你轉入的一切。請先將你的資產轉到其他錢包，再重置卡片。',
  cardErrorCreateWallet_des_reset: '請改用空的卡片，或重置這張卡片。',
  cardErrorCreateWallet_des_copy: '上面是卡片 %{cardId} 的錢包副本，該錢包就在此手機上。',
  cardErrorCreateWallet_con_desc_resetCard:
    '這會清除卡片上的錢包和配對。如果其他卡片上都沒有這個錢包，就只能用它的助記詞找回。',
  cardErrorCreateWallet_con_title_resetCard: '要重置這張卡片嗎？',
  enableCard_error_cardIdWrong: '這是另一張卡片。請感應卡片 %{cardId}。',
  enableCard_error_empty: '這張卡片上還沒有錢包。',
  enableCard_error_unknown: '這不是 Quendalion Ro 卡，或是卡片太舊，此 App 無法使用。',
  enableCard_error_duplicate: '你剛剛已加入這張卡片。請換下一張。',
  enterSeed_error_invalid:
    '卡片密碼錯誤。5 次機會已用掉 %{amount} 次。忘記密碼了？可以在有這個錢包的手機上變更。',
  change_card_failed_freeze:
    '此卡片不接受新手機：密碼已輸錯五次。請在它認得的手機上設定新密碼，或用同組的另一張卡片或助記詞開啟錢包。',
  changeCard_error_cardIsUnsuitable: '這張卡片上是另一個錢包。請改用存有此錢包的同組卡片。',
  cardOfOtherSet_error: '這張卡片上是另一個錢包。請改用卡片 %{cardId}，或同組的另一張卡片。',
  checkCard_error_primaryUnknown: '此手機還不知道主卡上的錢包。請先檢查主卡。',
  changeCard_error_lostCardUnknown: '此手機上缺少遺失卡片的資料。請點選「新增錢包」，並在那裡使用備份卡。',
  changeCard_error_isMainCard: '這張已經是你的主卡。',
  addBackupCard_error_isMainCard: '這是你的主卡。請改用備份卡。',
  addBackupCard_error_isBackup: '這張卡片已經是此錢包的備份卡。請改用空的卡片。',
};
