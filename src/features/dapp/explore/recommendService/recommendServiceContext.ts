/*
 * Shares one function through a context, so that a component can open the introduction of an
 * external service without holding its modal. The context starts as undefined, and the hook throws
 * there, so callers get a function.
 */
import { createContext, use } from 'react';
import { shareWithOverlays } from '@/ui/overlay/sharedContexts';
import type { ExplorerMenuItem } from '../explorerMenu';

export type ShowRecommendServiceDesModal = (
  menuItem: ExplorerMenuItem,
  checkSupportedCoin?: (item: ExplorerMenuItem) => boolean,
) => void;

export const RecommendServiceDesModalContext = shareWithOverlays(
  createContext<ShowRecommendServiceDesModal | undefined>(undefined),
);

/** Returns the function that introduces an external service and then opens it. */
export function useShowRecommendServiceDesModal(): ShowRecommendServiceDesModal {
  const show = use(RecommendServiceDesModalContext);
  if (!show) throw new Error('RecommendServiceDesModalContextType is not found');
  return show;
}
