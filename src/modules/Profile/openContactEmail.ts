import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { deviceFacts } from '@/platform/deviceFacts';
import { noticesMissingMailApp, openLink } from '@/platform/links';
import { Alert, showErrorDialog } from '@/shared/components';

interface Sender {
  readonly user_id?: number;
}

function getBody(user?: Sender | null): string {
  const lines = [
    `Device Make: ${deviceFacts.maker}`,
    `Device Model: ${deviceFacts.model}`,
    `Device Id: ${deviceFacts.modelId}`,
    `System Version: ${deviceFacts.systemVersion}`,
    `App version: ${deviceFacts.appVersion}`,
    `User: ${user?.user_id ?? 'Not logged in'}`,
  ];
  return `\n${lines.join('\n')}\n`;
}

/** Opens the user's mail app with a message to the support team that names the device. */
export async function openContactEmail(user?: Sender | null): Promise<void> {
  const subject = SharedStrings.formatString(
    SharedStrings.text('utilities_contactus_email_subject'),
    deviceFacts.platformName,
  );
  const address = SharedStrings.text('utilities_contactus_email_contact');
  const link = SharedStrings.formatString(
    SharedStrings.text('utilities_contactus_email'),
    address,
    encodeURIComponent(subject),
    encodeURIComponent(getBody(user)),
  );
  await openMail(link, address, SharedStrings.text('utilities_contactus_email_error'));
}

/** Opens a mail link. A browser doesn't tell whether a mail program took it, so there the address is shown too. */
export async function openMail(link: string, address: string, errorText: string): Promise<void> {
  if (!noticesMissingMailApp) {
    Alert.alert(
      null,
      SharedStrings.formatString(SharedStrings.text('utilities_contactus_email_address'), address),
    );
  }
  try {
    await openLink(link);
  } catch (error) {
    console.log('No app takes the mail', error);
    showErrorDialog(null, errorText);
  }
}
