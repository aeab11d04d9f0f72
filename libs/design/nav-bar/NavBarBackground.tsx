import { StyleSheet, View } from 'react-native'
import type { LiveNumber } from '@veltra/platform/liveNumber'
import { LiveView } from '@veltra/platform/liveView'
import { useScreenBackgroundColor, useSurroundingColor, type ScreenColorTone } from '../screen/colors'
import { ScrollDivider } from '../screen/ScrollDivider'
import { fadeInWithScroll } from '../screen/scrollMotion'

/** Hides the content that scrolls under the bar. */
export const NavBarBackground = ({
  scrollPosition,
  tone,
}: {
  scrollPosition: LiveNumber
  tone?: ScreenColorTone
}) => {
  const surroundingColor = useSurroundingColor()
  const neutralColor = useScreenBackgroundColor('neutral')
  const backgroundColor = tone === 'neutral' ? neutralColor : surroundingColor
  return (
    <View style={styles.fill}>
      <LiveView
        value={scrollPosition}
        toStyle={fadeInWithScroll}
        style={[styles.fill, { backgroundColor }]}
      />
      <ScrollDivider scrollPosition={scrollPosition} style={styles.divider} />
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  divider: { position: 'absolute', left: 0, right: 0, bottom: 0 },
})
