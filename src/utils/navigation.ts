import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';

/** Every scene with what it is opened with, as the app's list of scenes declares them. */
type Scenes = ReactNavigation.RootParamList;
export type SceneKey = keyof Scenes;
export type SceneProps<Key extends SceneKey> = { route: { params: NonNullable<Scenes[Key]> } };
export type SceneParams<Key extends SceneKey> = undefined extends Scenes[Key]
  ? [params?: Scenes[Key]]
  : [params: Scenes[Key]];

/** The groups of scenes, each with the scene that entering it shows. */
const firstScenes = {
  splash: 'splashScreen',
  preLoggedIn: 'loginScreen',
  loggedInCandidate: 'landingScreen',
  loggedInTeacher: 'landingScreen',
  loggedInAdmin: 'landingScreen',
  loggedInSupport: 'landingScreen',
  ongoingLesson: 'liveLessonRoomScreen',
  ongoingMeet: 'meetRoomScreen',
  videoChat: 'videoCallChatScreen',
} as const satisfies Record<string, SceneKey>;

export type GroupKey = keyof typeof firstScenes;

/** Scenes that may stand on top of an instance of themselves. */
const clonedScenes: SceneKey[] = ['profilePreviewScreen', 'viewReviewScreen'];

export const navigation = createNavigationContainerRef<Scenes>();

let activeGroup: GroupKey = 'splash';
let holds = (_group: GroupKey, _key: SceneKey) => false;

/** Starts anew in the first group. `isHeld` tells whether a group holds a scene. */
export function startNavigation(isHeld: typeof holds) {
  activeGroup = 'splash';
  holds = isHeld;
}

export const currentGroup = () => activeGroup;
/** Whether a signed-in user's scenes show. They don't during a call. */
export const isAtHome = () => firstScenes[activeGroup] === 'landingScreen';

/** Whether the active group can open the scene. Menus leave out what it can't. */
export const canOpen = (key: SceneKey) => holds(activeGroup, key);

export const currentScene = () =>
  navigation.isReady() ? (navigation.getCurrentRoute()?.name as SceneKey | undefined) : undefined;

/** Opens a scene on top of the current one. A scene that the active group lacks is not opened. */
export function open<Key extends SceneKey>(key: Key, ...[params]: SceneParams<Key>) {
  if (!canOpen(key)) return console.warn(`${activeGroup} has no ${key}`);
  const isOnTop = currentScene() === key && !clonedScenes.includes(key);
  navigation.dispatch(isOnTop ? StackActions.replace(key, params) : StackActions.push(key, params));
}

/** Opens the scene when called; nothing to call where the active group lacks the scene, so that no control leads nowhere. */
export const wayTo = <Key extends SceneKey>(key: Key, ...params: SceneParams<Key>) =>
  canOpen(key) ? () => open(key, ...params) : undefined;

/** Opens a scene in place of the current one. */
export function replace<Key extends SceneKey>(key: Key, ...[params]: SceneParams<Key>) {
  if (!canOpen(key)) return console.warn(`${activeGroup} has no ${key}`);
  navigation.dispatch(StackActions.replace(key, params));
}

/** Goes back one scene; on the first scene of a group nothing happens. */
export function back() {
  if (navigation.canGoBack()) navigation.goBack();
}

/** The way to open anew what is in front now, which may be gone by then. */
export function wayAgain() {
  const { name, params } = navigation.getCurrentRoute()!;
  return () => open(name as SceneKey, params as never);
}

/** The way back from the scene that is in front now. It leads nowhere while another one is. */
export function wayBack() {
  const here = navigation.getCurrentRoute()?.key;
  return () => {
    if (navigation.getCurrentRoute()?.key === here) back();
  };
}

/** Whether the scene is in front or waits below others. */
export const isOpen = (key: SceneKey) =>
  navigation.isReady() && Boolean(navigation.getRootState()?.routes.some(({ name }) => name === key));

/** Closes every scene above the one named. It keeps its parameters. */
export function backTo(key: SceneKey) {
  if (isOpen(key)) navigation.dispatch(StackActions.popTo(key, undefined, { merge: true }));
}

/** Gives the current scene new parameters beside those it has. */
export const refresh = (params: object = {}) => navigation.dispatch(CommonActions.setParams(params));

/** Shows the first scene of a group alone; every scene before is closed. */
export function enterGroup<Group extends GroupKey>(
  group: Group,
  ...[params]: SceneParams<(typeof firstScenes)[Group]>
) {
  activeGroup = group;
  navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: firstScenes[group], params }] }));
}
