/*
 * Holds the Arabic texts for signing a free-form message and for explaining what a signature
 * proves.
 */
import type { signMessage as english } from '../en/signMessage';

/**
 * The description carries a warning as well as a benefit: nothing is sent or paid, yet others may
 * hold the signer to the text.
 */
export const signMessage: Record<keyof typeof english, string> = {
  signMessage_title: 'توقيع رسالة',
  signMessage_con_title_address: 'العنوان الذي يوقّع',
  signMessage_con_title_data: 'الرسالة',
  signMessage_con_detail_enterDate: 'اكتب أو الصق ما تريد توقيعه',
  signMessageDescription_title: 'ما فائدة التوقيع',
  signMessageDescription_con:
    'يثبت أن هذا العنوان لك. لا يُرسل شيء، ولا يُدفع شيء. لا توقّع إلا على ما تفهمه: قد يُلزمك به الآخرون.',
  cmm_success: 'تم التوقيع',
  tokenPage_con_signMessage: 'التوقيع',
  signVerifiedSuccess_title_key: 'المفتاح العام',
  tokenPage_btn_signMessage: 'توقيع رسالة',
};
