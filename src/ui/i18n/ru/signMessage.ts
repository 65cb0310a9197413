/*
 * Words the signing of a message in Russian, from choosing the address to the signature and public
 * key shown afterwards.
 */
import type { signMessage as english } from '../en/signMessage';

/**
 * signMessage_con_detail_enterDate is the prompt for the message text, not for a date. The
 * description says both that signing sends and costs nothing and that it can still bind the
 * person, so a rewording has to keep both halves.
 */
export const signMessage: Record<keyof typeof english, string> = {
  signMessage_title: 'Подписать сообщение',
  signMessage_con_title_address: 'Адрес для подписи',
  signMessage_con_title_data: 'Сообщение',
  signMessage_con_detail_enterDate: 'Напишите или вставьте то, что хотите подписать',
  signMessageDescription_title: 'Зачем нужна подпись',
  signMessageDescription_con:
    'Она доказывает, что этот адрес ваш. Ничего не отправляется и не оплачивается. Подписывайте только то, что понимаете: за подписанное с вас могут спросить.',
  cmm_success: 'Подписано',
  tokenPage_con_signMessage: 'Подпись',
  signVerifiedSuccess_title_key: 'Открытый ключ',
  tokenPage_btn_signMessage: 'Подписать сообщение',
};
