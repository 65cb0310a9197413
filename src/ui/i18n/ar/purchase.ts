/*
 * Arabic wording for buying coins with ordinary money. The user picks a currency, a coin and an
 * amount, compares offers, checks the receiving address, and goes on to the seller's own page to
 * pay. Both failure screens say that nothing was paid.
 */
import type { purchase as english } from '../en/purchase';

/**
 * An empty offer list has several causes with different remedies: no amount entered, loading
 * failed, nobody takes this amount, or nobody sells the coin for this currency. The declaration
 * warns that the price may have moved on the seller's page, which is why amounts here read as
 * approximate.
 */
export const purchase: Record<keyof typeof english, string> = {
  purchase_title: 'شراء',
  purchase_label_getAbout: 'تحصل على نحو',
  purchase_title_currency: 'الدفع بعملة',
  purchase_title_coin: 'اختيار عملة',
  purchase_search_currency: 'العملة أو رمزها',
  purchase_search_coin: 'الاسم أو الرمز',
  purchase_des_notFound: 'تظهر العملات بعد أن تضيفها. بعضها لا يُباع، وبعضها يُباع على شبكات معيّنة فقط.',
  purchase_des_balance: 'لديك %{amount} %{symbol}',
  purchase_title_offers: 'العروض',
  purchase_des_noAmount: 'أدخل مبلغًا لترى من يبيع، وبكم.',
  purchase_des_failed: 'تعذّر تحميل العروض.',
  purchase_des_otherAmount: 'لا أحد يقبل هذا المبلغ. أدخل مبلغًا آخر.',
  purchase_hint_message_notsupport: 'لا أحد يبيع هذه العملة مقابل عملتك المحلية حاليًا. اختر غيرها.',
  purchase_tag_best: 'أفضل سعر',
  ex_con_des_recommend: 'موصى به',

  purchase_order_title: 'طلبك',
  purchase_label_vendor: 'البائع',
  purchase_label_address: 'تصل إلى',
  purchase_address_title: 'عنوان %{kind}',
  purchase_des_noAddress: 'ليس في محفظتك عنوان لهذه العملة.',
  purchase_des_declaration:
    'يبيعك %{vendor} العملات، ويستلم دفعتك على صفحته الخاصة، ويرسل العملات إلى هذا العنوان. وقد يكون السعر هناك قد تغيّر قليلًا.',
  purchase_btn_checkout: 'المتابعة لدى %{vendor}',
  purchase_order_failed_title: 'لم يُنشأ أي طلب',
  purchase_order_failed_des: 'لم يُدفع شيء. ارجع للحصول على عرض جديد، وأعد المحاولة.',
  purchase_page_failed_title: 'صفحة الدفع لا تُفتح',
  purchase_page_failed_des: 'لم يُدفع شيء. أعد المحاولة، أو اختر عرضًا آخر.',
};
