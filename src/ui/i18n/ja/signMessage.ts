/*
 * Japanese texts for signing a message with an address: the form, what a signature proves and
 * risks, and the result.
 */
import type { signMessage as english } from '../en/signMessage';

/**
 * Some keys have a general prefix but a local meaning: cmm_success says here that something was
 * signed, so it does not fit other successes.
 */
export const signMessage: Record<keyof typeof english, string> = {
  signMessage_title: 'メッセージに署名',
  signMessage_con_title_address: '署名するアドレス',
  signMessage_con_title_data: 'メッセージ',
  signMessage_con_detail_enterDate: '署名する内容を入力またはペースト',
  signMessageDescription_title: '署名でできること',
  signMessageDescription_con:
    'このアドレスが自分のものだと証明できます。送金や支払いは発生しません。内容を理解できるものだけに署名してください。署名した内容には、責任を求められることがあります。',
  cmm_success: '署名しました',
  tokenPage_con_signMessage: '署名',
  signVerifiedSuccess_title_key: '公開鍵',
  tokenPage_btn_signMessage: 'メッセージに署名',
};
