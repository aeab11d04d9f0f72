/*
 * Puts a drawing into an Svg that fills its parent, over an optional round backdrop. While the
 * drawing's code loads, Suspense shows nothing in its place, but the frame and backdrop are
 * already there.
 */
import { Suspense, type ComponentType } from 'react'
import { StyleSheet } from 'react-native'
import { Circle, Svg } from '../icons/core/svg'
import type { ThemeName } from '../theme'
import { PICTURE_COLORS, type PictureColors } from './colors'

/** Frames a drawing of 200 by 200 units. Its code may come later than the frame. */
export const createPicture = (
  Drawing: ComponentType<PictureColors>,
  theme: ThemeName,
  hasBackdrop = true,
): ComponentType => {
  // Read once for each component made, so another theme needs another component.
  const colors = PICTURE_COLORS[theme]
  return () => (
    <Svg viewBox="0 0 200 200" style={styles.picture}>
      {hasBackdrop && <Circle cx={100} cy={100} r={84} fill={colors.backdrop} />}
      <Suspense fallback={null}>
        <Drawing {...colors} />
      </Suspense>
    </Svg>
  )
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } })
