export { loadPasswordLists } from '../passwordLists';
