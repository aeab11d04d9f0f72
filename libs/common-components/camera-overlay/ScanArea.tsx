import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { ScanAreaCorner, type ScanAreaCornerProps } from './ScanAreaCorner'

const { color } = Foundation

export type ScanAreaProps = {
  /** Gives the edges the colour of the corners. */
  isComplete?: boolean
  cameraOverlayBorderColor?: string
  cameraOverlayBorderActiveColor?: string
  scanAreaCornerComponent?: ComponentType<ScanAreaCornerProps>
  borderWidth?: number
  scanAreaTestID?: string
}

/** The frame into which a document or a code is to be held. */
export const ScanArea = ({
  isComplete = false,
  cameraOverlayBorderColor = color.grey['opacity-24'],
  cameraOverlayBorderActiveColor = color.white.pure,
  scanAreaCornerComponent: Corner = ScanAreaCorner,
  borderWidth = 4,
  scanAreaTestID,
}: ScanAreaProps) => {
  const borderColor = cameraOverlayBorderActiveColor
  const edgeColor = isComplete ? cameraOverlayBorderActiveColor : cameraOverlayBorderColor
  return (
    <View style={styles.fill} testID={scanAreaTestID}>
      <View style={styles.row}>
        <Corner borderColor={borderColor} />
        <View style={[styles.fill, { borderColor: edgeColor, borderTopWidth: borderWidth }]} />
        <Corner borderColor={borderColor} flipHorizontal />
      </View>
      <View
        style={[
          styles.fill,
          { borderColor: edgeColor, borderLeftWidth: borderWidth, borderRightWidth: borderWidth },
        ]}
      />
      <View style={styles.row}>
        <Corner borderColor={borderColor} flipVertical />
        <View style={[styles.fill, { borderColor: edgeColor, borderBottomWidth: borderWidth }]} />
        <Corner borderColor={borderColor} flipHorizontal flipVertical />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 }, row: { flexDirection: 'row' } })
