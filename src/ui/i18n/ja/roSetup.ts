/*
 * Holds the Japanese wording for setting up a wallet on cards: choosing the card type, adding a
 * main card and up to two backups, updating firmware, setting a card password and deciding where
 * the private key is made. That last choice splits the advice. A key made by the card has no
 * phrase and depends on card plus password, while a key made on the phone comes with twelve words
 * to write down. Recovery follows the same split, from an existing card with its password, or from
 * the phrase with a new or reset card.
 */
import type { roSetup as english } from '../en/roSetup';

/**
 * Keys containing setSeed, confirmSeed or enterSeed carry text about the card password, not the
 * recovery phrase; confusing the two would ask users for the wrong secret. Several limits are
 * written into sentences and must follow the real rules: eight digits in both setSeed_des and
 * enterSeed_des, five wrong tries, twelve words and three cards. cardSetting_des_backupCard_second
 * calls its card the last one, so it fits only the third of three. The <a> and ~~ pairs are markup
 * and must stay closed. cardSetting_error_notStored says the cards are ready but the wallet was
 * not saved on the phone; phoneFull concerns data the card needs.
 */
export const roSetup: Record<keyof typeof english, string> = {
  chooseCard_title: 'どのカードをお持ちですか？',
  chooseCard_des_phoneTaken:
    'カードを使わない場合、1台のスマホに入れられるウォレットは1つだけです。もう1つ必要な場合は、別のスマホをお使いください。',
  chooseCard_con_des_1_nolt: 'スマホにかざして使います。3枚まで、1つのウォレットを共有できます。',
  chooseCard_con_des_2_uvo: '画面とボタンがあり、Bluetoothでつながります。',
  chooseCard_con_des_3_m: '当社の最初のカードです。Bluetoothでつながります。',
  chooseCard_con_noCards: 'このバージョンのアプリでは、カードを使えません。',
  chooseCard_des: '分からないときは',
  chooseCard_btn_goToWebsite: '<a>カードを見比べる</a>',
  chooseCard_btn_goToWebsite_url: 'https://quendalion.example/cards',
  tapCard_alertMessage_nfcUnsupported: 'このスマホは、カードに必要なNFCに対応していません。',

  setupRo_title: 'カードを設定',
  setupRo_des: '新しいウォレットも、お持ちのウォレットも入れられます。',
  nfcTutorial_android_des_closeToThePhone: 'カードを1枚ずつスマホの背面に当てます',
  nfcTutorial_des_sensingPosition:
    '背面の上半分に当て、スマホに完了と表示されるまで、カードを動かさないでください。',
  nfcTutorial_button_activityCard: '最初のカードを追加',

  enableCard_title: 'カードを追加',
  enableCard_des: '1枚でも使えます。バックアップカードがあれば、1枚なくしてもコインは失われません。',
  enableCard_primary: 'メインカード',
  enableCard_primary_des: 'ふだん使うカード',
  enableCard_backup1: 'バックアップカード1',
  enableCard_backup2: 'バックアップカード2',
  enableCard_backup_des: '別の場所に保管するカード',
  enableCard_hint_noBackup: 'バックアップカードは、あとからでも追加できます。',
  enableCard_hint_noPrimary:
    'カードが1枚だけの場合は、前の画面に戻って、メインカードとして追加してください。',

  setupRoFwUpdate_title: '先にカードを更新してください',
  setupRoFwUpdate_des:
    '新しいウォレットには、最新のファームウェアが必要です。更新には1枚につき数分かかります。',
  setupRoFwUpdate_btn_update: '更新',
  setupRoFwUpdate_alert_title_noNetwork: 'オフラインです',
  setupRoFwUpdate_alert_des_noNetwork:
    '更新にはインターネット接続が必要です。スマホを接続して、もう一度お試しください。',

  setSeed_title: 'カードパスワードを設定',
  setSeed_des: '全カードに共通の、8桁の数字です。',
  setSeed_con_title_createPasswordHint: 'パスワードの使い道',
  setSeed_con_des_createPasswordHint:
    '~~別のスマホ~~でカードを使うときに必要です。日付や連番は避けてください。5回間違えると、カードは新しいスマホを受け付けなくなります。',
  setSeed_con_des_backupCardHint:
    '書き留めて、カードとは別に保管してください。パスワードがないと、新しいスマホでカードを使えません。',
  confirmSeed_title: 'もう一度入力',
  confirmSeed_des: 'できれば書き留めたものを見ながら入力してください。正しく書けたか確かめられます。',
  confirmSeed_checkbox_writtenDown: 'カードパスワードを書き留めました。',
  confirmSeed_checkbox_agreement: 'パスワードは誰にも復元できないことを理解しました。',
  enterSeed_title: 'カードパスワードを入力',
  enterSeed_des: 'カードの設定時に決めた、8桁の数字です。',
  enterSeed_label_enterSeed: 'カードパスワード',

  produceSeed_title_ro: '秘密鍵を作る場所',
  produceSeed_des_ro: 'コインを動かせる唯一の鍵です。',
  produceSeed_con_title_1_cardProduce_ro: 'カード',
  produceSeed_con_des_1_noPhrase: 'フレーズなし',
  produceSeed_con_des_1: '秘密鍵はカードの外に出ません。',
  produceSeed_con_keep_1:
    'カードとカードパスワードがそろわないと、コインを取り戻せません。カードの1枚は別の場所に保管してください。',
  produceSeed_con_title_2_appProduce_ro: 'このスマホ',
  produceSeed_con_des_2_writePhrase: 'フレーズあり',
  produceSeed_con_des_2: '12個の単語を表示し、カードに渡します。単語は書き留めてください。',
  produceSeed_con_keep_2: '単語を見つけた人は、コインを自由に動かせます。',
  produceSeed_hint_chooseBest: 'あとから変更できません。',

  btn_startSetting: '開始',
  cardSetting_title: 'カードを設定',
  cardSetting_title_primaryCard: 'メインカードを用意',
  cardSetting_des_primaryCard: 'ウォレットをカードに入れます。数秒かかります。',
  cardSetting_title_backupCard: 'バックアップカードを用意',
  cardSetting_des_backupCard_first:
    'メインカードの準備ができました。このカードにも同じウォレットを入れます。',
  cardSetting_des_backupCard_second: 'バックアップカードの1枚目の準備ができました。これが最後のカードです。',
  cardSetting_title_withoutBackup: 'このカードなしで続けますか？',
  cardSetting_des_withoutBackup:
    'カード%{cardId}をもう一度スマホにかざすと、ウォレットが開きます。バックアップカードは、カードの設定で追加できます。',
  cardSetting_btn_withoutBackup: '続ける',
  cardSetting_title_recoverCard: 'セットのカードを用意',
  cardSetting_des_recoverCard: 'メインカードでもバックアップカードでも、ウォレットを開けます。',
  cardSetting_error_notStored:
    'カードの準備はできましたが、ウォレットをスマホに保存できませんでした。スマホの空き容量を増やしてから、もう一度お試しください。',
  cardSetting_error_phoneFull:
    'カードに必要なデータをスマホに保存できませんでした。スマホの空き容量を増やしてから、もう一度お試しください。',

  recoveryMethod_title: 'お手元にあるものは？',
  recoveryMethod_con_title_password: 'ウォレットが入ったカード',
  recoveryMethod_con_des_password: 'カードパスワードも必要です。フレーズは不要です。',
  recoveryMethod_con_title_mnemonic: 'リカバリーフレーズ',
  recoveryMethod_con_des_mnemonic: '新しいカードか、リセット済みのカードも必要です。',
};
