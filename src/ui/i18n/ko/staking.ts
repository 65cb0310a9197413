/*
 * Carries the Korean wording for staking across several coins: the list of positions and their
 * states, alerts that ask for another step first, the form for adding a stake, and a help text for
 * each kind. Amounts, symbols and yields come in through placeholders, while coin-specific rules
 * are written into the sentences. Korean has no entry in plural.ts and needs no plural forms, so
 * one text serves every count: days = 1 gives "1일 뒤에 돌아와요" and days = 14 gives "14일 뒤에 돌아와요".
 */
import type { staking as english } from '../en/staking';

/**
 * In "연 %{apy}%" the first percent sign opens the placeholder and the last one is printed, so apy
 * = 4 gives "연 4%". The help texts hold \n\n between paragraphs and ** in pairs around key words;
 * keep both when editing, because a lone ** leaves its mark unmatched. Waiting times there are
 * fixed text, such as 14 days for TRX, 28 for DOT and 7 for KSM, as is the 2 ADA deposit, so a
 * change in a network's rules has to be made by hand. Only the ETH minimum is filled in, through
 * entryAmount. staking_add_whole has the same words as tx_des_xtzStakeNote in signing.ts, and each
 * is edited separately.
 */
export const staking: Record<keyof typeof english, string> = {
  staking_title: '%{symbol} 스테이킹',
  staking_total: '스테이킹 중',
  staking_earned: '+ %{amount} %{symbol} 수익',
  staking_positions: '내 스테이킹',
  staking_btn_stake: '스테이킹',
  staking_btn_unstake: '스테이킹 해제',
  staking_btn_takeBack: '돌려받기',
  staking_btn_claim: '보상 받기',
  staking_empty_title: '아직 스테이킹한 코인이 없어요',
  staking_empty_des: '%{symbol} 스테이킹으로 연 %{apy}% 정도의 수익을 받으세요. 코인은 계속 내 것이에요.',
  staking_empty_desUnknown: '%{symbol} 스테이킹으로 코인을 더 받으세요. 스테이킹한 코인은 계속 내 것이에요.',
  staking_empty_btn: '%{symbol} 스테이킹',
  staking_noCoin_title: '아직 지갑에 %{symbol} 코인이 없어요',
  staking_noCoin_des: '먼저 추가하세요. 그러면 여기서 스테이킹할 수 있어요.',
  staking_noCoin_btn: '%{symbol} 추가',
  staking_oldFirmware_title: '카드 업데이트가 필요해요',
  staking_oldFirmware_des:
    '펌웨어가 오래되어 %{symbol} 스테이킹을 할 수 없어요. 카드 설정에서 업데이트하세요.',
  staking_error_prepare: '지금은 준비할 수 없어요. 전송된 것은 없어요.',

  staking_status_waits: '네트워크 기다리는 중',
  staking_status_starts: '곧 수익이 나기 시작해요',
  staking_status_earned: '+ %{amount} %{symbol}',
  staking_status_earns: '수익 내는 중',
  staking_status_addMore: '수익을 내기에 너무 적어요. 더 추가하세요.',
  staking_status_noVote: '보상이 보류 중이에요',
  staking_status_notFinished: '한 단계 남았어요',
  staking_status_leaving: '돌아오는 중',
  staking_status_leavingDays: '%{days}일 뒤에 돌아와요',
  staking_status_free: '돌려받을 수 있어요',
  staking_status_failed: '실패',

  staking_alert_nominators_title: '지금은 자리가 없어요',
  staking_alert_nominators_des: '검증인이 지금은 더 많은 사람을 받을 수 없어요. 하루 뒤에 다시 시도하세요.',
  staking_alert_oldTrx_title: '먼저 이전 TRX 스테이킹을 해제하세요',
  staking_alert_oldTrx_des: '예전 방식으로 스테이킹되어 있어서, 네트워크가 더는 추가를 받지 않아요.',
  staking_alert_solFirst_title: '먼저 스테이킹을 해제하세요',
  staking_alert_solFirst_des:
    '스테이킹한 SOL은 해제하고 2~3일 뒤에 풀려요. 그다음 여기서 돌려받을 수 있어요.',
  staking_alert_adaReward_title: '먼저 보상을 받으세요',
  staking_alert_adaReward_des: '보상이 남은 채로 스테이킹을 해제하면 그 보상을 잃어요.',
  staking_alert_adaVote_title: '보상을 받기 전에 할 일이 있어요',
  staking_alert_adaVote_des:
    'Cardano는 투표에 참여하는 사람에게 보상을 줘요. 기권만 해도 되고, 한 번이면 충분해요.',
  staking_alert_adaVote_btn: '기권',
  staking_alert_dotMore_title: '스테이킹한 금액이 적어 수익이 나지 않아요',
  staking_alert_dotMore_des: '네트워크는 %{amount} %{symbol} 이상일 때 보상을 줘요. 모자란 만큼 추가하세요.',
  staking_alert_dotMore_btn: '더 추가',
  staking_alert_dotLow_title: '수수료로 쓸 금액이 얼마 남지 않아요',
  staking_alert_dotLow_des:
    '이 주소에 최소 %{amount} %{symbol} 이상 남겨 두세요. 그러지 않으면 스테이킹을 해제하지 못할 수 있어요.',
  staking_alert_dotLow_btn: '그래도 스테이킹',

  staking_continue_title: '한 단계 남았어요',
  staking_continue_nominate: '검증인 선택',
  staking_continue_nominate_des: '코인이 수익을 내기 시작해요.',
  staking_continue_unstake: '스테이킹 해제',
  staking_continue_unstake_des: '대기 기간이 지나면 코인이 돌아와요.',

  staking_select_unstake: '어떤 스테이킹을 해제할까요?',
  staking_select_takeBack: '무엇을 돌려받을까요?',
  staking_select_claim: '어떤 보상을 받을까요?',
  staking_back_days: '약 %{days}일 뒤에 돌아와요. 그동안에는 수익이 나지 않아요.',
  staking_back_deposit: '보증금도 함께 돌아와요: %{amount} %{symbol}',

  staking_add_title: '%{symbol} 스테이킹',
  staking_add_from: '스테이킹할 주소',
  staking_add_validator: '검증인',
  staking_validator_facts: '연 %{apy}%',
  staking_validator_days: '연 %{apy}% · %{days}일 뒤에 돌려받음',
  staking_validator_title: '검증인 선택',
  staking_validator_none: '지금은 새 스테이킹을 받는 검증인이 없어요.',
  staking_add_amount: '금액',
  staking_add_whole: '잔액 전체가 스테이킹돼요. 잔액은 내 주소에 그대로 있고, 언제든지 쓸 수 있어요.',
  staking_add_deposit: '스테이킹하는 동안 네트워크가 맡아 두는 금액: %{amount} %{symbol}',
  staking_add_reward: '한 달 보상',
  staking_add_rewardNote: '오늘 수익률 기준이에요. 달라질 수 있어요.',
  staking_add_already: '이미 스테이킹 중인 주소예요.',
  staking_add_topUp: '%{symbol} 채우기',
  staking_error_balance: '이 주소의 잔액: %{amount} %{symbol}',
  staking_error_staked: '스테이킹한 금액: %{amount} %{symbol}',
  staking_error_whole: 'TRX는 정수로만 스테이킹할 수 있어요.',
  staking_error_keep: '수수료로 %{amount} %{symbol} 남겨 두세요.',
  staking_error_least: '최소 금액: %{amount} %{symbol}',
  staking_tip_keep: '수수료로 %{amount} %{symbol} 남겨 두는 것이 좋아요.',

  staking_topUp_title: '%{symbol} 채우기',
  staking_topUp_swap: '스왑',
  staking_topUp_copy: '주소 복사',

  staking_help_title: '스테이킹 안내',
  staking_help_eth:
    'Ether가 Ethereum을 지키는 풀에 들어가 함께 수익을 내요.\n\n**최소 금액**은 %{entryAmount} ETH예요.\n\n**돌려받으려면** 스테이킹을 해제하고, 네트워크가 풀어 줄 때까지 며칠 기다린 다음 여기서 돌려받으세요. 두 번의 수수료로 쓸 Ether를 조금 남겨 두세요.',
  staking_help_trx:
    'TRX를 따로 묶어 두고 그 투표권을 검증인에게 줘요. 검증인은 얻은 수익을 나눠 줘요.\n\n**정수 단위의 TRX**만 인정돼요. 새로 투표하면 이전 투표를 모두 대신해요.\n\n**돌려받으려면** 스테이킹을 해제하세요. 14일 뒤에 여기서 돌려받아요.',
  staking_help_ada:
    '내 주소의 ADA가 모두 풀에 스테이킹되지만 묶이지 않아요. 언제든지 쓸 수 있어요.\n\n**보증금** 2 ADA는 스테이킹을 해제할 때까지 맡겨 둬요.\n\n**보상**은 5일마다 들어와요. 스테이킹을 해제하기 전에 받으세요.',
  staking_help_sol:
    'SOL이 검증인과 함께 네트워크를 지키고, 2~3일마다 수익을 내요.\n\n**돌려받으려면** 스테이킹을 해제하세요. 2~3일 뒤에 여기서 돌려받아요.',
  staking_help_dot:
    '코인을 따로 묶어 두고 검증인을 지지해요. 검증인은 얻은 수익을 나눠 줘요.\n\n**두 단계**로 진행돼요. 먼저 코인을 묶고, 그다음 검증인에게 맡겨요.\n\n**돌려받으려면** 스테이킹을 해제하고 기다리세요. DOT 코인은 28일, KSM 코인은 7일 걸려요.',
  staking_help_xtz:
    '내 주소의 XTZ가 모두 베이커를 지지하지만 묶이지 않아요. 언제든지 쓸 수 있어요.\n\n**보상**은 내 주소로 저절로 들어와요.\n\n**그만두려면** 스테이킹을 해제하세요. 기다릴 필요가 없어요.',
  staking_help_token:
    '토큰을 다른 사람들에게 빌려주고 그 대가를 받아요.\n\n**돌려받으려면** 원하는 만큼 언제든지 꺼내세요.',
};
