import * as StoreReview from 'expo-store-review';

/** The system's own prompt to rate the application. The system decides whether people see it. */
export const storeReview = {
  isAvailable: (): Promise<boolean> => StoreReview.isAvailableAsync(),
  request: (): Promise<void> => StoreReview.requestReview(),
};
