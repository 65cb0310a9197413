/*
 * Provides the Korean texts for a wallet kept on the phone: creating one, writing down and
 * checking its recovery phrase, restoring from a phrase, and reopening a wallet whose keys
 * outlived the app's data. The warnings state what is lost for good, so a softer wording changes
 * what the user agrees to. One entry is a web address instead of a text to read, and it sits in
 * the table so that each language can have its own.
 */
import type { softwareWallet as english } from '../en/softwareWallet';

/**
 * Three texts explain replacing a wallet, one for each way to get there: another phrase was
 * entered, a new wallet is being made, or the stored phrase can no longer be opened. They are not
 * interchangeable, since only the second asks whether the old phrase is on paper. A phrase error
 * likewise has a general text and one that shows the unusable word. Spellings such as
 * varifyPhrase_ are the real keys; renaming one here alone does not compile.
 */
export const softwareWallet: Record<keyof typeof english, string> = {
  activateSoftwareWallet_title: '이 휴대폰의 지갑',
  activateSoftwareWallet_heading: '어떻게 시작할까요?',
  activateSoftwareWallet_btn_create: '새 지갑 만들기',
  activateSoftwareWallet_des_create: '코인이 처음이라면',
  activateSoftwareWallet_btn_restore: '지갑 복구',
  activateSoftwareWallet_des_restore: '복구 문구로',
  activateSoftwareWallet_btn_open: '이 휴대폰의 지갑 열기',
  activateSoftwareWallet_des_open: '비밀번호로',
  activateSoftwareWallet_btn_guest: '먼저 둘러보기',
  activateSoftwareWallet_btn_terms: '이용약관',
  activateSoftwareWallet_term_of_use_url: 'https://quendalion.example/terms',

  generate_phrase_title: '이 단어들을 적어 두세요',
  varifyPhrase_des: '이 순서대로 종이에 적으세요. 나중에 여기서 다시 볼 수 없어요.',
  recoveryPhrase_con_yourPhrase: '복구 문구를 만들고 있어요',
  recoveryPhrase_tip_paper: '종이는 해킹당하지 않아요. 사진이나 클라우드 메모는 해킹당할 수 있어요.',
  recoveryPhrase_tip_nobody:
    '이 단어를 아는 사람은 누구나 내 코인을 가져갈 수 있어요. 저희는 어떤 경우에도 이 단어를 묻지 않아요.',
  recoveryPhrase_tip_lost: '지갑을 잃어버리면 이 단어로만 코인을 되찾을 수 있어요.',
  btn_nextStep: '다음',
  generate_phrase_error: '복구 문구를 만들지 못했어요. 다시 시도하세요.',

  varifyPhrase_title: '단어 확인',
  varifyPhrase_des_selectWords: '적어 둔 순서대로 누르세요.',
  varifyPhrase_des_incorrectInput: '다음 차례의 단어가 아니에요. 빼려면 그 단어를 누르세요.',
  varifyPhrase_label_takeBack: '%{word} 빼기',
  createWallet_des_notConfirmed: '단어가 맞아요. 이제 본인 확인만 남았어요.',
  createWallet_btn_confirm: '확인',
  varifyPhrase_btn_clear: '처음부터 다시',

  importPhrase_title: '지갑을 복구하세요',
  importPhrase_btn: '지갑 복구',
  importPhrase_des: '복구 문구는 이 휴대폰을 벗어나지 않아요.',
  importPhrase_des_bitcoin: 'bc1q…나 1… 주소의 Bitcoin은 안전하지만 여기엔 안 보여요.',
  importPhrase_label_enterPhrase: '복구 문구',
  importPhrase_input_placeholder: '단어나 숫자를 순서대로 입력하세요',
  recovery_dialog_seedPhraseError_content:
    '이 문구는 여기서 쓸 수 없어요. 단어와 순서를 확인하세요. TON 지갑의 문구는 TON 지갑에서만 쓸 수 있어요.',
  recovery_dialog_seedPhraseError_word: '쓸 수 없는 단어예요: “%{word}”',
  cmm_done: '완료',
  btn_tryAgain: '다시 시도',
  importWallet_loading: '지갑을 설정하고 있어요',
  importWallet_error: '지갑을 설정하지 못했어요. 저장된 것은 없어요. 다시 시도하세요.',

  openKeptWallet_title: '이 휴대폰에 지갑이 남아 있어요',
  openKeptWallet_des:
    '앱의 데이터는 사라졌지만 키는 남아 있어요. 이 지갑의 비밀번호를 입력하면 다시 열 수 있어요.',
  openKeptWallet_btn: '지갑 열기',
  openKeptWallet_btn_other: '다른 지갑으로 시작',

  scamPhrase_title: '이 복구 문구를 쓰지 마세요',
  scamPhrase_des:
    '사기에 쓰이는 것으로 알려진 문구예요. 다른 사람들도 이 문구를 갖고 있고, 여기로 보낸 것은 모두 가져가요. 나만의 지갑을 새로 만드세요.',
  overwriteWallet_title: '이 휴대폰의 지갑을 교체할까요?',
  overwriteWallet_des:
    '다른 지갑의 복구 문구를 입력했어요. 이 휴대폰에 있는 기존 지갑은 사라지고, 기존 지갑의 복구 문구로만 되찾을 수 있어요.',
  overwriteWallet_des_new:
    '새 지갑을 만들면 이 휴대폰에 있는 기존 지갑은 사라지고, 기존 지갑의 복구 문구로만 되찾을 수 있어요. 기존 지갑의 복구 문구를 종이에 적어 두었나요?',
  overwriteWallet_des_unopened:
    '이 휴대폰에 더 이상 열 수 없는 복구 문구가 남아 있어요. 이 문구는 새 문구로 바뀌어요. 원래 지갑은 종이에 적어 둔 원래 문구로만 되찾을 수 있어요.',
  overwriteWallet_btn: '교체',
};
