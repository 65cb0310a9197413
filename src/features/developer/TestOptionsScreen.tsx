/*
 * Puts the developer tools into the common page frame, which provides header and scrolling.
 */
import { GroupsPage } from './GroupsPage';
import { TestOptionsContainer } from './TestOptionsContainer';

export const TestOptionsScreen = () => (
  <GroupsPage title="Developer tools">
    <TestOptionsContainer />
  </GroupsPage>
);
