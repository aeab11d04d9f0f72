import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Illustration } from '@veltra/common-components/illustration/Illustration'
import { Button } from '@veltra/design/button'
import { Close } from '@veltra/design/icons/Close'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useTheme } from '@veltra/design/theme'
import {
  ZIM_SCREEN_BACKGROUND_COLOR_DARK,
  ZIM_SCREEN_BACKGROUND_COLOR_LIGHT,
} from '@veltra/design/tokens/colors'
import { Touchable } from '@veltra/design/touchable'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { askForTracking } from '../askForTracking'

const BACKGROUNDS = { light: ZIM_SCREEN_BACKGROUND_COLOR_LIGHT, dark: ZIM_SCREEN_BACKGROUND_COLOR_DARK }

/** Tells why before the platform asks whether the app may track the user. */
export const AttPrompt = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const whenInFront = useWhenInFront()
  const { top, bottom } = useSafeAreaInsets()
  const theme = useTheme()
  const [isAsking, setIsAsking] = useState(false)

  const ask = async () => {
    setIsAsking(true)
    await askForTracking()
    if (await whenInFront()) goBack()
  }

  return (
    <Layout flex style={{ backgroundColor: BACKGROUNDS[theme], paddingTop: top, paddingBottom: bottom }}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={t('attPrompt.close')}
        onPress={goBack}
        hitSlop={12}
        spacing={5}
      >
        <Close tone="neutral" />
      </Touchable>
      <Layout flex align="center" justify="center" gap={5} spacingHorizontal={5}>
        <Illustration name="globe" />
        <Text type="heading4" textAlign="center" accessibilityRole="header">
          {t('attPrompt.title')}
        </Text>
        <Text type="body2" tone="neutral" textAlign="center">
          {t('attPrompt.content')}
        </Text>
      </Layout>
      <Layout spacing={5}>
        <Button text={t('attPrompt.button')} onPress={ask} loading={isAsking} fullWidth />
      </Layout>
    </Layout>
  )
}
