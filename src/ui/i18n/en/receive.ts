/** Receiving, the addresses of a wallet, and the scanner that reads one. */
export const receive = {
  receive: 'Receive',
  receive_title: 'Receive %{symbol}',
  receive_btn_copy: 'Copy address',
  receive_label_code: 'Address as a QR code',
  receive_des_lostPairing:
    'This address belongs to “%{wallet}”, which this phone can’t use right now. Get it back before you receive anything there.',
  receive_des_hidden: 'This address is hidden, so you won’t see what arrives here.',
  receive_btn_showHidden: 'Show',
  receive_des_allHidden: 'This coin’s addresses are all hidden, so you don’t see what they hold.',
  receive_des_lostAddresses: 'This phone has lost this coin’s addresses. Your coins are safe.',
  receive_btn_restoreAddresses: 'Get them back',
  receive_des_onlyThisNetwork:
    'Only send to this address over the %{network} network. Anything else may be lost.',
  receive_des_onlyThisCoin:
    'Only send %{symbol} to this address, over the %{network} network. Anything else may be lost.',
  receive_des_noMemo: 'No tag or memo is needed.',

  fe_2_title_addresslist: 'Addresses',
  receive_des_hiddenAddresses: 'Hidden addresses don’t count in your total or history.',
  receive_des_olderAddress: 'Does an exchange refuse this address? Use a Bitcoin SegWit address instead.',
  receive_btn_addAddress: 'Add address',
  receive_btn_rename: 'Rename %{label}',
  receive_btn_show: 'Show %{label}',
  receive_btn_hide: 'Hide %{label}',
  receive_title_rename: 'Name this address',
  receive_label_name: 'Name',
  receive_con_title_addNewAddress: 'Add another address?',
  receive_con_des_addNewAddress:
    'Anything sent to it over this network arrives in this wallet too. If you use the new address on another network, phone or card, add it there as well. Your current address keeps working.',
  receive_error_unsupportAddingAddress: 'You can’t add more addresses for %{blockchain} to this wallet.',
  selectAddress_dialog_des_canNotAddAddress:
    'Two of your addresses are still empty. Use one of them, or hide one that nobody will pay: you won’t see what arrives there.',
  selectAddress_dialog_des_canNotShowZeroBalanceAddress:
    'You’re already showing two empty addresses. Hide one of them first.',
  selectAddress_dialog_des_addressLimitReached:
    'You can show up to %{max|# address|# addresses}. Hide one of them first.',

  receive_trustLine_title: 'This address can’t hold %{symbol} yet',
  receive_trustLine_des:
    'On the XRP Ledger, an address needs a trust line before it can hold %{symbol}. Adding one costs a small fee, and the ledger keeps some XRP in reserve until you remove it.',
  receive_trustLine_des_notYet:
    'It first needs a trust line on the XRP Ledger, which you can’t add here yet. Don’t send %{symbol} to it.',
  receive_trustLine_btn_remove: 'Remove trust line',
  tokenPage_xrpToken_trustSet_modal_text:
    '# This address can’t hold %{tokenSymbol} yet\n\nOn the XRP Ledger, an address needs a trust line before it can hold %{tokenSymbol}. Adding one costs a small fee, and the ledger keeps some XRP in reserve until you remove it.',
  xtzReveal_btn_reveal: 'Add trust line',
  xrpl_insufficientActivationBalance_modal_des:
    'To hold %{symbol}, this address needs at least %{amount} XRP, which the ledger keeps in reserve. Send some XRP to it first.',

  scan_title: 'Scan a code',
  scan_des:
    'Point the camera at an address code. If you see no picture, allow the camera in your phone’s settings.',
  scan_btn_picture: 'Choose a picture of the code',
  scan_label_text: 'Or type what the code says',
  scan_btn_take: 'Use this',
  scan_error_noCode: 'There’s no code in this picture.',
} as const;
