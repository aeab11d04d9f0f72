import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { Touchable } from '@veltra/design/touchable'
import { addTestID } from '../legacy'

const WHITE = Foundation.color.white.pure

/** The shutter. */
export const CameraButton = ({ onPress }: { onPress?: () => void }) => {
  const { t } = useTranslation()
  return (
    <View style={styles.ring}>
      <Touchable
        onPress={onPress}
        accessibilityRole="button"
        accessibilityLabel={t('Camera.takePhoto')}
        // The touch area is as large as the ring.
        hitSlop={10}
        style={styles.round}
      >
        <View style={styles.disc} testID={addTestID('Take photo')} />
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
  round: { borderRadius: 26 },
  disc: { width: 52, height: 52, borderRadius: 26, backgroundColor: WHITE },
})
