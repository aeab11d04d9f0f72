import { Trans, useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { config } from '@veltra/app-shared/config'
import { openSupportService } from '@veltra/support/openSupportService'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { NumberValue } from '@veltra/framework/NumberValue'
import { certificationStatusKeySelector } from '@veltra/margin/account/eligibility'
import { useCanadaClientCertificationLimit } from '@veltra/margin/account/useCanadaClientCertificationLimit'
import { CANADA_ACQUISITION_TOTAL_LIMITS } from '@veltra/market-data/constants'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'
import { remainingAcquisitionLimitSelector } from '@veltra/portfolio/balances/selectors'

const TEXTS = 'Account.settings.clientCertification.buyLimitsPanel'
const CURRENCY = 'CAD'

const openArticle = () =>
  void openSupportService.openArticle(config.VELTRA_CANADA_AQUISITION_LIMIT_ARTICLE_ID ?? '')

/** How much a Canadian client may buy within a year, and what is left of it. */
export const BuyLimitsPanel = () => {
  const { t } = useTranslation()
  const certification = useSelector(certificationStatusKeySelector)
  const available = useSelector(remainingAcquisitionLimitSelector)
  const limit = useCanadaClientCertificationLimit(certification)
  const formatter = useAmountFormatter(CURRENCY)
  const total = CANADA_ACQUISITION_TOTAL_LIMITS[certification] ?? 0
  const used = Math.max(0, new NumberValue(total).subtract(available).toNumber())
  const amounts = { totalLimits: total, used, available }
  return (
    <BottomSheet title={t(`${TEXTS}.title`)}>
      <Text type="body2" spacingBottom={4}>
        <Trans
          i18nKey={`${TEXTS}.description.${certification}`}
          values={{ limit }}
          components={[
            <Text key="link" type="label1" tone="brand" accessibilityRole="link" onPress={openArticle} />,
          ]}
        />
      </Text>
      {Object.entries(amounts).map(([name, amount]) => (
        <HorizontalInfoRow
          key={name}
          style={ROW}
          left={t(`${TEXTS}.${name}`)}
          right={<ZimTextDuo primaryText={formatter.format(amount)} secondaryText={CURRENCY} />}
        />
      ))}
    </BottomSheet>
  )
}

const ROW = { minHeight: 36 }
