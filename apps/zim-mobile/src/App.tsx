import { Text, View } from 'react-native'
import { x } from './a'
export const App = () => (
  <View>
    <Text>{x}</Text>
  </View>
)
