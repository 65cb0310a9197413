/*
 * Holds the Japanese wording for receiving coins: showing and copying an address, managing several
 * addresses, adding an XRP Ledger trust line and scanning a QR code. Much of it warns about loss
 * or invisibility, such as coins sent over another network or arriving at a hidden address. Hidden
 * addresses are described as left out of both totals and history.
 */
import type { receive as english } from '../en/receive';

/**
 * tokenPage_xrpToken_trustSet_modal_text repeats receive_trustLine_title and receive_trustLine_des
 * as one Markdown text, so wording changes belong in all three. It expects %{tokenSymbol} where
 * the other two expect %{symbol}; passing the wrong name leaves the token unfilled. The limit of
 * two empty addresses is written into two dialog texts, while the overall limit arrives as %{max}.
 * receive_trustLine_des_notYet tells the user not to send the token at all, so it suits only the
 * case where the line cannot be added here. xtzReveal_btn_reveal reads "add a trust line",
 * whatever its key suggests.
 */
export const receive: Record<keyof typeof english, string> = {
  receive: '受取',
  receive_title: '%{symbol}の受取',
  receive_btn_copy: 'アドレスをコピー',
  receive_label_code: 'アドレスのQRコード',
  receive_des_lostPairing:
    'これはウォレット「%{wallet}」のアドレスです。今、このスマホでは使えません。受け取る前に、使えるようにしてください。',
  receive_des_hidden: 'このアドレスは非表示です。届いたものも表示されません。',
  receive_btn_showHidden: '表示',
  receive_des_allHidden: 'このコインのアドレスはすべて非表示です。残高も表示されません。',
  receive_des_lostAddresses: 'このコインのアドレスが、このスマホから消えています。コインは無事です。',
  receive_btn_restoreAddresses: '元に戻す',
  receive_des_onlyThisNetwork:
    'このアドレスには、必ず%{network}ネットワークで送ってください。それ以外で送ると、失われることがあります。',
  receive_des_onlyThisCoin:
    '%{network}ネットワークの%{symbol}だけを送ってください。それ以外は失われることがあります。',
  receive_des_noMemo: 'タグやメモは必要ありません。',

  fe_2_title_addresslist: 'アドレス',
  receive_des_hiddenAddresses: '非表示のアドレスは、合計にも履歴にも含まれません。',
  receive_des_olderAddress:
    '取引所がこのアドレスを受け付けない場合は、Bitcoin SegWitのアドレスをお使いください。',
  receive_btn_addAddress: 'アドレスを追加',
  receive_btn_rename: '%{label}の名前を変更',
  receive_btn_show: '%{label}を表示',
  receive_btn_hide: '%{label}を非表示',
  receive_title_rename: 'アドレスの名前',
  receive_label_name: '名前',
  receive_con_title_addNewAddress: 'アドレスを追加しますか？',
  receive_con_des_addNewAddress:
    '新しいアドレスにこのネットワークで送られたものも、このウォレットに届きます。新しいアドレスを別のネットワーク、スマホ、カードでも使う場合は、そちらにも追加してください。今のアドレスもそのまま使えます。',
  receive_error_unsupportAddingAddress:
    'このウォレットには、%{blockchain}のアドレスをこれ以上追加できません。',
  selectAddress_dialog_des_canNotAddAddress:
    '空のアドレスがまだ2つあります。どちらかを使うか、受け取りに使わないほうを非表示にしてください。非表示のアドレスに届いたものは表示されません。',
  selectAddress_dialog_des_canNotShowZeroBalanceAddress:
    '空のアドレスがすでに2つ表示されています。先にどちらかを非表示にしてください。',
  selectAddress_dialog_des_addressLimitReached:
    '表示できるアドレスは%{max}個までです。先にどれかを非表示にしてください。',

  receive_trustLine_title: 'このアドレスはまだ%{symbol}を保有できません',
  receive_trustLine_des:
    'XRP Ledgerで%{symbol}を保有するには、アドレスにトラストラインが必要です。追加には少額の手数料がかかり、削除するまで、XRPの一部が準備金として確保されます。',
  receive_trustLine_des_notYet:
    '先にXRP Ledgerのトラストラインが必要ですが、ここではまだ追加できません。このアドレスに%{symbol}を送らないでください。',
  receive_trustLine_btn_remove: 'トラストラインを削除',
  tokenPage_xrpToken_trustSet_modal_text:
    '# このアドレスはまだ%{tokenSymbol}を保有できません\n\nXRP Ledgerで%{tokenSymbol}を保有するには、アドレスにトラストラインが必要です。追加には少額の手数料がかかり、削除するまで、XRPの一部が準備金として確保されます。',
  xtzReveal_btn_reveal: 'トラストラインを追加',
  xrpl_insufficientActivationBalance_modal_des:
    '%{symbol}を保有するには、このアドレスに%{amount} XRP以上が必要です。この分は準備金として確保されます。先にXRPを送ってください。',

  scan_title: 'コードをスキャン',
  scan_des:
    'アドレスのQRコードをカメラに写してください。映像が出ない場合は、スマホの設定でカメラを許可してください。',
  scan_btn_picture: 'QRコードの画像を選択',
  scan_label_text: 'またはコードの内容を入力',
  scan_btn_take: 'これを使う',
  scan_error_noCode: 'この画像にはQRコードがありません。',
};
