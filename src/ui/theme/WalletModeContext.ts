import { createContext, useContext } from 'react';
import { WalletMode } from '@/utils/cardId';

/** Whether a card or the software wallet is the current wallet. The shell provides it. */
export const WalletModeContext = createContext(WalletMode.Hardware);

export const useWalletMode = () => useContext(WalletModeContext);
