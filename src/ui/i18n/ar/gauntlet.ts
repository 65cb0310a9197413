/*
 * Arabic wording for putting USDC into a lending vault and taking it out again. The texts follow a
 * request through its states: a deposit is approved, waits, and then sits in the vault or runs out
 * of time, while a withdrawal waits and is then paid or runs out of time. Each expired state has
 * its own question and button, one for getting the deposit back and one for getting the shares
 * back. English is imported as a type only, so it fixes the keys and adds nothing at run time.
 */
import type { gauntlet as english } from '../en/gauntlet';

/**
 * The mapped type turns a missing key, or one that English lacks, into a compile error. It can't
 * look inside a string, so placeholder names have to be kept by hand. The num blocks list the
 * Arabic plural forms in the order zero, one, two, few, many, other, with # for the number: 2
 * gives ساعتين, 5 gives 5 ساعات and 24 gives 24 ساعة. Two answers quote labels: «قيد التنفيذ» is
 * the text of sk_gauntlet_con_des_processing and «سحب» that of sk_gauntlet_con_btn_withdraw, so
 * renaming a label means changing its answer too.
 */
export const gauntlet: Record<keyof typeof english, string> = {
  sk_gauntlet_Intro_des:
    'يوضع رصيدك من USDC في خزنة. يُقرضه مديروها حيث يكسب أكثر، وينقلونه عندما يتغيّر ذلك.\n\n- [x] يمكنك سحبه في أي وقت\n- [x] ما يكسبه يبقى في الخزنة ويكسب أيضًا\n- [x] تحتفظ بحصصك من الخزنة في محفظتك\n\nما يكسبه يتغيّر من يوم إلى آخر، وقد تخسر الخزنة أموالًا.',
  sk_gauntlet_faq_q_1: 'متى يبدأ إيداعي بالكسب؟',
  sk_gauntlet_faq_a_1:
    'بعد أن تأخذه الخزنة، خلال %{num|# ساعة|ساعة واحدة|ساعتين|# ساعات|# ساعة|# ساعة} عادةً. وحتى ذلك الحين يظهر بحالة «قيد التنفيذ».',
  sk_gauntlet_faq_q_2: 'كيف أسترجع أموالي؟',
  sk_gauntlet_faq_a_2:
    'اضغط على «سحب» وحدّد المبلغ. يعود إلى عنوانك خلال %{num|# ساعة|ساعة واحدة|ساعتين|# ساعات|# ساعة|# ساعة} عادةً.',
  sk_gauntlet_faq_q_3: 'ماذا لو انتهت مهلة طلب؟',
  sk_gauntlet_faq_a_3: 'لا يضيع شيء. يمكنك هنا استرجاع إيداعك أو حصصك بخطوة واحدة.',
  sk_gauntlet_faq_q_4: 'ما التكلفة؟',
  sk_gauntlet_faq_a_4: 'رسوم الشبكة عن كل خطوة. أما حصة المديرين فمخصومة مسبقًا من العائد الذي تراه.',
  sk_gauntlet_faq_q_5: 'ما المخاطر؟',
  sk_gauntlet_faq_a_5:
    'الخزنة برنامج كتبه آخرون، وهي تُقرض آخرين. وقد يفشل أي منهما. لا تضع فيها إلا ما يمكنك الاستغناء عنه.',
  sk_gauntlet_des_estimatedTime: 'خلال %{num|# ساعة|ساعة واحدة|ساعتين|# ساعات|# ساعة|# ساعة}',
  sk_gauntlet_des_approveStep: 'الموافقة',
  sk_gauntlet_btn_approve: 'الموافقة أولًا',
  sk_gauntlet_des_withdrawStep: 'السحب',
  sk_gauntlet_des_inVault: 'في الخزنة',
  sk_1_title_addStake_btc: 'إيداع',
  sk_1_des_balance: 'الرصيد',
  sk_gauntlet_title_withdraw: 'سحب',
  sk_gauntlet_title_minReceivedAmount: 'أقل ما تستلمه',
  sk_gauntlet_con_des_minReceivedAmount:
    'قد تتغيّر قيمة الحصة قليلًا إلى أن تدفع الخزنة. وإذا كان المبلغ سيقل عن هذا، فلن يُدفع شيء، وتعود إليك حصصك. وقد يحتفظ من ينفّذ الطلب بما يصل إلى 1% منه.',

  sk_gauntlet_error_closed: 'لا تقبل الخزنة إيداعات حاليًا.',
  sk_gauntlet_empty_title: 'لا شيء في الخزنة بعد',
  sk_gauntlet_empty_des: 'أودع %{symbol} على %{network} واكسب نحو %{apy}% سنويًا.',
  sk_gauntlet_con_des_processing: 'قيد التنفيذ',
  sk_gauntlet_con_des_depositExpired: 'انتهت المهلة',
  sk_gauntlet_con_des_withdrawing: 'في الطريق',
  sk_gauntlet_con_des_withdrawExpired: 'انتهت المهلة',
  sk_gauntlet_subtitle_staked: 'في الخزنة',
  sk_gauntlet_subtitle_processing:
    'إيداع، يكتمل عادةً خلال %{num|# ساعة|ساعة واحدة|ساعتين|# ساعات|# ساعة|# ساعة}',
  sk_gauntlet_subtitle_depositExpired: 'لم تأخذ الخزنة هذا الإيداع',
  sk_gauntlet_subtitle_withdrawing:
    'سحب، يكتمل عادةً خلال %{num|# ساعة|ساعة واحدة|ساعتين|# ساعات|# ساعة|# ساعة}',
  sk_gauntlet_subtitle_withdrawExpired: 'لم تدفع الخزنة هذا السحب',
  sk_gauntlet_con_label_depositAddress: 'من',
  sk_gauntlet_con_label_withdrawAddress: 'إلى',
  sk_gauntlet_con_btn_withdraw: 'سحب',
  sk_gauntlet_btn_getBack: 'استرجاع',
  sk_gauntlet_con_btn_cancelWithdraw: 'استرجاع الحصص',
  sk_gauntlet_title_reclaimDeposit: 'هل تريد استرجاع إيداعك؟',
  sk_gauntlet_des_reclaimDeposit: 'يعود إلى العنوان الذي جاء منه. تدفع أنت رسوم الشبكة.',
  sk_gauntlet_btn_reclaimDeposit: 'استرجاع',
  sk_gauntlet_title_cancelWithdraw: 'هل تريد استرجاع حصصك؟',
  sk_gauntlet_des_cancelWithdraw: 'تعود حصصك إلى محفظتك وتواصل الكسب. تدفع أنت رسوم الشبكة.',
  sk_gauntlet_btn_cancelWithdraw: 'استرجاع الحصص',
};
