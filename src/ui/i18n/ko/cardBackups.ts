/*
 * Holds the Korean wording for three jobs on a set of cards: copying the wallet to a backup card,
 * letting a backup take over as main card, and erasing a card. The copy runs in two stages, with
 * the main card handing it over first and the new card receiving it after that. The erase texts
 * come last and ask for a recovery phrase or another card before anything is wiped.
 */
import type { cardBackups as english } from '../en/cardBackups';

/**
 * Several strings carry safety facts that must survive rewording. After a change of main card the
 * old card still opens the wallet, so a stolen one calls for moving the coins. A reset clears the
 * wallet and pairings on the card, and the wallet with its history and names on the phone. Without
 * the phrase or another card, later deposits to the same address are lost too.
 */
export const cardBackups: Record<keyof typeof english, string> = {
  addBackupCard_title: '백업 카드 추가',
  addBackupCard_title_tapCard: '새 카드를 준비하세요',
  addBackupCard_des_tapCard: '지갑의 사본이 담겨요. 다른 곳에 보관하세요.',
  addBackupCard_con_title_backupCard: '백업 카드',
  addBackupCard_con_des_backupCard: '먼저 여기를 누르세요',
  addBackupCard_des_primaryCard: '지갑의 사본을 새 카드에 넘겨요. 다른 카드는 이 사본을 읽을 수 없어요.',
  cardSetting_des_backupCard: '메인 카드가 사본을 넘겼어요. 이제 이 카드가 사본을 받아요.',
  cmm_backup_success: '백업 카드가 준비됐어요',

  changePrimaryCard_title: '메인 카드 변경',
  changePrimaryCard_des:
    '메인 카드를 잃어버리거나 카드가 고장 났을 때 쓰세요. 같은 세트의 백업 카드가 그 자리를 대신해요.',
  changePrimaryCard_step_1: '카드 비밀번호를 준비하세요.',
  changePrimaryCard_step_2: '백업 카드를 휴대폰에 대세요. 지갑, 이름, 주소는 그대로 유지돼요.',
  changePrimaryCard_des_firmware:
    '메인 카드 %{cardId}의 펌웨어가 오래됐어요. 아직 갖고 있다면 그 카드를 먼저 업데이트하세요.',
  changePrimaryCard_btn_firmware: '업데이트',
  changePrimaryCard_des_inputPassword: '세트의 모든 카드에 쓰는 숫자 8자리예요.',
  tapCard_title: '백업 카드를 준비하세요',
  changePrimaryCard_des_tapBackupCard: '이 카드가 새 메인 카드가 돼요.',
  btn_startScan: '시작',
  cmm_change_success: '변경했어요',
  changePrimaryCard_title_changed: '이제 %{cardId} 카드가 메인 카드예요',
  changePrimaryCard_des_changed:
    '이전 카드로도 여전히 지갑을 열 수 있어요. 갖고 있다면 백업 카드로 보관하고, 잃어버렸다면 새 카드를 추가하세요. 도난당했다면 코인을 새 지갑으로 옮기세요.',

  resetCard_title_checkCard: '어떤 카드를 초기화할까요?',
  btn_check: '시작',
  resetCard_title_checkList: '%{cardId} 카드를 초기화하기 전에',
  resetCard_con_des_makeSureHaveBackup:
    '이 지갑의 복구 문구나 이 지갑이 담긴 다른 카드가 있는지 꼭 확인하세요. 둘 다 없으면 지갑에 있는 것은 물론, 나중에 이 지갑 주소로 들어오는 것도 잃어요. 확실하지 않다면 먼저 지갑에 있는 것을 모두 다른 지갑으로 옮기세요.',
  resetCard_con_des_bankAccount:
    '이 지갑을 복구하지 않을 거라면, 다음 은행 입금 전에 돈을 받을 곳을 바꾸세요.',
  resetCard_con_des_seedWillClear: '카드에서 지갑과 모든 휴대폰의 페어링이 지워져요.',
  resetCard_con_des_appWillClear: '이 휴대폰에서도 지갑이 내역, 이름과 함께 지워져요.',
  resetCardAlert_des_resetCardDes: '카드에 있는 모든 내용이 영구히 지워져요.',
};
