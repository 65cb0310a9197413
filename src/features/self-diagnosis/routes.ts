/*
 * Ties each diagnosis route to its page through a loader that imports the page only when it is
 * called; none of the routes takes parameters.
 */
import { screens } from '@/features/navigation/screens';

export interface DiagnosisRoutes {
  SELF_ANALYTIC: undefined;
  SELF_ANALYTIC_FEEDBACK: undefined;
  SELF_ANALYTIC_SEND_COMPLETED: undefined;
}

export const diagnosisScreens = screens<DiagnosisRoutes>({
  SELF_ANALYTIC: async () => (await import('./checks/AnalyticPage')).AnalyticPage,
  SELF_ANALYTIC_FEEDBACK: async () => (await import('./feedback/FeedbackPage')).FeedbackPage,
  SELF_ANALYTIC_SEND_COMPLETED: async () => (await import('./feedback/SendCompletedPage')).SendCompletedPage,
});
