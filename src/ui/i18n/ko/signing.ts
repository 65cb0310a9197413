/*
 * Holds the Korean wording for a transaction from the request and its warnings, through approval
 * and signing on a card, to the network's answer. The texts keep several outcomes apart: sent,
 * refused, run but failed with the fee gone, and still unknown. Callers pick a key for the case at
 * hand and fill the %{...} parts, so the table has no logic or state. Key names are checked
 * against the English table, but placeholder names are not: a text with %{amout} would compile and
 * miss its value. When a sentence says that nobody pays twice, it holds only while the retry
 * behind it behaves that way.
 */
import type { signing as english } from '../en/signing';

/**
 * The refusal texts differ in the next step they give: a low fee means starting over with a higher
 * one, an outdated transaction means signing again, and a taken place means trying again to check.
 * Keys ending in _unnamed repeat their partner without %{who}, for a requester with no name, so
 * change both together. Korean particles depend on the sound before them, so a fixed noun follows
 * a placeholder, as in "%{tokenSymbol} 토큰을", or the value comes last after a colon. In tx_btn_pay
 * the verb follows the amount: "0.5 ETH" and "보내기" give "0.5 ETH 보내기". The 30 seconds in
 * cardSigning_des_pressSoon are plain text and follow no setting.
 */
export const signing: Record<keyof typeof english, string> = {
  tx_loading_signing: '서명하는 중',
  tx_loading_sending: '전송하는 중',
  tx_title_sent: '거래를 전송했어요',
  tx_done_stake: '스테이킹했어요',
  tx_done_unstake: '스테이킹을 해제했어요',
  tx_done_takeBack: '지갑으로 돌아왔어요',
  tx_done_claim: '보상을 받았어요',
  tx_done_vote: '투표했어요',
  tx_done_deposit: '예치했어요',
  tx_done_withdraw: '인출을 요청했어요',
  tx_done_allow: '허용했어요',
  tx_done_forbid: '허용을 해제했어요',
  tx_done_upTo: '최대 %{amount}',
  tx_done_pay: '결제했어요',
  tx_done_other: '거래를 전송했어요',
  tx_title_signed: '서명했어요',
  tx_toast_sent: '거래를 전송했어요',
  tx_btn_addContact: '연락처 저장',
  tx_detail_id: '거래 ID',
  copied: '복사했어요',
  tx_title_unclear: '전송됐는지 알 수 없어요',
  ana_X_con_title_sendingFailed: '전송되지 않았어요',
  ana_X_con_des_sendingFailed:
    '네트워크가 응답하지 않았어요. 거래가 이미 도착했을 수도 있어요. 다시 시도하세요. 두 번 결제되지 않아요.',
  tx_con_des_customEvmSendingFailed:
    '직접 추가한 네트워크가 응답하지 않았어요. 설정에서 네트워크의 RPC URL을 확인하거나 다시 시도하세요. 두 번 결제되지 않아요.',
  tx_des_adaWithToken: '%{amount} ADA가 함께 가요. Cardano에서는 토큰만 따로 보낼 수 없어요.',
  tx_des_btcWithToken: '%{amount} BTC가 함께 가요. Bitcoin에서는 토큰만 따로 보낼 수 없어요.',
  tx_des_xtzRevealNote:
    'Tezos 주소는 첫 송금이나 스테이킹 전에 이 과정을 한 번만 거쳐요. 코인은 보내지 않아요.',
  tx_des_xtzStakeNote: '잔액 전체가 스테이킹돼요. 잔액은 내 주소에 그대로 있고, 언제든지 쓸 수 있어요.',
  tx_des_adaStakeNote:
    '잔액 전체가 스테이킹돼요. 잔액은 내 주소에 그대로 있고, 언제든지 쓸 수 있어요. 보증금은 스테이킹을 해제하면 돌아와요.',
  tx_des_xtzUnstakeNote: '코인은 있던 곳에 그대로 있고, 보상만 멈춰요.',
  tx_des_xrplEnableTrustSetNote:
    '이 주소가 %{tokenSymbol} 토큰을 보유할 수 있게 돼요. 그동안 XRP Ledger가 XRP 일부를 묶어 둬요.',
  tx_des_xrplDisableTrustSetNote: '이 주소는 더 이상 %{tokenSymbol} 토큰을 보유할 수 없게 돼요.',
  tx_des_xrplTransferFee:
    '발행자가 %{tokenSymbol} 송금마다 일부를 가져가요. 이 주소에서 나가는 총액: %{amount}',
  tx_con_title_solSigningTimeout: '서명이 너무 늦었어요',
  tx_con_des_solSigningTimeout:
    '네트워크는 서명한 거래를 잠깐 동안만 받아요. 전송된 것은 없어요. 다시 서명하세요.',
  tx_des_refused: '네트워크가 거절했어요: %{reason}',
  tx_des_refusedFunds: '이 주소의 잔액이 금액과 수수료를 내기에 부족해요.',
  tx_des_refusedFee: '수수료가 네트워크가 요구하는 것보다 적어요. 더 높은 수수료로 처음부터 다시 시도하세요.',
  tx_des_refusedOutdated:
    '이 주소의 다른 거래가 먼저 나갔어요. 다시 서명하세요. 그러면 네트워크가 새 번호를 매겨요.',
  tx_des_refusedRegistered: '이 주소는 이미 스테이킹에 등록되어 있어요. 보증금 없이 한 번 더 서명하세요.',
  tx_des_refusedPlaceTaken:
    '네트워크에 이 거래가 이미 있을 가능성이 커요. 다시 시도해 확인하세요. 두 번 결제되지 않아요.',
  tx_title_failed: '거래가 실패했어요',
  tx_des_failed: '네트워크가 거래를 실행했지만 실패했어요. 수수료만 나갔어요.',
  tx_des_refusedEarlierSent: '지난 송금이 결국 처리되어 이 송금을 대신했어요.',
  tx_des_refusedPlaceWaiting:
    '이 주소에서 보낸 이전 송금이 아직 진행 중이에요. 그 송금이 도착하면, 이 송금이 아직 필요한지 확인하세요.',
  tx_des_askerNotTold:
    '요청한 쪽이 더 기다리지 않아서, 전송됐다는 사실을 알리지 못했어요. 같은 요청이 또 와도 다시 결제하지 마세요.',
  tx_toast_requestEnded: '이미 끝난 요청이에요.',
  tx_des_silent: '네트워크가 아직 응답하지 않았어요. 거래가 곧 처리될 수도 있어요. 이 화면은 닫아도 돼요.',
  tx_des_untilMined: '네트워크에서 이 거래가 확인되면 다음 단계로 넘어가요.',
  tx_title_refusedOnCard: '카드에서 거절했어요',
  tx_des_refusedOnCard: '이 요청은 전송되지 않았어요.',
  tx_con_feeRange: '약 %{expected}, 최대 %{most}',
  tx_des_largeFee: '네트워크 수수료가 아주 비싸요. 이대로 내도 괜찮을 때만 승인하세요.',
  tx_des_opaqueCall:
    '이 요청이 지갑에서 무엇을 가져갈지 확인할 수 없어요. 요청한 쪽(%{who})을 믿을 때만 승인하세요.',
  tx_des_mostTaken: '%{who}에서 최대 %{amount}까지 가져갈 수 있어요. 내가 이미 허용한 금액이에요.',
  tx_des_allowance: '서명하면 %{who}에서 다시 묻지 않고 언제든지 최대 %{amount}까지 가져갈 수 있어요.',
  tx_des_allowance_unlimited:
    '서명하면 %{who}에서 다시 묻지 않고 언제든지 %{symbol} 전부를 가져갈 수 있어요.',
  tx_des_nothingMovesYet:
    '검사에서는 지갑에서 더 나가는 것을 찾지 못했어요. 하지만 나중에 다른 사람이 무언가를 가져갈 수 있게 하는 요청일 수도 있어요. 요청한 쪽(%{who})을 믿을 때만 승인하세요.',
  tx_des_opaqueCall_unnamed:
    '이 요청이 지갑에서 무엇을 가져갈지 확인할 수 없어요. 요청한 쪽을 믿을 때만 승인하세요.',
  tx_des_nothingMovesYet_unnamed:
    '검사에서는 지갑에서 더 나가는 것을 찾지 못했어요. 하지만 나중에 다른 사람이 무언가를 가져갈 수 있게 하는 요청일 수도 있어요. 요청한 쪽을 믿을 때만 승인하세요.',
  tx_des_changesUnknown:
    '이 거래가 무엇을 옮기는지 네트워크가 아직 알려 주지 않아요. 알려 주면 승인할 수 있어요.',
  tx_des_priceLater: '그 대가로 얼마를 받을지는 나중에 정해져요.',
  tx_des_otherNetwork:
    '선택한 네트워크가 아닌 다른 네트워크에 대한 요청이에요. 서명이 그곳에서 쓰일 수 있어서, 여기서는 서명할 수 없어요.',
  tx_des_otherRequest: '내가 요청한 것과 다른 일을 하는 거래라서 서명할 수 없어요.',
  tx_des_givesRights: '서명하면 다른 사람이 나중에 내 계정이나 토큰을 쓸 수 있게 되므로 서명할 수 없어요.',
  tx_des_partlyOpaque:
    '확인하지 못한 거래가 있어요. 여기에 표시된 것보다 더 많이 가져갈 수 있어요. 다음 상대를 신뢰할 때만 승인하세요: %{who}',
  tx_des_partlyOpaque_unnamed:
    '확인하지 못한 거래가 있어요. 여기에 표시된 것보다 더 많이 가져갈 수 있어요. 요청한 쪽을 신뢰할 때만 승인하세요.',
  tx_des_neverExpires: '이 서명은 만료되지 않아요. 한참 뒤에도 거래를 보낼 수 있어요.',
  tx_des_severalTransactions:
    '여러 거래에 한꺼번에 서명해요. 거래마다 따로 보낼 수 있어서, 내 코인만 나가고 아무것도 받지 못할 수도 있어요.',
  tx_des_lowFee: '수수료가 네트워크가 요구하는 것보다 적어요. 더 높은 수수료를 선택하세요.',
  tx_des_dearFee:
    '평소 수수료: 약 %{amount} %{symbol}. 이번 수수료는 평소보다 터무니없이 비싸요. 이대로 내도 괜찮을 때만 승인하세요.',
  tx_des_unreadableRequest: '읽을 수 없는 요청이라서 서명할 수 없어요.',
  tx_des_earlierSent:
    '%{address} 주소로 보낸 지난 송금이 결국 처리됐어요. 한 번 더 보내려는 경우에만 승인하세요.',
  tx_des_earlierReplaced:
    '%{address} 주소로 보낸 지난 송금이 처리됐는지 아직 알 수 없어요. 이 송금이 지난 송금을 대신해요. 둘 중 하나만 처리될 수 있어요.',
  tx_des_earlierOpen:
    '%{address} 주소로 보낸 지난 송금이 처리됐는지 아직 알 수 없어요. 확실해지면 다시 보낼 수 있고, 늦어도 %{time}에는 보낼 수 있어요.',
  tx_des_earlierBeside:
    '%{address} 주소로 보낸 지난 송금이 아직 처리될 수 있어요. 둘 다 도착해도 되는 경우에만 승인하세요.',
  cmm_tryAgain: '다시 시도',
  btn_signAgain: '다시 서명',
  cmm_error_signingFailed: '서명하지 못했어요: %{error}',
  tx_btc_double_spend_str: '이전 송금이 아직 진행 중이에요. 도착한 다음 다시 시도하세요.',
  QDM_notSupport: '카드가 한 번에 서명할 수 있는 양보다 많아요.',
  tx_error_cardLimit: '카드가 서명할 수 없는 종류의 요청이에요.',
  tx_des_networkSilent:
    '네트워크가 응답하지 않아서 아무것도 서명하지 않았어요. 인터넷 연결을 확인하고 다시 시도하세요.',
  tx_des_signedOtherwise:
    '서명된 내용이 승인한 내용과 달라서 아무 데도 보내지 않았어요. 송금을 다시 시작하세요. 같은 일이 또 생기면 당분간 여기서 송금하지 마세요.',
  tx_error_bleCardPowerOff: '카드와의 연결이 끊겼어요. 카드를 켜고 가까이 둔 다음 다시 시도하세요.',
  xtzReveal_title_revealRequest: '공개 키 게시',
  ma_1_title_signatureRequest: '서명 요청',
  ma_2_title_approvalRequest: '허용 요청',
  ma_2_title_cancelNftApprovalRequest: '허용 해제',
  tx_btn_confirm: '승인',
  tx_btn_pay: '%{amount} %{verb}',
  cmm_confirm_transaction: '거래 승인',
  cmm_totalAmount: '금액',
  cardSigning_des_sending: '요청을 카드에 넘기고 있어요.',
  cardSigning_des_approved: '승인됐어요. 서명하고 있어요.',
  sk_coin: '코인',
  fee: '네트워크 수수료',
  sk_1_con_des_sendTo: '받는 주소',
  sk_con_change: '돌아오는 금액',
  sk_con_changeTo: '돌아오는 주소',
  sk_con_onCard: '카드에 표시',
  sk_1_con_title_txType: '종류',
  ma_1_con_des_yourAddress: '내 주소',
  sk_1_button_title_pleasePressconfirm: '카드와 비교한 다음 카드의 버튼을 누르세요.',
  cardSigning_des_pressSoon: '카드와 비교한 다음 30초 안에 카드의 버튼을 누르세요.',
  Tag: '태그',
  Memo: '메모',
  tx_des_vaultWithdrawNote:
    '돌려받는 최소 금액: %{amount}. %{date}까지 볼트가 지급하지 않으면 지분을 돌려받을 수 있어요.',
  tx_des_usdtAllowanceNote: 'USDT는 이전 허용을 해제해야 새로 허용할 수 있어요.',
  tx_des_vaultDepositNote: '%{date}까지 볼트가 예치금을 받지 않으면 돌려받을 수 있어요.',
  tx_des_vaultTipNote: '주문을 처리하는 쪽의 몫: %{amount}',
  tx_des_opaqueMessage:
    '읽을 수 없는 내용이에요. 이 주소로 움직일 수 있는 자산을 모두 송금하라는 명령일 수 있어요. 무엇에 쓰는 서명인지 정확히 알 때만 승인하세요.',
  tx_des_notFound: '네트워크에 이 거래가 없어요. 나중에라도 처리되면 내역에 표시돼요.',
  tx_des_sentAgain: '방금 똑같은 거래를 전송했어요. 한 번 더 전송하려는 경우에만 승인하세요.',
};
