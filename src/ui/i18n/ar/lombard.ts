/*
 * Arabic wording for handing Bitcoin to a partner, holding LBTC on Ethereum for it, and turning
 * LBTC back into Bitcoin. On the way in, the user picks an address, signs for the partner's fee,
 * pays, waits for the Bitcoin network, and then gets LBTC by itself or claims it for a fee in ETH.
 * If the signature on the fee expires before that, the texts ask for a new one. Payments that are
 * held back, too small or failed each get their own text, which sends the user to the partner. The
 * rest explains fees, duration, risks and terms.
 */
import type { lombard as english } from '../en/lombard';

/**
 * Day counts differ in the few and many forms: 7 gives 7 أيام, 11 gives 11 يومًا and 100 gives 100
 * يوم. In sk_des_btcWithdrawTime the dual is يومان because the text stands alone; inside the intro
 * and the third answer it follows a verb and becomes يومين, so the blocks can't be swapped. That
 * answer also quotes «العودة إلى Bitcoin», the text of sk_btc_btn_unstake. sk_btc_error_fee states
 * that nothing was signed and sk_btc_error_sanctioned that nothing was paid, so each is true only
 * before that step. With fee 0.0002 and amount 0.01, the reauthorize text promises LBTC for the
 * remaining 0.0098.
 */
