import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { WalletMode } from '@/utils/cardId';
import { BiometricAuthContainer } from './BiometricAuthContainer';
import { ValidatePasswordForTxContainer } from './ValidatePasswordForTxContainer';

interface Props {
  /** True only while the signing waits for the authentication. */
  isModalVisible: boolean;
  onUserAuthenticated: () => void;
  onUserCanceled: () => void;
}

/** Checks between confirmation and signature that it was the owner who confirmed. */
export function AuthenticatingContainer({ isModalVisible, onUserAuthenticated, onUserCanceled }: Props) {
  return useWalletMode() === WalletMode.Software ? (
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
