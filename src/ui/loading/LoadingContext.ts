import { createContext } from 'react';

/** The application-wide loading overlay: it shows while anybody holds a key. */
export interface LoadingState {
  loading: boolean;
  /** A given title becomes the overlay's. */
  addKey: (key: string, title?: string) => void;
  deleteKey: (key: string) => void;
}

/** The shell provides it. */
export const LoadingContext = createContext<LoadingState>({
  loading: false,
  addKey: () => {},
  deleteKey: () => {},
});
