import { AppRegistry } from 'react-native';
import { registerRootComponent } from 'expo';
import './src/app/language';
import { AppRoot } from './src/app/AppRoot';

AppRegistry.registerComponent('tovanixmobile', () => AppRoot);
registerRootComponent(AppRoot);
