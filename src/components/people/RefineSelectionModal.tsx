import { StyleSheet, View } from 'react-native';
import {
  cancelRefineModal,
  resetRefineModal,
  saveRefineSelected,
  takesOneOption,
  updateRefineModalSelected,
} from '@/actions/people/findTeacher';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { Avatar } from './Avatar';
import { Button } from '@/components/basics/Button';
import { Choice } from '@/components/form/Choice';
import { HeaderButton } from '@/components/screen/Header';
import { Modal } from '@/components/window/Modal';
import { Screen } from '@/components/screen/Screen';

type RefineSelectionModalProps = { isVisible: boolean; onClose: () => void };

/** The options of one filter of a list of teachers. No screen shows it: `SearchForm` has the criteria of the search. */
export function RefineSelectionModal({ isVisible, onClose }: RefineSelectionModalProps) {
  const dispatch = useAppDispatch();
  const { modalType, modalTitle, refineModalOptions, refineModalSelected } = useAppSelector(
    state => state.findTeacher.refine,
  );
  const kind = useAppSelector(takesOneOption) ? 'radio' : 'checkbox';

  const cancel = () => {
    dispatch(cancelRefineModal());
    onClose();
  };
  const save = () => {
    void dispatch(saveRefineSelected());
    onClose();
  };

  return (
    <Modal isVisible={isVisible} onClose={cancel} kind="page" title={modalTitle[modalType]}>
      <Screen
        title={modalTitle[modalType]}
        onLeave={cancel}
        right={<HeaderButton title={labels.reset} onPress={() => dispatch(resetRefineModal())} canRepeat />}
        action={<Button title={labels.save} onPress={save} />}
      >
        <View>
          {refineModalOptions.map(option => (
            <Choice
              key={option.id}
              kind={kind}
              label={option.label}
              isChosen={refineModalSelected.some(({ id }) => id === option.id)}
              onPress={() => dispatch(updateRefineModalSelected({ option }))}
              picture={option.avatarUrl ? <Avatar uri={option.avatarUrl} name={option.label} /> : null}
              style={styles.option}
            />
          ))}
        </View>
      </Screen>
    </Modal>
  );
}

const styles = StyleSheet.create({ option: { minHeight: 52, gap: space.m } });
