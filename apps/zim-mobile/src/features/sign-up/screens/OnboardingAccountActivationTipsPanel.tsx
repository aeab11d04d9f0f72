import { useTranslation } from 'react-i18next'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Text } from '@veltra/design/text'
import { openSignIn } from '../openSignIn'

/** Says what to do when no code arrives, or none is right. */
export const OnboardingAccountActivationTipsPanel = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  return (
    <BottomSheet
      ref={sheet}
      title={t('ONBOARDING.VERIFY_EMAIL.ACTIVATION_TIPS_TITLE')}
      footer={
        <Button
          emphasis="medium"
          text={t('ONBOARDING.VERIFY_EMAIL.SIGN_IN')}
          onPress={() => sheet.current?.leadOn(openSignIn)}
        />
      }
    >
      <Text type="body1" tone="neutral" textAlign="center">
        {t('ONBOARDING.VERIFY_EMAIL.ACTIVATION_TIPS_TEXT')}
      </Text>
    </BottomSheet>
  )
}
