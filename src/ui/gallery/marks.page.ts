/** Must be set before the page's own scripts run. */
Object.assign(window, { marks: 'the application’s script' });
