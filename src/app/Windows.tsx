import { Component, Suspense, useEffect, type ComponentType, type ReactNode } from 'react';
import { updateCommonStates } from '@/actions/common';
import { closeCard } from '@/actions/lesson/cards';
import { updateShareLessonModal } from '@/actions/lesson/sharedLesson';
import { resetMeetDetailModalState } from '@/actions/lesson/sharedMeet';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector, type State, type Thunk } from '@/store';
import { lazily } from '@/utils/lazily';
import { addWindow } from '@/utils/openWindows';
import { alert } from '@/utils/platform/alert';
import { sceneInUse } from '@/utils/splashTime';

/** Loads once the next scene can be used: in time to tell of a lost connection, and not before anything can be seen. */
const later = <Name extends string>(load: () => Promise<{ [Key in Name]: ComponentType }>, name: Name) =>
  lazily(async () => {
    await sceneInUse();
    return load();
  }, name);

type RaisedWindow = {
  Window: ComponentType;
  /** Changes when the window is asked for. */
  call: (state: State) => unknown;
  close?: Thunk<unknown>;
};

/** Windows that any scene can raise; each watches for its turn. */
const windows: RaisedWindow[] = [
  {
    Window: later(() => import('@/components/window/NetworkErrorModal'), 'NetworkErrorModal'),
    call: state => state.common.isShowNetworkErrorModal,
    close: dispatch => dispatch(updateCommonStates({ prop: 'isShowNetworkErrorModal', value: false })),
  },
  {
    Window: later(() => import('@/components/lesson/ShareLessonModal'), 'ShareLessonModal'),
    call: state => state.lesson.shareLessonModal.visible,
    close: dispatch => dispatch(updateShareLessonModal({ prop: 'visible', value: false })),
  },
  {
    Window: later(() => import('@/components/lesson/MeetDisplayModal'), 'MeetDisplayModal'),
    call: state => state.meet.meetDetailModal.visible,
    close: dispatch => dispatch(resetMeetDetailModalState()),
  },
  {
    Window: later(() => import('@/screens/chat/cards/CardWindow'), 'CardWindow'),
    call: state => state.lesson.openedCard.isVisible,
    close: closeCard(),
  },
  { Window: later(() => import('@/utils/platform/CardSheet'), 'CardSheet'), call: state => state.common.currentScene },
];

export function Windows() {
  const session = useAppSelector(state => state.auth.session);
  // What one person has opened goes with that person.
  return windows.map((raised, place) => <Raised key={`${session} ${place}`} {...raised} />);
}

function Raised({ Window, call, close }: RaisedWindow) {
  const dispatch = useAppDispatch();
  const isCalled = useAppSelector(call);
  const isOpen = Boolean(close && isCalled);
  // It counts as open while it still loads.
  useEffect(() => (isOpen ? addWindow() : undefined), [isOpen]);
  const end = () => {
    if (close) dispatch(close);
    alert('', messages.somethingWrong);
  };
  return (
    <WindowBoundary call={isCalled} onFault={end}>
      <Suspense>
        <Window />
      </Suspense>
    </WindowBoundary>
  );
}

type BoundaryProps = { call: unknown; onFault: () => void; children: ReactNode };

/** A fault in a window closes it, and the app goes on. The next call opens it again. */
class WindowBoundary extends Component<BoundaryProps, { call?: unknown; hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  static getDerivedStateFromProps = ({ call }: BoundaryProps, state: { call?: unknown; hasFailed: boolean }) =>
    call === state.call ? null : { call, hasFailed: state.hasFailed && !call };

  componentDidCatch() {
    if (this.props.call) this.props.onFault();
  }

  render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
