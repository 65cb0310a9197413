/**
 * Stages of a press on the form's button; failure returns to IDLE.
 */
export enum LoadingType {
  IDLE = 'IDLE',
  LOADING = 'LOADING',
  COMPLETED = 'COMPLETED',
}
