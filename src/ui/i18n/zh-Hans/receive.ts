/*
 * Provides the Simplified Chinese words for receiving: the address and its QR code, hidden, lost
 * and added addresses, XRP Ledger trust lines, and scanning a code. The English table is imported
 * as a type, so it fixes which keys must exist while its wording plays no part here.
 */
import type { receive as english } from '../en/receive';

/**
 * Placeholder names belong to the single text: the trust line modal takes tokenSymbol where its
 * neighbours take symbol, and swapping them still compiles. That modal also starts with a heading
 * mark and a blank line, which are part of its layout. The limit of two empty addresses is written
 * out in words, while the limit of shown addresses comes in as max, so a change to the first means
 * editing these texts.
 */
export const receive: Record<keyof typeof english, string> = {
  receive: '收款',
  receive_title: '%{symbol} 收款',
  receive_btn_copy: '复制地址',
  receive_label_code: '地址的二维码',
  receive_des_lostPairing: '此地址属于钱包“%{wallet}”，这台手机现在无法使用它。请先找回它，再接收资产。',
  receive_des_hidden: '此地址已隐藏：转入这里的资产不会显示。',
  receive_btn_showHidden: '显示',
  receive_des_allHidden: '此币种的地址都已隐藏：其中的余额不会显示。',
  receive_des_lostAddresses: '这台手机丢失了此币种的地址。你的资产是安全的。',
  receive_btn_restoreAddresses: '找回',
  receive_des_onlyThisNetwork: '请只通过 %{network} 网络向此地址转账，否则资产可能会丢失。',
  receive_des_onlyThisCoin: '此地址只能转入 %{symbol}，且须通过 %{network} 网络，否则资产可能会丢失。',
  receive_des_noMemo: '无需标签（Tag）或备注（Memo）。',

  fe_2_title_addresslist: '地址',
  receive_des_hiddenAddresses: '隐藏的地址不计入总额和交易记录。',
  receive_des_olderAddress: '交易所不接受此地址？请改用 Bitcoin SegWit 地址。',
  receive_btn_addAddress: '添加地址',
  receive_btn_rename: '重命名“%{label}”',
  receive_btn_show: '显示“%{label}”',
  receive_btn_hide: '隐藏“%{label}”',
  receive_title_rename: '为此地址命名',
  receive_label_name: '名称',
  receive_con_title_addNewAddress: '要再添加一个地址吗？',
  receive_con_des_addNewAddress:
    '通过此网络转到新地址的资产也会到达此钱包。如果你在其他网络、手机或卡片上也使用新地址，请在那里也添加它。现有地址仍可继续使用。',
  receive_error_unsupportAddingAddress: '此钱包无法再添加 %{blockchain} 地址。',
  selectAddress_dialog_des_canNotAddAddress:
    '你有两个地址仍是空的。请使用其中一个，或隐藏不会用来收款的那个：转入隐藏地址的资产不会显示。',
  selectAddress_dialog_des_canNotShowZeroBalanceAddress: '已经显示了两个空地址，请先隐藏其中一个。',
  selectAddress_dialog_des_addressLimitReached: '最多可显示 %{max} 个地址，请先隐藏其中一个。',

  receive_trustLine_title: '此地址尚不能持有 %{symbol}',
  receive_trustLine_des:
    '在 XRP Ledger 上，地址需要先添加信任线，才能持有 %{symbol}。添加需要少量费用；在你移除信任线之前，网络会预留一些 XRP。',
  receive_trustLine_des_notYet:
    '此地址须先在 XRP Ledger 上添加信任线，而这里尚不支持此操作。请勿向它转入 %{symbol}。',
  receive_trustLine_btn_remove: '移除信任线',
  tokenPage_xrpToken_trustSet_modal_text:
    '# 此地址尚不能持有 %{tokenSymbol}\n\n在 XRP Ledger 上，地址需要先添加信任线，才能持有 %{tokenSymbol}。添加需要少量费用；在你移除信任线之前，网络会预留一些 XRP。',
  xtzReveal_btn_reveal: '添加信任线',
  xrpl_insufficientActivationBalance_modal_des:
    '要持有 %{symbol}，此地址至少需要 %{amount} XRP，由网络预留。请先向它转入一些 XRP。',

  scan_title: '扫描二维码',
  scan_des: '将镜头对准地址的二维码。如果没有画面，请在手机设置中允许使用相机。',
  scan_btn_picture: '选择二维码图片',
  scan_label_text: '或输入二维码的内容',
  scan_btn_take: '使用此内容',
  scan_error_noCode: '这张图片中没有二维码。',
};
