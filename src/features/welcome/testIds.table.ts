/**
 * Test IDs of the welcome page's title and two buttons.
 */
export const WelcomeTestIds = {
  welcome_title: 'welcome-title',
  welcome_btn_i_have_card: 'welcome-button-i-have-card',
  welcome_btn_i_do_not_have_card: 'welcome-button-i-do-not-have-card',
} as const;
