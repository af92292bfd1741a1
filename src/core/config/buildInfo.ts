export { buildInfo } from './build.generated';
