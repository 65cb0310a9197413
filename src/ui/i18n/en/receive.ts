/** Receiving, the addresses of a wallet, and the scanner that reads one. */
export const receive = {
  receive: 'Receive',
  receive_title: 'Receive %{symbol}',
  receive_btn_copy: 'Copy address',
  receive_label_code: 'The address as a code',
  receive_des_hidden: 'This address is hidden: what arrives here isn’t shown.',
  receive_btn_showHidden: 'Show',
  receive_des_onlyThisNetwork:
    'Send only over the %{network} network to this address. Anything else may be lost.',

  fe_2_title_addresslist: 'Addresses',
  receive_btn_addAddress: 'Add address',
  receive_btn_rename: 'Rename %{label}',
  receive_btn_show: 'Show %{label}',
  receive_btn_hide: 'Hide %{label}',
  receive_title_rename: 'Name this address',
  receive_label_name: 'Name',
  receive_con_title_addNewAddress: 'Add another address?',
  receive_con_des_addNewAddress:
    'What is sent to it arrives in this wallet too. Your present address keeps working.',
  receive_error_unsupportAddingAddress: 'This wallet has one fixed address for %{blockchain}.',
  selectAddress_dialog_des_canNotAddAddress:
    'Two of your addresses are still empty. Use one of them, or hide it to add another.',
  selectAddress_dialog_des_canNotShowZeroBalanceAddress:
    'Two empty addresses are in sight already. Hide one of them first.',
  selectAddress_dialog_des_addressLimitReached:
    'At most %{max|# address|# addresses} can be in sight. Hide one of them first.',

  receive_trustLine_title: 'This address can’t hold %{symbol} yet',
  receive_trustLine_des:
    'Tokens of the XRP Ledger only reach an address that has agreed to hold them. That takes a small fee, and the ledger keeps some XRP in reserve for as long as you hold %{symbol}.',
  receive_trustLine_des_notYet:
    'It first has to agree to that on the XRP Ledger, and this can’t be done here yet. Don’t send %{symbol} to it.',
  receive_trustLine_btn_remove: 'Hold this token no longer',
  tokenPage_xrpToken_trustSet_modal_text:
    '# This address can’t hold %{tokenSymbol} yet\n\nTokens of the XRP Ledger only reach an address that has agreed to hold them. That takes a small fee, and the ledger keeps some XRP in reserve for as long as you hold %{tokenSymbol}.',
  xtzReveal_btn_reveal: 'Activate this address',
  xrpl_insufficientActivationBalance_modal_des:
    'To hold %{symbol}, this address needs at least %{amount} XRP: the ledger keeps them in reserve. Send some XRP to it first.',

  scan_title: 'Scan a code',
  scan_des: 'Hold the code of an address in front of the camera.',
  scan_btn_picture: 'Choose a picture of the code',
  scan_label_text: 'Or what the code says',
  scan_btn_take: 'Use this',
  scan_error_noCode: 'There is no code in this picture.',
} as const;
