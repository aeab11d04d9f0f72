import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { sessionChange$ } from '@veltra/framework/session'
import { allWithdrawalAddressesSelector, allWOAddressesSelector } from '@veltra/funding/withdrawals/selectors'

const MAX_LENGTH = 64

/** Of new addresses, by what they are: who goes back a step finds it again. No device stores it. */
const typedNames = new Map<string, string>()
sessionChange$.subscribe(() => typedNames.clear())

interface Options {
  /** The address that is renamed; absent for a new one. */
  address?: WithdrawalAddress
  /** The new address itself, where the steps before have asked for it. */
  addressText?: string
  /** Its details can be changed next, also under the same name. */
  hasMoreSteps: boolean
}

/** The name of an address, and whether it can have it. Names are unique among the addresses of all assets. */
export const useDescription = ({ address, addressText = '', hasMoreSteps }: Options) => {
  const { t } = useTranslation()
  const [description, setDescription] = useState(address?.id ?? typedNames.get(addressText) ?? '')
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
    setDescription: (text: string) => {
      if (addressText) typedNames.set(addressText, text)
      setDescription(text)
    },
    name,
    errorText,
    canContinue: !errorText && name !== '' && !isUnchanged,
    /** The user wants to go on, so they have to know what is missing. */
    ask: () => {
      setIsAsked(true)
      typedNames.delete(addressText)
    },
  }
}
