/*
 * Gives the Korean wording for changing the password shared by a set of cards. The texts follow
 * two passes: first the cards are checked one by one, then each is held to the phone again to
 * receive the new password, main card first. Leaving in between can split the set between two
 * passwords, which the leave texts explain.
 */
import type { cardPassword as english } from '../en/cardPassword';

/**
 * `%{cardId}` names the card to hold up in the `notMainCard` and `notRowCard` errors, but the main
 * card being compared against in `privateKeyMismatch`. `%{cardIds}` is the plural slot, for cards
 * that are now empty and no longer count as backups. A card left out of the check keeps its old
 * password, so the advice to keep both passwords must stay in the text.
 */
export const cardPassword: Record<keyof typeof english, string> = {
  changeRoPwd_title: '카드 비밀번호 변경',
  changeRoPwd_des: '다른 휴대폰에서 내 카드를 쓸 때 필요해요. 한 세트의 카드는 모두 같은 비밀번호를 써요.',
  changeRoPwd_step_1: '메인 카드와 백업 카드까지, 세트의 카드를 모두 준비하세요.',
  changeRoPwd_step_2: '새 숫자 8자리를 정하고 적어 두세요.',
  changeRoPwd_step_3: '카드를 한 장씩 휴대폰에 한 번 더 대세요. 그러면 새 비밀번호가 적용돼요.',
  changeRoPwd_title_checkCards: '카드 확인',
  changeRoPwd_des_checkCards:
    '세트의 카드를 빠짐없이 추가하세요. 빠뜨린 카드에는 이전 비밀번호가 그대로 남으니, 이전 비밀번호도 보관하세요.',
  changeRoPwd_row_check: '먼저 여기를 누르세요',
  changeRoPwd_title_reset: '새 비밀번호 적용',
  changeRoPwd_des_reset:
    '메인 카드부터 시작하세요. 새 비밀번호가 적용된 카드에서는 이전 비밀번호를 쓸 수 없어요.',
  changeRoPwd_leave_title: '아직 끝나지 않은 카드가 있어요',
  changeRoPwd_leave_des:
    '일부 카드는 새 비밀번호, 나머지 카드는 아직 이전 비밀번호를 써요. 모두 끝날 때까지 두 비밀번호를 다 보관하세요.',
  changeRoPwd_leave_des_wiped:
    '%{cardIds} 카드는 이제 비어 있어서 더 이상 백업이 아니에요. 여기서 마저 끝내거나, 나중에 백업 카드로 추가하세요.',
  changeRoPwd_leave_btn_stay: '변경 계속하기',
  changeRoPwd_error_noWallet: '지갑이 없는 카드예요.',
  changeRoPwd_error_notPaired: '이 휴대폰과 페어링되지 않은 카드예요. 먼저 페어링하세요.',
  changeRoPwd_error_notMainCard: '메인 카드가 아니에요. %{cardId} 카드를 휴대폰에 대세요.',
  changeRoPwd_error_mainCardOnBackupRow: '메인 카드예요. 백업 카드를 준비하세요.',
  changeRoPwd_error_duplicateBackupCard: '이미 확인한 카드예요. 다른 카드를 준비하세요.',
  changeRoPwd_error_notRowCard: '다른 카드예요. %{cardId} 카드를 휴대폰에 대세요.',
  changeRoPwd_error_privateKeyMismatch: '이 카드에는 메인 카드(%{cardId})와 다른 지갑이 있어요.',
  changeRoPwd_error_firmwareUpdateRequired: '새 비밀번호를 적용하려면 이 카드를 먼저 업데이트해야 해요.',
  changeRoPwd_error_firmwareUpdateRequired_unknown:
    '업데이트가 필요하고, 이 휴대폰과 페어링되지 않은 카드예요. 카드를 초기화하고 업데이트한 뒤 백업 카드로 다시 추가하세요.',
  changeRoPwd_error_registerBackupPending:
    '이 카드의 이전 업데이트가 끝나지 않았어요. 다시 업데이트한 뒤 비밀번호를 변경하세요.',
};
