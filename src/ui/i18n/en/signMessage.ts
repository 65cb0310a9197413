/** Signing a text with an address, for whoever wants to know whose it is. */
export const signMessage = {
  signMessage_title: 'Sign a message',
  signMessage_con_title_address: 'Address to sign with',
  signMessage_con_title_data: 'Message',
  signMessage_con_detail_enterDate: 'Type or paste what you want to sign',
  signMessageDescription_title: 'What a signature is for',
  signMessageDescription_con:
    'It proves that this address is yours. Nothing is sent or paid. Only sign what you understand: others can hold you to it.',
  cmm_success: 'Signed',
  tokenPage_con_signMessage: 'Signature',
  signVerifiedSuccess_title_key: 'Public key',
  tokenPage_btn_signMessage: 'Sign a message',
} as const;
