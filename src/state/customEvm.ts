import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** An EVM network that the user added. */
export interface CustomEvm {
  chainId: number;
  name: string;
  symbol: string;
  rpcUrl: string;
  explorerUrl?: string;
}

interface CustomEvmState {
  /** The networks of older releases. Read once, then moved into the database. */
  customEvmMap: Record<string, CustomEvm>;
}

const initialState: CustomEvmState = { customEvmMap: {} };

const customEvmSlice = createSlice({
  name: 'customEvm',
  initialState,
  reducers: {
    /** These networks are official now; whoever kept their coin types gives them their new names. */
    customEvmHasMigrated(_state, _action: PayloadAction<string[]>) {},
    migrateToRealmDbCompleted: () => initialState,
  },
});

export const customEvmActions = customEvmSlice.actions;
export const customEvmReducer = customEvmSlice.reducer;
