const { withMainActivity } = require('expo/config-plugins');

const dropsOldIntent = `// Coming back from the recent apps, Android repeats the link or push message that once opened the app.
    val isFromHistory = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (isFromHistory || savedInstanceState != null) setIntent(android.content.Intent(this, MainActivity::class.java))
    `;

const keepsNewIntent = `// A link that comes before the screens listen would be lost. They ask for the activity's intent once they do.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

  `;

function replace(source, pattern, replacement) {
  if (!pattern.test(source)) throw new Error(`MainActivity no longer holds ${pattern}`);
  return source.replace(pattern, replacement);
}

/** An earlier build may have left the code there. */
function insertBefore(source, pattern, code) {
  return source.includes(code) ? source : replace(source, pattern, `${code}$&`);
}

/** MainActivity.kt with our root component in place of "main", and with each link opened exactly once. */
module.exports = function withActivity(config) {
  return withMainActivity(config, (activity) => {
    let source = activity.modResults.contents;
    source = replace(source, /(getMainComponentName\(\): String = )"[^"]*"/, '$1"Brelvio"');
    source = insertBefore(source, /\/\/ Set the theme to AppTheme/, dropsOldIntent);
    source = insertBefore(source, /override fun onCreate\(/, keepsNewIntent);
    activity.modResults.contents = source;
    return activity;
  });
};
