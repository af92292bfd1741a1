import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

/** The generated Android project starts a component called "main"; ours has the app's name. */
export const withRootComponentName: ConfigPlugin<string> = (config, name) =>
  withMainActivity(config, (activity) => {
    const before = activity.modResults.contents;
    const after = before.replace(/(getMainComponentName\(\): String = )"[^"]*"/, `$1"${name}"`);
    if (after === before) throw new Error('MainActivity no longer names its root component as expected');
    return { ...activity, modResults: { ...activity.modResults, contents: after } };
  });
