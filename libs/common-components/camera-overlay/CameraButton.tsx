import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { Touchable } from '@veltra/design/touchable'
import { addTestID } from '../legacy'

const WHITE = Foundation.color.white.pure

/** The shutter. A slim one shows more of its disc. */
export const CameraButton = ({ onPress, isSlim }: { onPress?: () => void; isSlim?: boolean }) => {
  const { t } = useTranslation()
  return (
    <View style={[styles.ring, isSlim && styles.slimRing]}>
      <Touchable
        onPress={onPress}
        accessibilityRole="button"
        accessibilityLabel={t('Camera.takePhoto')}
        // The touch area is as large as the ring.
        hitSlop={10}
        style={styles.round}
      >
        <View style={[styles.disc, isSlim && styles.slimDisc]} testID={addTestID('Take photo')} />
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  ring: {
    width: 72,
    height: 72,
    borderRadius: 46,
    borderWidth: 6,
    borderColor: WHITE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  slimRing: { width: 68, height: 68, borderWidth: 2 },
  round: { borderRadius: 28 },
  disc: { width: 52, height: 52, borderRadius: 26, backgroundColor: WHITE },
  slimDisc: { width: 56, height: 56, borderRadius: 28 },
})
