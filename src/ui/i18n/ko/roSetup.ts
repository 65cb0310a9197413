/*
 * Holds the Korean instructions for choosing a card and setting it up, for up to three cards
 * sharing one wallet. The user adds a main card and optional backups, updates firmware if needed,
 * sets and repeats a card password, chooses where the key is made, and then prepares the cards one
 * after another. A recovery route accepts either a card that has the wallet with its password, or
 * a recovery phrase with a new or reset card.
 */
import type { roSetup as english } from '../en/roSetup';

/**
 * Keys beginning setSeed, confirmSeed and enterSeed speak of the 8-digit card password, not of a
 * recovery phrase; the phrase belongs to the produceSeed texts. Losing which secret matters
 * depends on that choice: a key made in the card has no phrase, so card and password are both
 * needed, while a key made on the phone comes with 12 words. The numbers 8, 12 and five wrong
 * tries are fixed text. The backup texts follow order: the first says the main card is ready, the
 * second that one backup is done and this card is last.
 */
export const roSetup: Record<keyof typeof english, string> = {
  chooseCard_title: '어떤 카드를 갖고 있나요?',
  chooseCard_des_phoneTaken:
    '카드가 없으면 휴대폰 한 대에 지갑을 하나만 둘 수 있어요. 하나 더 필요하면 다른 휴대폰을 쓰세요.',
  chooseCard_con_des_1_nolt: '휴대폰에 대고 써요. 최대 세 장이 지갑 하나를 함께 써요.',
  chooseCard_con_des_2_uvo: '화면과 버튼이 있고 Bluetooth로 연결해요.',
  chooseCard_con_des_3_m: '저희가 처음 만든 카드예요. Bluetooth로 연결해요.',
  chooseCard_con_noCards: '이 버전의 앱에서는 카드를 사용할 수 없어요.',
  chooseCard_des: '잘 모르겠나요?',
  chooseCard_btn_goToWebsite: '<a>카드 비교하기</a>',
  chooseCard_btn_goToWebsite_url: 'https://quendalion.example/cards',
  tapCard_alertMessage_nfcUnsupported: '이 휴대폰에는 이 카드에 필요한 NFC가 없어요.',

  setupRo_title: '카드를 설정하세요',
  setupRo_des: '새 지갑을 만들거나, 이미 있는 지갑을 쓰세요.',
  nfcTutorial_android_des_closeToThePhone: '카드를 한 장씩 휴대폰 뒷면에 대요',
  nfcTutorial_des_sensingPosition: '뒷면 위쪽에 대고, 휴대폰에 완료 표시가 나올 때까지 카드를 그대로 두세요.',
  nfcTutorial_button_activityCard: '첫 카드 추가',

  enableCard_title: '카드를 추가하세요',
  enableCard_des: '한 장이면 돼요. 백업 카드가 있으면 한 장을 잃어버려도 코인을 지킬 수 있어요.',
  enableCard_primary: '메인 카드',
  enableCard_primary_des: '평소에 쓰는 카드',
  enableCard_backup1: '첫 번째 백업 카드',
  enableCard_backup2: '두 번째 백업 카드',
  enableCard_backup_des: '다른 곳에 보관하는 카드',
  enableCard_hint_noBackup: '백업 카드는 나중에도 추가할 수 있어요.',
  enableCard_hint_noPrimary: '카드가 한 장뿐인가요? 뒤로 가서 메인 카드로 추가하세요.',

  setupRoFwUpdate_title: '이 카드를 먼저 업데이트하세요',
  setupRoFwUpdate_des: '새 지갑에는 최신 펌웨어가 필요해요. 카드마다 몇 분 걸려요.',
  setupRoFwUpdate_btn_update: '업데이트',
  setupRoFwUpdate_alert_title_noNetwork: '오프라인 상태예요',
  setupRoFwUpdate_alert_des_noNetwork: '업데이트는 인터넷에서 받아요. 이 휴대폰을 연결하고 다시 시도하세요.',

  setSeed_title: '카드 비밀번호를 정하세요',
  setSeed_des: '세트의 모든 카드에 쓰는 숫자 8자리예요.',
  setSeed_con_title_createPasswordHint: '어디에 쓰나요?',
  setSeed_con_des_createPasswordHint:
    '~~다른 휴대폰~~에서 내 카드를 쓸 때 필요해요. 날짜나 연속된 숫자는 피하세요. 다섯 번 틀리면 그 카드에는 새 휴대폰을 페어링할 수 없어요.',
  setSeed_con_des_backupCardHint:
    '적어서 카드와 떨어진 곳에 보관하세요. 비밀번호가 없으면 새 휴대폰에서 카드를 쓸 수 없어요.',
  confirmSeed_title: '한 번 더 입력하세요',
  confirmSeed_des: '되도록 적어 둔 것을 보고 입력하세요. 그러면 맞게 적었는지 알 수 있어요.',
  confirmSeed_checkbox_writtenDown: '카드 비밀번호를 적어 두었습니다.',
  confirmSeed_checkbox_agreement: '아무도 이 비밀번호를 대신 복구해 줄 수 없음을 알고 있습니다.',
  enterSeed_title: '카드 비밀번호를 입력하세요',
  enterSeed_des: '카드를 설정할 때 정한 숫자 8자리예요.',
  enterSeed_label_enterSeed: '카드 비밀번호',

  produceSeed_title_ro: '키를 어디에서 만들까요?',
  produceSeed_des_ro: '코인을 옮길 수 있는 것은 키뿐이에요.',
  produceSeed_con_title_1_cardProduce_ro: '카드',
  produceSeed_con_des_1_noPhrase: '복구 문구 없음',
  produceSeed_con_des_1: '키는 절대 카드 밖으로 나가지 않아요.',
  produceSeed_con_keep_1:
    '카드와 카드 비밀번호가 모두 있어야만 코인을 되찾을 수 있어요. 카드 한 장은 다른 곳에 보관하세요.',
  produceSeed_con_title_2_appProduce_ro: '이 휴대폰',
  produceSeed_con_des_2_writePhrase: '복구 문구 있음',
  produceSeed_con_des_2: '적어 둘 단어 12개를 보여 주고 카드에 넘겨요.',
  produceSeed_con_keep_2: '이 단어를 찾은 사람은 누구나 내 코인을 가져갈 수 있어요.',
  produceSeed_hint_chooseBest: '나중에 바꿀 수 없어요.',

  btn_startSetting: '시작',
  cardSetting_title: '카드 설정하기',
  cardSetting_title_primaryCard: '메인 카드를 준비하세요',
  cardSetting_des_primaryCard: '이제 이 카드에 지갑이 생겨요. 몇 초 걸려요.',
  cardSetting_title_backupCard: '백업 카드를 준비하세요',
  cardSetting_des_backupCard_first: '메인 카드가 준비됐어요. 이 카드에도 같은 지갑이 담겨요.',
  cardSetting_des_backupCard_second: '백업 카드 한 장이 준비됐어요. 이 카드가 마지막이에요.',
  cardSetting_title_withoutBackup: '이 카드 없이 계속할까요?',
  cardSetting_des_withoutBackup:
    '%{cardId} 카드를 휴대폰에 한 번 더 대면 지갑이 열려요. 백업 카드는 카드 설정에서 추가할 수 있어요.',
  cardSetting_btn_withoutBackup: '계속',
  cardSetting_title_recoverCard: '세트의 카드 한 장을 준비하세요',
  cardSetting_des_recoverCard: '메인 카드든 백업 카드든 모두 지갑을 열 수 있어요.',
  cardSetting_error_notStored:
    '카드는 준비됐지만 이 휴대폰이 지갑을 저장하지 못했어요. 저장 공간을 확보한 뒤 다시 시도하세요.',
  cardSetting_error_phoneFull:
    '이 휴대폰이 카드에 필요한 데이터를 저장하지 못했어요. 저장 공간을 확보한 뒤 다시 시도하세요.',

  recoveryMethod_title: '무엇을 갖고 있나요?',
  recoveryMethod_con_title_password: '지갑이 있는 카드',
  recoveryMethod_con_des_password: '그리고 카드 비밀번호. 복구 문구는 필요 없어요.',
  recoveryMethod_con_title_mnemonic: '복구 문구',
  recoveryMethod_con_des_mnemonic: '그리고 새 카드나 초기화한 카드.',
};
