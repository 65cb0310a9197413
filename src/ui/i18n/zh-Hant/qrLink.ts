/*
 * Holds the Traditional Chinese texts for using a card with a wallet on another phone through QR
 * codes. The accounts are shown to that wallet once; after that, each request is scanned here,
 * signed with the card and scanned back there.
 */
import type { qrLink as english } from '../en/qrLink';

/**
 * `qrLink_des_signed` has to make clear that the other wallet sends the transaction: signing here
 * moves nothing yet.
 */
export const qrLink: Record<keyof typeof english, string> = {
  qrLink_des_main: '另一支手機上的 %{wallet} 可以顯示你卡片上的資產，並請卡片簽署。你的私鑰絕不會離開卡片。',
  qrLink_des_onlyUvo: '僅限 Uvo 卡和 Ro 卡使用。',
  qrLink_title_sync: '顯示你的帳戶',
  qrLink_des_sync: '只需一次，讓 %{wallet} 認得它。',
  qrLink_des_syncCode: '在 %{wallet} 中，選擇以 QR Code 連接硬體錢包，然後掃描這個 QR Code。',
  qrLink_label_first: '那裡的第一個地址會是',
  qrLink_error_noAccount: '請先將 Ethereum 或其他 EVM 幣種加入你的錢包。',
  qrLink_title_scan: '掃描簽署請求',
  qrLink_des_scan: '每當 %{wallet} 顯示需要簽署的 QR Code 時使用。',
  qrLink_des_scanning: '將相機對準 %{wallet} 顯示的 QR Code，直到讀取完成。',
  qrLink_des_progress: '已讀取 %{num}%。請繼續對準。',
  qrLink_error_unknown: '這不是給此卡片的請求。請掃描請你簽署的 QR Code。',
  qrLink_error_other: '這項請求無法在這裡簽署。原因：%{reason}',
  qrLink_title_signed: '已簽署',
  qrLink_des_signed: '請用 %{wallet} 掃描。交易會從那裡送出，而不是從這裡。',
  qrLink_title_help: '兩支手機，一張卡片',
  qrLink_des_help:
    '先向 %{wallet} 顯示你的帳戶。你在那裡轉帳時，它會顯示 QR Code：請在這裡掃描，用卡片簽署，再讓 %{wallet} 掃描結果。',
};
