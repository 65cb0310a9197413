import { useVoidableRef } from '@/utils/hooks/useVoidableRef';

export interface ModalController {
  showModal: () => void;
  dismissModal: () => void;
}

/** For a component that owns a sheet: it writes the functions in, and its holder calls them. */
export const useModalControllerRef = () => useVoidableRef<ModalController>();
