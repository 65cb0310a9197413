/**
 * Wording for signing with a card what a wallet on another phone has prepared, with QR codes
 * carrying data both ways. The account is shared once; after that each payment is a scanned
 * request, a signature, and an answer the other wallet scans and sends. In qrLink_des_progress the
 * second percent sign is plain text, so num 40 reads “40% read”, and num must come without a sign.
 */
export const qrLink = {
  qrLink_des_main:
    '%{wallet} on another phone can show what’s on your card and ask it to sign. Your key never leaves the card.',
  qrLink_des_onlyUvo: 'This only works with the Uvo and Ro cards.',
  qrLink_title_sync: 'Share your account',
  qrLink_des_sync: 'Just once, so %{wallet} knows it.',
  qrLink_des_syncCode: 'In %{wallet}, connect a hardware wallet by QR code, then scan this.',
  qrLink_label_first: 'Your first address there will be',
  qrLink_error_noAccount: 'Add Ethereum or another EVM coin to your wallet first.',
  qrLink_title_scan: 'Scan a request',
  qrLink_des_scan: 'Whenever %{wallet} shows a code to sign.',
  qrLink_des_scanning: 'Point the camera at the code in %{wallet} until it has been read.',
  qrLink_des_progress: '%{num}% read. Keep it in view.',
  qrLink_error_unknown: 'This code isn’t a request for this card. Scan the code that asks for a signature.',
  qrLink_error_other: 'This request can’t be signed here: %{reason}',
  qrLink_title_signed: 'Signed',
  qrLink_des_signed: 'Scan this with %{wallet}. It’s sent from there, not from here.',
  qrLink_title_help: 'Two phones, one card',
  qrLink_des_help:
    'First, share your account with %{wallet}. When you send something there, it shows a code. Scan it here, sign it with your card, then let %{wallet} scan the answer.',
} as const;
