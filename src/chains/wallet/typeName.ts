/*
 * Turns the kind of card display that a request has into the label for it. Three labels are fixed
 * strings and one is translated; a kind without a label throws.
 */
import { i18n } from '@/ui/i18n/i18n';
import { CardDisplayType } from './kinds';

/** Names of dApp requests in the confirmation. */
export const TypeName = {
  // A getter, so that the translation is looked up on each read and not once on import.
  get SMART(): string {
    return i18n.t('mk_smart_contract');
  },
  MESSAGE: 'MESSAGE',
  TYPEDDATA: 'EIP712',
  SIGN_IN: 'SIGN IN',
};

export function getTypeName(cardDisplayType: CardDisplayType): string {
  switch (cardDisplayType) {
    case CardDisplayType.SignIn:
      return TypeName.SIGN_IN;
    case CardDisplayType.Message:
      return TypeName.MESSAGE;
    case CardDisplayType.TypedData:
      return TypeName.TYPEDDATA;
    case CardDisplayType.Smart:
      return TypeName.SMART;
    default:
      throw new Error(`In getTypeName(), WalletConnect not supported cardDisplayType: ${cardDisplayType}`);
  }
}
