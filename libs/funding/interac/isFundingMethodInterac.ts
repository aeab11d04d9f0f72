import type { DepositMethod, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { INTERAC_E_TRANSFER_METHOD_NAME } from '../methodNames'

/** For deposits and withdrawals. */
export const isFundingMethodInterac = ({ name }: DepositMethod | WithdrawalMethod) =>
  name === INTERAC_E_TRANSFER_METHOD_NAME
