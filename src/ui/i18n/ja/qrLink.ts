/*
 * Provides the Japanese wording for using the card with a wallet on another phone through QR
 * codes. The account code is shown once for registration; after that, each request is scanned
 * here, signed by the card and returned as a code, and the other wallet sends the transaction.
 */
import type { qrLink as english } from '../en/qrLink';

/**
 * In qrLink_des_progress only %{num} is a placeholder, and the percent sign after it is printed:
 * num 40 gives "40%読み取りました。". Pass the number without its own sign. qrLink_des_help contains
 * %{wallet} three times, so every occurrence has to be filled.
 */
export const qrLink: Record<keyof typeof english, string> = {
  qrLink_des_main:
    '別のスマホの%{wallet}で、カードの残高を表示したり、カードに署名を依頼したりできます。秘密鍵がカードの外に出ることはありません。',
  qrLink_des_onlyUvo: 'UvoカードとRoカードでだけ使えます。',
  qrLink_title_sync: 'アカウントのコードを表示',
  qrLink_des_sync: '%{wallet}に登録するため、最初に1回だけ行います。',
  qrLink_des_syncCode:
    '%{wallet}でQRコードによるハードウェアウォレットの接続を選び、このコードをスキャンしてください。',
  qrLink_label_first: '接続先に表示される最初のアドレス',
  qrLink_error_noAccount: '先に、EthereumかほかのEVMコインをウォレットに追加してください。',
  qrLink_title_scan: 'リクエストをスキャン',
  qrLink_des_scan: '%{wallet}に署名用のコードが表示されたときに使います。',
  qrLink_des_scanning: '%{wallet}に表示されたコードを、読み取りが終わるまでカメラに写してください。',
  qrLink_des_progress: '%{num}%読み取りました。そのまま写してください。',
  qrLink_error_unknown: 'このカードへのリクエストではありません。署名を求めるコードをスキャンしてください。',
  qrLink_error_other: 'このリクエストには、ここでは署名できません。理由：%{reason}',
  qrLink_title_signed: '署名しました',
  qrLink_des_signed:
    'このコードを%{wallet}でスキャンしてください。取引は、ここからではなく%{wallet}から送信されます。',
  qrLink_title_help: '2台のスマホと1枚のカード',
  qrLink_des_help:
    '最初に、アカウントを%{wallet}に読み取らせます。%{wallet}で送金などをするとコードが表示されるので、ここでスキャンし、カードで署名して、結果のコードを%{wallet}でスキャンしてください。',
};
