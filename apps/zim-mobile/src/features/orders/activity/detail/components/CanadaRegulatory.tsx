import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { canadaRegulatoryEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { DetailRow } from '@veltra/orders/details/DetailRow'
import { accountIibanSelector } from '@veltra/user-account/identity'

/** What a confirmation of a trade has to say in Canada. */
export const CanadaRegulatory = () => {
  const { t } = useTranslation()
  const accountId = useSelector(accountIibanSelector)
  if (!useSelector(canadaRegulatoryEnabledSelector)) return null
  return (
    <>
      {!!accountId && <DetailRow label="tradingActivity.accountId" value={accountId} />}
      <DetailRow label="tradingActivity.principalOrAgent" value={t('tradingActivity.agent')} />
    </>
  )
}
