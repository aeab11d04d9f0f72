import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { allWithdrawalAddressesSelector, allWOAddressesSelector } from '@veltra/funding/withdrawals/selectors'

const MAX_LENGTH = 64

interface Options {
  /** The address that is renamed; absent for a new one. */
  address?: WithdrawalAddress
  /** What was typed before the user went back a step. */
  typed?: string
  /** Its details can be changed next, also under the same name. */
  hasMoreSteps: boolean
}

/** The name of an address, and whether it can have it. Names are unique among the addresses of all assets. */
export const useDescription = ({ address, typed = '', hasMoreSteps }: Options) => {
  const { t } = useTranslation()
  const [description, setDescription] = useState(address?.id ?? typed)
  const [isAsked, setIsAsked] = useState(false)
  const saved = useSelector(allWithdrawalAddressesSelector)
  const ofOrchestration = useSelector(allWOAddressesSelector)

  const isTaken = () =>
    [...Object.values(saved).flat(), ...ofOrchestration].some(({ id }) => id === description)

  const findError = () => {
    if (isAsked && description === '') return t('Funding.newAddress.description.validationErrorEmpty')
    if (!address && isTaken()) return t('Funding.newAddress.description.validationErrorCollision')
    if (description.length <= MAX_LENGTH) return undefined
    return t('Funding.newAddress.description.validationErrorTooLong', { count: MAX_LENGTH })
  }
  const errorText = findError()
  const name = description.trim()
  const isUnchanged = address?.id === description && !hasMoreSteps

  return {
    description,
    setDescription,
    name,
    errorText,
    canContinue: !errorText && name !== '' && !isUnchanged,
    /** The user wants to go on, so they have to know what is missing. */
    ask: () => setIsAsked(true),
  }
}
