import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { fundingMethodDisplayMapperSelector } from '@veltra/app-shared/flags/featureSelectors'
import type { NumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { Bank } from '@veltra/design/icons/Bank'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { FundingMethodItem } from '@veltra/funding/components/FundingMethodItem'
import { getFundingDisplayNames } from '@veltra/funding/methodTexts'
import { withdrawalProcessingTimeForMethodSelector } from '@veltra/funding/withdrawals/selectors'

interface FiatMethodCardProps {
  assetId: string
  method: WithdrawalMethod
  /** Of the asset's amounts. */
  formatter: Pick<NumberFormatter, 'formatToParts'>
  handleRowPress: (method: WithdrawalMethod) => void
}

/** A way in which money gets to a bank account. */
export const FiatMethodCard = ({ assetId, method, formatter, handleRowPress }: FiatMethodCardProps) => {
  const { t } = useTranslation()
  const displayMapper = useSelector(fundingMethodDisplayMapperSelector)
  const processingTime = useParameterizedSelector(withdrawalProcessingTimeForMethodSelector, {
    method: method.name,
  })
  const { transferMethod, name } = getFundingDisplayNames(method, assetId, displayMapper ?? {})
  const write = (amount: string | number = 0) => formatter.formatToParts(Number(amount)).formattedValue
  return (
    <FundingMethodItem
      icon={Bank}
      title={transferMethod}
      description={name === transferMethod ? '' : name}
      waitingTime={processingTime}
      fee={t('Funding.newAddress.methodFee', { asset: assetId, fee: write(method.fee) })}
      limit={t('Funding.newAddress.methodMin', { asset: assetId, min: write(method.min_amount) })}
      onPress={() => handleRowPress(method)}
    />
  )
}
