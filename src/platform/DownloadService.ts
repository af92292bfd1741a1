import type { Rationale } from 'react-native';
import type { PermissionAnswer } from './NotificationService';

export interface PdfDownload {
  readonly link: string;
  /** A plain file name, without a folder. */
  readonly name: string;
  /** For the system's notification. */
  readonly description: string;
  /** For the share sheet. */
  readonly shareTitle: string;
  readonly shareSubject: string;
}

export interface DownloadService {
  /** Asks the user where the system wants that: up to Android 9. After a refusal the rationale is shown first. */
  requestStoragePermission(rationale: Rationale): Promise<PermissionAnswer>;
  /**
   * Saves a PDF in the Downloads folder and hands it to a viewer, or else to the share sheet. An older file of
   * that name goes only once the new one is complete. Rejects on any failure, an HTTP error included.
   */
  saveAndOpen(download: PdfDownload): Promise<void>;
}
