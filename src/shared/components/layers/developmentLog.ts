/** Writes to the console of developers only: messages may tell what the user did. */
export const developmentLog: (label: string, ...details: readonly unknown[]) => void = __DEV__
  ? (label, ...details) => console.log(label, ...details)
  : () => {};
