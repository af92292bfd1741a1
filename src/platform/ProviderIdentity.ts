/** Who the user is at Google or Facebook. */
export interface ProviderIdentity {
  /** Proves it to our server, and to nobody else's: never store or log it. */
  readonly credential: string;
  readonly name?: string;
  readonly email?: string;
  /** The address of the user's picture. */
  readonly image?: string;
}

export interface ProviderSignIn {
  /** Comes before all else, with the id under which the provider knows the app. */
  configure(appId: string): void;
  /** Whether this device can show the provider's dialog. */
  isAvailable(): Promise<boolean>;
  /** Shows the provider's dialog. Null when the user leaves it. */
  signIn(): Promise<ProviderIdentity | null>;
}
