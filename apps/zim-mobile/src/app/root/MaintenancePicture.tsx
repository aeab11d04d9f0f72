import { StyleSheet, View } from 'react-native'
import { Foundation, getFoundationalComponent } from '@veltra/design/Foundation'
import { Hammer } from '@veltra/design/icons/Hammer'
import { useTheme } from '@veltra/design/theme'

const { color } = Foundation
const HammerIcon = getFoundationalComponent(Hammer)

const ICON_COLOR = { light: color.purple[500], dark: color.purple[300] }

export const MaintenancePicture = () => (
  <View style={[styles.disc, styles.outer]}>
    <View style={[styles.disc, styles.inner]}>
      <HammerIcon size={64} color={ICON_COLOR[useTheme()]} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Foundation.borderRadius.round,
    backgroundColor: color.purple['opacity-12'],
  },
  outer: { width: 184, height: 184 },
  inner: { width: 128, height: 128 },
})
