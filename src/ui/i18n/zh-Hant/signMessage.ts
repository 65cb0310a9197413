/*
 * Holds the Traditional Chinese texts for signing a message with an address, and explains what
 * such a signature proves.
 */
import type { signMessage as english } from '../en/signMessage';

/**
 * `cmm_success` says "signed" here, not success in general, so it doesn't suit other results.
 */
export const signMessage: Record<keyof typeof english, string> = {
  signMessage_title: '簽署訊息',
  signMessage_con_title_address: '簽署地址',
  signMessage_con_title_data: '訊息',
  signMessage_con_detail_enterDate: '輸入或貼上你要簽署的內容',
  signMessageDescription_title: '簽名的用途',
  signMessageDescription_con:
    '它能證明此地址屬於你。不會轉出任何資產，也不會支付任何款項。只簽署你瞭解的內容：他人可以據此要求你負責。',
  cmm_success: '已簽署',
  tokenPage_con_signMessage: '簽名',
  signVerifiedSuccess_title_key: '公鑰',
  tokenPage_btn_signMessage: '簽署訊息',
};
