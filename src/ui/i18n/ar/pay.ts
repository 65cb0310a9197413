import type { pay as english } from '../en/pay';

export const pay: Record<keyof typeof english, string> = {
  wc_pay_title: 'الدفع',
  wc_pay_label_selectPaymentAddress: 'لا شيء يمكن الدفع به',
  wc_pay_des_noPaymentOptions: 'لا يقبل هذا المتجر أي عملة من عملات محفظتك.',
  wc_pay_btn_supportedNetworks: 'ما يمكن استخدامه',
  wc_pay_des_youWillPay: 'تدفع %{amount} %{symbol}، ورسوم الشبكة',
  wc_pay_error_information: 'لا يمكن للصفحة قبول هذا بعد. انظر فيها إلى ما ينقص.',
  wc_pay_error_mismatch: 'تطلب خدمة الدفع شيئًا غير ما اخترته، ولذلك أُوقفت. لم يُدفع شيء من هذا الهاتف.',
  wc_pay_des_sentBefore: 'أرسلت محفظتك %{amount} %{symbol} من قبل. زر «التالي» يسأل المتجر عنها فقط.',
  wc_pay_des_pleaseSelectPaymentAddress: 'اختر ما تدفع به',
  wc_pay_infoRequiredModal_title: 'يحتاج المتجر إلى معرفة من أنت',
  wc_pay_infoRequiredModal_desc:
    'يشترط القانون في طريقة الدفع هذه معرفة من يدفع. تسألك خدمة الدفع عن ذلك في صفحة خاصة بها، ولا تعرف هذه المحفظة شيئًا منه.',
  wc_pay_btn_more: 'معرفة المزيد',
  wc_pay_title_information: 'من يدفع؟',
  wc_pay_title_paid: 'تم الدفع',
  wc_pay_des_paid: 'وصلت أموالك إلى %{name}.',

  wc_pay_error_activateOneEvmWallet: 'للدفع بهذه الطريقة، تحتاج محفظتك إلى Ether. هل تريد إضافته الآن؟',
  wc_pay_error_quoteExpired: 'كان السعر صالحًا لوقت قصير فقط. هل تريد تحميل السعر الجديد؟',
  wc_pay_btn_refreshQuote: 'تحميل',
  wc_pay_error_paymentNotSettled:
    'دفعتك في الطريق، ولم تُؤكَّد بعد. لا تدفع مرة أخرى: اسأل المتجر بعد بضع دقائق.',
  wc_pay_error_paymentTerminated: 'أنهت خدمة الدفع هذه الدفعة. إذا خرجت عملات من محفظتك، فأظهر سجلك للمتجر.',
  wc_pay_error_unknownLink: 'رابط الدفع هذا غير صالح، أو لم يعد صالحًا. اطلب من المتجر رابطًا جديدًا.',
  wc_pay_error_notAllowed: 'لا تستطيع هذه المحفظة الدفع بهذه الطريقة. اطلب من المتجر طريقة دفع أخرى.',
  wc_pay_error_unconfirmed:
    'لم يعلم المتجر بدفعتك بعد. اضغط على «التالي» مرة أخرى لإبلاغه: لا يُدفع شيء مرتين.',
  wc_pay_error_sentBefore:
    'أرسلت محفظتك شيئًا لهذه الدفعة من قبل. قبل أن تدفع مرة أخرى، اسأل المتجر هل وصل. سبب الفشل الآن: %{reason}',
  wc_pay_error_other: 'لم ينجح ذلك، ولم يُدفع شيء من هذا الهاتف. السبب: %{reason}',
};
