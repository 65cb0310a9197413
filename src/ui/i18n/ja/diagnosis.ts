/*
 * Words the self-check in Japanese, from the start button through the finished check to a feedback
 * form and its sent or failed result.
 */
import type { diagnosis as english } from '../en/diagnosis';

/**
 * These strings take no placeholders, so they can be shown as they are. Two make promises that
 * other code has to keep: the log bundle holds no recovery phrase, password or private key, and
 * the form keeps what was typed after a failed send.
 */
export const diagnosis: Record<keyof typeof english, string> = {
  ana_0_title: 'セルフチェック',
  ana_0_des_testTasks: 'スマホの接続先を確認します。数秒かかります。',
  ana_0_title_taskNodeAPI: '当社のサーバー',
  ana_0_title_taskCard: 'カード',
  ana_0_des_riskAnnounce: '何も送られず、カードの内容も変わりません。',
  ana_0_button_start: 'チェックを開始',
  please_wait: '少しお待ちください',
  ana_1_title_inspectionCompleted: 'チェックが完了しました',
  ana_1_title_anyElseFeedback: 'まだうまく動かないことがありますか？',
  ana_1_des_anyElseFeedback: 'お知らせください。原因を調べるのに必要な情報は、アプリがまとめます。',
  ana_1_button_title_sendFeedback: 'フィードバックを送信',
  ana_1_button_send: '送信',
  ana_1_label_email: 'メールアドレス',
  ana_1_label_name: 'お名前（任意）',
  ana_1_label_message: '何が起きましたか？',
  ana_1_label_cardId: 'カード',
  ana_1_title_package: 'アプリのログと設定',
  ana_1_des_package: 'メッセージと一緒に送られます。リカバリーフレーズ、パスワード、秘密鍵は含まれません。',
  xsaving_loading_title: '送信中',
  cmm_sending_loading: 'アプリを開いたままにしてください。',
  ana_X_con_title_feedbackFailed: '送信できませんでした',
  ana_X_con_des_feedbackFailed:
    'メッセージは届いていません。通信状況を確認して、もう一度お試しください。入力した内容は残っています。',
  ana_2_title_feedbackSubmitted: '送信しました。ありがとうございます',
  ana_2_des_feedbackSubmitted: 'すべてのメッセージに目を通し、メールでお返事します。',
};
