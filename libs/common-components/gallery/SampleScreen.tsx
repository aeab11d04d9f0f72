import { DefaultTheme, NavigationContainer, NavigationIndependentTree } from '@react-navigation/native'
import type { ComponentType } from 'react'
import { View } from 'react-native'
import { createStackNavigator } from '@veltra/navigation/stack/createStackNavigator'

const Stack = createStackNavigator()
const THEME = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } }

/** A screen for components that follow the navigation. */
export const SampleScreen = ({ component, height }: { component: ComponentType; height: number }) => (
  <View style={{ width: '100%', maxWidth: 390, height }}>
    <NavigationIndependentTree>
      <NavigationContainer documentTitle={{ enabled: false }} theme={THEME}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Sample" component={component} />
        </Stack.Navigator>
      </NavigationContainer>
    </NavigationIndependentTree>
  </View>
)
