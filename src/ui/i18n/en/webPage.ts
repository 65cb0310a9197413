export const webPage = {
  webPage_btn_back: 'Previous page',
  webPage_btn_forward: 'Next page',
  webPage_btn_refresh: 'Reload',
  webPage_btn_share: 'Share link',
  webPage_toast_linkCopied: 'Link copied',
  webPage_title_notAPage: 'This is not a web page',
  webPage_des_notAPage: 'Only addresses that begin with https:// or http:// open here.',
  webPage_title_elsewhere: 'This page needs a tab of its own',
  webPage_des_elsewhere: 'A phone shows it right here. Your browser keeps it apart from the wallet.',
  webPage_btn_elsewhere: 'Open in a new tab',
} as const;
