import i18next from 'i18next'
import { Component, type ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { ThemeProvider } from '@veltra/design/theme'
import { initialMode } from '@veltra/platform/colorMode'
import { errorReporting } from '@veltra/platform/errorReporting'
import { restartApp } from '@veltra/platform/restartApp'
import { hideSplashScreen } from '@veltra/platform/splashScreen'
import { startWithoutSettings } from '../store/startWithoutSettings'
import { texts } from '../texts'
import { useScreenBackground } from './useScreenBackground'

/** In the user's language, if that was loaded before the app failed. */
const read = (name: keyof typeof texts.en.BrokenApp) =>
  i18next.t(`BrokenApp.${name}`, { defaultValue: texts.en.BrokenApp[name] }) || texts.en.BrokenApp[name]

const BrokenApp = () => (
  <ScrollView
    alwaysBounceVertical={false}
    style={{ backgroundColor: useScreenBackground() }}
    contentContainerStyle={styles.content}
  >
    <Layout
      grow
      align="center"
      justify="center"
      gap={5}
      spacingHorizontal={7}
      spacingVertical={8}
      role="alert"
    >
      <Text type="heading4" textAlign="center">
        {read('title')}
      </Text>
      <Text type="body1" tone="neutral" textAlign="center">
        {read('text')}
      </Text>
      <Button size="md" text={read('retry')} onPress={() => void restartApp()} />
      <Button
        emphasis="medium"
        tone="neutral"
        size="md"
        text={read('startAfresh')}
        onPress={() => void startWithoutSettings()}
      />
    </Layout>
  </ScrollView>
)

/** Where even the frame of the screens fails, as it would at each start with the same stored settings. */
export class LastBoundary extends Component<{ children: ReactNode }> {
  override state = { hasFailed: false }

  static getDerivedStateFromError() {
    return { hasFailed: true }
  }

  override componentDidCatch(error: unknown) {
    errorReporting.captureException(error)
    hideSplashScreen().catch(errorReporting.captureException)
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children
    return (
      <ThemeProvider theme={initialMode === 'dark' ? 'dark' : 'light'}>
        <BrokenApp />
      </ThemeProvider>
    )
  }
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } })
