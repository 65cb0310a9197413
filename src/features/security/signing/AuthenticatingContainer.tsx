import { CardTypeMapper } from '@/utils/cardId';
import { BiometricAuthContainer } from './BiometricAuthContainer';
import { ValidatePasswordForTxContainer } from './ValidatePasswordForTxContainer';

interface Props {
  /** Whose wallet signs. The phone's own asks for its password. */
  cardId: string;
  /** True only while the signing waits for the authentication. */
  isModalVisible: boolean;
  onUserAuthenticated: () => void;
  onUserCanceled: () => void;
}

/** Checks between confirmation and signature that it was the owner who confirmed. */
export function AuthenticatingContainer({
  cardId,
  isModalVisible,
  onUserAuthenticated,
  onUserCanceled,
}: Props) {
  return CardTypeMapper.isHotWallet(cardId) ? (
    <ValidatePasswordForTxContainer
      isModalVisible={isModalVisible}
      onPasswordValidated={onUserAuthenticated}
      onValidationCanceled={onUserCanceled}
    />
  ) : (
    <BiometricAuthContainer
      isModalVisible={isModalVisible}
      onUserAuthenticated={onUserAuthenticated}
      onUserCanceled={onUserCanceled}
    />
  );
}
