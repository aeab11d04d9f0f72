import { DefaultTheme, NavigationContainer } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { Foundation } from '@veltra/design/Foundation'
import { buildConfig } from '@veltra/framework/buildConfig'
import { noHeadersOption } from '@veltra/navigation/layouts'
import { createStackNavigator } from '@veltra/navigation/stack/createStackNavigator'
import { PasscodeLogin, RetryBiometrics } from '../../features/auth/locks'
import { showBiometricsRetryScreenSelector, showPasscodeScreenSelector } from '@veltra/authentication/zimAuth'
import { useScreenBackground } from './useScreenBackground'

const Stack = createStackNavigator()

/** Has a navigation of its own, for the screens beneath may not be there yet. */
const PasscodeNavigation = ({ background }: { background: string }) => (
  <NavigationContainer
    theme={{ ...DefaultTheme, colors: { ...DefaultTheme.colors, background } }}
    documentTitle={{ enabled: false }}
  >
    <Stack.Navigator screenOptions={{ ...noHeadersOption, orientation: 'portrait' }}>
      <Stack.Screen name="PasscodeLogin" component={PasscodeLogin} />
    </Stack.Navigator>
  </NavigationContainer>
)

/** What can lie over the whole app. */
export const Overlays = () => {
  const backgroundColor = useScreenBackground()
  const isPasscodeShown = useSelector(showPasscodeScreenSelector)
  const isRetryShown = useSelector(showBiometricsRetryScreenSelector)
  const cover = [StyleSheet.absoluteFill, { backgroundColor }]

  return (
    <>
      {isPasscodeShown && (
        <View style={cover}>
          <PasscodeNavigation background={backgroundColor} />
        </View>
      )}
      {buildConfig.VELTRA_URL_OVERRIDDEN && <View style={styles.overriddenBar} />}
      {isRetryShown && (
        <View style={cover}>
          <RetryBiometrics />
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  /** Tells a tester that this app doesn't talk to the exchange that its build names. */
  overriddenBar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 5,
    zIndex: 999,
    pointerEvents: 'none',
    backgroundColor: Foundation.color.yellow[300],
  },
})
