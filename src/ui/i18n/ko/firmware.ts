/*
 * Gives the Korean wording for updating card firmware, from the offer through progress to the
 * result. Two outcomes are kept apart: an update that preserves the card's contents, and one from
 * firmware so old that the wallet is erased and must be restored from its phrase. Separate texts
 * serve cards kept switched on nearby and cards held flat against the phone. The last group
 * identifies a card by its printed number and checks that a backup holds the same wallet.
 */
import type { firmware as english } from '../en/firmware';

/**
 * The interruption texts must not be mixed up: `tv_firmware_update_message4` says the contents are
 * preserved, while `firmwareUpdate_empties_cutOff` says the card may already be empty and the
 * phrase will be needed. Likewise, `empties_des` accepts only the phrase as a way back, whereas
 * `empties_des_unsaved` also accepts another card with this wallet. In `%{percent}% 완료` the second
 * percent sign is plain text, so 40 reads `40% 완료`. Coin symbols still to be synced follow a
 * colon, which lets the list have any length.
 */
export const firmware: Record<keyof typeof english, string> = {
  title_firmware_update: '카드 업데이트',
  tv_firmware_update_message5: '카드의 새 펌웨어가 있어요.',
  btn_skip: '나중에',
  firmwareUpdate_available_title: '카드를 업데이트하세요',
  firmwareUpdate_available_des: '몇 분 걸려요. 카드를 켜고 충전된 상태로 이 휴대폰 가까이 두세요.',
  firmwareUpdate_available_des_noBackup:
    '이렇게 오래된 펌웨어에서 업데이트하면 카드가 비워져요. 지갑은 복구 문구로만 되찾을 수 있어요.',
  firmwareUpdate_empties_title: '업데이트하면 %{cardId} 카드의 지갑이 지워져요',
  firmwareUpdate_empties_des:
    '펌웨어가 너무 오래되어 지갑을 유지할 수 없어요. 지갑은 복구 문구로만 되찾을 수 있어요. 복구 문구가 눈앞에 있을 때만 계속하세요.',
  firmwareUpdate_empties_des_unsaved:
    '지갑을 먼저 저장할 수 없어요. 복구 문구나 이 지갑이 담긴 다른 카드로만 되찾을 수 있어요. 둘 중 하나가 앞에 있을 때만 계속하세요.',
  firmwareUpdate_empties_btn: '지우고 업데이트',
  firmwareUpdate_empties_cutOff:
    '카드가 이미 비워졌을 수 있어요. 업데이트를 다시 시작해 끝낸 다음, 복구 문구로 지갑을 복구하세요.',
  firmwareUpdate_emptied_des: '업데이트가 끝났고, 카드는 비어 있어요. 지금 복구 문구로 지갑을 복구하세요.',
  firmwareUpdate_emptied_btn: '지갑 복구',
  firmwareUpdate_progress_des: '카드를 끄지 말고 이 화면에 머무르세요.',
  firmwareUpdate_des_seVersion: '버전 %{number}',
  firmwareUpdate_des_latestNoltSE: '%{cardType} 카드의 펌웨어는 최신 버전이에요.',
  dialog_setting_firmware_update_fail_str: '업데이트가 중간에 끊겼어요',
  tv_firmware_update_message4: '카드에 있는 내용은 보존돼요. 업데이트를 다시 시작해 끝내세요.',
  firmwareUpdate_alert_title_syncWalletDataFailed: '아직 동기화되지 않은 지갑이 있어요',
  firmwareUpdate_alert_des_syncWalletDataFailed:
    '카드가 업데이트됐고, 코인은 안전해요. 아직 동기화해야 하는 코인: %{coinSymbols}',

  firmwareUpdate_available_des_ro:
    '1분 정도 걸려요. 카드를 이 휴대폰 뒷면에 평평하게 대고, 업데이트가 끝날 때까지 그대로 두세요.',
  firmwareUpdate_progress_des_ro: '카드를 그대로 두세요.',
  firmwareUpdate_progress_sheet: '%{percent}% 완료. 카드를 그대로 두세요.',
  firmwareUpdate_alert_updateFailed:
    '업데이트가 중간에 끊겼어요. 카드에 있는 내용은 보존돼요. 끝내려면 카드를 휴대폰에 다시 대세요.',
  firmwareUpdate_alert_checkCardId: '다른 카드예요. 카드에 인쇄된 번호와 비교하세요.',
  firmwareUpdate_title_cardId: '어떤 카드인가요?',
  firmwareUpdate_des_cardId:
    '업데이트하기 전에는 카드가 자기 번호를 알려 주지 못해요. 번호는 카드에 인쇄되어 있어요.',
  firmwareUpdate_inputLabel_cardId: '카드 번호',
  firmwareUpdate_checkBackupCard_con_confirmBackupCard: '백업 카드를 곁에 준비하세요',
  firmwareUpdate_checkBackupCard_btn_senseBackupCard: '확인하기',
  firmwareUpdate_checkBackupCard_title: '백업 확인',
  firmwareUpdate_checkBackupCard_des_senseBackupCard1: '백업 카드를 준비하세요',
  firmwareUpdate_checkBackupCard_des_senseBackupCard2:
    '업데이트하려는 카드와 같은 지갑이 있는 카드여야 해요.',
};
