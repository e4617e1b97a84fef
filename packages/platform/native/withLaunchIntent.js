const { withMainActivity } = require('expo/config-plugins');

const create = 'override fun onCreate(savedInstanceState: Bundle?) {\n';

const forgetOld = `    // Android brings an intent once more that was followed when it was new.
    val isFromHistory = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) setIntent(Intent(this, javaClass))
`;

const keepNew = `override fun onNewIntent(intent: Intent) {
    // The app asks for it when it had not started yet and could not be told.
    setIntent(intent)
    super.onNewIntent(intent)
  }

  `;

/** The app is asked to open each link and each push message once, also one that comes after Android has ended it. */
module.exports = (config) =>
  withMainActivity(config, (settings) => {
    const { modResults } = settings;
    if (modResults.contents.includes(keepNew)) return settings;
    if (!modResults.contents.includes(create)) throw new Error('MainActivity is not made as it was');
    modResults.contents = modResults.contents
      .replace('import android.os.Build\n', 'import android.content.Intent\nimport android.os.Build\n')
      .replace(create, `${keepNew}${create}${forgetOld}`);
    return settings;
  });
