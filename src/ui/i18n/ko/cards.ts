/*
 * Provides the Korean wording for working with a card once the app needs it: switching it on,
 * holding it to the phone, approving on it, and recovering when contact fails. A second group
 * covers a card whose contents differ from what the phone remembers, such as an empty card, a new
 * wallet on a known card, or a known wallet on a new card. The rest explains why a card can't be
 * used for setup, backup or a change of main card. Many texts name the card by its number so that
 * the user picks up the right one.
 */
import type { cards as english } from '../en/cards';

/**
 * Slots that look alike differ in meaning. `%{amount}` in `enterSeed_error_invalid` counts
 * attempts already used: 2 reads `5번 중 2번`, which leaves three before the freeze text applies. In
 * the interrupted-signing text the total comes first, so totalCount 5 and signedCount 2 read `서명
 * 5개 중 2개`. `%{newCardId}` is the card in hand and `%{knownCardId}` the one the phone knows;
 * exchanging them would tell the user to replace the wrong card. The `_set` variants also accept
 * another card of the same set, so they don't suit a card that has none.
 */
export const cards: Record<keyof typeof english, string> = {
  cmm_connectCardRequest: '카드를 켜세요',
  cmm_connectCard_inUse: '카드가 이미 켜져 있다면 다른 휴대폰에서 쓰는 중일 수 있어요.',
  cmm_connectCard_copy: '대신 %{cardId} 카드를 쓰려면 취소하고 내 지갑 목록에서 그 카드를 선택하세요.',
  cmm_cardSerial: '카드 번호',
  cmm_connectRequest: '연결될 때까지 카드를 이 휴대폰 가까이 두세요.',
  hintPressingCard_pleasePressText: '카드의 버튼을 누르세요',
  title_confirm: '카드에서 승인하세요',
  cancel: '취소',

  bleConnect_des_waiting: '카드가 먼저 다른 작업을 마치고 있어요. 끝나면 자동으로 계속돼요.',
  bleConnect_title_failed: '카드가 응답하지 않았어요',
  bleConnect_des_failed:
    '카드가 충전되어 켜져 있는지, 이 휴대폰 가까이 있는지, 다른 휴대폰에서 쓰고 있지는 않은지 확인하고 다시 시도하세요.',

  bleConnect_title_refused: '카드가 거절했어요',
  bleConnect_des_refused: '카드의 응답 코드: %{code}. 카드를 껐다 켠 뒤 한 번 더 시도하세요.',

  nfc_title_connecting: '카드를 휴대폰에 대세요',
  nfc_des_connecting:
    '카드를 휴대폰 뒷면 위쪽에 평평하게 대세요. 반응이 없으면 조금 위나 아래로 옮겨 보세요.',
  nfc_des_connecting_named:
    '%{cardId} 카드를 휴대폰 뒷면 위쪽에 평평하게 대세요. 반응이 없으면 조금 위나 아래로 옮겨 보세요.',
  nfc_title_waiting: '잠시만 기다리세요',
  nfc_des_preparing: '먼저 네트워크에 확인한 다음 카드가 서명해요.',
  nfc_des_waiting: '방금 읽은 카드와의 연결을 닫고 있어요.',
  nfc_des_connecting_set: '%{cardId} 카드나 같은 세트의 다른 카드를 휴대폰 뒷면 위쪽에 평평하게 대세요.',
  tappingCard_des: '그대로 두세요',
  nfc_des_otherCard: '다른 카드이거나 너무 일찍 떨어졌어요. 내 카드만 휴대폰 뒷면에 대세요.',
  nfc_title_noCard: '카드를 찾지 못했어요',
  nfc_title_off: 'NFC가 꺼져 있어요',
  nfc_des_off: '카드에 연결하려면 NFC가 필요해요. 설정에서 켜세요.',
  nfc_title_failed: '완료하지 못했어요',
  nfc_errorSessionBusy: '이 휴대폰이 아직 카드를 처리하고 있어요. 잠시 후 다시 시도하세요.',
  cardError_title_senseInterrupted: '카드가 너무 일찍 떨어졌어요',
  cardError_senseInterrupted: '다시 시도하세요. 휴대폰이 끝낼 때까지 카드를 움직이지 마세요.',
  cardError_des_senseInterruptedWithProgress:
    '카드가 너무 일찍 떨어졌어요. 서명 %{totalCount}개 중 %{signedCount}개가 끝났어요. 나머지를 마치려면 카드를 휴대폰에 다시 대세요.',

  cmm_softwareWallet: '소프트웨어 지갑',
  lostPairing_title: '이 휴대폰과 페어링되어 있지 않아요',
  lostPairing_des: '%{cards}에 있는 코인을 쓰려면 다시 페어링하세요.',
  lostPairing_des_set:
    '이 휴대폰과 페어링되지 않은 카드예요: %{cards}. 같은 세트의 다른 카드를 준비하거나, “지갑 추가”에서 이 카드를 페어링하세요.',
  emptyCard_title: '빈 카드예요',
  emptyCard_btn: '지갑 복구',
  emptyCard_des_set:
    '%{cardId} 카드에는 지갑이 없어요. 같은 세트의 다른 카드를 준비하거나, 복구 문구로 이 카드에 지갑을 복구하세요.',
  emptyCard_des:
    '%{cardId} 카드에는 지갑이 없어요. 코인을 다시 쓰려면 복구 문구로 이 카드에 지갑을 복구하세요.',
  newWallet_des:
    '이 휴대폰에는 아직 이 카드에 있던 이전 지갑의 코인이 보여요. 그 코인은 이전 지갑의 복구 문구로만 되찾을 수 있어요. 새 지갑을 열면 이 휴대폰에서 사라져요.',
  emptyCard_des_known:
    '이 휴대폰에는 아직 %{cardId} 카드의 이전 지갑이 보여요. 카드를 다른 지갑에 쓰려면 먼저 그 지갑을 제거하세요.',
  badWallet_title: '이 지갑은 쓸 수 없어요',
  badWallet_des:
    '예전 펌웨어의 오류로 손상된 지갑이에요. 먼저 다른 지갑에 복구 문구를 입력해 코인이 있는지 확인하세요. 그런 다음 이 카드를 초기화하세요.',
  otherWallet_title: '이 카드에는 이제 다른 지갑이 있어요',
  otherWallet_des:
    '%{cardId} 카드는 새로 설정됐어요. 지금 보이는 코인은 이전 지갑의 복구 문구로만 되찾을 수 있어요. 새 지갑을 열면 이 휴대폰에서 사라져요.',
  otherWallet_des_set:
    '%{cardId} 카드는 새로 설정됐어요. 지금 보이는 코인을 쓰려면 같은 세트의 다른 카드나 이전 지갑의 복구 문구를 준비하세요.',
  otherWallet_btn: '새 지갑 열기',
  takePlace_title: '%{newCardId} 카드로 이 지갑을 열 수 있어요',
  takePlace_des:
    '이 휴대폰에서는 %{knownCardId} 카드의 지갑이에요. 그 카드를 잃어버렸다면 이 카드로 바꾸세요. 이름과 주소는 그대로 남아요.',
  takePlace_btn_keep: '아직 갖고 있어요',
  takePlace_btn_replace: '바꾸기',
  tv_warning_firmware_update_required: '카드 업데이트가 필요해요',
  dialog_msg_firmware_update_required: '펌웨어가 오래되어 이 작업을 할 수 없어요. 업데이트는 몇 분 걸려요.',
  pls_update_firmware:
    '지난 업데이트가 중간에 끊겼다면, 이번 업데이트로 카드에 저장된 내용을 되찾을 수 있어요. 복구 문구가 있다면 함께 준비하세요.',
  pls_update_firmware_kept:
    '지난 업데이트가 중간에 끊겼어요. 카드에 있는 내용은 보존되어 있고, 업데이트하면 다시 쓸 수 있어요.',

  cardErrorCreateWallet_des: '이 카드는 이미 다른 휴대폰과 페어링되어 있어요.',
  cardErrorCreateWallet_title: '사용 중인 카드예요',
  cardErrorCreateWallet_des_choices: '카드에 있는 지갑을 열거나, 카드를 초기화해 새 지갑을 만드세요.',
  card_des_whoseWallet:
    '카드에 있는 지갑을 다른 사람이 만들었나요? 여기에 넣은 자산은 그 사람이 모두 가져갈 수 있어요. 내 자산을 다른 지갑으로 옮긴 다음 카드를 초기화하세요.',
  cardErrorCreateWallet_des_reset: '빈 카드를 준비하거나 이 카드를 초기화하세요.',
  cardErrorCreateWallet_des_copy: '이 휴대폰에 있는 %{cardId} 카드 지갑의 사본이 들어 있어요.',
  cardErrorCreateWallet_con_desc_resetCard:
    '카드의 지갑과 페어링이 지워져요. 이 지갑이 담긴 다른 카드가 없다면, 이 지갑의 복구 문구로만 되찾을 수 있어요.',
  cardErrorCreateWallet_con_title_resetCard: '이 카드를 초기화할까요?',
  enableCard_error_cardIdWrong: '다른 카드예요. %{cardId} 카드를 휴대폰에 대세요.',
  enableCard_error_empty: '아직 지갑이 없는 카드예요.',
  enableCard_error_unknown: 'Quendalion Ro 카드가 아니거나, 이 앱에서 쓰기에는 너무 오래된 카드예요.',
  enableCard_error_duplicate: '방금 추가한 카드예요. 다음 카드를 준비하세요.',
  enterSeed_error_invalid:
    '카드 비밀번호가 틀렸어요. 5번 중 %{amount}번 시도했어요. 비밀번호를 잊었다면 이 지갑이 있는 휴대폰에서 바꿀 수 있어요.',
  change_card_failed_freeze:
    '비밀번호가 다섯 번 틀려 이 카드에 새 휴대폰을 페어링할 수 없어요. 이미 페어링된 휴대폰에서 비밀번호를 새로 정하거나, 같은 세트의 다른 카드 또는 복구 문구로 지갑을 여세요.',
  changeCard_error_cardIsUnsuitable:
    '이 카드에는 다른 지갑이 있어요. 이 지갑이 담긴 세트의 카드를 준비하세요.',
  cardOfOtherSet_error:
    '이 카드에는 다른 지갑이 있어요. %{cardId} 카드나 같은 세트의 다른 카드를 준비하세요.',
  checkCard_error_primaryUnknown: '이 휴대폰은 아직 메인 카드의 지갑을 몰라요. 먼저 메인 카드를 확인하세요.',
  changeCard_error_lostCardUnknown:
    '이 휴대폰에는 잃어버린 카드의 정보가 부족해요. “지갑 추가”에서 백업 카드를 사용하세요.',
  changeCard_error_isMainCard: '이미 메인 카드예요.',
  addBackupCard_error_isMainCard: '메인 카드예요. 백업 카드를 준비하세요.',
  addBackupCard_error_isBackup: '이미 이 지갑의 백업 카드예요. 빈 카드를 준비하세요.',
};
