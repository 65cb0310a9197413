import { lowerCased } from '@/utils/names';

/** How a recipient came into a form, as tracking tells it. */
export const ToAddressSource = lowerCased(['USER_EDIT', 'PASTE', 'QR_CODE', 'ADDRESS_BOOK']);
export type ToAddressSource = (typeof ToAddressSource)[keyof typeof ToAddressSource];
