import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Foundation, getFoundationalComponent } from '@veltra/design/Foundation'
import { ChevronLeft } from '@veltra/design/icons/ChevronLeft'
import { Close } from '@veltra/design/icons/Close'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Text } from '@veltra/design/text'
import { Touchable } from '@veltra/design/touchable'

const { color, spacing } = Foundation
const RawText = getFoundationalComponent(Text)
/** It lies over a picture, in both themes. */
const WHITE = color.white.pure

interface ControlProps {
  icon: IconComponent
  name: string
  /** Without it only the room for the control stays. */
  onPress?: () => void
}

const Control = ({ icon: Icon, name, onPress }: ControlProps) => (
  <View style={styles.control}>
    {onPress && (
      <Touchable accessibilityRole="button" accessibilityLabel={name} hitSlop={4} onPress={onPress}>
        <Icon.foundational size={24} color={WHITE} />
      </Touchable>
    )}
  </View>
)

interface UploadPhotoNavigationProps {
  titleKey: string
  onBack?: () => void
  onClose?: () => void
}

/** Says what to hold into the camera. */
export const UploadPhotoNavigation = ({ titleKey, onBack, onClose }: UploadPhotoNavigationProps) => {
  const { t } = useTranslation()
  return (
    <View style={{ paddingTop: useSafeAreaInsets().top }}>
      <View style={styles.row}>
        <Control icon={ChevronLeft} name={t('Shared.back')} onPress={onBack} />
        <View style={styles.title}>
          <RawText type="plex/16/medium" color={WHITE} textAlign="center" accessibilityRole="header">
            {t(titleKey)}
          </RawText>
        </View>
        <Control icon={Close} name={t('Shared.close')} onPress={onClose} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing[5] },
  control: { width: 24 },
  title: { flex: 1, paddingHorizontal: spacing[3] },
})
