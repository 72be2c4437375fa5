import {
  combineReducers,
  configureStore,
  type ThunkAction,
  type ThunkDispatch,
  type UnknownAction,
} from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { article } from '@/reducers/article';
import { auth } from '@/reducers/auth';
import { cert } from '@/reducers/cert';
import { chat } from '@/reducers/chat';
import { common } from '@/reducers/common';
import { event } from '@/reducers/event';
import { exam } from '@/reducers/exam';
import { findTeacher } from '@/reducers/findTeacher';
import { fund } from '@/reducers/fund';
import { gift } from '@/reducers/gift';
import { legalStatement } from '@/reducers/legalStatement';
import { lesson } from '@/reducers/lesson';
import { lessonSession } from '@/reducers/lessonSession';
import { lumarisProfile } from '@/reducers/lumarisProfile';
import { meet } from '@/reducers/meet';
import { musicLibrary } from '@/reducers/musicLibrary';
import { notification } from '@/reducers/notification';
import { organisation } from '@/reducers/organisation';
import { payment } from '@/reducers/payment';
import { pieceEvaluation } from '@/reducers/pieceEvaluation';
import { registration } from '@/reducers/registration';
import { syllabus } from '@/reducers/syllabus';
import { user } from '@/reducers/user';
import { video } from '@/reducers/video';

const rootReducer = combineReducers({
  auth: auth.reducer,
  registration: registration.reducer,
  common: common.reducer,
  user: user.reducer,
  exam: exam.reducer,
  payment: payment.reducer,
  syllabus: syllabus.reducer,
  legalStatement: legalStatement.reducer,
  musicLibrary: musicLibrary.reducer,
  pieceEvaluation: pieceEvaluation.reducer,
  event: event.reducer,
  video: video.reducer,
  cert: cert.reducer,
  lumarisProfile: lumarisProfile.reducer,
  findTeacher: findTeacher.reducer,
  fund: fund.reducer,
  notification: notification.reducer,
  lesson: lesson.reducer,
  lessonSession: lessonSession.reducer,
  organisation: organisation.reducer,
  article: article.reducer,
  chat: chat.reducer,
  gift: gift.reducer,
  meet: meet.reducer,
});

/** To load anew, only what the start of the app has brought stays. */
const reducer: typeof rootReducer = (state, action) => {
  if (!state || !common.actions.loadAnew.match(action)) return rootReducer(state, action);
  const { auth, chat, common: shared, notification, user } = state;
  return rootReducer({ auth, chat, common: shared, notification, user }, action);
};

/** The one store. Its development checks are off: they walk the whole state after every action. */
export const store = configureStore({
  reducer,
  middleware: defaults => defaults({ immutableCheck: false, serializableCheck: false }),
});

export type State = ReturnType<typeof rootReducer>;
export type Dispatch = ThunkDispatch<State, unknown, UnknownAction>;
export type Thunk<Result = void> = ThunkAction<Result, State, unknown, UnknownAction>;
export const useAppDispatch = useDispatch.withTypes<Dispatch>();
export const useAppSelector = useSelector.withTypes<State>();
