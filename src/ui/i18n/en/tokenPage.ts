/** The page of one coin or token. */
export const tokenPage = {
  tokenPage_btn_more: 'More',
  tokenPage_btn_previous: 'Previous address',
  tokenPage_btn_next: 'Next address',
  tokenPage_title_history: 'History',
  tokenPage_btn_explorer: 'Show on the network’s explorer',
  tokenPage_des_noHistory: 'Nothing has come or gone yet. Payments show here.',
  tokenPage_des_historyFailed: 'The newest payments could not be loaded. Refresh to try again.',
  tokenPage_error_noExplorerUrl:
    'This network has no explorer yet. Add its address in your list of networks.',
  tokenPage_con_label_marketPrice: 'Market price',
  tokenPage_con_label_convertedShares: 'Shares that this stands for',
  tokenPage_ondoConversion_modal_text:
    'This token stands for shares of a company. Dividends are reinvested, so that one token slowly comes to stand for more than one share.',
  tokenPage_ondoConversion_modal_footnote: '1 %{symbol} ≈ %{multiplier} %{ticker}',
  tokenPage_reservedBalance_des: '%{amount} %{symbol} stay in reserve',
  sk_1_con_button_learnMore: 'Learn more',
  tokenPage_reservedBalance_modal_title: 'Why some XRP stays in reserve',
  tokenPage_reservedBalance_modal_text:
    'The XRP Ledger keeps a small part of every account in reserve, and more for each token that it holds. It is yours, and can’t be sent while the account exists.',
} as const;
