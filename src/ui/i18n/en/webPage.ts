/**
 * Holds the English words for showing a web page: navigation buttons, toasts and two explanations,
 * for an address that can't open here and for a page that needs its own tab. `as const` makes the
 * entries readonly literals.
 */
export const webPage = {
  webPage_btn_back: 'Previous page',
  webPage_btn_forward: 'Next page',
  webPage_btn_refresh: 'Reload',
  webPage_btn_share: 'Share link',
  webPage_toast_linkCopied: 'Link copied',
  webPage_toast_download: 'Downloading',
  webPage_toast_noDownload: 'This phone can’t save files from pages.',
  webPage_title_notAPage: 'This isn’t a web page',
  webPage_des_notAPage: 'Only addresses that start with https:// open here.',
  webPage_title_elsewhere: 'This page needs its own tab',
  webPage_des_elsewhere: 'On a phone it opens right here. Your browser keeps it separate from the wallet.',
  webPage_btn_elsewhere: 'Open in a new tab',
} as const;
