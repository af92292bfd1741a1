export * from '../webStorage.web';
