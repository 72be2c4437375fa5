import { getLoginInitData, getToken } from '@/api/auth';
import { storeInitData } from '@/actions/account/session';
import { connectServers } from '@/app/connectServers';
import { auth } from '@/reducers/auth';
import { user as userSlice } from '@/reducers/user';
import { store } from '@/store';
import { startNavigation } from '@/utils/navigation';

/** Signs in to the stand-in server whose port EXPO_PUBLIC_STAND_IN_PORT names, so that a topic can ask it. Every scene counts as built. */
export async function signIn(email = 'student@example.com') {
  startNavigation(() => true);
  connectServers();
  const deviceInfo = store.getState().common.deviceInfo;
  const { token } = await getToken({ email, password: 'music123', osPlayerId: '', getuiId: '', deviceInfo });
  store.dispatch(auth.actions.loginUserSuccess(token));
  const { user, initData, appSettings } = await getLoginInitData({ deviceInfo });
  store.dispatch(storeInitData(initData, appSettings));
  store.dispatch(userSlice.actions.setUserProfile(user));
}
