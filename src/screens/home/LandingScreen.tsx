import { useEffect, useRef, useState } from 'react';
import { loginAsAdmin } from '@/actions/account/session';
import { getChatRoom } from '@/actions/chat/rooms';
import { endSearch, switchToSearch } from '@/actions/people/findTeacherByCriteria';
import { HomeHeader } from './HomeHeader';
import { Screen } from '@/components/screen/Screen';
import { Tabs } from '@/components/screen/Tabs';
import { useBell } from '@/components/home/useBell';
import { useHasNewMessage } from '@/components/home/useHasNewMessage';
import type { Opening } from '@/components/window/useOpening';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { Logo } from '@/img/Logo';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { confirm } from '@/utils/confirm';
import { lazily } from '@/utils/lazily';
import type { SceneProps } from '@/utils/navigation';
import { sceneInUse } from '@/utils/splashTime';
import { LandingDrawer } from './LandingDrawer';
import { StartAlerts } from './StartAlerts';
import { StudentHome } from './StudentHome';
import { TeacherHome } from './TeacherHome';

const ChatList = lazily(() => import('@/screens/chat/ChatList'), 'ChatList');
const ExplorePage = lazily(() => import('@/screens/people/search/ExplorePage'), 'ExplorePage');
const WalletGiftTab = lazily(() => import('@/screens/wallet/WalletGiftTab'), 'WalletGiftTab');
const MePage = lazily(() => import('@/screens/people/own/MePage'), 'MePage');

/** The home comes first; the pages beside it are there before anybody opens them. */
async function preloadPages() {
  await sceneInUse();
  await Promise.all([ExplorePage, ChatList, WalletGiftTab, MePage].map(page => page.preload()));
}

const EXPLORE = 1;
const CHAT = 2;
const ME = 4;

/** Where students and teachers are at home: five pages, and the menu beside them. */
export function LandingScreen({
  route: {
    params: { isNewLaunch = false },
  },
}: SceneProps<'landingScreen'>) {
  const dispatch = useAppDispatch();
  const isTeacher = useAppSelector(isVMXTeacher);
  const bell = useBell();
  const hasNewMessage = useHasNewMessage();
  const pages = useRef<{ goToPage: (index: number) => void }>(null);
  const drawer = useRef<Opening>(null);
  const [page, setPage] = useState(0);
  const [showsUpload, setShowsUpload] = useState(false);

  useEffect(() => {
    void preloadPages();
  }, []);

  const askToSwitch = (title: string, text: string, role?: Parameters<typeof loginAsAdmin>[0]) =>
    confirm(title, text, () => dispatch(loginAsAdmin(role)));

  const isRefining = useAppSelector(
    ({ findTeacher }) => findTeacher.switchToSearch && findTeacher.savedSearchCriteria.foundBy !== null,
  );

  const changePage = (index: number) => {
    setPage(index);
    dispatch(endSearch());
    if (index === CHAT) void dispatch(getChatRoom());
  };
  const explore = () => pages.current?.goToPage(EXPLORE);
  const showUpload = () => {
    setShowsUpload(true);
    pages.current?.goToPage(ME);
  };

  return (
    <Screen
      canScroll={false}
      // The phone's back button leads from the search form to the teachers found before.
      onLeave={isRefining ? () => dispatch(switchToSearch(false)) : undefined}
      header={
        page === EXPLORE ? null : (
          <HomeHeader
            {...bell}
            onMenu={() => drawer.current?.open()}
            onLoginAsAdmin={() => askToSwitch(labels.loginAsAdmin, messages.confirmLoginAsAdmin)}
            onLoginAsSupport={() =>
              askToSwitch(labels.loginAsSupport, messages.confirmLoginAsSupport, { isLoginAsSupport: true })
            }
          />
        )
      }
    >
      <Tabs
        ref={pages}
        kind="footer"
        isLocked
        onChange={changePage}
        tabs={[
          {
            name: labels.home,
            image: <Logo size={24} color={COLOR.BLACK} />,
            page: isTeacher ? <TeacherHome goToExplore={explore} /> : <StudentHome goToExplore={explore} />,
          },
          { name: labels.explore, icon: 'search', page: <ExplorePage /> },
          { name: labels.chat, icon: 'forum', hasDot: hasNewMessage, page: <ChatList /> },
          {
            name: labels.wallet,
            icon: 'account-balance-wallet',
            page: <WalletGiftTab />,
          },
          { name: labels.me, icon: 'person', page: <MePage showsUpload={showsUpload} /> },
        ]}
      />
      <LandingDrawer ref={drawer} />
      <StartAlerts isNewLaunch={isNewLaunch} isAtProfile={page === ME} onUploadCertificate={showUpload} />
    </Screen>
  );
}
