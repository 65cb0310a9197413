/*
 * Declares the earn screens with their parameters, and the earn tab of the home. Navigator and tab
 * are loaded by dynamic import, so their code isn't needed until one of them is opened.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import { screens } from '@/features/navigation/screens';
import type { DopplerStackRoutes } from '@/features/partnerStaking/doppler/routes';
import type { PartnerStakingStackRoutes } from '@/features/partnerStaking/routes';
import type { StakingStackRoutes } from '@/features/staking/routes';
import type { AddedTab } from '@/features/wallet/tabs/walletTab';
import { WalletTab } from '@/ui/tabs/useTabItems';

/** Screens of the earn navigator: the offers, the validators and the partners. */
export interface EarnStackRoutes extends StakingStackRoutes, PartnerStakingStackRoutes, DopplerStackRoutes {
  EARNING_MAIN: undefined;
  EARN_BALANCE: undefined;
  /** Lists the products of one symbol. */
  EARN_PRODUCT_LIST: { symbol: string };
}

/**
 * A nested navigator: callers name the inner screen too, as in `navigate('STAKING', { screen:
 * 'EARN_BALANCE' })`.
 */
export interface EarnRoutes {
  STAKING: NavigatorScreenParams<EarnStackRoutes>;
}

export const earnScreens = screens<EarnRoutes>({
  STAKING: async () => (await import('./EarnStackNavigator')).EarnStackNavigator,
});

export const earnTab: AddedTab = {
  key: WalletTab.Earn,
  nameKey: 'mk_btn_title_earn',
  // Resolves to the hook itself, which must then be called while rendering.
  load: async () => (await import('./earnTab')).useEarnTab,
};
