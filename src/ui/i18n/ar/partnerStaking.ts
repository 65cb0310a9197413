/*
 * Arabic wording shared by the staking screens: choosing an address, agreeing to the terms,
 * entering an amount, and following the authorize and deposit steps. It also covers a payment that
 * can't be seen yet, which the user can check again or drop from the list.
 */
import type { partnerStaking as english } from '../en/partnerStaking';

/**
 * The a tags in sk_agreeTerms_text mark the part that becomes the link, so they have to survive
 * translation around the same words. A payment that isn't seen stays counted in the total, and its
 * text asks the user to look at the transaction before paying again, since a missing entry doesn't
 * prove that nothing was sent.
 */
export const partnerStaking: Record<keyof typeof english, string> = {
  sk_apy: 'APY',
  sk_btn_startToEarn: 'بدء الكسب',
  cmm_minStakeAmount: 'أقل مبلغ',
  sk_waitingTime: 'العودة إلى محفظتك',
  cmm_faq: 'أسئلة',
  cmm_coinNameAddress: 'عنوان %{coinName}',
  cmm_addr: 'العناوين',
  sk_txHash: 'معرّف المعاملة',
  cmm_staked: 'يكسب الآن',

  sk_selectAddress_title: 'اختيار عنوان',
  sk_selectAddress_error_needAddCoin: 'لم تضف %{symbol} إلى محفظتك بعد.',
  sk_selectAddress_btn_addCoin: 'إضافة %{symbol}',
  sk_selectAddress_error_balanceNotEnough: 'لا يوجد شيء في هذا العنوان.',
  sk_agreeTerms_text: 'أوافق على <a>شروط الاستخدام</a>',
  cmm_terms_title: 'شروط الاستخدام لعملة %{symbol}',

  sk_addStake_des_authorizeStep: 'التفويض',
  sk_addStake_des_stakeStep: 'الإيداع',
  sk_con_title_authorize: 'لماذا التفويض؟',
  sk_con_des_authorize: 'يسمح توقيعك للشريك بأن يرسل إليك LBTC، وبأن يأخذ رسومه منها.',
  sk_0_button_title_addStake_btc: 'تكديس',

  sk_dopplerSelectAddress_des: 'من أي عنوان تريد إيداع %{symbol}؟',
  sk_preview_provider: 'الإدارة',
  sk_preview_fee: 'رسوم الشبكة',
  sk_preview_time: 'المدة',

  sk_amount: 'المبلغ',
  balance: 'الرصيد',
  sk_error_least: 'أقل مبلغ هو %{amount} %{symbol}.',
  sk_error_balance: 'هذا أكثر من المتوفّر.',
  sk_error_inscriptions: 'يتعذّر الآن تحديد العملات التي تحمل نقوشًا.',

  sk_label_notSeen: 'لم يُرصد',
  sk_btn_lookAgain: 'التحقّق مجددًا',
  sk_des_notSeen: 'لا تظهر هذه الدفعة بعد. راجع المعاملة قبل أن تدفع مرة أخرى.',
  sk_btn_forget: 'إزالة من هذه القائمة',
  sk_error_notSeen: 'لا تظهر حتى الآن. تبقى محسوبة في إجماليك إلى ذلك الحين.',
};
