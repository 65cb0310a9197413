/*
 * Carries the Japanese text for updating a card's firmware, from the offer through progress to
 * success, interruption or a card left empty. The central split is whether the wallet survives:
 * the empties and emptied texts tell the user that the recovery phrase is needed, while others say
 * the contents are kept. A backup check can come before the update.
 */
import type { firmware as english } from '../en/firmware';

/**
 * After an interruption, tv_firmware_update_message4 says the contents are kept, but
 * firmwareUpdate_empties_cutOff says the card may already be empty; showing the wrong one could
 * lead a user to put the recovery phrase away too early. Keys ending in _ro tell the user to hold
 * the card still against the phone rather than keep it powered on nearby. In
 * firmwareUpdate_progress_sheet the second percent sign is literal, so 40 gives 40%完了.
 */
export const firmware: Record<keyof typeof english, string> = {
  title_firmware_update: 'カードの更新',
  tv_firmware_update_message5: 'カードの新しいファームウェアがあります。',
  btn_skip: 'あとで',
  firmwareUpdate_available_title: 'カードを更新してください',
  firmwareUpdate_available_des:
    '数分かかります。カードは電源を入れ、十分に充電して、スマホの近くに置いてください。',
  firmwareUpdate_available_des_noBackup:
    'ファームウェアが古いため、更新するとカードは空になります。ウォレットを元に戻せるのは、リカバリーフレーズだけです。',
  firmwareUpdate_empties_title: 'この更新で%{cardId}のウォレットが消去されます',
  firmwareUpdate_empties_des:
    'ファームウェアが古いため、ウォレットを残せません。元に戻せるのはリカバリーフレーズだけです。目の前に用意できている場合だけ、続けてください。',
  firmwareUpdate_empties_des_unsaved:
    '先にウォレットを保存できません。元に戻せるのは、リカバリーフレーズか、同じウォレットの入った別のカードだけです。どちらかが手元にある場合だけ続けてください。',
  firmwareUpdate_empties_btn: '消去して更新',
  firmwareUpdate_empties_cutOff:
    'カードはすでに空になっている可能性があります。もう一度更新して完了させ、リカバリーフレーズからウォレットを復元してください。',
  firmwareUpdate_emptied_des:
    'カードは更新され、空になりました。リカバリーフレーズから、今すぐウォレットを復元してください。',
  firmwareUpdate_emptied_btn: 'ウォレットを復元',
  firmwareUpdate_progress_des: 'カードの電源を切らず、この画面を開いたままにしてください。',
  firmwareUpdate_des_seVersion: 'バージョン%{number}',
  firmwareUpdate_des_latestNoltSE: '%{cardType}のファームウェアは最新です。',
  dialog_setting_firmware_update_fail_str: '更新が中断されました',
  tv_firmware_update_message4: 'カードの内容は保たれています。もう一度更新して、完了させてください。',
  firmwareUpdate_alert_title_syncWalletDataFailed: '同期していないウォレットがあります',
  firmwareUpdate_alert_des_syncWalletDataFailed:
    'カードは更新され、コインは無事です。まだ同期していないもの：%{coinSymbols}。',

  firmwareUpdate_available_des_ro:
    '1分ほどかかります。カードをスマホの背面にぴったり重ね、更新が終わるまで動かさないでください。',
  firmwareUpdate_progress_des_ro: 'カードを動かさないでください。',
  firmwareUpdate_progress_sheet: '%{percent}%完了。カードを動かさないでください。',
  firmwareUpdate_alert_updateFailed:
    '更新が中断されました。カードの内容は保たれています。もう一度スマホにかざして、完了させてください。',
  firmwareUpdate_alert_checkCardId: '別のカードです。印字されている番号を確かめてください。',
  firmwareUpdate_title_cardId: 'どのカードですか？',
  firmwareUpdate_des_cardId:
    '更新が終わるまで、カードから番号を読み取れません。番号はカードに印字されています。',
  firmwareUpdate_inputLabel_cardId: 'カード番号',
  firmwareUpdate_checkBackupCard_con_confirmBackupCard: 'バックアップカードを手元に用意',
  firmwareUpdate_checkBackupCard_btn_senseBackupCard: '確認',
  firmwareUpdate_checkBackupCard_title: 'バックアップを確認',
  firmwareUpdate_checkBackupCard_des_senseBackupCard1: 'バックアップカードを用意',
  firmwareUpdate_checkBackupCard_des_senseBackupCard2:
    'これから更新するカードと、同じウォレットが入っている必要があります。',
};
