export { withTimeout } from '../withTimeout';
