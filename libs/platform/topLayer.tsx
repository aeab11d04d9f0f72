import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'
import { isAndroid } from './os'

type TopLayerProps = {
  /** Keeps screen readers inside. */
  isModal?: boolean
  children: ReactNode
}

/**
 * Lies over the whole app. iPhones draw modal screens above all that their app has in one view, and only this above
 * those. Of several layers the latest lies on top. None can hold a stack of screens or a modal window.
 */
export const TopLayer = ({ isModal = false, children }: TopLayerProps) =>
  isAndroid ? (
    children
  ) : (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isModal}>
      <View style={styles.window}>{children}</View>
    </FullWindowOverlay>
  )

const styles = StyleSheet.create({ window: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } })
