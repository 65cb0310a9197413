/*
 * Supplies the Japanese wording for setting up a card, roughly in the order a person meets it:
 * finding the card by Bluetooth, dealing with one that already has a wallet, pairing by password,
 * and then creating or restoring a wallet. From there the texts split by where the recovery phrase
 * is handled. Numbers made by the card are copied by hand and checked by their sum; a phrase is
 * entered either on the phone or digit by digit with the card's grid. Screens choose among them by
 * key, so the order in the table has no effect.
 */
import type { cardSetup as english } from '../en/cardSetup';

/**
 * Placeholders are filled by name, so Japanese can put the total first: with number 3 and count
 * 12, secureRecovery_title reads "12個中3個目の数字". In secureRecovery_digits, count is instead the
 * digits typed so far, and 2 gives "5桁中2桁". Span tags and the Markdown link in
 * secureRecovery_help, including its address, must match English, or a test fails; the addresses
 * under keys ending in url aren't compared. The key with a space needs its quotes and the exact
 * English spelling. The last password attempt has a text of its own, without a placeholder.
 */
export const cardSetup: Record<keyof typeof english, string> = {
  cardSearch_title: 'カードを探す',
  cardSearch_des: 'カードの電源を入れて、スマホのそばに置いてください。',
  cardSearch_des_choose: 'カードに印字された番号を選んでください。',
  cardSearch_des_late:
    'カードがまだ見つかりません。充電と電源、別のスマホで使用中でないかを確認してください。',
  cardSearch_error_forbidden: 'スマホをカードにつなぐには、Bluetoothを許可してください。',
  cardSearch_error_locationOff:
    '位置情報をオンにしてください。このバージョンのAndroidでは、カードを探すために必要です。',
  cardSearch_btn_again: 'もう一度探す',
  cardSearch_btn_reset: '%{cardId}をリセット',
  blePairingHint_des_enterCardNumber:
    'スマホにペアリングの確認が表示されたら、許可して、カードに表示された番号を入力してください。',
  blePairingHint_btn_startPairing: 'ペアリングを開始',

  uncheckedSeed_title: 'カードの数字を書き写しましたか？',
  uncheckedSeed_des:
    'このカードはリカバリーフレーズを作成済みですが、書き写したことが確認されていません。数字の合計を入力するか、カードをリセットして最初からやり直してください。',
  occupiedCard_title: 'このカードにはウォレットがあります',
  occupiedCard_des:
    'カードをリセットした場合、今あるウォレットを元に戻せるのは、そのウォレットのリカバリーフレーズだけです。このウォレットを開くか、カードをリセットして新しく作成してください。',
  occupiedCard_btn_open: '開く',
  uncheckedSeed_btn_sum: '合計を入力',
  uncheckedSeed_btn_reset: 'リセット',
  dialog_setting_confirm_reset_title: 'このカードをリセットしますか？',
  dialog_setting_remove_account_content1:
    'カードのウォレットとペアリングが消去されます。ウォレットを元に戻せるのは、リカバリーフレーズだけです。',
  'Reset successful': 'カードは空になりました',
  snackbar_reset_cancel_successful_str: 'カードはリセットされていません',

  ble_dialog_duplicate_title: 'このウォレットは追加済みです',
  ble_dialog_duplicate_msg: 'カード%{cardNumber}のウォレットとして、このスマホにあります。',

  tv_input_password_title: 'カードとペアリング',
  tv_input_password_des:
    '別のスマホとペアリングされています。そのスマホでこのカードに切り替えると、設定の「カードの設定」でペアリングパスワードを確認できます。',
  tv_input_password_lost:
    'そのスマホがもうなくても、カードのリカバリーフレーズがあれば、前の画面に戻ってカードをリセットし、ウォレットを復元できます。',
  tv_input_password_label: 'ペアリングパスワード',
  tv_input_password_confirm: 'ペアリング',
  tv_input_password_remainingTime: 'パスワードが違います。残り%{remainingTime}回です。',
  tv_input_password_lastTry: '残り1回です。また間違えると、正しいパスワードも使えなくなります。',
  tv_input_password_unfit: 'カードがこのパスワードを受け付けませんでした。6〜8桁の数字です。',
  tv_input_password_tutorial_video: '手順を動画で見る',
  tv_input_password_tutorial_video_url: 'https://quendalion.example/help/pairing-video',
  tv_input_password_trouble: 'パスワードが見つからない',
  tv_input_password_trouble_url: 'https://quendalion.example/help/pairing',
  dialog_input_password_pair_limit_str:
    'このカードとペアリングできるスマホの数が上限に達しています。ペアリング済みのスマホで、カードの設定から1台削除してください。',
  dialog_btn_ok: 'OK',
  tv_lock_qd_message1_str: 'このカードは新しいスマホを受け付けません',
  tv_lock_qd_message4_str: '持ち主がロックしたか、パスワードを間違えた回数が上限に達しました。',
  tv_lock_qd_message2_str:
    'ペアリング済みのスマホで「カードの設定」を開き、「新しいスマホ」で許可してください。',
  tv_lock_qd_message3_str:
    'ペアリング済みのスマホが手元にない場合は、カードをリセットし、リカバリーフレーズからウォレットを復元してください。',

  activateSoftwareWallet_btn_createWallet: '新しいウォレットを作成',
  bt_empty_wallet_recover_wallet_str: 'ウォレットを復元',
  setupCard_title: 'カードをペアリングしました',
  setupCard_des: '次に、ウォレットを用意します。',
  produceSeed_title: 'リカバリーフレーズを作る場所',
  produceSeed_des: 'コインを取り戻す唯一の手段です。表示されたら書き留めてください。',
  produceSeed_con_title_1_cardProduce: 'カード',
  produceSeed_con_des_1_mUvo: 'カードの画面に数字が表示されます。数字がスマホに伝わることはありません。',
  cmm_moreSafe: '最も安全',
  produceSeed_con_title_2_appProduce: 'このスマホ',
  produceSeed_con_des_2_mUvo: 'スマホに単語が表示され、カードに渡されます。',
  basicRecovery_des: 'リカバリーフレーズをどこで入力しますか？',
  basicRecovery_con_title_1_simpleRecovery: 'このスマホ',
  basicRecovery_con_des_1: '単語か数字を、入力またはペーストします。',
  basicRecovery_con_title_2_advanceRecovery: 'カード',
  basicRecovery_con_des_2: '数字だけを1桁ずつ入力します。内容がスマホに伝わることはありません。',
  secure_recovery_tutorial_1: 'リカバリーフレーズを書いた紙を用意してください。数字で書いたものが必要です。',
  battery_title: '先にカードを充電してください',
  battery: '入力には数分かかります。途中でカードの電池が切れると、最初からやり直しになります。',
  tv_create_wallet_select_seed_length1_str: 'リカバリーフレーズの長さ',
  tv_create_wallet_select_seed_message_str:
    '12語で十分に安全です。長くすると、書き写すのに時間がかかります。',
  setupCard_words: '%{count}語',
  btn_generate: 'フレーズを作成',

  copyFromCard_title: 'カードの数字を書き写す',
  copyFromCard_step_1: '5桁の数字が%{count}個、カードに表示されます。順番どおりに書き留めてください。',
  copyFromCard_step_2:
    '書いた紙は、自分だけが分かる場所に保管してください。数字を知った人は、コインを自由に動かせます。',
  copyFromCard_step_3:
    '%{count}個の数字をすべて筆算で足してください。スマホやパソコンは使わないでください。カードが合計を照合し、正しく書き写せたかを確かめます。',
  copyFromCard_btn: '書き写しました',
  dialog_press_back_alert_str:
    'このウォレットを使うには、書き写したことの確認が必要です。書き写さないまま戻りますか？',
  tv_number_seed_verify_message1_str: '合計を入力',
  tv_number_seed_verify_message2_str:
    'カードから書き写した数字を、すべて筆算で足してください。スマホの電卓には、数字が残ることがあります。',
  tv_number_seed_verify_label: '合計',
  tv_number_seed_verify_impossible:
    'リカバリーフレーズではありえない合計です。書き写した数字を確かめて、計算し直してください。',
  tv_number_seed_verify_refused:
    'カードの合計と一致しません。書き写した数字を確かめて、計算し直してください。',
  btn_verify: '照合',
  cardSeed_loading: 'カードがフレーズを作成しています',
  cardSetup_loading: 'ウォレットを設定しています',

  activateSoftwareWallet_btn_importPhrase: 'リカバリーフレーズを入力',
  importPhrase_des_2:
    'フレーズはカードに渡され、スマホには残りません。ほかの人に見られたことがある場合は、カードに入れてもコインを盗まれるおそれがあります。コインは新しいウォレットに移してください。',
  importPhrase_des_3:
    'このスマホのウォレットも同じフレーズの場合、カードがなくてもコインを使えます。カードのウォレットにすべてのコインが表示されるまで、スマホのウォレットは削除しないでください。',
  phraseToCard_title: 'まだ完了していません',
  phraseToCard_des:
    '今書いた紙は捨てないでください。カードにフレーズがすでに入っている可能性があります。カードの電源を入れて、もう一度お試しください。',

  secureRecovery_tutorial_title: 'カードでフレーズを入力',
  secureRecovery_tutorial_step_1:
    'カードには、10個のマスに数字が表示されます。スマホには、同じ並びのマスが<span>数字なしで</span>表示されます。',
  secureRecovery_tutorial_step_2:
    '次に入力する数字をカードで探し、スマホで<span>同じ位置のマス</span>をタップします。数字の位置は毎回変わります。',
  secureRecovery_tutorial_step_3:
    '5桁入力したら、カードで数字を確かめて、<span>カードのボタンを押します</span>。',
  secureRecovery_tutorial_label: '手順%{number}',
  secureRecovery_help:
    '紙に数字がありませんか？[単語を数字に直す方法](https://quendalion.example/help/numbers)をご覧ください。',
  secureRecovery_title: '%{count}個中%{number}個目の数字',
  secureRecovery_digits: '5桁中%{count}桁',
  secureRecovery_btn_again: 'この数字を入力し直す',
  secureRecovery_box: 'マス%{number}',
  cmm_gridKeyboard: 'カードで入力したい数字がある位置のマスをタップ',
  check_seed_title: 'カードの数字は正しいですか？',
  check_seed_des: '正しければ、カードのボタンを押してください。',
  ok: '開始',
  invalid: 'カードに接続できません',
  dialog_msg_reconnect: '続けるには、カードの電源を入れて、近くに置いてください。',
  secureRecovery_forgotten_title: 'カードに入力した数字が消えました',
  secureRecovery_forgotten_des: 'カードの電源が一度切れました。最初の数字から入力し直してください。',
  secureRecovery_falseSeedPhrase_alert_title: '正しくありません',
  secureRecovery_falseSeedPhrase_alert_des: '紙と見比べて、入力し直してください。',
  btn_retry: '再試行',
  btn_leave: '終了',
};
