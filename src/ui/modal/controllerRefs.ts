import { useVoidableRef } from '@/utils/hooks/useVoidableRef';

export interface ModalController {
  showModal: () => void;
  dismissModal: () => void;
}

/** For a component with a sheet: it sets the functions, and its parent calls them. */
export const useModalControllerRef = () => useVoidableRef<ModalController>();
