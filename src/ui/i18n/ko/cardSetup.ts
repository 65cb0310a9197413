/*
 * Carries the Korean wording for bringing a card into use, from finding it nearby and pairing it
 * to giving it a wallet. A wallet comes from a new phrase, made on the card or the phone, or from
 * an existing phrase entered on either. When the card makes the phrase, the user copies five-digit
 * numbers and proves the copy by entering their sum. When the card takes the phrase, it shows the
 * digits in ten boxes while the phone shows the same boxes blank, so the phone learns only
 * positions. Occupied cards, locked pairing and interrupted entry have their own texts.
 */
import type { cardSetup as english } from '../en/cardSetup';

/**
 * Go by the text rather than the key: `ok` reads "start" and `invalid` says the card can't be
 * reached. `'Reset successful'` needs its quotes because the key contains a space. Korean puts the
 * total first, so `secureRecovery_title` with count 24 and number 3 reads `24개 중 3번째 숫자`; swapping
 * the slots would reverse the meaning. The five digits per number are written into the texts, not
 * filled in. `<span>` pairs and the `[text](address)` form are markup and must stay balanced.
 * `remainingTime` counts the attempts left, and a separate text covers the last one.
 */
export const cardSetup: Record<keyof typeof english, string> = {
  cardSearch_title: '카드 찾기',
  cardSearch_des: '카드를 켜고 이 휴대폰 바로 옆에 두세요.',
  cardSearch_des_choose: '카드에 인쇄된 번호를 선택하세요.',
  cardSearch_des_late:
    '아직 카드를 찾지 못했어요. 카드가 충전되어 있고 켜져 있나요? 다른 휴대폰에서 쓰고 있지는 않나요?',
  cardSearch_error_forbidden: '이 휴대폰이 카드에 연결할 수 있도록 Bluetooth를 허용하세요.',
  cardSearch_error_locationOff: '위치를 켜세요. 이 Android 버전에서는 카드를 찾을 때 필요해요.',
  cardSearch_btn_again: '다시 찾기',
  cardSearch_btn_reset: '%{cardId} 초기화',
  blePairingHint_des_enterCardNumber:
    '휴대폰이 카드와 페어링할지 물을 수 있어요. 허용하고, 카드에 표시된 숫자를 입력하세요.',
  blePairingHint_btn_startPairing: '페어링 시작',

  uncheckedSeed_title: '카드의 숫자를 옮겨 적었나요?',
  uncheckedSeed_des:
    '이 카드에서 복구 문구를 만들었지만, 제대로 옮겨 적었는지 아직 확인되지 않았어요. 숫자의 합계를 입력하거나, 카드를 초기화하고 처음부터 다시 시작하세요.',
  occupiedCard_title: '지갑이 있는 카드예요',
  occupiedCard_des:
    '카드를 초기화하면 지금 있는 지갑은 그 지갑의 복구 문구로만 되찾을 수 있어요. 지갑을 열거나, 카드를 초기화해 새 지갑을 만드세요.',
  occupiedCard_btn_open: '지갑 열기',
  uncheckedSeed_btn_sum: '합계 입력',
  uncheckedSeed_btn_reset: '카드 초기화',
  dialog_setting_confirm_reset_title: '이 카드를 초기화할까요?',
  dialog_setting_remove_account_content1:
    '카드의 지갑과 페어링이 지워져요. 지갑은 복구 문구로만 되찾을 수 있어요.',
  'Reset successful': '카드를 비웠어요',
  snackbar_reset_cancel_successful_str: '카드를 초기화하지 않았어요',

  ble_dialog_duplicate_title: '이미 여기에 있는 지갑이에요',
  ble_dialog_duplicate_msg: '이 휴대폰에 %{cardNumber} 카드로 추가되어 있어요.',

  tv_input_password_title: '카드와 페어링',
  tv_input_password_des:
    '이 카드는 다른 휴대폰과 페어링되어 있어요. 그 휴대폰에서 이 카드로 전환하세요. 페어링 비밀번호는 설정의 “카드 설정”에 있어요.',
  tv_input_password_lost:
    '그 휴대폰이 더 이상 없어도 카드의 복구 문구가 있다면, 뒤로 가서 카드를 초기화하고 지갑을 복구할 수 있어요.',
  tv_input_password_label: '페어링 비밀번호',
  tv_input_password_confirm: '페어링',
  tv_input_password_remainingTime: '비밀번호가 틀렸어요. 남은 횟수: %{remainingTime}번',
  tv_input_password_lastTry: '한 번 남았어요. 또 틀리면 올바른 비밀번호도 더는 쓸 수 없어요.',
  tv_input_password_unfit: '카드가 이 비밀번호를 받지 않았어요. 비밀번호는 숫자 6~8자리예요.',
  tv_input_password_tutorial_video: '사용 방법 영상 보기',
  tv_input_password_tutorial_video_url: 'https://quendalion.example/help/pairing-video',
  tv_input_password_trouble: '비밀번호를 찾을 수 없어요',
  tv_input_password_trouble_url: 'https://quendalion.example/help/pairing',
  dialog_input_password_pair_limit_str:
    '이 카드에 페어링할 수 있는 휴대폰 수가 다 찼어요. 이미 페어링된 휴대폰의 카드 설정에서 하나를 제거하세요.',
  dialog_btn_ok: '확인',
  tv_lock_qd_message1_str: '이 카드에 새 휴대폰을 페어링할 수 없어요',
  tv_lock_qd_message4_str: '카드 주인이 잠갔거나, 틀린 비밀번호가 너무 많이 입력됐어요.',
  tv_lock_qd_message2_str: '이 카드와 페어링된 휴대폰에서 “카드 설정”을 열고 “새 휴대폰”에서 허용하세요.',
  tv_lock_qd_message3_str: '그런 휴대폰이 더 이상 없나요? 카드를 초기화하고 복구 문구로 지갑을 복구하세요.',

  activateSoftwareWallet_btn_createWallet: '새 지갑 만들기',
  bt_empty_wallet_recover_wallet_str: '지갑 복구',
  setupCard_title: '카드가 페어링됐어요',
  setupCard_des: '이제 지갑이 필요해요.',
  produceSeed_title: '복구 문구를 어디에서 만들까요?',
  produceSeed_des: '코인을 되찾을 수 있는 유일한 방법이에요. 만든 다음 종이에 적으세요.',
  produceSeed_con_title_1_cardProduce: '카드',
  produceSeed_con_des_1_mUvo: '카드 화면에 숫자가 표시돼요. 이 숫자는 이 휴대폰에 절대 전달되지 않아요.',
  cmm_moreSafe: '가장 안전',
  produceSeed_con_title_2_appProduce: '이 휴대폰',
  produceSeed_con_des_2_mUvo: '단어를 보여 주고 카드에 넘겨요.',
  basicRecovery_des: '복구 문구를 어디에 입력할까요?',
  basicRecovery_con_title_1_simpleRecovery: '이 휴대폰',
  basicRecovery_con_des_1: '단어나 숫자를 입력하거나 붙여넣어요.',
  basicRecovery_con_title_2_advanceRecovery: '카드',
  basicRecovery_con_des_2: '숫자만 한 자리씩 입력해요. 휴대폰은 내용을 전혀 알 수 없어요.',
  secure_recovery_tutorial_1: '복구 문구를 적은 종이를 꺼내세요. 숫자로 된 문구가 필요해요.',
  battery_title: '먼저 카드를 충전하세요',
  battery: '입력하는 데 몇 분 걸리고, 카드 배터리가 다 되면 처음부터 다시 해야 해요.',
  tv_create_wallet_select_seed_length1_str: '복구 문구의 길이를 선택하세요',
  tv_create_wallet_select_seed_message_str: '12단어면 안전해요. 더 길면 옮겨 적는 데 오래 걸려요.',
  setupCard_words: '%{count}단어',
  btn_generate: '문구 만들기',

  copyFromCard_title: '카드의 숫자를 옮겨 적으세요',
  copyFromCard_step_1: '카드에 다섯 자리 숫자 %{count}개가 표시돼요. 순서대로 적으세요.',
  copyFromCard_step_2:
    '적은 종이는 나만 찾을 수 있는 곳에 보관하세요. 이 숫자를 아는 사람은 누구나 내 코인을 가져갈 수 있어요.',
  copyFromCard_step_3:
    '숫자 %{count}개를 모두 더하세요. 휴대폰이나 컴퓨터를 쓰지 말고 종이에 계산하세요. 카드가 합계를 확인해 제대로 옮겨 적었는지 검사해요.',
  copyFromCard_btn: '옮겨 적었어요',
  dialog_press_back_alert_str:
    '나중에 제대로 옮겨 적었는지 확인해야만 이 지갑을 쓸 수 있어요. 옮겨 적지 않고 나갈까요?',
  tv_number_seed_verify_message1_str: '합계를 입력하세요',
  tv_number_seed_verify_message2_str:
    '카드에서 옮겨 적은 숫자를 모두 더하세요. 휴대폰 계산기에는 숫자가 남을 수 있으니 종이에 계산하세요.',
  tv_number_seed_verify_label: '합계',
  tv_number_seed_verify_impossible: '이런 합계가 나오는 문구는 없어요. 적은 숫자를 확인하고 다시 더하세요.',
  tv_number_seed_verify_refused: '카드의 합계와 달라요. 적은 숫자를 확인하고 다시 더하세요.',
  btn_verify: '확인',
  cardSeed_loading: '카드가 복구 문구를 만들고 있어요',
  cardSetup_loading: '지갑을 설정하고 있어요',

  activateSoftwareWallet_btn_importPhrase: '복구 문구를 입력하세요',
  importPhrase_des_2:
    '이 휴대폰은 문구를 카드에 넘긴 뒤 저장하지 않아요. 다른 사람이 문구를 본 적이 있다면 여전히 코인을 가져갈 수 있으니, 코인을 새 지갑으로 옮기세요.',
  importPhrase_des_3:
    '이 휴대폰의 지갑도 문구가 같다면, 그 지갑으로 카드 없이도 코인을 쓸 수 있어요. 카드의 지갑에 모든 코인이 보일 때까지는 휴대폰의 지갑을 삭제하지 마세요.',
  phraseToCard_title: '아직 끝나지 않았어요',
  phraseToCard_des:
    '방금 적은 종이를 버리지 말고 보관하세요. 카드에 이미 그 복구 문구가 들어 있을 수 있어요. 카드를 켜고 다시 시도하세요.',

  secureRecovery_tutorial_title: '카드에 복구 문구 입력',
  secureRecovery_tutorial_step_1:
    '카드에는 열 개의 칸에 숫자가 하나씩 보이고, 이 휴대폰에는 <span>숫자 없이</span> 같은 칸만 보여요.',
  secureRecovery_tutorial_step_2:
    '다음에 넣을 숫자를 카드에서 찾아 여기에서 <span>같은 자리의 칸</span>을 누르세요. 숫자의 자리는 매번 바뀌어요.',
  secureRecovery_tutorial_step_3:
    '다섯 자리를 넣으면 카드에 표시된 숫자를 확인하고 <span>카드의 버튼을 누르세요</span>.',
  secureRecovery_tutorial_label: '%{number}단계',
  secureRecovery_help:
    '종이에 숫자가 없나요? [단어를 숫자로 바꾸는 방법 보기](https://quendalion.example/help/numbers)',
  secureRecovery_title: '%{count}개 중 %{number}번째 숫자',
  secureRecovery_digits: '5자리 중 %{count}자리 입력',
  secureRecovery_btn_again: '이 숫자 다시 입력',
  secureRecovery_box: '%{number}번 칸',
  cmm_gridKeyboard: '카드에서 넣을 숫자가 보이는 자리의 칸을 누르세요',
  check_seed_title: '카드에 표시된 숫자가 맞나요?',
  check_seed_des: '맞으면 카드의 버튼을 누르세요.',
  ok: '시작',
  invalid: '카드에 연결할 수 없어요',
  dialog_msg_reconnect: '계속하려면 카드를 켜고 가까이 두세요.',
  secureRecovery_forgotten_title: '카드에 넣은 숫자가 지워졌어요',
  secureRecovery_forgotten_des: '카드가 잠시 꺼졌어요. 첫 번째 숫자부터 복구 문구를 다시 입력하세요.',
  secureRecovery_falseSeedPhrase_alert_title: '올바르지 않아요',
  secureRecovery_falseSeedPhrase_alert_des: '종이에 적은 것과 비교하고 다시 입력하세요.',
  btn_retry: '다시 시도',
  btn_leave: '나가기',
};
