export { Section } from './Section';
export { SectionDrawer } from './SectionDrawer';
