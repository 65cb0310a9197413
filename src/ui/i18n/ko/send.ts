/*
 * Supplies the Korean texts for sending coins: the form, warnings about the receiver's address,
 * reasons a transfer can't go ahead, fee settings, speeding up a pending transfer, and the contact
 * list. Address warnings describe a risk and leave the choice to the user, while the sendError_
 * entries explain what blocks the transfer and usually what to do next. Those errors mostly come
 * as a title and a description, though sendError_pendingWithBalance_des and
 * sendError_cardAddress_des have no title of their own name.
 */
import type { send as english } from '../en/send';

/**
 * The same mark can mean different things. %{reserve} is the amount this transfer needs in
 * sendError_withToken_des, but the most that can be sent in sendError_besideTokens_des.
 * %{remaining} is what must stay behind in the keep text, the level below which an address is
 * closed in the burn text, and the least a new address must receive in the receiver text. Two
 * errors quote “최대”, the label under MAX, so reword them together. 'Tag (Optional)' and 'Memo
 * (Optional)' need quotes for their spaces and parentheses, and must match the English keys to the
 * letter.
 */
export const send: Record<keyof typeof english, string> = {
  send_title: '%{symbol} 보내기',
  MAX: '최대',
  crypto: '금액',
  address: '받는 주소',
  cmm_pasteText: '붙여넣기',
  send_btn_scan: '스캔',
  send_btn_contacts: '연락처',
  send_btn_addContact: '연락처 저장',
  cmm_enterReceiveAddress: '받는 사람의 주소',
  send_error_invalidAddress: '%{network} 주소가 아니에요.',
  send_error_otherNetwork: '다른 네트워크의 주소예요. %{network} 주소가 필요해요.',
  send_des_notYet: '아직 여기서 보낼 수 없어요',
  sendError_offline_title: '오프라인 상태예요',
  sendError_offline_des: '전송된 것은 없어요. 인터넷에 연결되면 다시 시도하세요.',
  send_des_nobody: '누구의 것도 아닌 주소예요. 여기로 보내면 되찾을 수 없어요.',
  send_des_contract:
    '스마트 컨트랙트 주소예요. 컨트랙트 소유자가 보내라고 한 경우에만 보내세요. 코인을 돌려줄 수 없는 컨트랙트도 있어요.',
  send_des_payer: '보내는 주소와 같아서 아무것도 옮겨지지 않아요. 수수료만 나갈 수 있어요.',
  send_des_twin:
    '아는 주소(%{who})와 비슷해 보이지만 다른 주소예요. 이런 비슷한 주소는 사기에 자주 쓰여요. 전달받은 주소와 전체를 비교하세요.',
  send_des_issuer:
    '%{symbol} 발행자의 주소예요. 주소 주인이 보내라고 한 경우에만 보내세요. 발행자에게 돌려보낸 토큰은 소각돼요.',
  send_des_bitcoins:
    '이 주소는 Bitcoin 주소일 수도 있어요. 주소 주인이 %{symbol} 입금도 된다고 한 경우에만 보내세요.',
  send_des_noTrustLine:
    '%{symbol} 토큰은 아직 여기로 보낼 수 없어요. 받는 사람이 먼저 이 토큰의 트러스트라인을 추가해야 해요.',
  send_des_zeroAdded:
    '한 자리가 모자라서 맨 앞에 0을 붙였어요. 오래된 지갑은 이 0을 빼고 보여 줘요. 전달받은 주소와 전체를 비교하세요.',
  cmm_insufficientBalance: '잔액 부족',
  send_des_amountTooHigh: '%{name}의 잔액: %{balance} %{symbol}',
  send_des_maxInParts: '한 번에 보낼 수 있는 최대 금액이에요. 나머지는 다음 송금으로 보낼 수 있어요.',
  send_des_restFirst:
    '이 주소의 토큰이나 스테이킹한 코인을 옮길 때도 수수료를 낼 %{symbol} 잔액이 필요해요. 다 옮길 때까지 조금 남겨 두세요.',
  cmm_cannotFilterBalanceWithoutInscription: '지금은 인스크립션이 담긴 코인을 구별할 수 없어요.',
  send_btc_excludeInscription: '인스크립션 남겨 두기',
  send_btc_inscriptionWarning:
    '이 송금에 인스크립션이 담긴 코인이 쓰일 수 있어요. 그런 코인은 표시된 금액보다 가치가 훨씬 클 수 있어요.',
  Done: '완료',
  Add: '추가',
  'Tag (Optional)': '태그 (선택)',
  'Memo (Optional)': '메모 (선택)',
  cmm_enterTag: '받는 사람의 태그',
  cmm_enterMemo: '받는 사람의 메모',
  ct_X_con_des_InvalidAddr: '올바르지 않아요. 받는 사람에게 확인하세요.',
  sendPage_des_memoTips: '거래소는 이 값으로 누구의 입금인지 알아봐요. 빠뜨리면 코인을 잃을 수 있어요.',
  send_closed_title: '지금은 보낼 수 없어요',
  send_closed_des: '코인이나 그 주소가 숨겨져 있거나 더 이상 이 지갑에 없어요.',

  sendError_amountTooSmall_title: '금액이 너무 적어요',
  sendError_amountTooSmall_des: '네트워크가 이렇게 적은 금액은 전송하지 않아요. 더 많이 보내세요.',
  sendError_token_title: '%{symbol} 잔액이 부족해요',
  sendError_token_des: '이 주소의 잔액이 보내려는 금액보다 적어요. 더 적은 금액을 입력하세요.',
  sendError_amountAndFee_title: '금액과 수수료를 내기에 부족해요',
  sendError_amountAndFee_des:
    '금액 외에 네트워크 수수료가 약 %{fee} %{feeSymbol} 들어요. 더 적은 금액을 입력하거나 “최대”를 누르세요.',
  sendError_fee_title: '수수료로 낼 %{feeSymbol} 잔액이 부족해요',
  sendError_fee_des:
    '%{symbol} 전송에는 약 %{fee} %{feeSymbol} 수수료가 드는데, 이 주소에는 그만큼 없어요. 먼저 %{feeSymbol} 잔액을 채우세요.',
  sendError_keep_title: '%{feeSymbol} 일부는 남겨 두어야 해요',
  sendError_keep_des:
    '이 주소를 쓰는 동안에는 %{remaining} %{feeSymbol} 이상 남아 있어야 해요. 더 적은 금액을 입력하거나 “최대”를 누르세요.',
  sendError_burn_title: '남은 금액을 잃게 돼요',
  sendError_burn_des:
    '잔액이 %{remaining} %{feeSymbol} 미만인 주소는 폐쇄되고, 남은 금액은 사라져요. 더 적은 금액을 입력하세요.',
  sendError_receiver_title: '받는 사람에게 더 보내야 해요',
  sendError_receiver_des: '새 주소는 최소 %{remaining} %{feeSymbol} 이상 받아야 해요. 더 많이 보내세요.',
  sendError_pending_title: '이전 송금이 진행 중이에요',
  sendError_pending_des: '그 송금이 도착할 때까지 코인 일부를 쓸 수 없어요. 나중에 다시 시도하세요.',
  sendError_pendingWithBalance_des: '도착할 때까지 쓸 수 있는 금액: %{available} %{symbol}',
  sendError_withToken_title: '%{feeSymbol} 잔액이 부족해요',
  sendError_withToken_des:
    '토큰은 소량의 %{feeSymbol} 코인과 함께 이동해요. 수수료와 다른 토큰에 남겨 둘 몫까지 합해 이 송금에 필요한 금액: %{reserve} %{feeSymbol}',
  sendError_besideTokens_title: '%{feeSymbol} 일부는 남겨 두어야 해요',
  sendError_besideTokens_des:
    '이 주소의 토큰에는 소량의 %{feeSymbol} 코인이 함께 있어야 해요. 보낼 수 있는 최대 금액: %{reserve} %{feeSymbol}',
  sd_sol_reminder_cardDisplay_tokenAccount_rn:
    '카드에는 받는 사람이 이 토큰을 보관하는 계정이 표시돼요: %{tokenAccount}',
  sd_ton_reminder_cardDisplay: '카드에는 이 주소가 다음과 같이 표시돼요: %{address}',
  sd_xtz_reminder_reveal:
    'Tezos 주소는 첫 송금 전에 공개 키를 게시해야 해요. 먼저 이 단계를 거치고, 이때는 아직 아무것도 보내지 않아요.',
  sendError_noWallet_title: '지갑 주소가 아니에요',
  sendError_noWallet_des:
    '이 주소는 %{symbol} 토큰을 보유할 수 없어요. 받는 사람에게 Solana 지갑 주소를 물어보세요.',
  sendError_noTrust_title: '받는 사람이 아직 %{symbol} 토큰을 보유할 수 없어요',
  sendError_noTrust_des: '받는 사람이 먼저 이 토큰의 트러스트라인을 추가해야 해요. 전송된 것은 없어요.',
  sendError_memo_title: '이 메모는 보낼 수 없어요',
  sendError_memo_des: '너무 길거나 카드가 쓸 수 없는 글자가 있어요. 영문 A~Z와 숫자로 더 짧게 쓰세요.',
  sendError_card_title: '카드가 이 송금에 서명할 수 없어요',
  sendError_cardAddress_des:
    '카드로는 이런 종류의 주소에 송금할 수 없어요. 받는 사람에게 다른 주소를 물어보거나 다른 지갑에서 보내세요.',
  sendError_needsMemo_title: '받는 사람에게 메모가 필요해요',
  sendError_needsMemo_des:
    '이 주소는 여러 사람이 함께 쓰고, 메모로만 누구의 돈인지 알 수 있어요. 받는 사람에게 메모를 물어보고 금액 아래에 입력하세요.',
  sendError_needsTag_title: '받는 사람에게 태그가 필요해요',
  sendError_needsTag_des:
    '이 주소는 여러 사람이 함께 쓰고, 태그로만 누구의 돈인지 알 수 있어요. 받는 사람에게 태그를 물어보고 금액 아래에 입력하세요.',
  sendError_blacklisted_title: '차단된 주소예요',
  sendError_blacklisted_des:
    '발행자가 이 주소에서 %{symbol} 이동을 막았어요. 전송된 것은 없어요. 발행자만 차단을 풀 수 있어요.',
  sendError_refused_title: '이 주소는 %{symbol} 코인을 받지 않아요',
  sendError_refused_des: '네트워크가 이 전송을 거절할 거예요. 전송된 것은 없어요. 받는 사람을 확인하세요.',
  sendError_cost_title: '네트워크 수수료를 알 수 없어요',
  sendError_cost_des:
    '네트워크가 수수료를 알려 주지 않았어요. 전송된 것은 없어요. 인터넷 연결과 받는 사람을 확인하고 다시 시도하세요.',

  evmFee_title: '네트워크 수수료',
  evmFee_label_fee: '수수료',
  evmFee_label_total: '최대',
  evmFee_label_gasLimit: '가스 한도',
  evmFee_error_gas:
    '이 거래에는 가스가 더 필요할 거예요. 가스가 모자라면 거래가 실패하고, 수수료는 그대로 나가요.',
  evmFee_label_gasPrice: '가스 가격',
  evmFee_label_maxFee: '최대 수수료',
  evmFee_label_priorityFee: '최대 우선 수수료',
  cmm_transaction_calculate: '이 송금의 속도를 높일까요?',
  bumpFee_des_replaces:
    '대기 중인 송금을 이 송금이 대신해요. 둘 중 하나만 처리돼요. “취소”를 누르면 대기 중인 송금은 그대로 있어요.',
  bumpFee_des_less: '수수료의 일부는 받는 사람에게 갈 금액에서 빠져요.',
  bumpFee_des_tooLow: '네트워크는 수수료가 %{amount} BTC 이상이어야 대체 송금을 받아요.',
  bumpFee_des_tooHigh: '수수료가 금액보다 많아요. 더 낮게 정하세요.',
  bumpFee_title_notPossible: '이 송금은 속도를 높일 수 없어요',
  bumpFee_des_arrived: '네트워크에서 이미 확인됐어요.',
  bumpFee_des_unproven: '이 휴대폰에서는 받는 사람과 금액을 확인할 수 없어요.',
  bumpFee_des_changeSpent:
    '나중에 한 송금이 이 송금에서 돌아온 거스름돈을 쓰고 있어서, 이 송금을 바꾸면 나중 송금도 무효가 돼요. 나중 송금의 속도를 높이세요.',
  dialog_setting_firmware_update_str: '먼저 카드를 업데이트하세요',
  spk_X_con_des_upadteInrto: '이 카드의 펌웨어는 아직 대체 송금에 서명할 수 없어요.',
  btcFee_label_rate: '수수료율',
  fee_error_tooLow: '수수료가 너무 낮아 네트워크가 받지 않아요.',
  btcFee_des_whole: '여기서는 정수만 적용돼요. 적용되는 값: %{rate}',
  btcFee_des_dust: '수수료 중 %{amount} %{symbol} 금액은 거스름돈으로 돌려받기에 너무 적어요.',
  solFee_label_price: '단위당 가격',
  solFee_des_price: '네트워크가 붐빌 때 가격이 높을수록 송금이 먼저 처리돼요.',
  evmFee_btn_apply: '이 수수료 사용',
  cmm_feeBasic: '기본',
  cmm_feeAdvanced: '고급',
  cmm_slow: '느림',
  cmm_average: '보통',
  cmm_fast: '빠름',
  ma_3_des_expectedTimeSlow: '몇 분 이상 걸려요',
  ma_3_des_expectedTimeAverage: '약 30초 걸려요',
  ma_3_des_expectedTimeFast: '약 15초 걸려요',
  validate_zero_fee_str: '수수료는 0일 수 없어요.',
  ma_X_des_lowerFeeAlert: '수수료가 네트워크가 요구하는 것보다 적어요. 거래가 오래 대기할 수 있어요.',
  approveAmount_label: '상대방이 쓸 수 있는 금액',
  tx_con_des_whatIsApprove:
    '컨트랙트가 다시 묻지 않고 내 주소에서 이만큼 가져갈 수 있어요. 지금 필요한 것보다 많이 허용하지 마세요.',

  settings_title_addressBook: '연락처',
  addressBook_management_title: '연락처',
  addressBook_choose_title: '연락처 선택',
  addressBook_title_hasNothing: '아직 연락처가 없어요',
  addressBook_title_noneHere: '아직 %{network} 연락처가 없어요',
  addressBook_des_hasNothing: '받는 사람의 주소를 저장해 두고 이름으로 선택하세요.',
  addressBook_des_notFound: '일치하는 연락처가 없어요.',
  addressBook_search: '이름 또는 주소',
  addressBook_title_new: '새 연락처',
  addressBook_title_edit: '연락처 수정',
  addressBook_label_name: '이름',
  addressBook_label_network: '네트워크',
  addressBook_btn_save: '저장',
  addressBook_btn_add: '연락처 추가',
  addressBook_btn_delete: '삭제',
  addressBook_des_known: '이 주소는 이미 저장되어 있어요: %{label}',
  addressBook_delete_title: '%{label} 연락처를 삭제할까요?',
  addressBook_delete_des: '연락처만 지워져요. 코인과 내역은 그대로 남아요.',
  whatIsEVM: 'EVM 연락처 하나를 모든 EVM 네트워크에서 쓸 수 있어요. 거래소는 예외예요.',
  btn_seeMore: '자세히 보기',
  addressBook_evm_title: 'EVM이란?',
  addressBook_evm_des:
    'Ethereum 계열 네트워크는 같은 주소를 써요. 개인에게는 그중 어느 네트워크로든 보낼 수 있어요. 거래소는 지정한 네트워크로만 받아요. 다른 네트워크로 보낸 것은 잃을 수 있어요.',
  send_des_otherNetwork:
    '%{saved}용으로 저장한 연락처예요. %{network}에서는 주소가 다를 수 있어요. 먼저 상대방에게 물어보세요.',
};
