import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { config } from '@veltra/app-shared/config'
import { certificationStatusKeySelector } from '@veltra/margin/account/eligibility'
import { useCanadaClientCertificationLimit } from '@veltra/margin/account/useCanadaClientCertificationLimit'
import { CAL_CURRENCIES_OUT_OF_SCOPE } from '@veltra/market-data/constants'
import { NumberWithCurrency } from '@veltra/order-form/NumberWithCurrency'
import { OptionRow } from '@veltra/order-form/rows/OptionRow'
import { remainingAcquisitionLimitSelector } from '@veltra/portfolio/balances/selectors'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'
import { acquisitionLimitItemIsHidden } from './acquisitionLimitItemIsHidden'

const CURRENCY = 'CAD'

/** How much a Canadian client may still buy. */
export const RemainingAcquisitionLimit = ({ base }: { base: string }) => {
  const { t } = useTranslation()
  const isHidden = useSelector(acquisitionLimitItemIsHidden)
  const certification = useSelector(certificationStatusKeySelector)
  const remaining = useSelector(remainingAcquisitionLimitSelector)
  const limit = useCanadaClientCertificationLimit(certification)
  const formatter = useAmountFormatter(CURRENCY)
  if (isHidden || CAL_CURRENCIES_OUT_OF_SCOPE.includes(base)) return null

  return (
    <OptionRow
      label="CreateTrade.remainingAcquisitionLimit"
      tooltip={t(`CreateTrade.tooltip.remainingAcquisitionLimit.${certification}`, { limit })}
      tooltipLinkText={t('CreateTrade.tooltip.remainingAcquisitionLimit.learnMore')}
      tooltipLinkSupportArticleId={config.VELTRA_CANADA_AQUISITION_LIMIT_ARTICLE_ID}
      product="spotMargin"
      isUsingBottomSheet
    >
      <NumberWithCurrency value={formatter.format(remaining)} asset={CURRENCY} />
    </OptionRow>
  )
}
