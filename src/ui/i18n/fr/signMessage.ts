/*
 * Holds the French texts for signing a message with an address, from the prompt to the resulting
 * signature and public key, keyed by the English table's type.
 */
import type { signMessage as english } from '../en/signMessage';

/**
 * cmm_success says “Signé”, not a general success, so it misleads if reused for another action.
 * signMessage_title and tokenPage_btn_signMessage carry the same words and should change together.
 */
export const signMessage: Record<keyof typeof english, string> = {
  signMessage_title: 'Signer un message',
  signMessage_con_title_address: 'Adresse qui signe',
  signMessage_con_title_data: 'Message',
  signMessage_con_detail_enterDate: 'Écrivez ou collez ce que vous voulez signer',
  signMessageDescription_title: 'À quoi sert une signature',
  signMessageDescription_con:
    'Elle prouve que cette adresse est à vous. Rien n’est envoyé, et rien n’est payé. Ne signez que ce que vous comprenez : d’autres peuvent s’en prévaloir contre vous.',
  cmm_success: 'Signé',
  tokenPage_con_signMessage: 'Signature',
  signVerifiedSuccess_title_key: 'Clé publique',
  tokenPage_btn_signMessage: 'Signer un message',
};
