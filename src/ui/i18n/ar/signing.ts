/*
 * Provides the Arabic wording for confirming, signing and sending a transaction, and for every
 * outcome the texts distinguish. Before signing, they describe amounts, fees, allowances and
 * doubts about a request; during it, they guide the user through the card; afterwards they tell
 * sent, unclear, refused and failed apart. That last distinction matters to the user's money: a
 * refused transaction was turned away by the network, while tx_des_failed says it was executed and
 * cost its fee. Amounts, names, dates and reasons come in through %{...} placeholders, so the
 * strings contain no computed values.
 */
import type { signing as english } from '../en/signing';

export const signing: Record<keyof typeof english, string> = {
  tx_loading_signing: 'جارٍ التوقيع',
  tx_loading_sending: 'جارٍ الإرسال',
  tx_title_sent: 'تم الإرسال',
  tx_done_stake: 'تم التكديس',
  tx_done_unstake: 'أُلغي التكديس',
  tx_done_takeBack: 'عادت إلى محفظتك',
  tx_done_claim: 'تم التحصيل',
  tx_done_vote: 'تم التصويت',
  tx_done_deposit: 'تم الإيداع',
  tx_done_withdraw: 'السحب في الطريق',
  tx_done_allow: 'تمت الموافقة',
  tx_done_forbid: 'أُلغيت الموافقة',
  tx_done_upTo: 'حتى %{amount}',
  tx_done_pay: 'تم الدفع',
  tx_done_other: 'أُرسلت المعاملة',
  tx_title_signed: 'تم التوقيع',
  tx_toast_sent: 'تم إرسال معاملتك',
  tx_btn_addContact: 'حفظ جهة الاتصال',
  tx_detail_id: 'معرّف المعاملة',
  copied: 'تم النسخ',
  tx_title_unclear: 'لا نعلم هل أُرسلت المعاملة',
  ana_X_con_title_sendingFailed: 'لم يُرسل شيء',
  ana_X_con_des_sendingFailed: 'لم تستجب الشبكة. ربما وصلت معاملتك. أعد المحاولة. لن تدفع مرتين.',
  tx_con_des_customEvmSendingFailed:
    'لم تستجب الشبكة التي أضفتها. راجع رابط RPC الخاص بها في الإعدادات، أو أعد المحاولة. لن تدفع مرتين.',
  tx_des_adaWithToken: 'يُرسل معها %{amount} ADA: على Cardano، لا تنتقل التوكنات وحدها أبدًا.',
  tx_des_btcWithToken: 'يُرسل معها %{amount} BTC: على Bitcoin، لا تنتقل التوكنات وحدها أبدًا.',
  tx_des_xtzRevealNote:
    'يجري هذا مرة واحدة لكل عنوان Tezos، قبل أول دفعة أو تكديس منه. ولا تُرسل فيه أي عملات.',
  tx_des_xtzStakeNote: 'يُحتسب رصيدك كله مكدّسًا. يبقى في عنوانك، ويمكنك إنفاقه في أي وقت.',
  tx_des_adaStakeNote:
    'يُحتسب رصيدك كله مكدّسًا. يبقى في عنوانك، ويمكنك إنفاقه في أي وقت. يعود مبلغ التأمين عندما تلغي التكديس.',
  tx_des_xtzUnstakeNote: 'تبقى عملاتك مكانها. تتوقّف فقط عن كسب المكافآت.',
  tx_des_xrplEnableTrustSetNote:
    'سيقبل هذا العنوان توكن %{tokenSymbol}. يحتجز XRP Ledger قليلًا من XRP ما دام العنوان يقبله.',
  tx_des_xrplDisableTrustSetNote: 'لن يقبل هذا العنوان توكن %{tokenSymbol} بعد ذلك.',
  tx_des_xrplTransferFee:
    'تقتطع جهة إصدار %{tokenSymbol} حصة من كل دفعة. إجمالي ما يخرج من هذا العنوان: %{amount}.',
  tx_con_title_solSigningTimeout: 'انتهت صلاحية التوقيع',
  tx_con_des_solSigningTimeout: 'لا تقبل الشبكة التوقيع إلا لوقت قصير. لم يُرسل شيء: وقّع من جديد.',
  tx_des_refused: 'رفضتها الشبكة: %{reason}',
  tx_des_refusedFunds: 'ليس في هذا العنوان ما يكفي للمبلغ والرسوم.',
  tx_des_refusedFee: 'هذه الرسوم أقل مما تطلبه الشبكة. ابدأ من جديد برسوم أعلى.',
  tx_des_refusedOutdated:
    'خرجت قبلها معاملة أخرى من هذا العنوان. وقّعها من جديد: عندئذٍ تعطيها الشبكة رقمًا جديدًا.',
  tx_des_refusedRegistered: 'هذا العنوان مسجّل للتكديس بالفعل. وقّع مرة أخرى، دون مبلغ التأمين.',
  tx_des_refusedPlaceTaken: 'هذه المعاملة لدى الشبكة على الأرجح. أعد المحاولة للتحقّق. لن تدفع مرتين.',
  tx_title_failed: 'فشلت المعاملة',
  tx_des_failed: 'نفّذت الشبكة معاملتك، لكنها فشلت. لم تُدفع إلا رسومها.',
  tx_des_refusedEarlierSent: 'نُفّذت دفعتك السابقة في النهاية، وأخذت مكان هذه الدفعة.',
  tx_des_refusedPlaceWaiting:
    'لا تزال دفعة سابقة من هذا العنوان في الطريق. بعد وصولها، تحقّق مما إذا كنت لا تزال بحاجة إلى هذه الدفعة.',
  tx_des_askerNotTold:
    'من طلبها لم يعد ينتظر، ولم يُبلَّغ بأنها أُرسلت. لا تدفع مرة أخرى إذا طُلب منك ذلك من جديد.',
  tx_toast_requestEnded: 'لم يعد الطلب مفتوحًا.',
  tx_des_silent: 'لم تستجب الشبكة بعد. قد تتم المعاملة مع ذلك. يمكنك إغلاق هذه الصفحة.',
  tx_des_untilMined: 'تأتي الخطوة التالية بعد أن تؤكّد الشبكة هذه الخطوة.',
  tx_title_refusedOnCard: 'رُفض على البطاقة',
  tx_des_refusedOnCard: 'لم يُرسل هذا الطلب.',
  tx_con_feeRange: 'نحو %{expected}، وبحد أقصى %{most}',
  tx_des_opaqueCall: 'لا يمكننا أن نعرف ما سيأخذه هذا الطلب من محفظتك. لا تؤكّد إلا إذا كنت تثق في %{who}.',
  tx_des_mostTaken: 'يمكن لـ %{who} أخذ ما يصل إلى %{amount}، وقد وافقت على ذلك.',
  tx_des_allowance: 'سيتمكن %{who} عندئذٍ من أخذ ما يصل إلى %{amount} في أي وقت، دون سؤالك مرة أخرى.',
  tx_des_allowance_unlimited:
    'سيتمكن %{who} عندئذٍ من أخذ كل ما لديك من %{symbol} في أي وقت، دون سؤالك مرة أخرى.',
  tx_des_nothingMovesYet:
    'لم يجد فحصنا شيئًا آخر يأخذه هذا الطلب من محفظتك. لكنه قد يسمح لآخرين بأن يأخذوا شيئًا لاحقًا. لا تؤكّد إلا إذا كنت تثق في %{who}.',
  tx_des_opaqueCall_unnamed:
    'لا يمكننا أن نعرف ما سيأخذه هذا الطلب من محفظتك. لا تؤكّد إلا إذا كنت تثق في من أرسله.',
  tx_des_nothingMovesYet_unnamed:
    'لم يجد فحصنا شيئًا آخر يأخذه هذا الطلب من محفظتك. لكنه قد يسمح لآخرين بأن يأخذوا شيئًا لاحقًا. لا تؤكّد إلا إذا كنت تثق في من أرسله.',
  tx_des_changesUnknown: 'لا تبيّن الشبكة بعد ما الذي ينقله هذا. يمكنك التأكيد بعد أن تبيّنه.',
  tx_des_priceLater: 'ما تستلمه في المقابل يتحدّد لاحقًا.',
  tx_des_otherNetwork: 'هذا مخصّص لشبكة غير الشبكة المحددة. قد يُستخدم توقيعك هناك، ولذلك لا يمكن التوقيع هنا.',
  tx_des_otherRequest: 'سيفعل هذا شيئًا غير ما طلبته، ولذلك لا يمكن توقيعه.',
  tx_des_givesRights: 'سيسمح هذا أيضًا لشخص آخر باستخدام حسابك أو توكناتك لاحقًا، ولذلك لا يمكن توقيعه.',
  tx_des_partlyOpaque:
    'تعذّر فحص بعض هذه المعاملات، وقد تأخذ أكثر مما يظهر هنا. لا تؤكّد إلا إذا كنت تثق في %{who}.',
  tx_des_partlyOpaque_unnamed:
    'تعذّر فحص بعض هذه المعاملات، وقد تأخذ أكثر مما يظهر هنا. لا تؤكّد إلا إذا كنت تثق في من طلبها.',
  tx_des_neverExpires: 'لا تنتهي صلاحية هذا التوقيع. يمكن إرسال المعاملة حتى بعد وقت طويل.',
  tx_des_severalTransactions:
    'أنت توقّع عدة معاملات معًا، ويمكن إرسال كل منها دون الأخرى. قد تدفع ولا تحصل على شيء في المقابل.',
  tx_des_lowFee: 'هذه الرسوم أقل مما تطلبه الشبكة. اختر رسومًا أعلى.',
  tx_des_dearFee:
    'الرسوم المعتادة نحو %{amount} %{symbol}. أما هذه فأعلى منها بأضعاف كثيرة. لا تؤكّد إلا إذا أردت دفعها.',
  tx_des_unreadableRequest: 'لا يمكن قراءة هذا الطلب، ولذلك لا يمكن توقيعه.',
  tx_des_earlierSent:
    'نُفّذت دفعتك السابقة إلى %{address} في النهاية. لا تؤكّد إلا إذا كنت تريد أن تدفع مرة أخرى.',
  tx_des_earlierReplaced:
    'لا نعلم بعد هل نُفّذت دفعتك السابقة إلى %{address}. تأخذ هذه الدفعة مكانها: لا يمكن أن تُنفّذ إلا واحدة منهما.',
  tx_des_earlierOpen:
    'لا نعلم بعد هل نُفّذت دفعتك السابقة إلى %{address}. يمكنك الدفع مرة أخرى بعد أن يتضح ذلك، في %{time} على أبعد تقدير.',
  tx_des_earlierBeside:
    'قد تُنفّذ دفعتك السابقة إلى %{address} لاحقًا. لا تؤكّد إلا إذا كنت تقبل أن تصل الدفعتان كلتاهما.',
  cmm_tryAgain: 'إعادة المحاولة',
  btn_signAgain: 'إعادة التوقيع',
  cmm_error_signingFailed: 'تعذّر التوقيع: %{error}',
  tx_btc_double_spend_str: 'لا تزال دفعة سابقة في الطريق. أعد المحاولة بعد وصولها.',
  QDM_notSupport: 'هذا أكثر مما تستطيع بطاقتك توقيعه مرة واحدة.',
  tx_error_cardLimit: 'لا تستطيع بطاقتك توقيع طلبات من هذا النوع.',
  tx_des_networkSilent: 'لم تستجب الشبكة، ولذلك لم يُوقَّع شيء. تحقّق من اتصالك وأعد المحاولة.',
  tx_des_signedOtherwise:
    'التوقيع لا يطابق ما أكّدته، ولذلك لم يُرسل شيء. ابدأ الدفع من جديد. وإذا تكرّر هذا، فلا تدفع من هنا في الوقت الحالي.',
  tx_error_bleCardPowerOff: 'انقطع الاتصال بالبطاقة. شغّلها وقرّبها، ثم أعد المحاولة.',
  xtzReveal_title_revealRequest: 'نشر مفتاحك العام',
  ma_1_title_signatureRequest: 'طلب توقيع',
  ma_2_title_approvalRequest: 'طلب موافقة',
  ma_2_title_cancelNftApprovalRequest: 'إلغاء الموافقة',
  tx_btn_confirm: 'تأكيد',
  tx_btn_pay: '%{verb}\u200f %{amount}',
  cmm_confirm_transaction: 'تأكيد المعاملة',
  cmm_totalAmount: 'المبلغ',
  cardSigning_des_sending: 'يُسلَّم الطلب إلى بطاقتك.',
  cardSigning_des_approved: 'تم التأكيد. جارٍ التوقيع.',
  sk_coin: 'العملة',
  fee: 'رسوم الشبكة',
  sk_1_con_des_sendTo: 'إلى',
  sk_con_change: 'يعود إليك',
  sk_con_changeTo: 'إلى عنوانك',
  sk_con_onCard: 'المعروض على البطاقة',
  sk_1_con_title_txType: 'النوع',
  ma_1_con_des_yourAddress: 'عنوانك',
  sk_1_button_title_pleasePressconfirm: 'قارن بما على البطاقة، ثم اضغط على زرها.',
  cardSigning_des_pressSoon: 'قارن بما على البطاقة، ثم اضغط على زرها خلال نصف دقيقة.',
  Tag: 'رمز Tag',
  Memo: 'رمز Memo',
  tx_des_vaultWithdrawNote:
    'يعود إليك %{amount} على الأقل. وإذا لم تدفع الخزنة بحلول %{date}، يمكنك استرجاع حصصك.',
  tx_des_usdtAllowanceNote: 'مع USDT، يجب إلغاء الموافقة القديمة قبل منح موافقة جديدة.',
  tx_des_vaultDepositNote: 'إذا لم تأخذ الخزنة الإيداع بحلول %{date}، يمكنك استرجاعه.',
  tx_des_vaultTipNote: 'يحتفظ من ينفّذ الطلب بـ %{amount}.',
  tx_des_opaqueMessage:
    'لا يمكن قراءة هذا، وقد يكون أمرًا بإرسال كل ما يتحكّم فيه هذا العنوان إلى غيرك. لا تؤكّد إلا إذا كنت تعرف تمامًا الغرض منه.',
  tx_des_notFound: 'هذه المعاملة ليست لدى الشبكة. إذا تمت مع ذلك، فستجدها في السجل.',
};
