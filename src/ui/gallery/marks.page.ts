/** What the page finds when its own scripts run. */
Object.assign(window, { marks: 'the application’s script' });
