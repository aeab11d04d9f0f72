import type { TfaMethod } from '@veltra/api/enumerations'
import type { TwoFactorConfiguration } from '@veltra/api/operations/secondFactorRecords'

type Option = Pick<TwoFactorConfiguration, 'type' | 'id'>

/** With what else the account may answer: the first configuration of each other type, and of this one in place of a master key. */
export const getOtherMethods = <Known extends Option>(
  options: readonly Known[] = [],
  { currentMethod, usesMasterKey }: { currentMethod: TfaMethod; usesMasterKey: boolean },
) =>
  options.filter(
    ({ type }, index) =>
      (usesMasterKey || type !== currentMethod) &&
      index === options.findIndex(option => option.type === type),
  )
