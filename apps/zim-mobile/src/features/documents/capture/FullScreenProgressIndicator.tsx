import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { PercentageProgressIndicator } from '@veltra/common-components/loading/PercentageProgressIndicator'
import { Foundation, getFoundationalComponent } from '@veltra/design/Foundation'
import { Text } from '@veltra/design/text'
import type { LiveNumber } from '@veltra/platform/liveNumber'

const { color, spacing } = Foundation
const RawText = getFoundationalComponent(Text)

/** Covers its parent while something is sent. */
export const FullScreenProgressIndicator = ({ progress }: { progress: LiveNumber }) => {
  const { t } = useTranslation()
  return (
    <View style={styles.cover}>
      <PercentageProgressIndicator progress={progress} />
      {/* It lies over a picture, in both themes. */}
      <RawText type="plex/16/medium" color={color.white.pure} textAlign="center">
        {t('ONBOARDING.UPLOAD_DOCUMENT.UPLOADING')}
      </RawText>
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing[5],
    backgroundColor: color.black['opacity-56'],
  },
})
