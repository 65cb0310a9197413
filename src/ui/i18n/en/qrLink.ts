export const qrLink = {
  qrLink_des_main:
    '%{wallet} on another phone can show what is on your card, and ask it to sign. Your key never leaves the card.',
  qrLink_des_onlyUvo: 'This works with the Uvo card and the Ro card only.',
  qrLink_title_sync: 'Show your account',
  qrLink_des_sync: 'Once, so that %{wallet} knows it.',
  qrLink_des_syncCode: 'In %{wallet}, connect a hardware wallet by QR code and scan this.',
  qrLink_label_first: 'The first address there will be',
  qrLink_error_noAccount: 'Add Ethereum or another EVM coin to your wallet first.',
  qrLink_title_scan: 'Scan a request',
  qrLink_des_scan: 'Whenever %{wallet} shows a code to be signed.',
  qrLink_des_scanning: 'Hold the code that %{wallet} shows in front of the camera until it is read.',
  qrLink_des_progress: '%{num}% read. Keep it in sight.',
  qrLink_error_unknown: 'This is no request for this card. Scan the code that asks for a signature.',
  qrLink_error_other: 'This request can’t be signed here. The reason: %{reason}',
  qrLink_title_signed: 'Signed',
  qrLink_des_signed: 'Scan this with %{wallet}. It is sent from there, not from here.',
  qrLink_title_help: 'Two phones, one card',
  qrLink_des_help:
    'First show your account to %{wallet}. When you send something there, it shows a code: scan it here, sign it with your card, and let %{wallet} scan the answer.',
} as const;
