import { choose } from './choose';

export async function openSettingsPage() {
  await choose('Settings', { closed: 'Close' });
}
