import { GroupsPage } from './GroupsPage';
import { TestOptionsContainer } from './TestOptionsContainer';

/** All developer tools. */
export const TestOptionsScreen = () => (
  <GroupsPage title="Developer tools">
    <TestOptionsContainer />
  </GroupsPage>
);
