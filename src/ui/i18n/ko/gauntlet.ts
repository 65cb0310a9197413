/*
 * Supplies the Korean wording for putting USDC into a lending vault and getting it back. The texts
 * follow a request through its stages: allow the spend, deposit, wait as in progress, then either
 * sit in the vault or expire. A withdrawal runs the same way in reverse. The table is plain data,
 * and the type-only import ties its keys to the English table without loading that table at run
 * time.
 */
import type { gauntlet as english } from '../en/gauntlet';

/**
 * A missing or extra key fails the type check, but marks such as %{num} are not checked, so keep
 * them intact: with num as 6, '%{num}시간 이내' reads '6시간 이내'. The FAQ quotes “진행 중” and “인출”, which
 * are also the status and button labels below, so reword them together. Both expired states read
 * '만료됨' yet end differently: an expired deposit goes back to the sending address, while an expired
 * withdrawal gives back shares that keep earning. The 1% is fixed text, not a filled value.
 */
export const gauntlet: Record<keyof typeof english, string> = {
  sk_gauntlet_Intro_des:
    'USDC가 볼트로 들어가요. 운용사는 수익이 가장 높은 곳에 USDC를 빌려주고, 상황이 바뀌면 옮겨요.\n\n- [x] 언제든지 인출할 수 있어요\n- [x] 수익은 볼트에 남아 다시 수익을 내요\n- [x] 볼트 지분은 내 지갑에 있어요\n\n수익은 날마다 달라지고, 볼트는 손실을 볼 수 있어요.',
  sk_gauntlet_faq_q_1: '예치하면 언제부터 수익이 나나요?',
  sk_gauntlet_faq_a_1:
    '볼트가 받은 때부터예요. 보통 %{num}시간 안에 받아요. 그 전까지는 “진행 중”으로 보여요.',
  sk_gauntlet_faq_q_2: '돈을 어떻게 돌려받나요?',
  sk_gauntlet_faq_a_2: '“인출”을 누르고 금액을 입력하세요. 보통 %{num}시간 안에 내 주소로 돌아와요.',
  sk_gauntlet_faq_q_3: '요청이 만료되면 어떻게 되나요?',
  sk_gauntlet_faq_a_3:
    '그러면 볼트가 돈을 받지 않은 거예요. 여기서 한 번만 누르면 돌려받고, 다시 시도할 수 있어요.',
  sk_gauntlet_faq_q_4: '비용은 얼마인가요?',
  sk_gauntlet_faq_a_4: '단계마다 네트워크 수수료가 들어요. 운용사의 몫은 표시된 수익률에서 이미 빠져 있어요.',
  sk_gauntlet_faq_q_5: '어떤 위험이 있나요?',
  sk_gauntlet_faq_a_5:
    '볼트는 다른 사람들이 만든 프로그램이고, 다른 사람들에게 돈을 빌려줘요. 어느 쪽이든 잘못될 수 있어요. 없어도 괜찮은 만큼만 넣으세요.',
  sk_gauntlet_des_estimatedTime: '%{num}시간 이내',
  sk_gauntlet_des_approveStep: '허용',
  sk_gauntlet_btn_approve: '먼저 허용',
  sk_gauntlet_des_withdrawStep: '인출',
  sk_gauntlet_des_inVault: '볼트에 있는 금액',
  sk_1_title_addStake_btc: '예치',
  sk_1_des_balance: '잔액',
  sk_gauntlet_title_withdraw: '인출',
  sk_gauntlet_title_minReceivedAmount: '최소 수령액',
  sk_gauntlet_con_des_minReceivedAmount:
    '볼트가 지급할 때까지 지분의 가치가 조금 달라질 수 있어요. 이 금액보다 적어지면 지급되지 않고, 지분을 돌려받아요. 주문을 처리하는 쪽이 최대 1%를 가져갈 수 있어요.',

  sk_gauntlet_error_closed: '지금은 볼트에 예치할 수 없어요.',
  sk_gauntlet_empty_title: '아직 볼트에 넣은 금액이 없어요',
  sk_gauntlet_empty_des: '%{network} 네트워크에서 %{symbol} 예치로 연 %{apy}% 정도의 수익을 받으세요.',
  sk_gauntlet_con_des_processing: '진행 중',
  sk_gauntlet_con_des_depositExpired: '만료됨',
  sk_gauntlet_con_des_withdrawing: '오는 중',
  sk_gauntlet_con_des_withdrawExpired: '만료됨',
  sk_gauntlet_subtitle_staked: '볼트에 있음',
  sk_gauntlet_subtitle_processing: '예치, 보통 %{num}시간 안에 완료',
  sk_gauntlet_subtitle_depositExpired: '볼트가 이 예치금을 받지 않았어요',
  sk_gauntlet_subtitle_withdrawing: '인출, 보통 %{num}시간 안에 완료',
  sk_gauntlet_subtitle_withdrawExpired: '볼트가 이 인출금을 지급하지 않았어요',
  sk_gauntlet_con_label_depositAddress: '보내는 주소',
  sk_gauntlet_con_label_withdrawAddress: '받는 주소',
  sk_gauntlet_con_btn_withdraw: '인출',
  sk_gauntlet_btn_getBack: '돌려받기',
  sk_gauntlet_con_btn_cancelWithdraw: '지분 돌려받기',
  sk_gauntlet_title_reclaimDeposit: '예치금을 돌려받을까요?',
  sk_gauntlet_des_reclaimDeposit: '보냈던 주소로 돌아와요. 네트워크 수수료가 들어요.',
  sk_gauntlet_btn_reclaimDeposit: '돌려받기',
  sk_gauntlet_title_cancelWithdraw: '지분을 돌려받을까요?',
  sk_gauntlet_des_cancelWithdraw: '지분이 지갑으로 돌아와 계속 수익을 내요. 네트워크 수수료가 들어요.',
  sk_gauntlet_btn_cancelWithdraw: '지분 돌려받기',
};
