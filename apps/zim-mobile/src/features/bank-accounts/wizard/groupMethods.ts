import { groupBy } from 'es-toolkit/array'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { isWithdrawalOrchestrationMethod } from '@veltra/funding/methods/methodRecord'

type Methods = readonly WithdrawalMethod[]

const CUSTODIAN = 'etana'
export const isOfCustodian = ({ name }: WithdrawalMethod) => name.toLowerCase().startsWith(CUSTODIAN)

/** Few have an account at the custodian, so it comes last. */
export const putCustodianLast = (methods: Methods): Methods => {
  const custodian = methods.find(isOfCustodian)
  return custodian ? [...methods.filter(method => method !== custodian), custodian] : methods
}

/** The exchange chooses among these itself where it may. */
const BANK_RAILS = ['SEPA', 'SWIFT', 'FPS', 'RTGS', 'TARGET2', 'SIC']

const groupOf = (method: WithdrawalMethod) => {
  if (isWithdrawalOrchestrationMethod(method)) return 'orchestrated'
  const isCovered = method.type_name === 'Bank' || BANK_RAILS.some(rail => method.name.includes(rail))
  return isCovered ? 'covered' : 'others'
}

/** The methods by which money gets to a bank account, by what orchestration makes of them. */
export const groupMethods = (methods: Methods) => {
  const { orchestrated = [], others = [] } = groupBy(methods, groupOf)
  return { orchestrated, others }
}
