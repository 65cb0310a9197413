/*
 * Supplies the Japanese wording for card work: powering on and connecting, holding a card to the
 * phone, pairing, empty or mismatched cards, resets, and errors when adding cards. The data is a
 * flat map from message key to text with no logic of its own; callers pick a key and fill in the
 * %{name} placeholders. Several situations come in variants: the suffix _set marks a text that
 * also offers another card of the same set, so the choice of key decides which way out the user is
 * told about. The English table is imported for its type alone and adds nothing at run time.
 */
import type { cards as english } from '../en/cards';

/**
 * The Record type over the English keys makes a missing or extra key a compile error, but
 * placeholder names are not checked and must be kept by hand. Values are bound by name, not
 * position, which lets Japanese put the total first: totalCount 5 and signedCount 2 read as 5件中2件.
 * In enterSeed_error_invalid, amount counts wrong tries so far, not tries left, against a limit of
 * 5 written into the text and again in change_card_failed_freeze. takePlace_title names newCardId,
 * the card at hand, while takePlace_des names knownCardId, the card it would replace; swapping
 * them would reverse the advice.
 */
export const cards: Record<keyof typeof english, string> = {
  cmm_connectCardRequest: 'カードの電源を入れる',
  cmm_connectCard_inUse: 'カードの電源がすでに入っている場合は、別のスマホで使用中かもしれません。',
  cmm_connectCard_copy:
    '代わりにカード%{cardId}を使うには、キャンセルして、ウォレット一覧からそのカードを選んでください。',
  cmm_cardSerial: 'カード番号',
  cmm_connectRequest: 'つながるまで、スマホの近くに置いてください。',
  hintPressingCard_pleasePressText: 'カードのボタンを押してください',
  title_confirm: 'カードで確定',
  cancel: 'キャンセル',

  bleConnect_des_waiting: 'カードが別の処理を終えるのを待っています。終わると自動で続きます。',
  bleConnect_title_failed: 'カードから応答がありません',
  bleConnect_des_failed:
    '電源が入っているか、充電されているか、スマホの近くにあるか、別のスマホで使用中でないかを確認して、もう一度お試しください。',

  bleConnect_title_refused: 'カードに拒否されました',
  bleConnect_des_refused: 'カードの応答コード：%{code}。電源を入れ直して、もう一度お試しください。',

  nfc_title_connecting: 'カードをかざしてください',
  nfc_des_connecting:
    'カードを、スマホの背面の上半分にぴったり重ねてください。反応がない場合は、少し上か下にずらしてください。',
  nfc_des_connecting_named:
    'カード%{cardId}を、スマホの背面の上半分にぴったり重ねてください。反応がない場合は、少し上か下にずらしてください。',
  nfc_title_waiting: '少しお待ちください',
  nfc_des_preparing: '先にネットワークへ問い合わせます。その後、カードで署名します。',
  nfc_des_waiting: '前回の読み取りを終了しています。',
  nfc_des_connecting_set:
    'カード%{cardId}または同じセットの別のカードを、スマホの背面の上半分にぴったり重ねてください。',
  tappingCard_des: 'そのままお待ちください',
  nfc_des_otherCard:
    '別のカードか、早く離れたため読み取れませんでした。カードだけをスマホの背面に重ねてください。',
  nfc_title_noCard: 'カードが見つかりません',
  nfc_title_off: 'NFCがオフです',
  nfc_des_off: 'カードの読み取りにはNFCが必要です。設定でオンにしてください。',
  nfc_title_failed: 'うまくいきませんでした',
  nfc_errorSessionBusy: 'このスマホはカードを処理中です。しばらくしてから、もう一度お試しください。',
  cardError_title_senseInterrupted: 'カードが早く離れました',
  cardError_senseInterrupted:
    'もう一度お試しください。スマホの処理が終わるまでカードを動かさないでください。',
  cardError_des_senseInterruptedWithProgress:
    'カードが早く離れました。署名は%{totalCount}件中%{signedCount}件まで終わっています。残りを続けるには、もう一度スマホにかざしてください。',

  cmm_softwareWallet: 'ソフトウェアウォレット',
  lostPairing_title: 'このスマホとペアリングされていません',
  lostPairing_des: '%{cards}のコインを使うには、もう一度ペアリングしてください。',
  lostPairing_des_set:
    '%{cards}は、このスマホとペアリングされていません。同じセットの別のカードを使うか、「ウォレットを追加」からこのカードをペアリングしてください。',
  emptyCard_title: 'このカードは空です',
  emptyCard_btn: '復元',
  emptyCard_des_set:
    '%{cardId}にはウォレットがありません。同じセットの別のカードを使うか、リカバリーフレーズでこのカードに復元してください。',
  emptyCard_des:
    '%{cardId}にはウォレットがありません。コインをまた使うには、リカバリーフレーズからこのカードにウォレットを復元してください。',
  newWallet_des:
    'このスマホには、このカードの前のウォレットのコインがまだ表示されています。取り戻せるのは、前のウォレットのリカバリーフレーズだけです。新しいウォレットを開くと、ここには表示されなくなります。',
  emptyCard_des_known:
    'このスマホには、%{cardId}の前のウォレットがまだ表示されています。カードを別のウォレットに使うには、先にそれを削除してください。',
  badWallet_title: 'このウォレットは使えません',
  badWallet_des:
    '古いファームウェアの不具合で壊れたウォレットです。まず別のウォレットにリカバリーフレーズを入力し、コインがあることを確かめてください。そのあとで、このカードをリセットしてください。',
  otherWallet_title: 'このカードには別のウォレットがあります',
  otherWallet_des:
    '%{cardId}は新しく設定されています。ここに表示されているコインを取り戻せるのは、前のウォレットのリカバリーフレーズだけです。新しいウォレットを開くと、このスマホには表示されなくなります。',
  otherWallet_des_set:
    '%{cardId}は新しく設定されています。ここに表示されているコインには、同じセットの別のカードか、前のウォレットのリカバリーフレーズを使ってください。',
  otherWallet_btn: '新しい方を開く',
  takePlace_title: 'カード%{newCardId}でこのウォレットを開けます',
  takePlace_des:
    'このスマホでは、カード%{knownCardId}のウォレットです。そのカードを紛失した場合は、このカードに置き換えられます。名前とアドレスは残ります。',
  takePlace_btn_keep: '紛失していない',
  takePlace_btn_replace: '置き換える',
  tv_warning_firmware_update_required: 'カードの更新が必要です',
  dialog_msg_firmware_update_required:
    'ファームウェアが古く、この操作に対応していません。更新には数分かかります。',
  pls_update_firmware:
    '前回の更新が途中で止まっていた場合は、今回の更新でカードの内容が元に戻ります。リカバリーフレーズをお持ちの場合は、それも手元に用意してください。',
  pls_update_firmware_kept:
    '前回の更新が途中で止まっています。カードの内容は保たれていて、更新すると元に戻ります。',

  cardErrorCreateWallet_des: 'このカードは、すでに別のスマホとペアリングされています。',
  cardErrorCreateWallet_title: 'このカードは使用中です',
  cardErrorCreateWallet_des_choices: '中のウォレットを開くか、リセットして新しく作成してください。',
  card_des_whoseWallet:
    'カードのウォレットが自分で作成したものでない場合は、ご自身の資産を別のウォレットに移してから、カードをリセットしてください。入れた資産を、作成した人にすべて奪われるおそれがあります。',
  cardErrorCreateWallet_des_reset: '空のカードを使うか、このカードをリセットしてください。',
  cardErrorCreateWallet_des_copy: 'このスマホにあるカード%{cardId}のウォレットのコピーが入っています。',
  cardErrorCreateWallet_con_desc_resetCard:
    'カードのウォレットとペアリングが消去されます。このウォレットが入ったカードがほかになければ、元に戻せるのは、このウォレットのリカバリーフレーズだけです。',
  cardErrorCreateWallet_con_title_resetCard: 'このカードをリセットしますか？',
  enableCard_error_cardIdWrong: '別のカードです。カード%{cardId}をスマホにかざしてください。',
  enableCard_error_empty: 'このカードには、まだウォレットがありません。',
  enableCard_error_unknown: 'Quendalion Roカードではないか、古いためこのアプリで使えないカードです。',
  enableCard_error_duplicate: '追加済みのカードです。次のカードを使ってください。',
  enterSeed_error_invalid:
    'カードパスワードが違います。5回中%{amount}回間違えました。忘れた場合は、このウォレットが使えるスマホで変更できます。',
  change_card_failed_freeze:
    'パスワードを5回間違えたため、このカードは新しいスマホを受け付けません。ペアリング済みのスマホで新しいパスワードを設定するか、同じセットの別のカードかリカバリーフレーズでウォレットを開いてください。',
  changeCard_error_cardIsUnsuitable:
    'このカードには別のウォレットが入っています。このウォレットのセットのカードを使ってください。',
  cardOfOtherSet_error:
    'このカードには別のウォレットが入っています。カード%{cardId}か、同じセットの別のカードを使ってください。',
  checkCard_error_primaryUnknown:
    'このスマホはまだメインカードのウォレットを確認できていません。先にメインカードを確認してください。',
  changeCard_error_lostCardUnknown:
    '紛失したカードの情報がこのスマホに足りません。「ウォレットを追加」からバックアップカードを使ってください。',
  changeCard_error_isMainCard: 'すでにメインカードになっています。',
  addBackupCard_error_isMainCard: 'これはメインカードです。バックアップカードを使ってください。',
  addBackupCard_error_isBackup:
    'このカードはすでにこのウォレットのバックアップカードです。空のカードを使ってください。',
};
