import { createContext, useContext } from 'react';

export type ShowToast = (message: string) => void;

export const ToastContext = createContext<ShowToast>(() => {});

/** Returns a function that shows a toast: `showToast(t('cmm_copy_address'))`. */
export const useShowToast = (): ShowToast => useContext(ToastContext);
