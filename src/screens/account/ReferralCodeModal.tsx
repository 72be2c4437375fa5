import { useEffect, useEffectEvent, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { checkReferralCode, type ReferralCheck } from '@/actions/account/fieldQuestions';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Spinner } from '@/components/basics/Spinner';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { LabelledInput } from '@/components/form/LabelledInput';
import { Modal } from '@/components/window/Modal';
import { Text } from '@/components/basics/Text';
import type { Opening } from '@/components/window/useOpening';

type ReferralCodeModalProps = {
  ref?: Ref<Opening>;
  /** The code to begin with. */
  code?: string;
  /** Gets a code that the server knows. */
  onCodeConfirmed: (confirmed: { code: string }) => void;
};

/** Asks for a referral code and checks it while it is typed. */
export function ReferralCodeModal({ ref, code, onCodeConfirmed }: ReferralCodeModalProps) {
  return (
    <Modal ref={ref} title={labels.enterReferralCode}>
      {close => <CodeForm code={code} close={close} onCodeConfirmed={onCodeConfirmed} />}
    </Modal>
  );
}

type Check = ReferralCheck | { state: 'none' | 'running' };

/** In a component the React Compiler would take its name for that of a hook. */
const confirmation = labels.useCode;

/** The code is checked once the typing has paused for so long. */
const PAUSE = 1250;

function CodeForm({
  code: first = '',
  close,
  onCodeConfirmed,
}: Omit<ReferralCodeModalProps, 'ref'> & { close: () => void }) {
  const [code, setCode] = useState(first);
  const [check, setCheck] = useState<Check>({ state: first ? 'running' : 'none' });
  const latest = useRef({ code: first, timer: undefined as ReturnType<typeof setTimeout> | undefined });

  const ask = async (asked: string) => {
    const answer = await checkReferralCode(asked);
    if (asked === latest.current.code) setCheck(answer);
  };
  const verify = (asked: string) => {
    clearTimeout(latest.current.timer);
    setCheck({ state: 'running' });
    void ask(asked);
  };

  const change = (typed: string) => {
    clearTimeout(latest.current.timer);
    latest.current = { code: typed, timer: typed ? setTimeout(() => verify(typed), PAUSE) : undefined };
    setCode(typed);
    setCheck({ state: 'none' });
  };

  const begin = useEffectEvent(() => {
    if (first) void ask(first);
  });
  useEffect(() => {
    begin();
    return () => clearTimeout(latest.current.timer);
  }, []);

  const confirm = () => {
    onCodeConfirmed({ code });
    close();
  };

  const submit = () => {
    if (check.state === 'valid') confirm();
    else if (code && check.state !== 'running') verify(code);
  };

  return (
    <>
      <LabelledInput
        aria-label={labels.enterReferralCode}
        value={code}
        onChange={change}
        onSubmitEditing={submit}
        submitBehavior="submit"
        maxLength={16}
        autoFocus
        canClear
        canPaste={!code}
      />
      <View aria-live="polite" style={styles.status}>
        <Status check={check} />
      </View>
      {check.state === 'unknown' ? (
        <Button title={labels.retry} onPress={() => verify(code)} canRepeat />
      ) : (
        <Button title={confirmation} onPress={confirm} isDisabled={check.state !== 'valid'} canRepeat />
      )}
      <Button kind="plain" title={labels.cancel} onPress={close} canRepeat />
    </>
  );
}

function Status({ check }: { check: Check }) {
  switch (check.state) {
    case 'none':
      return null;
    case 'running':
      return (
        <>
          <Spinner size="small" color={COLOR.QUIET_TEXT} />
          <Text kind="note">{labels.verifying}...</Text>
        </>
      );
    case 'valid':
      return (
        <>
          <Icon name="check-circle" size={20} color={COLOR.SUCCESS_TEXT} />
          <Text kind="small" style={styles.valid}>
            {labels.validCode}
          </Text>
        </>
      );
    default:
      return (
        <>
          <Icon name="cancel" size={20} color={COLOR.ERROR_TEXT} />
          <Text kind="error" style={styles.text}>
            {check.text}
          </Text>
        </>
      );
  }
}

const styles = StyleSheet.create({
  status: { flexDirection: 'row', alignItems: 'center', minHeight: 24, gap: space.s },
  valid: { color: COLOR.SUCCESS_TEXT },
  text: { flex: 1 },
});
