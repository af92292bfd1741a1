export { facebook, google } from '../providerSignIn.web';
