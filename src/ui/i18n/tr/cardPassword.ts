/*
 * Turkish wording for changing the password shared by the cards of a set. The texts describe two
 * passes: first each card is checked and added to a list, then each is tapped again, main card
 * first, and only that second tap stores the new password on it. A set can therefore be left half
 * changed, and the texts for leaving early and for a wrong card exist to explain that state.
 */
import type { cardPassword as english } from '../en/cardPassword';

/**
 * Until the second pass is finished, some cards answer to the old password and some to the new
 * one, so the leaving texts must keep telling the user to hold on to both. In the notMainCard and
 * notRowCard errors %{cardId} is the card that is wanted, not the one just tapped; swapping them
 * would send the user back to the wrong card. %{cardIds} is a list and stands after a colon, so
 * that no Turkish case ending has to be attached to it.
 */
export const cardPassword: Record<keyof typeof english, string> = {
  changeRoPwd_title: 'Kart şifresini değiştir',
  changeRoPwd_des:
    'Bu şifre, başka bir telefonun kartlarınızı kullanmasını sağlar. Bir setteki tüm kartların şifresi aynıdır.',
  changeRoPwd_step_1: 'Setinizdeki tüm kartları hazır bulundurun: ana kart ve yedekleri.',
  changeRoPwd_step_2: 'Sekiz yeni rakam seçin ve kâğıda yazın.',
  changeRoPwd_step_3: 'Her kartı bir kez daha telefona yaklaştırın. Yeni şifre karta o zaman kaydedilir.',
  changeRoPwd_title_checkCards: 'Kartlarınızı kontrol edin',
  changeRoPwd_des_checkCards:
    'Setinizdeki her kartı ekleyin. Eklemediğiniz kartta eski şifre kalır; bu yüzden eski şifreyi de saklayın.',
  changeRoPwd_row_check: 'Önce buraya dokunun',
  changeRoPwd_title_reset: 'Yeni şifreyi kartlara kaydedin',
  changeRoPwd_des_reset: 'Ana kartla başlayın. Eski şifre, her kartta tek tek geçersiz olur.',
  changeRoPwd_leave_title: 'Henüz bitmeyen kartlar var',
  changeRoPwd_leave_des:
    'Bazılarında yeni şifre, bazılarında hâlâ eskisi var. Bitirene kadar ikisini de saklayın.',
  changeRoPwd_leave_des_wiped:
    'Artık boş ve yedek değil: %{cardIds}. İşlemi burada bitirin ya da daha sonra bir yedek kart ekleyin.',
  changeRoPwd_leave_btn_stay: 'Burada kal',
  changeRoPwd_error_noWallet: 'Bu kartta cüzdan yok.',
  changeRoPwd_error_notPaired: 'Bu kart bu telefonu tanımıyor. Önce eşleştirin.',
  changeRoPwd_error_notMainCard: 'Bu ana kartınız değil. %{cardId} numaralı kartı telefona yaklaştırın.',
  changeRoPwd_error_mainCardOnBackupRow: 'Bu sizin ana kartınız. Bir yedek kart kullanın.',
  changeRoPwd_error_duplicateBackupCard: 'Bu kartı zaten kontrol ettiniz. Diğerini kullanın.',
  changeRoPwd_error_notRowCard: 'Bu başka bir kart. %{cardId} numaralı kartı telefona yaklaştırın.',
  changeRoPwd_error_privateKeyMismatch:
    'Bu kartta, %{cardId} numaralı ana kartınızdakinden başka bir cüzdan var.',
  changeRoPwd_error_firmwareUpdateRequired: 'Bu kart, yeni bir şifre almadan önce güncellenmeli.',
  changeRoPwd_error_firmwareUpdateRequired_unknown:
    'Bu kart güncellenmeli ve bu telefonu tanımıyor. Kartı sıfırlayın, güncelleyin ve yeniden yedek kart olarak ekleyin.',
  changeRoPwd_error_registerBackupPending:
    'Bu kartın önceki bir güncellemesi tamamlanmadı. Kartı yeniden güncelleyin, sonra şifresini değiştirin.',
};
