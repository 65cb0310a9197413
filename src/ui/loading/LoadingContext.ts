import { createContext } from 'react';

/** The state of the application-wide loading overlay, which is visible while there are any keys. */
export interface LoadingState {
  loading: boolean;
  /** `title` replaces the overlay's title. With `onCancel`, the user can leave if it takes long. */
  addKey: (key: string, title?: string, onCancel?: () => void) => void;
  deleteKey: (key: string) => void;
}

/** Provided by the application's root. */
export const LoadingContext = createContext<LoadingState>({
  loading: false,
  addKey: () => {},
  deleteKey: () => {},
});
