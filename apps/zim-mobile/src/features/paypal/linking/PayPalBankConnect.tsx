import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { PayPalSvg } from '@veltra/common-components/brand-marks'
import { Button } from '@veltra/design/button'
import { OpenNew } from '@veltra/design/icons/OpenNew'
import { ConnectionView } from '@veltra/funding/components/ConnectionView'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'

/** Invites the user to link an account. */
export const PayPalBankConnect = () => {
  const { t } = useTranslation()
  const params = useParams<Routes.PayPalConnect>()
  const { replace, goBack: back, closeFlow: close } = useNavigation()

  const cancel = () => {
    trackEvent('PayPal: Connect wallet cancel', { ...params })
    back()
  }
  const connect = () => {
    trackEvent('Paypal: Connect wallet', { ...params })
    replace(Routes.PayPalConnecting, params)
  }
  return (
    <ConnectionView
      logo={<PayPalSvg size={56} />}
      title={t('Funding.paypal.depositMethod.title')}
      onBack={cancel}
      onClose={close}
      text={t('Funding.paypal.connectAccount')}
      description={t('Funding.paypal.connectAccountDescription')}
      footer={
        <Button
          spacingHorizontal={5}
          text={t('Funding.paypal.buttonTitle')}
          iconRight={OpenNew}
          onPress={connect}
        />
      }
    />
  )
}
