/*
 * Words the signing of a message in Simplified Chinese, from address and text to the signed
 * result.
 */
import type { signMessage as english } from '../en/signMessage';

/**
 * The explanation promises that signing moves no assets, so it suits messages, not transactions.
 */
export const signMessage: Record<keyof typeof english, string> = {
  signMessage_title: '签署消息',
  signMessage_con_title_address: '签名地址',
  signMessage_con_title_data: '消息',
  signMessage_con_detail_enterDate: '输入或粘贴要签署的内容',
  signMessageDescription_title: '签名的用途',
  signMessageDescription_con:
    '它证明此地址属于你。不会转出资产，也不会付款。请只签署你理解的内容：别人可能据此要求你负责。',
  cmm_success: '已签名',
  tokenPage_con_signMessage: '签名',
  signVerifiedSuccess_title_key: '公钥',
  tokenPage_btn_signMessage: '签署消息',
};
