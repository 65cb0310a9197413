/*
 * Gives the Traditional Chinese texts for a wallet kept on the phone. A new wallet goes from
 * writing down the words to tapping them in the same order and confirming; an existing one is
 * restored from its recovery phrase or opened with its password. Warnings cover phrases known from
 * scams and the replacement of a wallet already on the phone.
 */
import type { softwareWallet as english } from '../en/softwareWallet';

/**
 * The three descriptions for replacing a wallet differ in what the user is about to lose.
 * `overwriteWallet_des` follows the phrase of another wallet, `overwriteWallet_des_new` a newly
 * created one, and `overwriteWallet_des_unopened` is about a stored phrase that can no longer be
 * opened. In each case the old wallet comes back only with its own phrase, and a new wording must
 * keep that. `importWallet_error` says nothing was stored, so it must not appear after a wallet
 * was saved.
 */
export const softwareWallet: Record<keyof typeof english, string> = {
  activateSoftwareWallet_title: '手機錢包',
  activateSoftwareWallet_heading: '你想如何開始？',
  activateSoftwareWallet_btn_create: '建立新錢包',
  activateSoftwareWallet_des_create: '用來存放第一筆資產',
  activateSoftwareWallet_btn_restore: '復原錢包',
  activateSoftwareWallet_des_restore: '使用它的助記詞',
  activateSoftwareWallet_btn_open: '開啟此手機上的錢包',
  activateSoftwareWallet_des_open: '使用它的密碼',
  activateSoftwareWallet_btn_guest: '先四處看看',
  activateSoftwareWallet_btn_terms: '使用條款',
  activateSoftwareWallet_term_of_use_url: 'https://quendalion.example/terms',

  generate_phrase_title: '寫下這些單字',
  varifyPhrase_des: '依照這個順序，寫在紙上。之後無法在這裡查看。',
  recoveryPhrase_con_yourPhrase: '正在產生助記詞',
  recoveryPhrase_tip_paper: '紙張不會被駭。照片或雲端筆記則可能被駭。',
  recoveryPhrase_tip_nobody: '誰有這些單字，誰就擁有你的資產。我們絕不會向你索取這些單字。',
  recoveryPhrase_tip_lost: '錢包一旦遺失，只有這些單字能找回資產。',
  btn_nextStep: '下一步',
  generate_phrase_error: '無法產生助記詞。請再試一次。',

  varifyPhrase_title: '檢查你的單字',
  varifyPhrase_des_selectWords: '請依照你寫下的順序點選。',
  varifyPhrase_des_incorrectInput: '順序不對，點一下可收回。',
  varifyPhrase_label_takeBack: '收回 %{word}',
  createWallet_des_notConfirmed: '你的單字正確。現在請確認錢包。',
  createWallet_btn_confirm: '確認',
  varifyPhrase_btn_clear: '重新開始',

  importPhrase_title: '復原你的錢包',
  importPhrase_btn: '復原錢包',
  importPhrase_des: '助記詞只會留在此手機上。',
  importPhrase_des_bitcoin: 'bc1q… 或 1… 地址的 Bitcoin 仍然安全，但這裡不會顯示。',
  importPhrase_label_enterPhrase: '助記詞',
  importPhrase_input_placeholder: '依照順序輸入單字或數字',
  recovery_dialog_seedPhraseError_content:
    '這組助記詞在這裡無效。請檢查單字和順序。TON 錢包的助記詞只能在 TON 錢包中使用。',
  recovery_dialog_seedPhraseError_word: '無法辨識單字「%{word}」。',
  cmm_done: '完成',
  btn_tryAgain: '再試一次',
  importWallet_loading: '正在設定你的錢包',
  importWallet_error: '無法設定錢包。沒有儲存任何內容。請再試一次。',

  openKeptWallet_title: '此手機上還有一個錢包',
  openKeptWallet_des: 'App 的資料遺失了，但私鑰還在。輸入這個錢包的密碼，即可重新開啟。',
  openKeptWallet_btn: '開啟錢包',
  openKeptWallet_btn_other: '使用其他錢包',

  scamPhrase_title: '請勿使用這組助記詞',
  scamPhrase_des: '它曾出現在詐騙中：其他人也有這組助記詞，並會拿走你轉入的一切。請建立你自己的錢包。',
  overwriteWallet_title: '要取代此手機上的錢包嗎？',
  overwriteWallet_des:
    '你輸入的是另一個錢包的助記詞，它會取代此手機上現有的錢包。之後要找回舊錢包，需要舊錢包的助記詞。',
  overwriteWallet_des_new:
    '新錢包會取代此手機上現有的錢包。只有舊錢包的助記詞才能找回舊錢包。你有把它抄在紙上嗎？',
  overwriteWallet_des_unopened:
    '此手機上還有一份已無法開啟的助記詞。它會被取代，只有寫在紙上的同一份助記詞能找回那個錢包。',
  overwriteWallet_btn: '取代',
};
