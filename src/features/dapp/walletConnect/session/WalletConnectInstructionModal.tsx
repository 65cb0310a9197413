/*
 * Explains which chains WalletConnect supports, in a modal that descendants of the provider can
 * open. The provider owns the visibility and shares only showModal through the context, while the
 * modal closes itself through setVisible.
 */
import { createContext, type PropsWithChildren, use, useMemo, useState } from 'react';
import { WalletConnectSupportedCoinTypes } from '@/coins/featureCoins';
import { useCanHold } from '@/services/wallets/canHold';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { IntroduceSupportedChainModal } from '@/ui/supportedChains/IntroduceSupportedChainModal';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { WalletMode } from '@/utils/cardId';
import { useIsMCard } from '../connect/useWalletConnectSupportedChains';

/**
 * The default lets a component that calls showModal render without the provider.
 */
const InstructionContext = createContext({ showModal: () => {} });

export const useWalletConnectInstructionModalState = () => use(InstructionContext);

export function WalletConnectInstructionModalProvider({ children }: PropsWithChildren) {
  const [isVisible, setIsVisible] = useState(false);
  // The memoized value stays the same when the modal opens or closes, so consumers of the context
  // don't render again for it.
  const state = useMemo(() => ({ showModal: () => setIsVisible(true) }), []);
  return (
    <InstructionContext value={state}>
      {children}
      <WalletConnectInstructionModal visible={isVisible} setVisible={setIsVisible} />
    </InstructionContext>
  );
}

interface Props {
  visible: boolean;
  setVisible: (visible: boolean) => void;
}

export function WalletConnectInstructionModal({ visible, setVisible }: Props) {
  const { t } = useTranslation();
  const isMCard = useIsMCard();
  const isSoftware = useWalletMode() === WalletMode.Software;
  // M cards get the M list and no developing chains, software wallets the Uvo list and no
  // developing chains, and other wallets both Uvo lists.
  const { M, Uvo, UvoDeveloping } = WalletConnectSupportedCoinTypes;
  return (
    <IntroduceSupportedChainModal
      visible={visible}
      setVisible={setVisible}
      title={t('walletConnectQuestion_title')}
      description={t('walletConnectQuestion_des')}
      supportedChains={(isMCard ? M : Uvo).filter(useCanHold())}
      developingChains={isMCard || isSoftware ? [] : UvoDeveloping}
    />
  );
}
