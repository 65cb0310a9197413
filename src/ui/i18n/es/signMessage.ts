/*
 * Spanish texts for signing a free-form message, from choosing the address and entering the text
 * to showing the signature and public key, with an explanation of what a signature proves.
 */
import type { signMessage as english } from '../en/signMessage';

/**
 * signMessage_con_detail_enterDate prompts for any text, not a date. The description promises that
 * nothing is sent or paid, so it suits message signing only, not the signing of transactions.
 */
export const signMessage: Record<keyof typeof english, string> = {
  signMessage_title: 'Firmar un mensaje',
  signMessage_con_title_address: 'Dirección que firma',
  signMessage_con_title_data: 'Mensaje',
  signMessage_con_detail_enterDate: 'Escribe o pega lo que quieras firmar',
  signMessageDescription_title: 'Para qué sirve una firma',
  signMessageDescription_con:
    'Demuestra que esta dirección es tuya. No se envía ni se paga nada. Firma solo lo que entiendas: otros pueden exigirte que lo cumplas.',
  cmm_success: 'Firmado',
  tokenPage_con_signMessage: 'Firma',
  signVerifiedSuccess_title_key: 'Clave pública',
  tokenPage_btn_signMessage: 'Firmar un mensaje',
};
