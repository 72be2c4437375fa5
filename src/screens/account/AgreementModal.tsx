import type { Ref } from 'react';
import { getEndpointUrlWithLang } from '@/api/client';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { openURL } from '@/utils/platform/links';
import { Button } from '@/components/basics/Button';
import { Modal } from '@/components/window/Modal';
import { Text } from '@/components/basics/Text';
import type { Opening } from '@/components/window/useOpening';
import { gap } from '@/utils/punctuation';

type AgreementModalProps = { ref: Ref<Opening>; onAccept: () => void; onCancel?: () => void };

/** Asks whoever signs up to accept the platform's terms and privacy policy. */
export function AgreementModal({ ref, onAccept, onCancel }: AgreementModalProps) {
  const link = (text: string) => (
    <Text kind="link" role="link" onPress={() => openURL(getEndpointUrlWithLang('policies'))}>
      {text}
    </Text>
  );
  return (
    <Modal ref={ref} title={labels.privacyPolicy}>
      {close => (
        <>
          <Text>
            {messages.agreeDescription1 + gap()}
            {link(messages.agreeDescription2)}
            {gap() + messages.and + gap()}
            {link(messages.agreeDescription3)}
            {messages.agreeDescription4}
          </Text>
          <Button
            title={labels.agree}
            onPress={() => {
              close();
              onAccept();
            }}
          />
          <Button
            kind="plain"
            title={labels.cancel}
            onPress={() => {
              close();
              onCancel?.();
            }}
          />
        </>
      )}
    </Modal>
  );
}
