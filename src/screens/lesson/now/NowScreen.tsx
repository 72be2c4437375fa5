import { useState, type ReactNode } from 'react';
import { loader, orNull } from '@/actions/request';
import { Await } from '@/components/screen/Await';
import { useRenewal } from '@/components/screen/useRenewal';
import { AwaitWallet } from '@/components/wallet/AwaitWallet';
import { labels } from '@/i18n/labels';
import { useAppDispatch } from '@/store';

type NowScreenProps<Begun, Terms> = {
  getBegun: () => Promise<Begun | null>;
  getTerms: () => Promise<Terms>;
  /** Shows what the teacher has begun. `renew` looks what has become of it. */
  renderBegun: (begun: Begun, renew: () => Promise<unknown>) => ReactNode;
  /** Asks for what is to begin, which `show` gets. */
  renderForm: (terms: Terms, show: (begun: Begun) => void) => ReactNode;
};

/** A lesson or a meet that begins at once: the one that is open, or else a form for it. */
export function NowScreen<Begun, Terms>({ getBegun, getTerms, renderBegun, renderForm }: NowScreenProps<Begun, Terms>) {
  const dispatch = useAppDispatch();
  const [begun, setBegun] = useState<Begun | null>();
  const [terms, setTerms] = useState<Terms>();
  const [bring] = useState(() => loader());
  const look = (find: () => Promise<Begun | null>) => dispatch(bring.orFail(find, found => setBegun(found)));
  const renew = () => look(getBegun);
  const show = (fresh: Begun) => void look(async () => fresh);
  useRenewal(() => begun !== undefined && renew().catch(orNull));
  return (
    <AwaitWallet title={labels.startLesson}>
      <Await
        title={labels.startLesson}
        isThere={begun !== undefined && terms !== undefined}
        load={() => Promise.all([renew(), getTerms().then(setTerms)])}
      >
        {begun ? renderBegun(begun, renew) : terms ? renderForm(terms, show) : null}
      </Await>
    </AwaitWallet>
  );
}
