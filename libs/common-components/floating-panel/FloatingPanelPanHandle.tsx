import { StyleSheet, View } from 'react-native'
import { useThemeContext } from '@veltra/design/palette'

/** The small bar that tells that a panel can be dragged. */
export const FloatingPanelPanHandle = () => {
  const { theme } = useThemeContext()
  return <View style={[styles.handle, { backgroundColor: theme.floatingPanelHandle }]} />
}

const WIDTH = 30
const styles = StyleSheet.create({
  handle: {
    position: 'absolute',
    top: 5,
    left: '50%',
    marginLeft: -WIDTH / 2,
    width: WIDTH,
    height: 4,
    borderRadius: 2,
    zIndex: 1,
  },
})
