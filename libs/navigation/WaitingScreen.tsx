import { useNavigation as useReactNavigation } from '@react-navigation/native'
import { createContext, use, useEffect, useState, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { NavBar } from '@veltra/design/nav-bar'
import { ScreenFrame } from '@veltra/design/screen/ScreenFrame'
import { Text } from '@veltra/design/text'
import { Pressable } from '@veltra/platform/Pressable'
import { hasWayBack } from './navigationService'
import { useNavigation } from './useNavigation'

/** On a good line a screen's code is there before anybody could see that it was missing. */
const SCREEN_DELAY_IN_MS = 120
const PANEL_DELAY_IN_MS = 1000
/** Nobody should look at an empty screen for longer without hearing why. It still comes as soon as it can. */
const SILENCE_IN_MS = 5000
const WIDTHS = ['60%', '90%', '75%', '90%', '40%'] as const

const useHasPassed = (milliseconds: number) => {
  const [hasPassed, setPassed] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setPassed(true), milliseconds)
    return () => clearTimeout(timer)
  }, [milliseconds])
  return hasPassed
}

/** What stands in a screen's place while its code loads: a way back, and that something will come. */
const WaitingScreen = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const isLate = useHasPassed(SILENCE_IN_MS)
  return (
    <ScreenFrame>
      {useHasPassed(SCREEN_DELAY_IN_MS) && (
        <>
          <NavBar onBack={hasWayBack() ? goBack : undefined} />
          <Layout gap={5} spacing={5} aria-busy>
            {WIDTHS.map((width, index) => (
              <View key={index} style={[styles.line, { width }]} />
            ))}
          </Layout>
          {isLate && (
            <Text textAlign="center" tone="neutral" spacingHorizontal={5} accessibilityRole="alert">
              {t('API_ERROR.CONNECTION')}
            </Text>
          )}
        </>
      )}
    </ScreenFrame>
  )
}

/** A panel that doesn't come must not lie unseen over the app, which then takes no press. */
const WaitingPanel = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  if (!useHasPassed(PANEL_DELAY_IN_MS)) return null
  return (
    <Pressable role="button" accessibilityLabel={t('Shared.close')} style={styles.backdrop} onPress={goBack}>
      <LoadingSpinner />
    </Pressable>
  )
}

/** What a panel holds is as small as it is, so nothing as large as a screen may stand in its place. */
const WithinPanel = createContext(false)
const WaitingContext = createContext<ReactNode>(null)

const isSeeThrough = (options: { presentation?: string }) => /transparent/i.test(options.presentation ?? '')

/** Tells a screen whose code loads late what to show meanwhile. */
export const WaitingPlace = ({ options, children }: { options: object; children: ReactNode }) => {
  const isWithinPanel = use(WithinPanel)
  const isPanel = isSeeThrough(options)
  const screen = isWithinPanel ? null : <WaitingScreen />
  return (
    <WithinPanel value={isPanel || isWithinPanel}>
      <WaitingContext value={isPanel ? <WaitingPanel /> : screen}>{children}</WaitingContext>
    </WithinPanel>
  )
}

export const useWaitingScreen = () => use(WaitingContext)

/** For what has moved out of its panel already. While its screen still fades, an iPhone presents nothing else. */
export const useLeaveAtOnce = () => {
  const navigation = useReactNavigation()
  const isPanel = use(WithinPanel)
  return () => {
    if (isPanel) navigation.setOptions({ animation: 'none' } as object)
  }
}

const styles = StyleSheet.create({
  line: { height: 16, borderRadius: 4, backgroundColor: Foundation.color.grey['opacity-12'] },
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Foundation.color.black['opacity-56'],
  },
})
