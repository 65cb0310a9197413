/*
 * Arabic wording for receiving coins: showing and copying an address, managing several addresses,
 * opening a trust line on the XRP Ledger, and scanning a code. The warnings say which network or
 * coin an address takes, because anything else sent there may be lost. Hidden addresses get texts
 * of their own, since what arrives at them isn't shown or counted in the total.
 */
import type { receive as english } from '../en/receive';

/**
 * The max block uses the same six-form plural order as the other tables: 2 gives عنوانين, 5 gives
 * 5 عناوين and 20 gives 20 عنوانًا. Two empty addresses are the limit behind the texts on adding
 * another and on showing a hidden one. tokenPage_xrpToken_trustSet_modal_text repeats the trust
 * line explanation as one Markdown text with a heading, and its placeholder is %{tokenSymbol}, not
 * %{symbol}, so the value has to be passed under that name. xtzReveal_btn_reveal holds the text
 * for adding a trust line.
 */
export const receive: Record<keyof typeof english, string> = {
  receive: 'استلام',
  receive_title: 'استلام %{symbol}',
  receive_btn_copy: 'نسخ العنوان',
  receive_label_code: 'العنوان كرمز QR',
  receive_des_lostPairing:
    'هذا العنوان من محفظة «%{wallet}»، ولا يستطيع هذا الهاتف استخدامها الآن. استعدها قبل أن تستلم أي شيء هناك.',
  receive_des_hidden: 'هذا العنوان مخفي: ما يصل إليه لا يظهر.',
  receive_btn_showHidden: 'إظهار',
  receive_des_allHidden: 'كل عناوين هذه العملة مخفية: ما فيها لا يظهر.',
  receive_des_lostAddresses: 'فقد هذا الهاتف عناوين هذه العملة. عملاتك في أمان.',
  receive_btn_restoreAddresses: 'استعادتها',
  receive_des_onlyThisNetwork: 'لا ترسل إلى هذا العنوان إلا عبر شبكة %{network}. أي شيء آخر قد يضيع.',
  receive_des_onlyThisCoin: 'لا ترسل إلى هذا العنوان إلا %{symbol} عبر شبكة %{network}. أي شيء آخر قد يضيع.',
  receive_des_noMemo: 'لا حاجة إلى رمز Tag أو Memo.',

  fe_2_title_addresslist: 'العناوين',
  receive_des_hiddenAddresses: 'العناوين المخفية لا تدخل في الإجمالي ولا في السجل.',
  receive_des_olderAddress: 'هل ترفض منصة تداول هذا العنوان؟ استخدم بدلًا منه عنوان Bitcoin SegWit.',
  receive_btn_addAddress: 'إضافة عنوان',
  receive_btn_rename: 'تغيير اسم %{label}',
  receive_btn_show: 'إظهار %{label}',
  receive_btn_hide: 'إخفاء %{label}',
  receive_title_rename: 'تسمية هذا العنوان',
  receive_label_name: 'الاسم',
  receive_con_title_addNewAddress: 'هل تريد إضافة عنوان آخر؟',
  receive_con_des_addNewAddress:
    'ما يُرسل إليه عبر هذه الشبكة يصل إلى هذه المحفظة أيضًا. إذا استخدمت العنوان الجديد على شبكة أخرى أو هاتف آخر أو بطاقة أخرى، فأضفه هناك أيضًا. ويبقى عنوانك الحالي صالحًا.',
  receive_error_unsupportAddingAddress: 'لا يمكن إضافة عناوين أخرى على %{blockchain} إلى هذه المحفظة.',
  selectAddress_dialog_des_canNotAddAddress:
    'لا يزال عنوانان من عناوينك فارغين. استخدم أحدهما، أو أخفِ عنوانًا لن يرسل إليه أحد شيئًا: ما يصل إلى عنوان مخفي لا يظهر.',
  selectAddress_dialog_des_canNotShowZeroBalanceAddress:
    'هناك عنوانان فارغان ظاهران بالفعل. أخفِ أحدهما أولًا.',
  selectAddress_dialog_des_addressLimitReached:
    'يمكن إظهار %{max|# عنوان|عنوان واحد|عنوانين|# عناوين|# عنوانًا|# عنوان} على الأكثر. أخفِ أحدها أولًا.',

  receive_trustLine_title: 'لا يقبل هذا العنوان %{symbol} بعد',
  receive_trustLine_des:
    'على XRP Ledger، يحتاج العنوان إلى خط ثقة قبل أن يقبل %{symbol}. تكلّف إضافته رسومًا صغيرة، ويحتجز XRP Ledger بعض XRP كاحتياطي إلى أن تزيل خط الثقة.',
  receive_trustLine_des_notYet:
    'يحتاج أولًا إلى خط ثقة على XRP Ledger، ولا يمكن إضافته من هنا بعد. لا ترسل إليه %{symbol}.',
  receive_trustLine_btn_remove: 'إزالة خط الثقة',
  tokenPage_xrpToken_trustSet_modal_text:
    '# لا يقبل هذا العنوان %{tokenSymbol} بعد\n\nعلى XRP Ledger، يحتاج العنوان إلى خط ثقة قبل أن يقبل %{tokenSymbol}. تكلّف إضافته رسومًا صغيرة، ويحتجز XRP Ledger بعض XRP كاحتياطي إلى أن تزيل خط الثقة.',
  xtzReveal_btn_reveal: 'إضافة خط ثقة',
  xrpl_insufficientActivationBalance_modal_des:
    'ليقبل هذا العنوان %{symbol}، يحتاج إلى %{amount} XRP على الأقل: يحتجزها XRP Ledger كاحتياطي. أرسل إليه بعض XRP أولًا.',

  scan_title: 'مسح رمز ضوئيًا',
  scan_des: 'ضع رمز العنوان أمام الكاميرا. إذا لم تظهر الصورة، فاسمح باستخدام الكاميرا من إعدادات هاتفك.',
  scan_btn_picture: 'اختيار صورة للرمز',
  scan_label_text: 'أو اكتب ما في الرمز',
  scan_btn_take: 'استخدام هذا',
  scan_error_noCode: 'لا يوجد رمز في هذه الصورة.',
};
