/**
 * Node's own `require`. The PDF libraries are slow to load, so they wait for the first report; and they mix
 * kinds of modules in a way that the `require` of the tests can't follow.
 */
export const nodeRequire = process.getBuiltinModule('node:module').createRequire(__filename);
