import { createContext, useContext } from 'react';
import { WalletMode } from '@/utils/cardId';

/** Whether the current wallet is on a card or the software wallet. Provided by the application's root. */
export const WalletModeContext = createContext(WalletMode.Hardware);

export const useWalletMode = () => useContext(WalletModeContext);
