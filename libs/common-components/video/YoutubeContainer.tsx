/*
 * Shows a web page with a video player, covered by a spinner until the page has loaded. The
 * injected script posts the player's events as messages; each is parsed and handed to the status
 * bar handling, and the first play is tracked.
 */
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { trackEvent } from '@veltra/app-shared/tracking'
import { LoadingSpinner } from '@veltra/design/loading'
import { useTheme } from '@veltra/design/theme'
import { WebPage, type WebPageHandle } from '@veltra/platform/webPage'
import { FadeInOut } from '../fade-in-out'
import { fullscreenVideoEventsJS } from './fullscreenVideoEventsJS'
import { handleVideoEvents, readVideoEvent } from './handleVideoEvents'

const HEIGHT = 196

/** An explainer video. The link leads to the page of its player. */
export const YoutubeContainer = ({ link }: { link: string }) => {
  const { t } = useTranslation()
  const theme = useTheme()
  const page = useRef<WebPageHandle>(null)
  // A ref, since nothing drawn depends on it. It lives as long as the mounted component, so a new
  // mount can report a play again.
  const hasPlayed = useRef(false)
  const [isLoading, setIsLoading] = useState(true)

  const finishLoading = () => {
    page.current?.inject(fullscreenVideoEventsJS)
    setIsLoading(false)
  }
  const handleMessage = (message: string) => {
    const event = readVideoEvent(message)
    // This comes before the filter below, because entering and leaving full screen must reach the
    // status bar after the first play too. A message that couldn't be read arrives as {} and
    // changes nothing.
    handleVideoEvents(theme, event, hasPlayed.current)
    if (event.eventType !== 'play' || hasPlayed.current) return
    hasPlayed.current = true
    trackEvent('What Is Staking Play Pressed')
  }

  return (
    <View style={styles.container}>
      <WebPage
        ref={page}
        uri={link}
        title={t('Video.title')}
        script={fullscreenVideoEventsJS}
        onMessage={handleMessage}
        onLoadEnd={finishLoading}
        style={styles.page}
      />
      <FadeInOut
        visible={isLoading}
        duration={300}
        unmountWhenHidden
        style={[StyleSheet.absoluteFill, styles.loader]}
      >
        <LoadingSpinner />
      </FadeInOut>
    </View>
  )
}

const styles = StyleSheet.create({
  container: { height: HEIGHT, marginBottom: 32 },
  page: { height: HEIGHT },
  loader: { justifyContent: 'center' },
})
