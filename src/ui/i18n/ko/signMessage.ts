/*
 * Supplies the Korean texts for signing a message with an address, from the input hint to the
 * result with its public key.
 */
import type { signMessage as english } from '../en/signMessage';

/**
 * Two keys start with tokenPage_ yet belong to this table, so the prefix does not tell which table
 * holds a text. Keys stay as the English table spells them, signMessage_con_detail_enterDate
 * included.
 */
export const signMessage: Record<keyof typeof english, string> = {
  signMessage_title: '메시지 서명',
  signMessage_con_title_address: '서명할 주소',
  signMessage_con_title_data: '메시지',
  signMessage_con_detail_enterDate: '서명할 내용을 입력하거나 붙여넣으세요',
  signMessageDescription_title: '서명은 어디에 쓰나요?',
  signMessageDescription_con:
    '이 주소가 내 것임을 증명해요. 아무것도 보내지 않고, 돈도 들지 않아요. 이해한 내용에만 서명하세요. 다른 사람이 서명한 내용에 책임을 물을 수 있어요.',
  cmm_success: '서명했어요',
  tokenPage_con_signMessage: '서명',
  signVerifiedSuccess_title_key: '공개 키',
  tokenPage_btn_signMessage: '메시지 서명',
};
