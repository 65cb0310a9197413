/*
 * Arabic wording for paying a shop from the wallet, from choosing a coin and giving personal
 * details to the final result. The many error texts differ mainly in whether money may already
 * have left the wallet, because that decides if the user may pay again.
 */
import type { pay as english } from '../en/pay';

/**
 * wc_pay_error_other says nothing was paid from this phone, so it fits only when nothing was sent;
 * after an earlier send, wc_pay_error_sentBefore is the one that tells the user to ask the shop
 * first. Both end with %{reason} after a colon, so the Arabic sentence stays whole whatever is
 * filled in. sentBefore and signedBefore promise no second payment, as the next step only asks the
 * shop. The amount in wc_pay_des_youWillPay leaves out the network fee, which the text adds in
 * words.
 */
export const pay: Record<keyof typeof english, string> = {
  wc_pay_title: 'الدفع',
  wc_pay_label_selectPaymentAddress: 'لا شيء يمكن الدفع به',
  wc_pay_des_noPaymentOptions: 'لا يقبل هذا المتجر أي عملة من عملات محفظتك.',
  wc_pay_btn_supportedNetworks: 'ما يمكن استخدامه',
  wc_pay_des_youWillPay: 'تدفع %{amount} %{symbol}، ورسوم الشبكة',
  wc_pay_error_information: 'لم تقبل الصفحة بياناتك. راجع ما يظهر فيها.',
  wc_pay_error_mismatch: 'تطلب خدمة الدفع شيئًا غير ما اخترته، ولذلك أُوقفت. لم يُدفع شيء من هذا الهاتف.',
  wc_pay_des_sentBefore:
    'أرسلت محفظتك %{amount} %{symbol} من قبل. اضغط على «التالي» لسؤال المتجر عنها. لن تدفع مرتين.',
  wc_pay_des_signedBefore:
    'لقد وقّعت بالفعل دفعة قدرها %{amount} %{symbol}. اضغط على «التالي» لسؤال المتجر عنها. لن تدفع مرتين.',
  wc_pay_des_pleaseSelectPaymentAddress: 'اختر ما تدفع به',
  wc_pay_infoRequiredModal_title: 'يحتاج المتجر إلى بياناتك',
  wc_pay_infoRequiredModal_desc:
    'إذا دفعت بهذه الطريقة، يُلزم القانون المتجر بأن يعرف من أنت. تسألك خدمة الدفع في صفحتها الخاصة، ولا ترى هذه المحفظة إجاباتك.',
  wc_pay_btn_more: 'معرفة المزيد',
  wc_pay_title_information: 'بياناتك',
  wc_pay_title_paid: 'تم الدفع',
  wc_pay_des_paid: 'تم الدفع إلى %{name}.',

  wc_pay_error_activateOneEvmWallet:
    'للدفع بهذه الطريقة، تحتاج إلى عنوان على Ethereum. هل تريد إضافة Ethereum إلى محفظتك الآن؟',
  wc_pay_error_quoteExpired: 'انتهت صلاحية هذا السعر. هل تريد الحصول على سعر جديد؟',
  wc_pay_btn_refreshQuote: 'سعر جديد',
  wc_pay_error_paymentNotSettled:
    'دفعتك في الطريق، ولم تُؤكَّد بعد. لا تدفع مرة أخرى: اسأل المتجر بعد بضع دقائق.',
  wc_pay_error_paymentTerminated: 'أنهت خدمة الدفع هذه الدفعة. إذا خرجت عملات من محفظتك، فأظهر سجلك للمتجر.',
  wc_pay_error_unknownLink: 'رابط الدفع هذا خاطئ أو انتهت صلاحيته. اطلب من المتجر رابطًا جديدًا.',
  wc_pay_error_notAllowed: 'لا تستطيع هذه المحفظة الدفع بهذه الطريقة. اطلب من المتجر طريقة دفع أخرى.',
  wc_pay_error_unconfirmed: 'لم يعلم المتجر بدفعتك بعد. اضغط على «التالي» مرة أخرى لإبلاغه. لن تدفع مرتين.',
  wc_pay_error_sentBefore:
    'أرسلت محفظتك شيئًا لهذه الدفعة من قبل. قبل أن تدفع مرة أخرى، اسأل المتجر هل وصل. سبب الفشل الآن: %{reason}',
  wc_pay_error_other: 'لم ينجح ذلك، ولم يُدفع شيء من هذا الهاتف. السبب: %{reason}',
};
