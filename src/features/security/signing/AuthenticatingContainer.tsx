import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { WalletMode } from '@/utils/cardId';
import { BiometricAuthContainer } from './BiometricAuthContainer';
import { ValidatePasswordForTxContainer } from './ValidatePasswordForTxContainer';

interface Props {
  /** True exactly while the signing waits for its owner. */
  isModalVisible: boolean;
  onUserAuthenticated: () => void;
  onUserCanceled: () => void;
}

/** Between the confirmation of what is signed and the signature: is it the owner who confirmed? */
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
