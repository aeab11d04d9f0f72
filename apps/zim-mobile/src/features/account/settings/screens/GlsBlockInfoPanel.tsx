import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { config } from '@veltra/app-shared/config'
import { recordError } from '@veltra/app-shared/recordError'
import { BOTTOM_SHEET_SPACING, BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { useUnlockDate } from '@veltra/common-components/hooks/useUnlockDate'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { openSupportService } from '@veltra/support/openSupportService'
import { loadAccountSettings } from '@veltra/user-account/actions'

const learnMore = () =>
  void openSupportService.openArticle(config.VELTRA_GLOBAL_SETTING_LOCK_ARTICLE_ID ?? '').catch(recordError)

/** Why the lock against changes of the account's settings keeps the user from going on. */
export const GlsBlockInfoPanel = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const title = t('Security.gsl.bottomSheet.title')
  const { formattedUnlockDate: date } = useUnlockDate()
  const dispatch = useDispatch()
  // It may have ended since the app has heard of it, and then keeps nobody from the next try.
  useEffect(() => void dispatch(loadAccountSettings()), [dispatch])
  return (
    <BottomSheet
      ref={sheet}
      accessibilityLabel={title}
      footer={
        <Button text={t('Security.gsl.bottomSheet.cta')} onPress={() => void sheet.current?.dismiss()} />
      }
    >
      <Layout gap={BOTTOM_SHEET_SPACING}>
        <Text type="heading5" textAlign="center">
          {title}
        </Text>
        <Text type="body2" tone="neutral">
          {t('Security.gsl.bottomSheet.text')} {date && `${t('Security.gsl.bottomSheet.ends', { date })} `}
          <Text
            type="body2"
            tone="brand"
            accessibilityRole="link"
            testID="glsBlockInfoPanel.learnMoreText"
            onPress={learnMore}
          >
            {t('Security.gsl.bottomSheet.learnMoreLinkText')}
          </Text>
        </Text>
      </Layout>
    </BottomSheet>
  )
}
