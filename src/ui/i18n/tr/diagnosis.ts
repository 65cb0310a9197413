/*
 * Turkish wording for a connection check followed by a feedback form. Keys starting with ana_0
 * belong to the check, ana_1 to its result and the form, ana_X to a message that did not go out
 * and ana_2 to one that did.
 */
import type { diagnosis as english } from '../en/diagnosis';

/**
 * ana_0_des_riskAnnounce says nothing is sent, which is about the check alone; the form does send
 * logs and settings, and ana_1_des_package promises that no phrase, password or key is among them.
 * Whoever changes what is collected has to keep that sentence true.
 */
export const diagnosis: Record<keyof typeof english, string> = {
  ana_0_title: 'Sorun giderme',
  ana_0_des_testTasks: 'Telefonunuzun nelere ulaşabildiğini kontrol eder. Birkaç saniye sürer.',
  ana_0_title_taskNodeAPI: 'Sunucularımız',
  ana_0_title_taskCard: 'Kartınız',
  ana_0_des_riskAnnounce: 'Hiçbir şey gönderilmez ve cüzdanınızda hiçbir şey değişmez.',
  ana_0_button_start: 'Kontrolü başlat',
  please_wait: 'Lütfen bekleyin',
  ana_1_title_inspectionCompleted: 'Kontrol bitti',
  ana_1_title_anyElseFeedback: 'Hâlâ çalışmayan bir şey var mı?',
  ana_1_des_anyElseFeedback: 'Bize yazın. Uygulama, hatayı bulmak için gerekenleri ekler.',
  ana_1_button_title_sendFeedback: 'Geri bildirim gönder',
  ana_1_button_send: 'Gönder',
  ana_1_label_email: 'E-posta adresiniz',
  ana_1_label_name: 'Adınız (isteğe bağlı)',
  ana_1_label_message: 'Ne oldu?',
  ana_1_label_cardId: 'Kart',
  ana_1_label_walletId: 'Cüzdan',
  ana_1_title_package: 'Uygulamanın günlükleri ve ayarları',
  ana_1_des_package:
    'Bunlar mesajınızla birlikte gönderilir. Aralarında kurtarma ifadesi, şifre ya da anahtar yoktur.',
  xsaving_loading_title: 'Gönderiliyor',
  cmm_sending_loading: 'Uygulamayı açık tutun.',
  ana_X_con_title_feedbackFailed: 'Gönderilmedi',
  ana_X_con_des_feedbackFailed:
    'Mesajınız bize ulaşmadı. Bağlantınızı kontrol edip tekrar deneyin. Yazdıklarınız hâlâ burada.',
  ana_2_title_feedbackSubmitted: 'Gönderildi. Teşekkür ederiz',
  ana_2_des_feedbackSubmitted: 'Her mesajı okur ve e-postayla yanıtlarız.',
};
