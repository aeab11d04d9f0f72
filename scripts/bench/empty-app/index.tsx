/*
 * Mounts one line of text through React Native's registry, as the baseline for start times.
 */
import { AppRegistry, Text } from 'react-native'

AppRegistry.registerComponent('main', () => () => <Text>Hello</Text>)
AppRegistry.runApplication('main', { rootTag: document.getElementById('root') })
