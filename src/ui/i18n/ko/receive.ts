/*
 * Supplies the Korean texts for receiving coins: showing and copying an address, warning about the
 * right network, managing several addresses, preparing an XRP Ledger address for a token, and
 * scanning a QR code. The address texts rest on one rule: coins sent to a hidden address are not
 * displayed or counted in the total, so hiding always needs explaining.
 */
import type { receive as english } from '../en/receive';

/**
 * The limit of two empty addresses is written out as '두 개', while the overall limit comes in
 * through %{max}; a change to the former means editing the text. xtzReveal_btn_reveal holds the
 * label for adding a trust line, whatever its name suggests.
 * tokenPage_xrpToken_trustSet_modal_text repeats the trust line title and body as one Markdown
 * string and uses %{tokenSymbol} instead of %{symbol}, so edits belong in both places but the
 * marks can't be copied across.
 */
export const receive: Record<keyof typeof english, string> = {
  receive: '받기',
  receive_title: '%{symbol} 받기',
  receive_btn_copy: '주소 복사',
  receive_label_code: '주소 QR 코드',
  receive_des_lostPairing:
    '“%{wallet}” 지갑의 주소인데, 지금은 이 휴대폰에서 그 지갑을 쓸 수 없어요. 받기 전에 먼저 되찾으세요.',
  receive_des_hidden: '숨긴 주소예요. 여기로 들어온 코인은 표시되지 않아요.',
  receive_btn_showHidden: '표시',
  receive_des_allHidden: '이 코인의 주소를 모두 숨겼어요. 잔액도 표시되지 않아요.',
  receive_des_lostAddresses: '이 휴대폰에서 이 코인의 주소가 사라졌어요. 코인은 안전해요.',
  receive_btn_restoreAddresses: '되찾기',
  receive_des_onlyThisNetwork:
    '이 주소로는 %{network} 네트워크로만 보내세요. 그 밖의 방법으로 보낸 것은 모두 잃을 수 있어요.',
  receive_des_onlyThisCoin:
    '이 주소로는 %{symbol}만, %{network} 네트워크로만 보내세요. 그 밖에 보낸 것은 모두 잃을 수 있어요.',
  receive_des_noMemo: '태그나 메모는 필요 없어요.',

  fe_2_title_addresslist: '주소',
  receive_des_hiddenAddresses: '숨긴 주소는 총액과 내역에 포함되지 않아요.',
  receive_des_olderAddress: '거래소가 이 주소를 받아 주지 않나요? 대신 Bitcoin SegWit 주소를 쓰세요.',
  receive_btn_addAddress: '주소 추가',
  receive_btn_rename: '%{label} 이름 변경',
  receive_btn_show: '%{label} 표시',
  receive_btn_hide: '%{label} 숨기기',
  receive_title_rename: '주소 이름 정하기',
  receive_label_name: '이름',
  receive_con_title_addNewAddress: '주소를 하나 더 추가할까요?',
  receive_con_des_addNewAddress:
    '이 네트워크로 새 주소에 보낸 코인도 이 지갑에 들어와요. 새 주소를 다른 네트워크, 휴대폰, 카드에서도 쓴다면 거기에도 추가하세요. 지금 주소도 계속 쓸 수 있어요.',
  receive_error_unsupportAddingAddress: '이 지갑에는 %{blockchain} 주소를 더 추가할 수 없어요.',
  selectAddress_dialog_des_canNotAddAddress:
    '아직 비어 있는 주소가 두 개 있어요. 그중 하나를 쓰거나, 아무도 코인을 보내지 않을 주소를 숨기세요. 숨긴 주소로 들어온 코인은 표시되지 않아요.',
  selectAddress_dialog_des_canNotShowZeroBalanceAddress:
    '빈 주소가 이미 두 개 표시되어 있어요. 먼저 그중 하나를 숨기세요.',
  selectAddress_dialog_des_addressLimitReached:
    '주소는 최대 %{max}개까지 표시할 수 있어요. 먼저 하나를 숨기세요.',

  receive_trustLine_title: '이 주소는 아직 %{symbol} 토큰을 보유할 수 없어요',
  receive_trustLine_des:
    'XRP Ledger에서 %{symbol} 토큰을 보유하려면 주소에 트러스트라인이 있어야 해요. 추가할 때 적은 수수료가 들고, 제거할 때까지 XRP 일부가 준비금으로 묶여요.',
  receive_trustLine_des_notYet:
    '먼저 XRP Ledger의 트러스트라인이 필요한데, 아직 여기서는 추가할 수 없어요. 이 주소로 %{symbol} 토큰을 보내지 마세요.',
  receive_trustLine_btn_remove: '트러스트라인 제거',
  tokenPage_xrpToken_trustSet_modal_text:
    '# 이 주소는 아직 %{tokenSymbol} 토큰을 보유할 수 없어요\n\nXRP Ledger에서 %{tokenSymbol} 토큰을 보유하려면 주소에 트러스트라인이 있어야 해요. 추가할 때 적은 수수료가 들고, 제거할 때까지 XRP 일부가 준비금으로 묶여요.',
  xtzReveal_btn_reveal: '트러스트라인 추가',
  xrpl_insufficientActivationBalance_modal_des:
    '%{symbol} 토큰을 보유하려면 이 주소에 최소 %{amount} XRP가 있어야 해요. XRP Ledger가 이를 준비금으로 묶어 둬요. 먼저 이 주소로 XRP를 보내세요.',

  scan_title: 'QR 코드 스캔',
  scan_des:
    '주소 QR 코드를 카메라로 비추세요. 카메라 화면이 보이지 않으면 휴대폰 설정에서 카메라를 허용하세요.',
  scan_btn_picture: 'QR 코드 사진 선택',
  scan_label_text: '또는 QR 코드의 내용',
  scan_btn_take: '사용하기',
  scan_error_noCode: '이 사진에는 QR 코드가 없어요.',
};
