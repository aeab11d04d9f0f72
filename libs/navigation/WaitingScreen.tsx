import { createContext, use, useEffect, useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { NavBar } from '@veltra/design/nav-bar'
import { ScreenFrame } from '@veltra/design/screen/ScreenFrame'
import { useNavigation } from './useNavigation'

/** On a good line a screen's code is there before anybody could see that it was missing. */
const DELAY_IN_MS = 120
const WIDTHS = ['60%', '90%', '75%', '90%', '40%'] as const

const WaitingContext = createContext<ReactNode>(undefined)

/** What stands in a screen's place while its code loads: a way back, and that something will come. */
const WaitingScreen = () => {
  const { canGoBack, goBack } = useNavigation()
  const [isLong, setLong] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), DELAY_IN_MS)
    return () => clearTimeout(timer)
  }, [])
  return (
    <ScreenFrame>
      {isLong && (
        <>
          <NavBar onBack={canGoBack() ? goBack : undefined} />
          <Layout gap={5} spacing={5} aria-busy>
            {WIDTHS.map((width, index) => (
              <View key={index} style={[styles.line, { width }]} />
            ))}
          </Layout>
        </>
      )}
    </ScreenFrame>
  )
}

/** Panels let what is beneath show through, so nothing may stand in their place, or in that of what they hold. */
const isSeeThrough = (options: { presentation?: string }) => /transparent/i.test(options.presentation ?? '')

/** Tells a screen whose code loads late what to show meanwhile. */
export const WaitingPlace = ({ options, children }: { options: object; children: ReactNode }) => {
  const isWithinPanel = use(WaitingContext) === null
  return (
    <WaitingContext value={isWithinPanel || isSeeThrough(options) ? null : <WaitingScreen />}>
      {children}
    </WaitingContext>
  )
}

export const useWaitingScreen = () => use(WaitingContext)

const styles = StyleSheet.create({
  line: { height: 16, borderRadius: 4, backgroundColor: Foundation.color.grey['opacity-12'] },
})
