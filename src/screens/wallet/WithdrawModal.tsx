import { useState, type ReactNode, type Ref } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { Modal } from '@/components/window/Modal';
import { Text } from '@/components/basics/Text';
import type { Opening } from '@/components/window/useOpening';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';

type WithdrawModalProps = {
  ref: Ref<Opening>;
  /** Of the fee. */
  percentage: string;
  onSubmit: (password: string) => void;
  /** What the person agrees to. */
  children: ReactNode;
};

/** Asks for the account's password before money leaves the wallet. */
export function WithdrawModal({ ref, percentage, onSubmit, children }: WithdrawModalProps) {
  return (
    <Modal ref={ref} title={labels.withdraw} canScroll={false} style={styles.window}>
      {close => (
        <>
          <ScrollView alwaysBounceVertical={false} style={styles.prices} contentContainerStyle={styles.rows}>
            {children}
            <Text kind="note">{fillIn(messages.serviceFee, percentage)}</Text>
          </ScrollView>
          <PasswordForm onSubmit={onSubmit} />
          <Button kind="plain" title={labels.cancel} onPress={close} canRepeat />
        </>
      )}
    </Modal>
  );
}

/** What is typed is gone once the window has closed. */
function PasswordForm({ onSubmit }: { onSubmit: (password: string) => void }) {
  const [password, setPassword] = useState('');
  const submit = () => {
    if (!password) return;
    // The window takes a moment to close; a second press finds nothing to send.
    setPassword('');
    onSubmit(password.trimEnd());
  };
  return (
    <>
      <LabelledInput
        placeholder={labels.enterLoginPassword}
        isSecret
        autoFocus
        maxLength={128}
        value={password}
        // Blanks around it come from pasting. Within it they count.
        onChange={text => setPassword(text.trimStart())}
        onSubmitEditing={submit}
      />
      <Button title={labels.confirm} isDisabled={!password} onPress={submit} />
    </>
  );
}

const styles = StyleSheet.create({
  window: { paddingHorizontal: space.l },
  // Gives way to the keyboard, so that the password stays in sight.
  prices: { flexGrow: 0, flexShrink: 1 },
  rows: { gap: space.m },
});
