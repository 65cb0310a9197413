/*
 * Gives the Traditional Chinese texts for receiving coins and for managing the addresses they
 * arrive at. Warnings tell the user which coin and network an address accepts, and when it is
 * hidden, lost or tied to a wallet this phone can't use. Further groups cover trust lines on the
 * XRP Ledger and scanning a QR code.
 */
import type { receive as english } from '../en/receive';

/**
 * Three limits on addresses have separate texts: two empty ones already exist, two empty ones are
 * already shown, or `%{max}` are shown. With a trust line missing, `receive_trustLine_des`
 * explains how to add one, while `receive_trustLine_des_notYet` says that this can't be done here
 * and warns against sending the token. `xtzReveal_btn_reveal` is the button for adding a trust
 * line, whatever its key suggests. The `\n\n` in the modal text ends its Markdown heading.
 */
export const receive: Record<keyof typeof english, string> = {
  receive: '收款',
  receive_title: '%{symbol} 收款',
  receive_btn_copy: '複製地址',
  receive_label_code: '地址的 QR Code',
  receive_des_lostPairing: '此地址屬於錢包「%{wallet}」，此手機目前無法使用它。請先找回它，再接收資產。',
  receive_des_hidden: '此地址已隱藏：轉入的款項不會顯示。',
  receive_btn_showHidden: '顯示',
  receive_des_allHidden: '此幣種的地址都已隱藏：其中的餘額不會顯示。',
  receive_des_lostAddresses: '此手機遺失了此幣種的地址。你的資產仍然安全。',
  receive_btn_restoreAddresses: '找回',
  receive_des_onlyThisNetwork: '只能透過 %{network} 網路轉入此地址。以其他方式轉入的資產可能會遺失。',
  receive_des_onlyThisCoin: '此地址只能轉入 %{symbol}，且須透過 %{network} 網路，否則資產可能會遺失。',
  receive_des_noMemo: '不需要標籤（Tag）或備註（Memo）。',

  fe_2_title_addresslist: '地址',
  receive_des_hiddenAddresses: '隱藏的地址不會計入總額和交易紀錄。',
  receive_des_olderAddress: '交易所不接受這個地址嗎？請改用 Bitcoin SegWit 地址。',
  receive_btn_addAddress: '新增地址',
  receive_btn_rename: '重新命名「%{label}」',
  receive_btn_show: '顯示「%{label}」',
  receive_btn_hide: '隱藏「%{label}」',
  receive_title_rename: '為此地址命名',
  receive_label_name: '名稱',
  receive_con_title_addNewAddress: '要再新增一個地址嗎？',
  receive_con_des_addNewAddress:
    '透過此網路轉入新地址的款項也會進入這個錢包。如果你在其他網路、手機或卡片上也使用新地址，請在那裡也新增它。現有的地址仍可繼續使用。',
  receive_error_unsupportAddingAddress: '這個錢包無法再新增 %{blockchain} 地址。',
  selectAddress_dialog_des_canNotAddAddress:
    '你有兩個地址還是空的。請使用其中一個，或隱藏不會用來收款的那個：轉入隱藏地址的款項不會顯示。',
  selectAddress_dialog_des_canNotShowZeroBalanceAddress: '已經顯示兩個空的地址。請先隱藏其中一個。',
  selectAddress_dialog_des_addressLimitReached: '最多只能顯示 %{max} 個地址。請先隱藏其中一個。',

  receive_trustLine_title: '此地址還不能持有 %{symbol}',
  receive_trustLine_des:
    '在 XRP Ledger 上，地址必須先新增信任線，才能持有 %{symbol}。新增需要少許手續費；在你移除信任線之前，網路會保留一些 XRP。',
  receive_trustLine_des_notYet:
    '它必須先在 XRP Ledger 上新增信任線，而這裡還不支援這項操作。請勿將 %{symbol} 轉入此地址。',
  receive_trustLine_btn_remove: '移除信任線',
  tokenPage_xrpToken_trustSet_modal_text:
    '# 此地址還不能持有 %{tokenSymbol}\n\n在 XRP Ledger 上，地址必須先新增信任線，才能持有 %{tokenSymbol}。新增需要少許手續費；在你移除信任線之前，網路會保留一些 XRP。',
  xtzReveal_btn_reveal: '新增信任線',
  xrpl_insufficientActivationBalance_modal_des:
    '要持有 %{symbol}，此地址至少需要 %{amount} XRP，網路會將它保留。請先轉入一些 XRP。',

  scan_title: '掃描 QR Code',
  scan_des: '將相機對準地址的 QR Code。如果沒有畫面，請在手機的設定中允許使用相機。',
  scan_btn_picture: '選擇 QR Code 圖片',
  scan_label_text: '或輸入 QR Code 的內容',
  scan_btn_take: '使用',
  scan_error_noCode: '這張圖片裡沒有 QR Code。',
};
