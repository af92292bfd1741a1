export * from '../storageCare';