export const lombard: Record<keyof typeof english, string> = {
  sk_title_btcStaking: 'عوائد Bitcoin',
  sk_btcStakingList_title: 'عوائد Bitcoin',
  sk_btc_title_addStake: 'تكديس Bitcoin',
  sk_btc_empty_title: 'لا تكديس بعد',
  sk_btc_empty_des:
    'يكسب رصيدك من Bitcoin ما دام الشريك يحفظه. تحصل مقابله على LBTC، ويمكنك تحويله إلى Bitcoin من جديد.',
  sk_btc_des_selectAddress:
    'يذهب رصيدك من Bitcoin إلى الشريك، ويصل LBTC المقابل له إلى عنوانك على Ethereum. وتحتاج إلى القليل من ETH هناك لاسترجاع Bitcoin.',
  sk_desc_btcStakingRestricted:
    'لا يقدّم الشريك هذه الخدمة في مكان وجودك، أو لا يقبل أحد عناوينك بسبب العقوبات.',
  sk_btc_error_unknown: 'يتعذّر الآن معرفة ما حدث لرصيدك من Bitcoin. أعد المحاولة لاحقًا.',
  sk_btc_error_onItsWay: 'دفعتك لدى شبكة Bitcoin، ولم يرها الشريك بعد. لا تدفع مرة أخرى.',
  sk_btc_error_fee: 'يطلب الشريك رسومًا قدرها %{fee} BTC، وهي معظم المبلغ الذي ترسله. لم يُوقَّع شيء.',
  sk_btc_error_noBitcoinAddress: 'أضف Bitcoin (Taproot) إلى محفظتك أولًا: فإليه تعود عملاتك.',
  sk_btc_error_sanctioned: 'لا يقبل الشريك عنوانك على Ethereum بسبب العقوبات. لم يُدفع شيء.',
  sk_btc_error_noWayBack: 'لا يحوّل الشريك LBTC إلى Bitcoin حاليًا. أعد المحاولة لاحقًا.',

  sk_btc_label_sent: 'مُرسل',
  cmm_waitingToBeMint: 'بانتظار LBTC',
  sk_btc_label_ready: 'جاهز',
  sk_btc_label_signAgain: 'إعادة التوقيع',
  sk_btc_label_onItsWayBack: 'في طريق العودة',
  sk_btc_label_refused: 'مرفوض',
  sk_btc_title_lbtcAddress: 'عنوان LBTC',
  sk_btc_title_btcAddress: 'يصل Bitcoin إلى',
  sk_btc_title_wait: 'يستغرق نحو',
  sk_btc_des_minutes: '%{minutes|# دقيقة|دقيقة واحدة|دقيقتين|# دقائق|# دقيقة|# دقيقة}',
  sk_btc_des_claim: 'رصيدك من LBTC جاهز. تحصيله يكلّف رسوم شبكة بعملة ETH.',
  sk_btc_des_reauthorize: 'انتهت صلاحية توقيعك على رسوم الشريك. وقّع من جديد لتحصل على LBTC.',
  sk_btc_des_sanctioned: 'يحتجز الشريك هذه الدفعة بسبب العقوبات. اسأل الشريك عن مصير رصيدك من Bitcoin.',
  sk_btc_des_tooSmall: 'لا يعطي الشريك LBTC مقابل مبلغ صغير كهذا. اسأل الشريك كيف تسترجعه.',
  sk_btc_des_failed: 'تعذّر على الشريك معالجة هذه الدفعة. اسأل الشريك كيف تسترجع رصيدك من Bitcoin.',
  sk_btc_btn_unstake: 'العودة إلى Bitcoin',
  sk_btc_title_unstake: 'العودة إلى Bitcoin',

  sk_title_manualClaim: 'هل تريد تحصيل LBTC؟',
  sk_dialog_manualClaimAlert_content: 'تدفع رسوم الشبكة بعملة ETH.',
  cmm_mint: 'تحصيل LBTC',
  sk_btn_reauthorize: 'إعادة التوقيع',
  sk_dialog_reauthorizeAlert_content:
    'تسمح للشريك بالاحتفاظ بـ %{fee} BTC من %{amount} BTC لديك، وتحصل على LBTC مقابل الباقي.',
  cmm_sign: 'توقيع',

  sk_con_title_expectedReceivedLbtc: 'تحصل على نحو',
  sk_title_estimatedTransactionFee: 'رسوم الشبكة',
  sk_con_title_mintingFee: 'رسوم الشريك',
  sk_btc_label_mostFee: 'أقصى رسوم',
  sk_title_estimatedBtcToReceive: 'تحصل على نحو',
  sk_btc_title_withdrawTime: 'المدة',
  sk_des_btcWithdrawTime: '%{days|# يوم|يوم واحد|يومان|# أيام|# يومًا|# يوم} تقريبًا',
  sk_title_networkSecurityFee: 'رسوم الشريك',
  sk_title_serviceProvider: 'الشريك',

  sk_lombard_Intro_des:
    'يحفظ الشريك رصيدك من Bitcoin ويستثمره. تحصل مقابله على **LBTC** على Ethereum: هو ملكك، وتزداد قيمته عادةً بعملة Bitcoin، لكنها قد تنخفض.\n\n- يمكنك تحويل LBTC إلى Bitcoin في أي وقت. يستغرق ذلك %{days|# يوم|يومًا واحدًا|يومين|# أيام|# يومًا|# يوم} تقريبًا.\n- ما دام الشريك يحفظ رصيدك من Bitcoin، فأنت تأتمنه عليه.',
  sk_btc_terms:
    '# ما ينبغي أن تعرفه\n\nيخرج رصيدك من Bitcoin من محفظتك. يحفظه الشريك، ويعطيك LBTC مقابله.\n\nقد يُفلس الشريك أو يُخترق أو يوقفه القانون. وعندئذٍ قد تفقد كل ما يحفظه لك.\n\nمطوّر هذا التطبيق لا يحفظ عملاتك، ولا يمكنه إعادتها.',
  sk_lombard_faq_q_1: 'ما هو LBTC؟',
  sk_lombard_faq_a_1: 'توكن على Ethereum يمثّل رصيد Bitcoin الذي يحفظه الشريك لك.',
  sk_lombard_faq_q_2: 'ماذا أكسب؟',
  sk_lombard_faq_a_2: 'تزداد عادةً قيمة LBTC الواحد بعملة Bitcoin مع مرور الوقت. وقد تنخفض أيضًا.',
  sk_lombard_faq_q_3: 'كيف أسترجع رصيدي من Bitcoin؟',
  sk_lombard_faq_a_3:
    'افتح تكديسك واختر «العودة إلى Bitcoin». يستغرق ذلك %{days|# يوم|يومًا واحدًا|يومين|# أيام|# يومًا|# يوم} تقريبًا.',
  sk_lombard_faq_q_4: 'لماذا أوقّع قبل أن أدفع؟',
  sk_lombard_faq_a_4: 'يحدّد توقيعك عنوان Ethereum الذي يذهب إليه LBTC، وما يجوز للشريك أن يحتفظ به منه.',
  sk_lombard_faq_q_5: 'متى يصل LBTC؟',
  sk_lombard_faq_a_5: 'تستغرق شبكة Bitcoin نحو ساعة. بعدها يصل LBTC من تلقاء نفسه، أو ينتظر أن تحصّله.',
  sk_lombard_faq_q_6: 'ما التكلفة؟',
  sk_lombard_faq_a_6: 'رسوم شبكة على Bitcoin، ورسوم الشريك، ورسوم على Ethereum في طريق العودة.',
  sk_lombard_faq_q_7: 'هل يمكنني إرسال LBTC إلى آخرين؟',
  sk_lombard_faq_a_7: 'نعم. من لديه LBTC يمكنه الحصول على Bitcoin.',
  sk_lombard_faq_q_8: 'ما المخاطر؟',
  sk_lombard_faq_a_8:
    'قد يفشل الشريك أو عقوده أو من يوافقون على معاملاته. لا تكدّس إلا ما يمكنك الاستغناء عنه.',
  sk_lombard_faq_q_9: 'لماذا لا تُقدَّم الخدمة في كل مكان؟',
  sk_lombard_faq_a_9: 'بعض البلدان لا تسمح بها.',
  sk_con_des_expectedReceivedLbtc:
    'هذا ما يصل من LBTC إلى عنوان Ethereum الخاص بك، بسعر اليوم وبعد خصم رسوم الشريك.',
  sk_con_title_expectedAnnualReturn: 'العائد السنوي التقريبي',
  sk_con_des_expectedAnnualReturn: 'ما يكسبه LBTC خلال سنة بمعدل اليوم. المعدل يتغيّر، وهو غير مضمون.',
  sk_con_des_mintingFee: 'يحتفظ الشريك بهذا القدر من LBTC الذي يرسله إليك. وتوافق عليه بتوقيعك.',
  sk_con_des_networkSecurityFee: 'يحتفظ الشريك بهذا القدر من LBTC الذي تعيده.',
  sk_error_insufficientFee: 'لا يوجد ما يكفي من %{symbol} في هذا العنوان لرسوم الشبكة.',
};
