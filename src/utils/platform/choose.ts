import { alert } from './alert';

const outcomes = { succeeded: 'Succeeded', cancelled: 'Cancelled', failed: 'Failed' };

/**
 * Takes the place of a service that only a phone has: the person picks how it ends. Only files of the browser
 * build may import this. Its texts are for those who try the app out and stay English.
 */
export const choose = <Outcome extends string = keyof typeof outcomes>(
  service: string,
  ways: Record<Outcome, string> = outcomes as Record<Outcome, string>,
) =>
  new Promise<Outcome>(resolve =>
    alert(
      service,
      `${service} is only on phones. This dialog stands in for it: choose how it ends.`,
      (Object.entries(ways) as [Outcome, string][]).map(([way, text]) => ({ text, onPress: () => resolve(way) })),
    ),
  );
