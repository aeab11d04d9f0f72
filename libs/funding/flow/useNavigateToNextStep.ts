import type { WithdrawalAddress, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** One of the fields that a method asks for. */
export interface BankStep {
  method: WithdrawalMethod
  assetId: string
  index: number
  /** The field. */
  step: string
  /** The account that is edited; absent for a new one. */
  address?: WithdrawalAddress
}

const isOfIntermediary = (step: string) => step.startsWith('inter')

/** Leads from one field of a bank account to the next, in the order in which the exchange asks for them. */
export const useNavigateToNextStep = ({ method, assetId, index, step, address }: BankStep) => {
  const { navigate, push } = useNavigation()
  const navigateToNextStep = () => {
    const next = index + 1
    const [nextStep, rule] = Object.entries(method.validate ?? {})[next] ?? []
    const params = { assetId, method, address, index: next }
    if (!nextStep) return navigate(Routes.FiatAddressConfirmation, { assetId, method, address })
    if (isOfIntermediary(nextStep) && !isOfIntermediary(step)) {
      return navigate(Routes.FiatAddressAddIntermediary, params)
    }
    if (rule?.type === 'select') return navigate(Routes.FiatAddressSelectStep, { ...params, step: nextStep })
    if (nextStep === 'name_on_account') return navigate(Routes.FiatAddressName, { ...params, step: nextStep })
    push(Routes.FiatAddressInput, { ...params, step: nextStep })
  }
  return { navigateToNextStep }
}
