import { useTranslation } from 'react-i18next'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { Bank } from '@veltra/design/icons/Bank'
import { FundingMethodItem } from '@veltra/funding/components/FundingMethodItem'

interface WithdrawalOrchestrationCardProps {
  method: WithdrawalMethod
  handleRowPress: (method: WithdrawalMethod) => void
}

/** One bank account for all ways in which money can get there, among which the exchange chooses. */
export const WithdrawalOrchestrationCard = ({ method, handleRowPress }: WithdrawalOrchestrationCardProps) => {
  const { t } = useTranslation()
  const write = (text: string) => t(`Funding.fiat.withdrawal.withdrawalOrchestration.${text}`)
  return (
    <FundingMethodItem
      icon={Bank}
      title={write('title')}
      description={write('description')}
      waitingTime={write('processingTime')}
      fee={write('fee')}
      limit={write('limit')}
      onPress={() => handleRowPress(method)}
    />
  )
}
