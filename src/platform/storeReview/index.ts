import * as StoreReview from 'expo-store-review';

/** The system's prompt to rate the app. The system decides whether it is shown. */
export const storeReview = {
  isAvailable: (): Promise<boolean> => StoreReview.isAvailableAsync(),
  request: (): Promise<void> => StoreReview.requestReview(),
};
