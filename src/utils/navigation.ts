import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import { CLONED_SCENES, type GroupKey, type SceneKey, type Scenes } from '@/constants/scenes';

type Routes = Record<SceneKey, object | undefined>;
export const navigation = createNavigationContainerRef<Routes>();

export type SceneProps<Key extends SceneKey> = { route: { params: Scenes[Key] } };
type Params<Key extends SceneKey> = undefined extends Scenes[Key] ? [params?: Scenes[Key]] : [params: Scenes[Key]];

/** What the app's table of groups tells: the first scene of a group, and whether a group holds a scene. */
type Table = { firstScene: (group: GroupKey) => SceneKey; holds: (group: GroupKey, key: SceneKey) => boolean };
let table: Table = { firstScene: () => 'splashScreen', holds: () => false };
let activeGroup: GroupKey = 'splash';

export const connectGroups = (groups: Table) => { table = groups; };
export const currentGroup = () => activeGroup;

/** Whether the active group can open the scene. Menus leave out what it can't. */
export const canOpen = (key: SceneKey) => table.holds(activeGroup, key);

export const currentScene = () => navigation.isReady() ? navigation.getCurrentRoute()?.name as SceneKey | undefined : undefined;

/** Opens a scene on top of the current one. A scene that the active group lacks is not opened. */
export function open<Key extends SceneKey>(key: Key, ...[params]: Params<Key>) {
  if (!canOpen(key)) return console.warn(`${activeGroup} has no ${key}`);
  const isOnTop = currentScene() === key && !CLONED_SCENES.includes(key);
  navigation.dispatch(isOnTop ? StackActions.replace(key, params) : StackActions.push(key, params));
}

/** Opens a scene in place of the current one. */
export function replace<Key extends SceneKey>(key: Key, ...[params]: Params<Key>) {
  if (!canOpen(key)) return console.warn(`${activeGroup} has no ${key}`);
  navigation.dispatch(StackActions.replace(key, params));
}

/** Goes back one scene; on the first scene of a group nothing happens. */
export function back() {
  if (navigation.canGoBack()) navigation.goBack();
}

/** Closes every scene above the one named. */
export const backTo = (key: SceneKey) => navigation.dispatch(StackActions.popTo(key));

/** Gives the current scene new parameters beside those it has. */
export const refresh = (params: object = {}) => navigation.dispatch(CommonActions.setParams(params));

/** Shows the first scene of a group alone; every scene before is closed. */
export function enterGroup(group: GroupKey, params?: object) {
  activeGroup = group;
  navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: table.firstScene(group), params }] }));
}
