import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@veltra/design/button'
import { LoadingSpinner } from '@veltra/design/loading'
import { ThemeProvider } from '@veltra/design/theme'
import { CameraButton } from './CameraButton'

export type CameraFooterProps = {
  /** The text of a button in place of the shutter. */
  footerButton?: string
  onFooterButtonPress?: () => void
  isLoading?: boolean
  footerLeftItem?: ReactNode
  footerRightItem?: ReactNode
  showFooterButton?: boolean
}

const MainControl = ({ footerButton, onFooterButtonPress, isLoading }: CameraFooterProps) => {
  if (isLoading) {
    return (
      // The overlay is dark in both themes.
      <ThemeProvider theme="dark">
        <LoadingSpinner isLarge />
      </ThemeProvider>
    )
  }
  if (footerButton) {
    return <Button tone="inverted" text={footerButton} onPress={onFooterButtonPress} spacingHorizontal={7} />
  }
  return onFooterButtonPress ? <CameraButton onPress={onFooterButtonPress} /> : null
}

/** The buttons below the scan area. */
export const CameraFooter = ({
  footerLeftItem,
  footerRightItem,
  showFooterButton = true,
  ...control
}: CameraFooterProps) => (
  <View style={styles.row}>
    <View style={styles.side}>{footerLeftItem}</View>
    {showFooterButton && (
      <View style={styles.center}>
        <MainControl {...control} />
      </View>
    )}
    <View style={styles.side}>{footerRightItem}</View>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  side: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  center: { minHeight: 72, alignItems: 'center', justifyContent: 'center' },
})
