import { Trans, useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { enableCanadaMarginShutdownBannerSelector } from '@veltra/app-shared/flags/featureSelectors'
import { Info } from '@veltra/design/icons/Info'
import { Notification } from '@veltra/design/notification'
import { FoundationText } from '@veltra/design/text'
import type { RootState } from '@veltra/framework/state'
import { useVerifyButton } from '@veltra/onboarding/useVerifyButton'
import { showMarginVerificationBannerSelector } from '@veltra/onboarding/verification'
import { leverageSelector } from '@veltra/order-form/draft/selectors'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { MarginBanner } from './MarginBanner'

export const showCanadaMarginShutdownBannerSelector = (state: RootState) =>
  enableCanadaMarginShutdownBannerSelector(state) && accountProfileCountrySelector(state) === 'CA'

/** The one thing that stands most in the way of an order with margin. */
export const TopOrderFormBanner = () => {
  const isShutDown = useSelector(showCanadaMarginShutdownBannerSelector)
  const mustVerify = useSelector(showMarginVerificationBannerSelector)
  if (isShutDown) return <CanadaMarginShutdownBanner />
  return mustVerify ? (
    <MarginVerificationBanner />
  ) : (
    <MarginBanner renderForStatuses={['NOT_ENROLLED', 'REJECTED']} />
  )
}

const CanadaMarginShutdownBanner = () => (
  <Notification
    tone="warning"
    spacingBottom={3}
    renderTextWithLink={type => (
      <Trans
        i18nKey="CreateTrade.canadaMarginShutdownBanner.text"
        components={{ bold: <FoundationText type={type} /> }}
      />
    )}
  />
)

const MarginVerificationBanner = () => {
  const { t } = useTranslation()
  const { buttonTitle, onVerifyPress } = useVerifyButton()
  if (!useSelector(leverageSelector)) return null
  return (
    <Notification
      icon={Info}
      spacingBottom={3}
      renderTextWithLink={type => (
        <>
          {t('CreateTrade.marginVerificationBanner.text')}{' '}
          <FoundationText type={type} accessibilityRole="link" onPress={onVerifyPress}>
            {t(buttonTitle)}
          </FoundationText>
        </>
      )}
    />
  )
}
