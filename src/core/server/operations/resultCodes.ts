/** The `result_code` of a refusal, as far as the app or the local server gives it a meaning. */
export const ResultCode = {
  /** The failure carried no code, or the call was never made. */
  none: -1,
  wrongCredentials: 132,
  emailInUse: 136,
  /** The provider's identity, or its address, belongs to another account. */
  providerInUse: 139,
  /** The token is missing, unknown or revoked. */
  loggedOut: 143,
  tokenExpired: 145,
  notActivated: 152,
  appOutdated: 156,
  /** The server wants a log-in with the device's id as the system gives it. */
  deviceIdNeeded: 176,
  secondReflectionOfDay: 180,
  noPassword: 186,
  noAccountForProvider: 188,
  /** Google's code for the server is too old. */
  providerCodeExpired: 189,
  unknownRecord: 204,
  unknownMedication: 212,
  conditionRefused: 215,
  unknownCondition: 216,
  /** With this code and the next, the medication can't be stored and is given up. */
  medicationGone: 223,
  medicationInvalid: 224,
  reflectionBeforeNoon: 227,
  noPasswordAndNotActivated: 1004,
  unknownReport: 1021,
} as const;
