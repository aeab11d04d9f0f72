import { DefaultTheme, NavigationContainer } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { Foundation } from '@veltra/design/Foundation'
import { buildConfig } from '@veltra/framework/buildConfig'
import { noHeadersOption } from '@veltra/navigation/layouts'
import { createStackNavigator } from '@veltra/navigation/stack/createStackNavigator'
import { TopLayer } from '@veltra/platform/topLayer'
import { PasscodeLogin, RetryBiometrics } from '../../features/auth/locks'
import { showBiometricsRetryScreenSelector, showPasscodeScreenSelector } from '@veltra/authentication/zimAuth'
import { isApiOverrideInForce } from '../override/isApiOverrideInForce'
import { useScreenBackground } from './useScreenBackground'

const Stack = createStackNavigator()

/** Tells a tester that this app doesn't talk to the exchange that its build names. */
const OverriddenBar = () => {
  const isOverridden = useSelector(isApiOverrideInForce) || buildConfig.VELTRA_URL_OVERRIDDEN
  return isOverridden && <View style={styles.overriddenBar} />
}

/** Hides all that is open, modal screens too. On iPhones also the bar, so it has one of its own. */
const Cover = ({ children }: { children: ReactNode }) => (
  <TopLayer isModal>
    <View style={[StyleSheet.absoluteFill, { backgroundColor: useScreenBackground() }]}>
      {children}
      <OverriddenBar />
    </View>
  </TopLayer>
)

const Passcode = () => (
  <Cover>
    <PasscodeLogin />
  </Cover>
)

/** Has a navigation of its own, for the screens beneath may not be there yet. */
const PasscodeNavigation = ({ background }: { background: string }) => (
  <NavigationContainer
    theme={{ ...DefaultTheme, colors: { ...DefaultTheme.colors, background } }}
    documentTitle={{ enabled: false }}
  >
    <Stack.Navigator screenOptions={noHeadersOption}>
      <Stack.Screen name="PasscodeLogin" component={Passcode} />
    </Stack.Navigator>
  </NavigationContainer>
)

/** What can lie over the whole app. */
export const Overlays = () => {
  const backgroundColor = useScreenBackground()
  const isPasscodeShown = useSelector(showPasscodeScreenSelector)
  const isRetryShown = useSelector(showBiometricsRetryScreenSelector)

  return (
    <>
      {isPasscodeShown && (
        <View style={StyleSheet.absoluteFill}>
          <PasscodeNavigation background={backgroundColor} />
        </View>
      )}
      <OverriddenBar />
      {isRetryShown && (
        <Cover>
          <RetryBiometrics />
        </Cover>
      )}
    </>
  )
}

const styles = StyleSheet.create({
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
