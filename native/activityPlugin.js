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

const survivesCropper = `// The cropper answers 204 for a picture that it can't read. The image picker takes this for a success without a
  // picture, and ends the app.
  override fun onActivityResult(requestCode: Int, resultCode: Int, data: android.content.Intent?) {
    val hasCropperFailed = resultCode == 204
    if (hasCropperFailed) org.brelvio.settings.CropperFailure.note()
    super.onActivityResult(requestCode, if (hasCropperFailed) RESULT_CANCELED else resultCode, data)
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

/**
 * MainActivity.kt with our root component in place of "main", with each link opened exactly once, and safe from
 * pictures that can't be read.
 */
module.exports = function withActivity(config) {
  return withMainActivity(config, (activity) => {
    let source = activity.modResults.contents;
    source = replace(source, /(getMainComponentName\(\): String = )"[^"]*"/, '$1"Brelvio"');
    source = insertBefore(source, /\/\/ Set the theme to AppTheme/, dropsOldIntent);
    source = insertBefore(source, /override fun onCreate\(/, keepsNewIntent);
    source = insertBefore(source, /override fun onCreate\(/, survivesCropper);
    activity.modResults.contents = source;
    return activity;
  });
};
