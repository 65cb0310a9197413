/*
 * Covers the Korean wording of a self-check and the feedback form that can follow it. The check
 * tests connections and, by its own text, sends nothing; logs and settings go out only with a
 * message the user submits.
 */
import type { diagnosis as english } from '../en/diagnosis';

/**
 * No string here has a slot, so each can be shown as it stands. `ana_1_des_package` promises that
 * phrases, passwords and keys aren't included, so whatever builds that package has to keep the
 * promise true.
 */
export const diagnosis: Record<keyof typeof english, string> = {
  ana_0_title: '자가 진단',
  ana_0_des_testTasks: '휴대폰이 어디에 연결되는지 확인해요. 몇 초 걸려요.',
  ana_0_title_taskNodeAPI: '서버',
  ana_0_title_taskCard: '내 카드',
  ana_0_des_riskAnnounce: '아무것도 전송하지 않고, 카드의 내용도 바꾸지 않아요.',
  ana_0_button_start: '진단 시작',
  please_wait: '잠시만 기다리세요',
  ana_1_title_inspectionCompleted: '진단이 끝났어요',
  ana_1_title_anyElseFeedback: '아직 안 되는 것이 있나요?',
  ana_1_des_anyElseFeedback: '알려 주세요. 문제를 찾는 데 필요한 정보를 앱이 함께 담아요.',
  ana_1_button_title_sendFeedback: '의견 보내기',
  ana_1_button_send: '보내기',
  ana_1_label_email: '이메일 주소',
  ana_1_label_name: '이름 (선택)',
  ana_1_label_message: '무슨 일이 있었나요?',
  ana_1_label_cardId: '카드',
  ana_1_title_package: '앱의 로그와 설정',
  ana_1_des_package: '메시지와 함께 전송돼요. 복구 문구, 비밀번호, 키는 들어 있지 않아요.',
  xsaving_loading_title: '보내는 중',
  cmm_sending_loading: '앱을 닫지 마세요.',
  ana_X_con_title_feedbackFailed: '보내지 못했어요',
  ana_X_con_des_feedbackFailed:
    '메시지가 전달되지 않았어요. 인터넷 연결을 확인하고 다시 시도하세요. 작성한 내용은 그대로 있어요.',
  ana_2_title_feedbackSubmitted: '보냈어요. 감사합니다',
  ana_2_des_feedbackSubmitted: '모든 메시지를 읽고 이메일로 답해 드려요.',
};
