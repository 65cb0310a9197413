/*
 * Supplies the Arabic texts for paying a Tron network fee, either directly or by renting energy
 * first. Renting takes two signatures, one for the energy payment and one for the transfer, so the
 * texts keep saying which of the two the user is looking at. Others report energy that is on its
 * way, late, insufficient or unobtainable, and what sending without it would burn. Only key
 * coverage is checked against the English table.
 */
import type { energyRental as english } from '../en/energyRental';

/**
 * The waiting and failure texts state whether money has moved: the price error says nothing was
 * paid, and the late and order errors say the transfer was not sent. Show each only where that
 * holds. The no-answer text promises that pressing next again won't pay twice, so the retry behind
 * it must keep that true. The order error quotes the energy rental label, which has to stay
 * identical to payFee_subtitle_energyLease. The help text wraps its link in an a tag, and the link
 * target sits under a separate key.
 */
export const energyRental: Record<keyof typeof english, string> = {
  payFee_title: 'رسوم الشبكة',
  payFee_label_payWith: 'تُدفع بعملة',
  payFee_subtitle_energyLease: 'استئجار الطاقة',
  payFee_des_savingAmount: 'توفّر %{amount} %{symbol}',
  payFee_des_alreadySavings: 'تشمل الرسوم الطاقة.',
  payFee_des_energySufficientTryRental: 'لدى عنوانك نفسه ما يكفي من الطاقة لهذا.',
  payFee_subTitle_estimatedFee: 'الرسوم',
  payFee_des_without: 'دون استئجار: %{fee}',
  rentEnergy_des_twoSignatures: 'توقّع مرتين: أولًا للطاقة، ثم للتحويل.',
  rentEnergy_con_des_txHint: 'هذه الدفعة مقابل الطاقة. يأتي تحويلك بعدها، وتؤكّده على حدة.',
  rentEnergy_des_firstLimit:
    'إذا لم تصل الطاقة في الوقت المناسب، فستحرق هذه الدفعة بدلًا منها ما يصل إلى %{amount} TRX.',
  rentEnergy_des_renewed: 'انتهت صلاحية العرض الأول قبل دفعه. هذا عرض جديد، وتحويلك ما زال موقّعًا.',
  rentEnergy_des_gone:
    'لا يمكن استخدام الطاقة التي دفعت ثمنها سابقًا: لم تصل أصلًا، أو استهلكها تحويل آخر، أو انتهت مدتها. هذه الدفعة مقابل طاقة جديدة، ويأتي تحويلك بعدها.',
  rentEnergy_des_notEnough:
    'الطاقة التي دفعت ثمنها ما زالت في الطريق، لكنها لا تكفي لهذا التحويل. هذه الدفعة مقابل المزيد، ويأتي تحويلك بعدها.',
  rentEnergy_des_waiting: 'في انتظار الطاقة. يُرسل تحويلك فور وصولها، فأبقِ التطبيق مفتوحًا.',
  rentEnergy_des_late: 'لم تصل الطاقة بعد، ولم يُرسل تحويلك.',
  rentEnergy_des_never: 'لم تجد الخدمة طاقة لك، ولم يُرسل تحويلك.',
  rentEnergy_des_sendWithout: 'دون الطاقة، يُحرق بدلًا منها ما يصل إلى %{amount} TRX.',
  rentEnergy_btn_wait: 'متابعة الانتظار',
  rentEnergy_btn_sendWithout: 'إرسال دون الطاقة',
  rentEnergy_con_des_maintenance: 'لا يمكن استئجار الطاقة حاليًا. تُحرق الرسوم بعملة TRX كالمعتاد.',
  rentEnergy_payFeeModal_title: 'دفع الرسوم بعملة',
  rentEnergy_payFeeModal_balance: 'لديك %{amount}',
  rentEnergy_payFeeModal_add: 'أضفها إلى محفظتك',
  rentEnergy_helpModal_title: 'ما هي الطاقة؟',
  rentEnergy_helpModal_content:
    'تُنقل التوكنات على Tron بواسطة عقود ذكية تستهلك الطاقة. العنوان الذي ليست لديه طاقة يحرق TRX بدلًا منها. استئجار الطاقة لتحويل واحد أقل تكلفة في الغالب. <a>معرفة المزيد</a>',
  rentEnergy_learnMore_url: 'https://developers.tron.network/docs/resource-model',
  sk_3_con_des_balanceNotEnough:
    'ليس في هذا العنوان %{fee} %{symbol} اللازمة للرسوم. ادفعها بعملة أخرى، أو أضف إلى الرصيد.',
  rentEnergy_error_onTop:
    'تُضاف رسوم قدرها %{fee} %{symbol} إلى المبلغ. أرسل مبلغًا أقل، أو ادفع الرسوم بعملة أخرى.',
  send_address_blacklisted: 'جهة إصدار %{tokenName} لا تسمح بالنقل من هذا العنوان.',
  rentEnergy_error_noAnswer: 'لم تصل أي استجابة. اضغط على «التالي» لإعادة المحاولة. لن تدفع مرتين.',
  rentEnergy_error_price:
    'ارتفعت تكلفة الطاقة. لم يُدفع شيء. تظهر التكلفة الجديدة في الصفحة، ولقبولها اضغط على «التالي» مرة أخرى.',
  rentEnergy_error_order:
    'لا يمكن استئجار الطاقة الآن، ولم يُرسل تحويلك. أعد المحاولة، أو ادفع الرسوم بعملة TRX بعد إيقاف «استئجار الطاقة».',
};
