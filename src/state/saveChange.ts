import { commonActions } from './common';
import { getStore } from './store';

/**
 * For what a press changes in the database. A full phone refuses it, and an error that nobody takes would end the application.
 * Returns whether the change was saved.
 */
export function saveChange(write: () => void): boolean {
  try {
    write();
    return true;
  } catch (error) {
    console.error('saveChange >>> ', error);
    getStore().dispatch(commonActions.showModal({ logo: '', title: '', subtitle: 'change_notSaved' }));
    return false;
  }
}
