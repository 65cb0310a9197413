/*
 * Japanese texts for a wallet kept on the phone, covering the ways in: creating one, restoring it
 * from a recovery phrase, or opening one whose keys outlived the app's data. Creation runs from
 * writing the words down, through tapping them in the same order, to confirming the wallet.
 * Restoring takes words or numbers, and an entered phrase may be turned down as unusable or as one
 * known from scams. Replacing an existing wallet has its own warning, because afterwards nothing
 * but that wallet's own phrase brings it back.
 */
import type { softwareWallet as english } from '../en/softwareWallet';

/**
 * varifyPhrase_des goes with writing the words down, not with the check, whose instruction is
 * varifyPhrase_des_selectWords. The overwriteWallet_des texts differ by situation: the plain one
 * follows the entry of another wallet's phrase, _new stands before a freshly created wallet, and
 * _unopened is about a leftover phrase that can no longer be opened.
 * activateSoftwareWallet_term_of_use_url holds a web address, not words, so it is not a text to
 * translate.
 */
export const softwareWallet: Record<keyof typeof english, string> = {
  activateSoftwareWallet_title: 'このスマホのウォレット',
  activateSoftwareWallet_heading: 'どのように始めますか？',
  activateSoftwareWallet_btn_create: '新しいウォレットを作成',
  activateSoftwareWallet_des_create: '初めてコインを持つ方に',
  activateSoftwareWallet_btn_restore: 'ウォレットを復元',
  activateSoftwareWallet_des_restore: 'リカバリーフレーズを使って',
  activateSoftwareWallet_btn_open: 'このスマホのウォレットを開く',
  activateSoftwareWallet_des_open: 'パスワードを使って',
  activateSoftwareWallet_btn_guest: '先に中を見てみる',
  activateSoftwareWallet_btn_terms: '利用規約',
  activateSoftwareWallet_term_of_use_url: 'https://quendalion.example/terms',

  generate_phrase_title: '単語を書き留めてください',
  varifyPhrase_des: 'この順番で、紙に書いてください。あとからここでは見られません。',
  recoveryPhrase_con_yourPhrase: 'フレーズを作成しています',
  recoveryPhrase_tip_paper:
    '紙はハッキングされません。写真やクラウドのメモは、ハッキングされることがあります。',
  recoveryPhrase_tip_nobody:
    'これらの単語を知った人は、コインを自由に動かせます。当社が単語をお尋ねすることは、決してありません。',
  recoveryPhrase_tip_lost: 'ウォレットが失われると、コインを取り戻せるのはこれらの単語だけです。',
  btn_nextStep: '次へ',
  generate_phrase_error: 'フレーズを作成できませんでした。もう一度お試しください。',

  varifyPhrase_title: '単語を確認',
  varifyPhrase_des_selectWords: '書き留めた順番にタップしてください。',
  varifyPhrase_des_incorrectInput: '順番が違います。単語をタップすると取り消せます。',
  varifyPhrase_label_takeBack: '%{word}を取り消す',
  createWallet_des_notConfirmed: '単語は正しく入力されました。続けて、ウォレットを確定してください。',
  createWallet_btn_confirm: '確定',
  varifyPhrase_btn_clear: '最初からやり直す',

  importPhrase_title: 'ウォレットを復元',
  importPhrase_btn: 'ウォレットを復元',
  importPhrase_des: 'フレーズはこのスマホの外に出ません。',
  importPhrase_des_bitcoin: 'bc1q…や1…のBTCはここに表示されませんが、無事です。',
  importPhrase_label_enterPhrase: 'リカバリーフレーズ',
  importPhrase_input_placeholder: '単語または数字を、順番どおりに入力',
  recovery_dialog_seedPhraseError_content:
    'このフレーズはここでは使えません。単語と順番を確かめてください。TONウォレットのフレーズは、TONウォレット専用です。',
  recovery_dialog_seedPhraseError_word: '「%{word}」は使えない単語です。',
  cmm_done: '完了',
  btn_tryAgain: '再試行',
  importWallet_loading: 'ウォレットを設定しています',
  importWallet_error: 'ウォレットを設定できませんでした。何も保存されていません。もう一度お試しください。',

  openKeptWallet_title: 'このスマホにウォレットが残っています',
  openKeptWallet_des:
    'アプリのデータは失われましたが、秘密鍵は残っています。このウォレットのパスワードを入力すると、もう一度開けます。',
  openKeptWallet_btn: 'ウォレットを開く',
  openKeptWallet_btn_other: '別のウォレットで始める',

  scamPhrase_title: 'このフレーズは使わないでください',
  scamPhrase_des:
    '詐欺で使われているフレーズです。ほかの人も持っているため、送ったものはすべて奪われます。自分のウォレットを新しく作成してください。',
  overwriteWallet_title: 'このスマホのウォレットを置き換えますか？',
  overwriteWallet_des:
    '入力されたのは、別のウォレットのフレーズです。今あるウォレットは消えます。元に戻せるのは、今あるウォレット自身のフレーズだけです。',
  overwriteWallet_des_new:
    '今あるウォレットは消え、新しいウォレットに置き換わります。元に戻せるのは、今あるウォレット自身のフレーズだけです。紙に書き留めてありますか？',
  overwriteWallet_des_unopened:
    'このスマホに残っている、もう開けないリカバリーフレーズが置き換えられます。そのウォレットを元に戻せるのは、紙に書いた同じフレーズだけです。',
  overwriteWallet_btn: '置き換える',
};
