/*
 * Provides the Spanish texts for using a card together with a wallet on another phone by
 * exchanging QR codes. The account is shown once; after that, each request is scanned here, signed
 * with the card and scanned back by the other wallet.
 */
import type { qrLink as english } from '../en/qrLink';

/**
 * In qrLink_des_progress the second percent sign is literal text after the placeholder, so num =
 * 40 reads “40% leído”. The signed message says that sending happens on the other phone, because a
 * signature alone has not moved anything yet.
 */
export const qrLink: Record<keyof typeof english, string> = {
  qrLink_des_main:
    '%{wallet}, en otro teléfono, puede mostrar lo que hay en tu tarjeta y pedirle que firme. Tu clave nunca sale de la tarjeta.',
  qrLink_des_onlyUvo: 'Esto solo funciona con la tarjeta Uvo y la tarjeta Ro.',
  qrLink_title_sync: 'Mostrar tu cuenta',
  qrLink_des_sync: 'Una sola vez, para que %{wallet} la conozca.',
  qrLink_des_syncCode: 'En %{wallet}, conecta una billetera de hardware por código QR y escanea este.',
  qrLink_label_first: 'La primera dirección allí será',
  qrLink_error_noAccount: 'Añade antes Ethereum u otra moneda EVM a tu billetera.',
  qrLink_title_scan: 'Escanear una solicitud',
  qrLink_des_scan: 'Cada vez que %{wallet} muestre un código para firmar.',
  qrLink_des_scanning: 'Mantén delante de la cámara el código que muestra %{wallet} hasta que se lea.',
  qrLink_des_progress: '%{num}% leído. No lo apartes.',
  qrLink_error_unknown: 'Esta no es una solicitud para esta tarjeta. Escanea el código que pide una firma.',
  qrLink_error_other: 'Esta solicitud no se puede firmar aquí. El motivo: %{reason}',
  qrLink_title_signed: 'Firmado',
  qrLink_des_signed: 'Escanéalo con %{wallet}. Se envía desde allí, no desde aquí.',
  qrLink_title_help: 'Dos teléfonos, una tarjeta',
  qrLink_des_help:
    'Primero muestra tu cuenta a %{wallet}. Cuando envíes algo allí, aparecerá un código: escanéalo aquí, fírmalo con tu tarjeta y deja que %{wallet} escanee la respuesta.',
};
