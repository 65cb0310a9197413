import { createContext, use } from 'react';

type ExplainBankRamp = (open: () => void) => void;

/** Provided by the explore page, which explains each external service once before it opens. */
export const BankRampIntroContext = createContext<ExplainBankRamp>(open => open());

export const useExplainBankRamp = (): ExplainBankRamp => use(BankRampIntroContext);
