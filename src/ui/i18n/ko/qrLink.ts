/*
 * Holds the Korean guidance for letting a wallet on another phone use this card through QR codes.
 * The account is shown once; after that, a request is scanned here, signed with the card, and the
 * answer scanned back on the other phone, which does the sending.
 */
import type { qrLink as english } from '../en/qrLink';

/**
 * In qrLink_des_progress the second percent sign is literal: num 40 gives '40% 읽었어요'. Dropping it
 * would leave a bare number.
 */
export const qrLink: Record<keyof typeof english, string> = {
  qrLink_des_main:
    '다른 휴대폰의 %{wallet}에서 내 카드에 있는 자산을 보고, 카드에 서명을 요청할 수 있어요. 키는 절대 카드를 벗어나지 않아요.',
  qrLink_des_onlyUvo: 'Uvo 카드와 Ro 카드에서만 쓸 수 있어요.',
  qrLink_title_sync: '내 계정 보여 주기',
  qrLink_des_sync: '%{wallet}에서 내 계정을 알 수 있도록 한 번만 하면 돼요.',
  qrLink_des_syncCode: '%{wallet}에서 QR 코드로 하드웨어 지갑을 연결하고 이 코드를 스캔하세요.',
  qrLink_label_first: '그곳에 표시될 첫 번째 주소',
  qrLink_error_noAccount: '먼저 지갑에 Ethereum이나 다른 EVM 코인을 추가하세요.',
  qrLink_title_scan: '요청 스캔',
  qrLink_des_scan: '%{wallet}에 서명할 코드가 표시될 때마다 스캔하세요.',
  qrLink_des_scanning: '%{wallet} 화면의 코드를 다 읽을 때까지 카메라로 비추세요.',
  qrLink_des_progress: '%{num}% 읽었어요. 코드를 계속 비추세요.',
  qrLink_error_unknown: '이 카드에 보내는 요청이 아니에요. 서명을 요청하는 코드를 스캔하세요.',
  qrLink_error_other: '이 요청에는 여기서 서명할 수 없어요. 이유: %{reason}',
  qrLink_title_signed: '서명했어요',
  qrLink_des_signed: '%{wallet}에서 이 코드를 스캔하세요. 전송은 여기가 아니라 그곳에서 해요.',
  qrLink_title_help: '휴대폰 두 대, 카드 한 장',
  qrLink_des_help:
    '먼저 %{wallet}에 내 계정을 보여 주세요. 그곳에서 무언가를 보내면 코드가 표시돼요. 여기서 그 코드를 스캔하고 카드로 서명한 다음, %{wallet}에서 응답 코드를 스캔하세요.',
};
