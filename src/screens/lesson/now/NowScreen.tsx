import { useState, type ReactNode } from 'react';
import type { UnknownAction } from '@reduxjs/toolkit';
import { orNull } from '@/actions/request';
import { Await } from '@/components/screen/Await';
import { useOwnRecord } from '@/components/screen/useOwnRecord';
import { useRenewal } from '@/components/screen/useRenewal';
import { AwaitWallet } from '@/components/wallet/AwaitWallet';
import { labels } from '@/i18n/labels';

type NowScreenProps<Begun, Terms> = {
  /** What the teacher has begun; unknown until `load` has looked for it. */
  begun: Begun | null | undefined;
  load: () => Promise<unknown>;
  /** Puts back what the store holds for the page. */
  reset: () => UnknownAction;
  getTerms: () => Promise<Terms>;
  /** Shows what has begun. `renew` looks what has become of it. */
  renderBegun: (begun: Begun, renew: () => Promise<unknown>) => ReactNode;
  /** Asks for what is to begin. */
  renderForm: (terms: Terms) => ReactNode;
};

/** A lesson or a meet that begins at once: the one that is open, or else a form for it. */
export function NowScreen<Begun, Terms>({
  begun,
  load,
  reset,
  getTerms,
  renderBegun,
  renderForm,
}: NowScreenProps<Begun, Terms>) {
  const [terms, setTerms] = useState<Terms>();
  useOwnRecord(reset);
  useRenewal(() => begun !== undefined && load().catch(orNull));
  return (
    <AwaitWallet title={labels.create}>
      <Await
        title={labels.create}
        isThere={begun !== undefined && terms !== undefined}
        load={() => Promise.all([load(), getTerms().then(setTerms)])}
      >
        {begun ? renderBegun(begun, load) : terms ? renderForm(terms) : null}
      </Await>
    </AwaitWallet>
  );
}
