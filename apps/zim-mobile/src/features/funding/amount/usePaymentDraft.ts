import { useState } from 'react'
import { useSelector } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { decimalDepositAmountSelector } from '@veltra/funding/depositDraft'
import {
  PLAID_EU_LIMITS,
  plaidInstitutionFromInstitutionIdSelector,
  plaidSepaInstantEnabledSelector,
} from '@veltra/funding/plaidEU/selectors'

interface Payment {
  assetId: string
  institutionId: string
}

/** Banks in Britain may offer SEPA, too, but it moves nothing else. */
const SEPA_CURRENCY = 'EUR'

/**
 * The amount of a payment from a bank, and whether it is to arrive at once. That follows from the amount where instant
 * payments have a limit, until the user says otherwise.
 */
export const usePaymentDraft = ({ assetId, institutionId }: Payment) => {
  const institution = useParameterizedSelector(plaidInstitutionFromInstitutionIdSelector, { institutionId })
  const isInstantOffered =
    useSelector(plaidSepaInstantEnabledSelector) &&
    assetId === SEPA_CURRENCY &&
    institution?.payment_initiation_metadata?.supports_sepa_instant === true
  const instantMaximum = PLAID_EU_LIMITS[assetId]?.instant?.max || undefined
  const fitsInstant = (text: string) => instantMaximum === undefined || !(Number(text) > instantMaximum)

  const [amount, setText] = useState(useSelector(decimalDepositAmountSelector))
  const [wantsInstant, setWantsInstant] = useState(fitsInstant(amount))

  const setAmount = (text: string) => {
    setText(text)
    if (instantMaximum !== undefined) setWantsInstant(fitsInstant(text))
  }
  const chooseInstant = (isInstant: boolean) => {
    setWantsInstant(isInstant)
    if (isInstant && !fitsInstant(amount)) setText(String(instantMaximum))
  }
  const isInstant = isInstantOffered && wantsInstant
  return {
    amount,
    setAmount,
    isInstantOffered,
    isInstant,
    chooseInstant,
    /** Of an instant payment. */
    instantMaximum: isInstant ? instantMaximum : undefined,
  }
}
