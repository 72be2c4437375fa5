import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Instrument } from '@/api/startUp';
import { Button } from '@/components/basics/Button';
import { CheckList } from '@/components/form/CheckList';
import { SectionHeader } from '@/components/list/SectionHeader';
import { Screen } from '@/components/screen/Screen';
import { Modal } from '@/components/window/Modal';
import { INPUT } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { bracketed } from '@/utils/punctuation';

type InstrumentFilterProps = {
  instruments: readonly Instrument[];
  chosen: readonly Instrument[];
  /** Once the window closes. */
  onChange: (chosen: readonly Instrument[]) => void;
  style?: StyleProp<ViewStyle>;
};

/** The button that tells the chosen instruments, and the window in which they are chosen. One always stays chosen. */
export function InstrumentFilter({ instruments, chosen, onChange, style }: InstrumentFilterProps) {
  const [isOpen, setOpen] = useState(false);
  const [ticked, setTicked] = useState(chosen);
  const close = () => {
    setOpen(false);
    onChange(ticked);
  };
  const first = instruments.slice(0, 1);
  return (
    <>
      <Button
        kind="outline"
        icon="tune"
        title={chosen.length > 1 ? bracketed(labels.instrument, chosen.length) : chosen[0].instrumentName}
        color={chosen.length > 1 || chosen[0] !== first[0] ? INPUT.EDIT_BLUE : undefined}
        onPress={() => setOpen(true)}
        canRepeat
        style={style}
      />
      <Modal kind="page" title={labels.filter} isVisible={isOpen} onClose={close}>
        <Screen
          title={labels.filter}
          onLeave={close}
          action={<Button kind="outline" title={labels.selectAll} onPress={() => setTicked(instruments)} canRepeat />}
        >
          <SectionHeader
            title={labels.instrument}
            right={
              ticked.length > 1 ? (
                <Button kind="plain" title={labels.unselectAll} onPress={() => setTicked(first)} canRepeat />
              ) : null
            }
          />
          <CheckList<Instrument & { imgUrl?: string }>
            options={instruments}
            chosen={ticked}
            onChange={ticked => ticked.length > 0 && setTicked(ticked)}
            keyOf={({ id }) => id}
            labelOf={({ instrumentName }) => instrumentName}
          />
        </Screen>
      </Modal>
    </>
  );
}
