import { createContext, use } from 'react';

type ExplainBankRamp = (open: () => void) => void;

/** Given by the explore page, which explains each service of others once before it opens. */
export const BankRampIntroContext = createContext<ExplainBankRamp>(open => open());

export const useExplainBankRamp = (): ExplainBankRamp => use(BankRampIntroContext);
