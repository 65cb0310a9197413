/*
 * Joins the relay's route and the payment routes in one list.
 */
import { paymentRoutes } from './payments';
import { relayRoute } from './relay';

export const walletConnectRoutes = [relayRoute, ...paymentRoutes];
