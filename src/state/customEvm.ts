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
  /** Networks stored by older releases. They are moved into the database at the next start. */
  customEvmMap: Record<string, CustomEvm>;
}

const initialState: CustomEvmState = { customEvmMap: {} };

const customEvmSlice = createSlice({
  name: 'customEvm',
  initialState,
  reducers: {
    /** These custom networks have become official. Slices with their coin types replace them. */
    customEvmHasMigrated(_state, _action: PayloadAction<string[]>) {},
    migrateToRealmDbCompleted: () => initialState,
  },
});

export const customEvmActions = customEvmSlice.actions;
export const customEvmReducer = customEvmSlice.reducer;
