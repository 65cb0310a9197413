/*
 * Holds the Arabic wording for staking coins, watching positions, collecting rewards and taking
 * funds back. The texts move from the empty state through choosing an amount and validator to
 * statuses, alerts that stand in the way of a step, and a help text per network. Most wording is
 * shared between coins through %{symbol} and %{amount}, while rules that differ by network have
 * their own alerts and help. The help texts use \n\n between paragraphs and ** around emphasised
 * words.
 */
import type { staking as english } from '../en/staking';

export const staking: Record<keyof typeof english, string> = {
  staking_title: 'تكديس %{symbol}',
  staking_total: 'قيد التكديس',
  staking_earned: '+ %{amount} %{symbol} مكافآت',
  staking_positions: 'أرصدتك المكدّسة',
  staking_btn_stake: 'تكديس',
  staking_btn_unstake: 'إلغاء التكديس',
  staking_btn_takeBack: 'استرجاع',
  staking_btn_claim: 'تحصيل المكافأة',
  staking_empty_title: 'لا تكديس بعد',
  staking_empty_des: 'كدّس %{symbol} واكسب نحو %{apy}% سنويًا. يبقى رصيدك ملكك.',
  staking_empty_desUnknown: 'كدّس %{symbol} واكسب المزيد بالعملة نفسها. يبقى رصيدك ملكك.',
  staking_empty_btn: 'تكديس %{symbol}',
  staking_noCoin_title: 'لم تضف %{symbol} إلى محفظتك بعد',
  staking_noCoin_des: 'أضف العملة أولًا. بعدها يمكنك تكديسها هنا.',
  staking_noCoin_btn: 'إضافة %{symbol}',
  staking_oldFirmware_title: 'تحتاج بطاقتك إلى تحديث',
  staking_oldFirmware_des: 'برنامجها الثابت قديم جدًا لتكديس %{symbol}. حدّثها من إعدادات البطاقة.',
  staking_error_prepare: 'يتعذّر تحضير هذا الآن. لم يُرسل شيء.',

  staking_status_waits: 'بانتظار الشبكة',
  staking_status_starts: 'يبدأ الكسب قريبًا',
  staking_status_earned: '+ %{amount} %{symbol}',
  staking_status_earns: 'يكسب الآن',
  staking_status_addMore: 'المبلغ أقل من أن يكسب. أضف المزيد.',
  staking_status_noVote: 'المكافآت محتجزة',
  staking_status_notFinished: 'بقيت خطوة واحدة',
  staking_status_leaving: 'في طريق العودة',
  staking_status_leavingDays: 'يعود خلال %{days|# يوم|يوم واحد|يومين|# أيام|# يومًا|# يوم}',
  staking_status_free: 'جاهز للاسترجاع',
  staking_status_failed: 'فشل',

  staking_alert_nominators_title: 'لا مكان الآن',
  staking_alert_nominators_des: 'لا يستطيع المدقّقون قبول مزيد من الأشخاص حاليًا. أعد المحاولة بعد يوم.',
  staking_alert_oldTrx_title: 'ألغِ تكديس TRX السابق أولًا',
  staking_alert_oldTrx_des: 'تم تكديسه بالطريقة القديمة، ولم تعد الشبكة تقبل الإضافة إليه.',
  staking_alert_solFirst_title: 'ألغِ التكديس أولًا',
  staking_alert_solFirst_des:
    'يتحرّر رصيد SOL المكدّس بعد يومين أو ثلاثة أيام من إلغاء تكديسه. عندئذٍ يمكنك استرجاعه هنا.',
  staking_alert_adaReward_title: 'حصّل مكافأتك أولًا',
  staking_alert_adaReward_des: 'من يوقف التكديس وله مكافأة لم يحصّلها يفقدها.',
  staking_alert_adaVote_title: 'خطوة واحدة قبل مكافأتك',
  staking_alert_adaVote_des:
    'تدفع Cardano المكافآت لمن يشارك في تصويتاتها. يكفي أن تسجّل امتناعك عن التصويت، مرة واحدة فقط.',
  staking_alert_adaVote_btn: 'تسجيل الامتناع',
  staking_alert_dotMore_title: 'هذا التكديس أقل من أن يكسب',
  staking_alert_dotMore_des: 'تدفع الشبكة عن %{amount} %{symbol} فأكثر. أضف الباقي.',
  staking_alert_dotMore_btn: 'إضافة المزيد',
  staking_alert_dotLow_title: 'لا يبقى إلا القليل للرسوم',
  staking_alert_dotLow_des:
    'أبقِ %{amount} %{symbol} على الأقل في هذا العنوان، وإلا فقد لا تتمكّن من إلغاء التكديس.',
  staking_alert_dotLow_btn: 'التكديس رغم ذلك',

  staking_continue_title: 'بقيت خطوة واحدة',
  staking_continue_nominate: 'اختيار مدقّق',
  staking_continue_nominate_des: 'تبدأ عملاتك بالكسب.',
  staking_continue_unstake: 'إلغاء التكديس',
  staking_continue_unstake_des: 'تعود عملاتك بعد مدة الانتظار.',

  staking_select_unstake: 'ما الذي تريد إلغاء تكديسه؟',
  staking_select_takeBack: 'ما الذي تريد استرجاعه؟',
  staking_select_claim: 'أي مكافأة تريد تحصيلها؟',
  staking_back_days:
    'يعود خلال %{days|# يوم|يوم واحد|يومين|# أيام|# يومًا|# يوم} تقريبًا. لا يكسب شيئًا في هذه الأثناء.',
  staking_back_deposit: 'يعود معه مبلغ التأمين، وهو %{amount} %{symbol}.',

  staking_add_title: 'تكديس %{symbol}',
  staking_add_from: 'من',
  staking_add_validator: 'المدقّق',
  staking_validator_facts: '%{apy}% سنويًا',
  staking_validator_days: '%{apy}% سنويًا · يعود خلال %{days|# يوم|يوم واحد|يومين|# أيام|# يومًا|# يوم}',
  staking_validator_title: 'اختيار مدقّق',
  staking_validator_none: 'لا يقبل أي مدقّق تكديسًا جديدًا الآن.',
  staking_add_amount: 'المبلغ',
  staking_add_whole: 'يُحتسب رصيدك كله مكدّسًا. يبقى في عنوانك، ويمكنك إنفاقه في أي وقت.',
  staking_add_deposit: 'تحتجز الشبكة %{amount} %{symbol} ما دمت تكدّس.',
  staking_add_reward: 'المكافأة في الشهر',
  staking_add_rewardNote: 'بمعدل اليوم. قد يتغيّر.',
  staking_add_already: 'رصيد هذا العنوان مكدّس بالفعل.',
  staking_add_topUp: 'الحصول على %{symbol}',
  staking_error_balance: 'في هذا العنوان %{amount} %{symbol} فقط.',
  staking_error_staked: 'رصيدك المكدّس %{amount} %{symbol} فقط.',
  staking_error_whole: 'لا يمكن تكديس كسور من TRX. أدخل عددًا صحيحًا.',
  staking_error_keep: 'أبقِ %{amount} %{symbol} للرسوم.',
  staking_error_least: 'أقل مبلغ هو %{amount} %{symbol}.',
  staking_tip_keep: 'الأفضل أن تُبقي %{amount} %{symbol} للرسوم.',

  staking_topUp_title: 'الحصول على %{symbol}',
  staking_topUp_swap: 'مبادلة',
  staking_topUp_copy: 'نسخ العنوان',

  staking_help_title: 'كيف يعمل التكديس',
  staking_help_eth:
    'ينضم رصيدك من Ether إلى مجمّع يؤمّن Ethereum، ويكسب معه.\n\n**أقل مبلغ** هو %{entryAmount} ETH.\n\n**لاسترجاعه**، تلغي تكديسه، وتنتظر بضعة أيام إلى أن تحرّره الشبكة، ثم تسترجعه هنا. أبقِ قليلًا من Ether لرسوم الخطوتين.',
  staking_help_trx:
    'يُحتجز رصيدك من TRX، وتعطي أصواته لمدقّق يقاسمك ما يكسبه.\n\n**الأعداد الصحيحة فقط** من TRX تُحتسب. التصويت الجديد يحل محل كل ما سبقه.\n\n**لاسترجاعه**، تلغي تكديسه. وبعد 14 يومًا تسترجعه هنا.',
  staking_help_ada:
    'يُكدَّس كل رصيد ADA في عنوانك لدى مجمّع، ويبقى في متناولك: يمكنك إنفاقه في أي وقت.\n\n**مبلغ تأمين** قدره \u200e2 ADA يُحتجز إلى أن تلغي التكديس.\n\n**المكافآت** تصل كل خمسة أيام. حصّلها قبل أن تلغي التكديس.',
  staking_help_sol:
    'يؤمّن رصيدك من SOL الشبكة لدى مدقّق، ويكسب كل يومين أو ثلاثة أيام.\n\n**لاسترجاعه**، تلغي تكديسه. وبعد يومين أو ثلاثة أيام تسترجعه هنا.',
  staking_help_dot:
    'تُحتجز عملاتك وتدعم مدقّقًا يقاسمك ما يكسبه.\n\n**خطوتان**: تُحتجز أولًا، ثم تُعطى لمدقّق.\n\n**لاسترجاعها**، تلغي تكديسها وتنتظر: 28 يومًا لعملة DOT، و7 أيام لعملة KSM.',
  staking_help_xtz:
    'يدعم كل رصيد XTZ في عنوانك مدقّقًا (baker)، ويبقى في متناولك: يمكنك إنفاقه في أي وقت.\n\n**المكافآت** تصل إلى عنوانك من تلقاء نفسها.\n\n**للتوقّف**، تلغي التكديس. لا يلزم انتظار أي شيء.',
  staking_help_token: 'تُقرض توكناتك لآخرين يدفعون مقابلها.\n\n**لاسترجاعها**، تسحب منها ما تشاء، في أي وقت.',
};
