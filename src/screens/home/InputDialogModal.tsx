import { useState, type ComponentProps } from 'react';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { Modal } from '@/components/window/Modal';
import { Text } from '@/components/basics/Text';

type InputDialogModalProps = Pick<
  ComponentProps<typeof LabelledInput>,
  'keyboardType' | 'maxLength' | 'placeholder' | 'prefix'
> & {
  isVisible: boolean;
  title: string;
  message?: string;
  submitText?: string;
  cancelText?: string;
  /** Whether the text can be submitted. */
  isValid?: (text: string) => boolean;
  /** Only its buttons close it. */
  isLocked?: boolean;
  onSubmit: (text: string) => void;
  onClose: () => void;
};

/** Asks for one text. */
export function InputDialogModal({ isVisible, title, isLocked, onClose, ...form }: InputDialogModalProps) {
  return (
    <Modal isVisible={isVisible} title={title} isLocked={isLocked} onClose={onClose}>
      <InputDialogForm {...form} title={title} onClose={onClose} />
    </Modal>
  );
}

function InputDialogForm({
  title,
  message,
  submitText = labels.submit,
  cancelText = labels.cancel,
  isValid = Boolean,
  onSubmit,
  onClose,
  ...input
}: Omit<InputDialogModalProps, 'isVisible' | 'isLocked'>) {
  const [text, setText] = useState('');
  // The window covers the screen's loading sign.
  const isLoading = useAppSelector(state => state.common.loading);
  const submit = () => {
    if (isValid(text) && !isLoading) onSubmit(text);
  };
  return (
    <>
      {message ? <Text>{message}</Text> : null}
      <LabelledInput aria-label={title} autoFocus {...input} value={text} onChange={setText} onSubmitEditing={submit} />
      <Button
        title={isLoading ? labels.loading : submitText}
        onPress={submit}
        isDisabled={isLoading || !isValid(text)}
      />
      <Button kind="plain" title={cancelText} onPress={onClose} canRepeat />
    </>
  );
}
