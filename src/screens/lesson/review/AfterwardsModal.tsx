import type { ReactNode } from 'react';
import { updateLessonState } from '@/actions/lesson/lesson';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { back, backTo } from '@/utils/navigation';
import { Button } from '@/components/basics/Button';
import type { IconName } from '@/components/basics/Icon';
import { Modal } from '@/components/window/Modal';

export type AfterwardsModalProps = {
  /** The mark in the store for which it shows. */
  of: 'completeLessonPopUp' | 'ratingPopUp';
  title: string;
  isMeet?: boolean;
  action: { icon: IconName; title: string; onPress: (close: () => void) => void };
  children: ReactNode | ((close: () => void) => ReactNode);
};

/** Comes after a lesson or a meet. */
export function AfterwardsModal({ of, title, isMeet = false, action, children }: AfterwardsModalProps) {
  const dispatch = useAppDispatch();
  const isWanted = useAppSelector(state => state.lesson[of]);
  const isLoading = useAppSelector(state => state.common.loading);
  const close = () => {
    dispatch(updateLessonState({ prop: of, value: false }));
  };
  const goHome = () => {
    close();
    if (isMeet) backTo('landingScreen');
    else back();
  };
  return (
    <Modal isVisible={isWanted} onClose={close} title={title} isLocked="outside">
      <Button {...action} onPress={() => action.onPress(close)} isDisabled={isLoading} />
      <Button kind="outline" icon="home" title={labels.home} onPress={goHome} />
      {typeof children === 'function' ? children(close) : children}
      <Button kind="plain" title={labels.close} onPress={close} canRepeat />
    </Modal>
  );
}
