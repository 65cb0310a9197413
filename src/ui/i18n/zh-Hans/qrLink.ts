/*
 * Gives the Simplified Chinese words for signing by QR code with a wallet on another phone: show
 * the account once, scan a request, sign, then show the result.
 */
import type { qrLink as english } from '../en/qrLink';

/**
 * A percent sign follows the num placeholder, so 40 reads as 40%; a value with its own sign would
 * show two.
 */
export const qrLink: Record<keyof typeof english, string> = {
  qrLink_des_main:
    '另一台手机上的 %{wallet} 可以显示你卡片中的资产，并请求卡片签名。你的私钥绝不会离开卡片。',
  qrLink_des_onlyUvo: '仅适用于 Uvo 卡和 Ro 卡。',
  qrLink_title_sync: '出示你的账户',
  qrLink_des_sync: '只需一次，%{wallet} 就会记住它。',
  qrLink_des_syncCode: '在 %{wallet} 中选择用二维码连接硬件钱包，然后扫描此码。',
  qrLink_label_first: '对方钱包中的第一个地址将是',
  qrLink_error_noAccount: '请先将 Ethereum 或其他 EVM 币种添加到钱包。',
  qrLink_title_scan: '扫描请求',
  qrLink_des_scan: '每当 %{wallet} 显示待签名的二维码时使用。',
  qrLink_des_scanning: '将镜头对准 %{wallet} 显示的二维码，直到读取完成。',
  qrLink_des_progress: '已读取 %{num}%。请保持对准。',
  qrLink_error_unknown: '这不是给此卡片的请求。请扫描请求签名的二维码。',
  qrLink_error_other: '无法在此签署这个请求。原因：%{reason}',
  qrLink_title_signed: '已签名',
  qrLink_des_signed: '请用 %{wallet} 扫描此码。交易由它发出，而不是从这里发出。',
  qrLink_title_help: '两台手机，一张卡片',
  qrLink_des_help:
    '首先向 %{wallet} 出示你的账户。在那里转账时，它会显示一个二维码：在这里扫描，用卡片签名，再让 %{wallet} 扫描结果。',
};
