const { withAndroidStyles } = require('expo/config-plugins');

/** Keeps Android from colouring inputs and dialogs for the dark mode, which the app's own colours don't follow. */
module.exports = config => withAndroidStyles(config, styles => {
  const theme = styles.modResults.resources.style.find(({ $ }) => $.name === 'AppTheme');
  theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
  return styles;
});
