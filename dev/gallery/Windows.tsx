import { useRef, useState } from 'react';
import { AlertModal } from '@/components/window/AlertModal';
import { Button } from '@/components/basics/Button';
import { InputDialogModal } from '@/screens/home/InputDialogModal';
import { LabelledInput } from '@/components/form/LabelledInput';
import { LoadingModal } from '@/components/screen/LoadingModal';
import { Modal } from '@/components/window/Modal';
import { OptionSheet } from '@/components/window/OptionSheet';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import type { Opening } from '@/components/window/useOpening';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch } from '@/store';
import { common } from '@/reducers/common';

const modes = ['alert', 'success', 'error'] as const;

export function Windows() {
  const dispatch = useAppDispatch();
  const card = useRef<Opening>(null);
  const sheet = useRef<Opening>(null);
  const page = useRef<Opening>(null);
  const options = useRef<Opening>(null);
  const [mode, setMode] = useState<(typeof modes)[number]>();
  const [isAsking, setAsking] = useState(false);
  const [isWaiting, setWaiting] = useState(false);
  const wait = () => {
    dispatch(common.actions.appStartsLoading());
    setTimeout(() => dispatch(common.actions.appDoneLoading()), 2000);
  };
  return (
    <>
      <Screen title={labels.settings}>
        <Button kind="outline" title="card" onPress={() => card.current?.open()} canRepeat />
        <Button kind="outline" title="sheet" onPress={() => sheet.current?.open()} canRepeat />
        <Button kind="outline" title="page" onPress={() => page.current?.open()} canRepeat />
        <Button kind="outline" title="options" onPress={() => options.current?.open()} canRepeat />
        <Button kind="outline" title="input" onPress={() => setAsking(true)} canRepeat />
        <Button kind="outline" title="loading" onPress={wait} canRepeat />
        <Button kind="outline" title="long wait" onPress={() => setWaiting(true)} canRepeat />
        {modes.map(each => (
          <Button key={each} kind="outline" title={each} onPress={() => setMode(each)} canRepeat />
        ))}
      </Screen>
      <Modal ref={card} title={labels.withdraw}>
        <Text>{messages.unsavedChangesWillBeLost}</Text>
        <LabelledInput label={labels.password} isSecret />
        <Button title={labels.confirm} onPress={() => card.current?.close()} />
      </Modal>
      <Modal ref={sheet} kind="sheet" title={labels.withdraw}>
        <Text>{messages.unsavedChangesWillBeLost}</Text>
      </Modal>
      <Modal ref={page} kind="page">
        <Screen title={labels.myStudents} onLeave={() => page.current?.close()}>
          <Text>{messages.unsavedChangesWillBeLost}</Text>
        </Screen>
      </Modal>
      <OptionSheet
        ref={options}
        title={labels.uploadPhoto}
        options={[
          { key: 1, label: labels.camera, icon: 'photo-camera' },
          { key: 2, label: labels.album, icon: 'photo-library' },
        ]}
        onSelect={console.log}
      />
      <InputDialogModal
        isVisible={isAsking}
        title={labels.enterReferralCode}
        message={messages.lessonUrlHint}
        onSubmit={() => setAsking(false)}
        onClose={() => setAsking(false)}
      />
      <LoadingModal isVisible={isWaiting} text={labels.uploading} onClose={() => setWaiting(false)} />
      <AlertModal
        result={
          mode
            ? {
                mode,
                title: labels.unsavedChanges,
                content: messages.unsavedChangesWillBeLost,
                ...(mode === 'success' && {
                  copy: 'https://example.com/invite/abcd1234',
                  button: labels.close,
                  other: { title: labels.share, onPress: () => console.log('share') },
                }),
              }
            : null
        }
        onClose={() => setMode(undefined)}
      />
    </>
  );
}
