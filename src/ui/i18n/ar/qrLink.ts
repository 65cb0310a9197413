/*
 * Arabic wording for signing with a card on this phone while another phone runs the wallet app.
 * The account is shown to that app once; after that, each request is scanned here, signed with the
 * card and shown as a code to scan back.
 */
import type { qrLink as english } from '../en/qrLink';

/**
 * The other app's name always comes in as %{wallet}. In the progress text the second percent sign
 * is literal, so num 40 reads 40%. Sending happens on the other phone, so a signed request isn't
 * yet a sent one.
 */
export const qrLink: Record<keyof typeof english, string> = {
  qrLink_des_main:
    'يمكن لتطبيق %{wallet} على هاتف آخر أن يعرض ما على بطاقتك، وأن يطلب توقيعها. لا يغادر مفتاحك البطاقة أبدًا.',
  qrLink_des_onlyUvo: 'يعمل هذا مع بطاقة Uvo وبطاقة Ro فقط.',
  qrLink_title_sync: 'إظهار حسابك',
  qrLink_des_sync: 'مرة واحدة، ليعرفه %{wallet}.',
  qrLink_des_syncCode: 'في %{wallet}، اربط محفظة أجهزة عبر رمز QR، وامسح هذا الرمز ضوئيًا.',
  qrLink_label_first: 'أول عنوان هناك سيكون',
  qrLink_error_noAccount: 'أضف Ethereum أو عملة EVM أخرى إلى محفظتك أولًا.',
  qrLink_title_scan: 'مسح طلب ضوئيًا',
  qrLink_des_scan: 'كلما عرض %{wallet} رمزًا للتوقيع.',
  qrLink_des_scanning: 'ضع الرمز الذي يعرضه %{wallet} أمام الكاميرا إلى أن تتم قراءته.',
  qrLink_des_progress: 'قُرئ %{num}%. أبقِ الرمز أمام الكاميرا.',
  qrLink_error_unknown: 'هذا ليس طلبًا لهذه البطاقة. امسح ضوئيًا الرمز الذي يطلب توقيعًا.',
  qrLink_error_other: 'لا يمكن توقيع هذا الطلب هنا. السبب: %{reason}',
  qrLink_title_signed: 'تم التوقيع',
  qrLink_des_signed: 'امسح هذا الرمز ضوئيًا في %{wallet}. يتم الإرسال من هناك، لا من هنا.',
  qrLink_title_help: 'هاتفان وبطاقة واحدة',
  qrLink_des_help:
    'أظهر أولًا حسابك لتطبيق %{wallet}. عندما ترسل شيئًا من هناك، يعرض رمزًا: امسحه ضوئيًا هنا، ووقّعه ببطاقتك، ثم اجعل %{wallet} يمسح الرد ضوئيًا.',
};
