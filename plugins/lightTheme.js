const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

/** Keeps Android from colouring inputs and dialogs for the dark mode, which the app's own colours don't follow, and gives its dialogs the app's red. */
module.exports = (config, accent) =>
  withAndroidStyles(config, styles => {
    const parent = AndroidConfig.Styles.getAppThemeGroup();
    const theme = styles.modResults.resources.style.find(({ $ }) => $.name === parent.name);
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    styles.modResults = AndroidConfig.Styles.assignStylesValue(styles.modResults, {
      add: true,
      parent,
      name: 'colorAccent',
      value: accent,
    });
    return styles;
  });
