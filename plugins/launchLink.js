const { CodeGenerator, withMainActivity } = require('expo/config-plugins');

const additions = [
  {
    tag: 'launch link, once',
    anchor: /super\.onCreate\(/,
    code: `    // Android hands over the link that once launched the app again whenever it brings the app back.
    val isBack = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isBack) intent.data = null`,
  },
  {
    tag: 'launch link, latest',
    anchor: /override fun onCreate\(/,
    code: `  // A link may bring back an app that the system had ended. React Native then asks for it as the launch link.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
  },
];

/** Lets Android open the link that launched the app once, and the latest one instead of an old one. */
module.exports = config =>
  withMainActivity(config, activity => {
    for (const { tag, anchor, code } of additions)
      activity.modResults.contents = CodeGenerator.mergeContents({
        src: activity.modResults.contents,
        newSrc: code,
        tag,
        anchor,
        offset: 0,
        comment: '//',
      }).contents;
    return activity;
  });
