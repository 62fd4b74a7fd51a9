/** Has each link and message that starts or reaches the Android activity heard once. */
const { withMainActivity } = require('expo/config-plugins');

/** What stands in the activity as Expo writes it, and what takes its place. */
const changes = [
  ['import android.os.Build\n', 'import android.content.Intent\n'],
  // Whoever only comes back to an app that has ended meanwhile gets the intent that first started it once more.
  [
    '    super.onCreate(null)\n',
    `    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent()
    super.onCreate(null)
`,
  ],
  // A new one follows at once, when Expo doesn't listen yet.
  [
    '  override fun getMainComponentName(): String = "main"\n',
    `  override fun getMainComponentName(): String = "main"

  override fun onNewIntent(intent: Intent) {
    if (reactDelegate != null) super.onNewIntent(intent)
    else window.decorView.postDelayed({ onNewIntent(intent) }, 20)
  }
`,
  ],
  // The back button would end an activity that a link has started. The scripts run on, and ask for a first link only once.
  [
    'if (Build.VERSION.SDK_INT <= Build.VERSION_CODES.R) {\n          if (!moveTaskToBack',
    'if (isTaskRoot) {\n          if (!moveTaskToBack',
  ],
];

module.exports = config =>
  withMainActivity(config, result => {
    for (const [expected, ours] of changes) {
      const { contents } = result.modResults;
      if (!contents.includes(expected)) throw new Error(`The main activity has changed. It no longer has: ${expected}`);
      result.modResults.contents = contents.replace(expected, ours);
    }
    return result;
  });
