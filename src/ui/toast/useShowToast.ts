import { createContext, useContext } from 'react';

export type ShowToast = (message: string) => void;

export const ToastContext = createContext<ShowToast>(() => {});

/** Gives a function that tells something in passing: `showToast(t('cmm_copy_address'))`. */
export const useShowToast = (): ShowToast => useContext(ToastContext);
