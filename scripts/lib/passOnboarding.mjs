/** Takes a new user from the welcome to the home screen, with nothing ticked on the way. */
export async function passOnboarding(page) {
  for (const name of ['Add your first pain record', 'Continue to next question', "Let's get started!"]) {
    await page.getByRole('button', { name }).click();
  }
}
