/*
 * Gives the Arabic wording for depositing a coin with an outside partner to earn interest and for
 * getting it back. The status labels follow a deposit from sent, through held by the partner and
 * withdrawal, to ready for return. An introduction and paired questions and answers explain the
 * cost, waiting time and risk, with the coin inserted as %{symbol}.
 */
import type { doppler as english } from '../en/doppler';

/**
 * Day counts need separate plural lists because the grammar around them differs: 1 day reads
 * "يومًا واحدًا" in the introduction but "يوم واحد" in the fourth answer. The introduction also
 * relies on its blank lines and "- [x]" markers for layout. Two answers quote the withdraw button
 * and the sent label word for word, so change those labels and the quotes together.
 */
export const doppler: Record<keyof typeof english, string> = {
  sk_stakingListScreen_title: 'عوائد %{symbol}',
  sk_1_title_addStake: 'إيداع',
  sk_btn_startToEarnXrp: 'بدء الكسب',
  sk_doppler_empty_title: 'لا إيداعات بعد',
  sk_doppler_empty_des: 'يكسب رصيدك من %{symbol} فائدة ما دام لدى الشريك.',

  cmm_unstaked: 'غير جاهز بعد',
  cmm_claimable: 'جاهز',
  sk_doppler_label_sent: 'مُرسل',
  sk_doppler_subtitle_staked: 'لدى الشريك',
  sk_doppler_subtitle_unstaked: 'سحب',
  sk_doppler_subtitle_claimable: 'جاهز للاسترجاع',
  sk_doppler_subtitle_depositSent: 'إيداع لم يُحتسب بعد',
  sk_doppler_subtitle_withdrawalSent: 'سحب لم يُنفَّذ بعد',
  sk_doppler_label_address: 'العنوان',
  sk_doppler_label_daysLeft: 'الأيام المتبقية',
  sk_doppler_btn_withdraw: 'سحب',
  sk_doppler_btn_claim: 'استرجاع',

  sk_doppler_Intro_des:
    'يأخذ الشريك رصيدك من %{symbol} ويستثمره. تودع وتسحب على صفحة الشريك، وتوقّع كل خطوة هنا.\n\n- [x] يمكنك السحب في أي وقت\n- [x] يستغرق ذلك %{days|# يوم|يومًا واحدًا|يومين|# أيام|# يومًا|# يوم} تقريبًا\n\nما دام رصيدك من %{symbol} لدى الشريك، فأنت تأتمن الشريك عليه.',
  sk_doppler_faq_q_1: 'ماذا أكسب؟',
  sk_doppler_faq_a_1: 'فائدة بعملة %{symbol}. معدلها يتغيّر، وهو غير مضمون.',
  sk_doppler_faq_q_2: 'من يحتفظ برصيدي من %{symbol}؟',
  sk_doppler_faq_a_2: 'الشريك. يخرج الرصيد من محفظتك عندما تودعه.',
  sk_doppler_faq_q_3: 'كيف أودع؟',
  sk_doppler_faq_a_3: 'اختر عنوانًا. تُفتح صفحة الشريك: اربط محفظتك هناك، وحدّد المبلغ.',
  sk_doppler_faq_q_4: 'كيف أسترجع رصيدي؟',
  sk_doppler_faq_a_4:
    'اضغط على «سحب» واطلبه على صفحة الشريك. بعد %{days|# يوم|يوم واحد|يومين|# أيام|# يومًا|# يوم} تقريبًا يصبح جاهزًا، وتسترجعه من هناك.',
  sk_doppler_faq_q_5: 'ما التكلفة؟',
  sk_doppler_faq_a_5: 'رسوم الشبكة عن كل خطوة. أما حصة الشريك فمخصومة من المعدل مسبقًا.',
  sk_doppler_faq_q_6: 'متى يظهر إيداعي؟',
  sk_doppler_faq_a_6: 'بعد أن يحتسبه الشريك. وحتى ذلك الحين يظهر بحالة «مُرسل».',
  sk_doppler_faq_q_8: 'ما المخاطر؟',
  sk_doppler_faq_a_8: 'قد يُفلس الشريك أو يُخترق أو يوقفه القانون. لا تودع إلا ما يمكنك الاستغناء عنه.',
};
