/*
 * Holds the Korean wording for earning interest on an asset that a partner keeps. A deposit or
 * withdrawal is requested on the partner's page and signed in the wallet, and it shows as sent
 * until the partner records it. A withdrawal then waits some days before it can be claimed.
 */
import type { doppler as english } from '../en/doppler';

/**
 * The intro uses `\n\n` and `- [x]` lines as checklist markup, so both must stay. `%{days}`
 * appears in the intro and in answer 4 and should get the same value. Questions and answers pair
 * by number, which jumps from 6 to 8. Quoted labels such as `전송됨` repeat other entries and must
 * change with them.
 */
export const doppler: Record<keyof typeof english, string> = {
  sk_stakingListScreen_title: '%{symbol} 수익',
  sk_1_title_addStake: '예치',
  sk_btn_startToEarnXrp: '수익 받기',
  sk_doppler_empty_title: '아직 예치한 금액이 없어요',
  sk_doppler_empty_des: '파트너가 맡고 있는 동안 %{symbol} 이자가 쌓여요.',

  cmm_unstaked: '인출 준비 중',
  cmm_claimable: '준비됨',
  sk_doppler_label_sent: '전송됨',
  sk_doppler_subtitle_staked: '파트너가 맡고 있음',
  sk_doppler_subtitle_unstaked: '인출',
  sk_doppler_subtitle_claimable: '돌려받을 수 있어요',
  sk_doppler_subtitle_depositSent: '예치, 아직 반영되지 않음',
  sk_doppler_subtitle_withdrawalSent: '인출, 아직 반영되지 않음',
  sk_doppler_label_address: '주소',
  sk_doppler_label_daysLeft: '남은 일수',
  sk_doppler_btn_withdraw: '인출',
  sk_doppler_btn_claim: '돌려받기',

  sk_doppler_Intro_des:
    '파트너가 %{symbol} 자산을 맡아 운용해요. 예치와 인출은 파트너의 페이지에서 하고, 단계마다 여기서 서명해요.\n\n- [x] 언제든지 돌려 달라고 요청할 수 있어요\n- [x] 약 %{days}일 뒤에 돌아와요\n\n파트너가 맡고 있는 동안 %{symbol} 자산의 안전은 파트너에게 달려 있어요.',
  sk_doppler_faq_q_1: '무엇을 받나요?',
  sk_doppler_faq_a_1: '%{symbol} 이자를 받아요. 이율은 바뀌고, 아무도 보장할 수 없어요.',
  sk_doppler_faq_q_2: '내 %{symbol} 자산은 누가 갖고 있나요?',
  sk_doppler_faq_a_2: '파트너가 갖고 있어요. 예치하면 내 지갑에서 나가요.',
  sk_doppler_faq_q_3: '어떻게 예치하나요?',
  sk_doppler_faq_a_3: '주소를 선택하세요. 파트너의 페이지가 열리면 지갑을 연결하고 금액을 입력하세요.',
  sk_doppler_faq_q_4: '어떻게 돌려받나요?',
  sk_doppler_faq_a_4:
    '“인출”을 누르고 파트너의 페이지에서 요청하세요. 약 %{days}일 뒤에 준비되면 그 페이지에서 돌려받아요.',
  sk_doppler_faq_q_5: '비용은 얼마인가요?',
  sk_doppler_faq_a_5: '단계마다 네트워크 수수료가 들어요. 파트너의 몫은 이율에서 이미 빠져 있어요.',
  sk_doppler_faq_q_6: '예치한 금액은 언제 표시되나요?',
  sk_doppler_faq_a_6: '파트너가 반영하면 표시돼요. 그 전까지는 “전송됨”으로 보여요.',
  sk_doppler_faq_q_8: '어떤 위험이 있나요?',
  sk_doppler_faq_a_8:
    '파트너가 문을 닫거나, 해킹당하거나, 법에 따라 영업이 정지될 수 있어요. 없어도 괜찮은 만큼만 예치하세요.',
};
