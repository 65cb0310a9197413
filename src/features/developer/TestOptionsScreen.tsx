import { GroupsPage } from './GroupsPage';
import { TestOptionsContainer } from './TestOptionsContainer';

/** Everything that developers can look into, try out or turn on. */
export const TestOptionsScreen = () => (
  <GroupsPage title="Developer tools">
    <TestOptionsContainer />
  </GroupsPage>
);
