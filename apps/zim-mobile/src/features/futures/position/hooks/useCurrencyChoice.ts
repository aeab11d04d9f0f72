import { useState } from 'react'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getPnlPreferenceByInstrument } from '@veltra/futures/orderForm/selectors'

/** The currency in which a position pays its profits. News from the exchange takes the place of a choice. */
export const useCurrencyChoice = (instrument: string) => {
  const stored = useParameterizedSelector(getPnlPreferenceByInstrument, { instrument })
  const [choice, setChoice] = useState({ stored, currency: stored })
  if (choice.stored !== stored) setChoice({ stored, currency: stored })
  const { currency } = choice
  return {
    currency,
    /** What is to be stored, if anything. */
    newCurrency: currency === stored ? undefined : currency,
    onChange: (next: string) => setChoice({ stored, currency: next }),
  }
}
