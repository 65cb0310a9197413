/*
 * Keeps the user's contacts in the store, with a schema that repairs them when they are restored.
 * Components read the list through hooks and change it through dispatching hooks, whose actions
 * find a contact by its id. When custom networks migrate to official ones, the slice listens to
 * that action and moves the affected contacts along.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { v4 } from 'uuid';
import * as v from 'valibot';
import { mapToOfficialEvmCoinType } from '@/coins/coinType';
import { listOf, maybe } from '@/utils/schema';
import { customEvmActions } from './customEvm';
import { dispatcherOf, fieldsOf, readerOf } from './hooks';

export interface ContactAddress {
  /**
   * Changes and deletions find the contact by this, so it has to be unique. A restored contact
   * without one gets a new UUID.
   */
  id: string;
  coinType: string;
  address: string;
  label: string;
  /** The memo or tag that payments to this address need. */
  memo?: string;
}

interface AddressBookState {
  contactAddresses: ContactAddress[];
}

const initialState: AddressBookState = { contactAddresses: [] };

const addressBookSlice = createSlice({
  name: 'address',
  initialState,
  reducers: {
    contactAddressAdded(state, { payload }: PayloadAction<ContactAddress>) {
      state.contactAddresses.push(payload);
    },
    contactAddressChanged(state, { payload }: PayloadAction<Partial<ContactAddress> & { id: string }>) {
      // An unknown id changes nothing. Only the keys in the payload are overwritten, but a key
      // that is present with the value undefined counts too, and so clears a memo.
      const contact = state.contactAddresses.find(({ id }) => id === payload.id);
      if (contact) Object.assign(contact, payload);
    },
    contactAddressDeleted(state, { payload }: PayloadAction<{ id: string }>) {
      state.contactAddresses = state.contactAddresses.filter(({ id }) => id !== payload.id);
    },
  },
  extraReducers: builder => {
    builder.addCase(customEvmActions.customEvmHasMigrated, (state, { payload }) => {
      for (const contact of state.contactAddresses) {
        // Contacts whose coin type isn't in the payload stay as they are.
        if (payload.includes(contact.coinType)) contact.coinType = mapToOfficialEvmCoinType(contact.coinType);
      }
    });
  },
});

/**
 * A field that isn't a string becomes empty, so that one bad field doesn't cost the whole contact.
 */
const text = v.fallback(v.string(), '');

/** Checked when the slice is restored. What is missing of a contact can be added by its owner. */
export const addressBookAnswers = {
  contactAddresses: listOf(
    'stored contacts',
    v.object({
      id: v.fallback(v.string(), () => v4()),
      coinType: text,
      address: text,
      label: text,
      memo: maybe(v.string()),
    }),
  ),
};

export const addressBookActions = addressBookSlice.actions;
export const addressBookReducer = addressBookSlice.reducer;

export const useContactAddresses = readerOf(fieldsOf('addressBook')('contactAddresses'));

/**
 * Undefined if there is no id, or if the contact has been deleted.
 */
export const useContactAddress = (id: string | undefined): ContactAddress | undefined =>
  useContactAddresses().find(contact => contact.id === id);

export const useDispatchContactAddressAdded = dispatcherOf(addressBookActions.contactAddressAdded);
export const useDispatchContactAddressChanged = dispatcherOf(addressBookActions.contactAddressChanged);
export const useDispatchContactAddressDeleted = dispatcherOf(addressBookActions.contactAddressDeleted);
