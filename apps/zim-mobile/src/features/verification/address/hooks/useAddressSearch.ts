import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { useRef, useState } from 'react'
import { useSelector } from 'react-redux'
import {
  getAddressDetails,
  getAddressPredictions,
  type AddressComponents,
} from '@veltra/api/operations/thirdParty'
import { queryOf } from '@veltra/api/queryOf'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { recordError } from '@veltra/app-shared/recordError'
import { addressAutocompleteEnabledSelector } from '@veltra/onboarding/state/flagSelectors'
import { createSessionId } from '../createSessionId'
import { useDebounced } from './useDebounced'

const SEARCH_DEBOUNCE = 275

interface Search {
  country: string
  /** What the user has typed of the street. */
  input: string
  /** Gets the parts of the address that was chosen. */
  onFound: (address: AddressComponents) => void
}

/** Finds whole addresses by their beginning. */
export const useAddressSearch = ({ country, input, onFound }: Search) => {
  const isOn = useSelector(addressAutocompleteEnabledSelector)
  const [session_id] = useState(createSessionId)
  const [isChosen, setIsChosen] = useState(false)
  const lastChoice = useRef('')
  const text = useDebounced(input, SEARCH_DEBOUNCE)
  const isSearching = isOn && !isChosen && !!input && !!text && !!country
  const { data } = useQuery({
    ...queryOf(getAddressPredictions, { query: { country, input: text, session_id } }),
    // After a choice the old street is there a while longer.
    enabled: isSearching && text === input,
    placeholderData: keepPreviousData,
    // A failure would take the last suggestions away.
    retry: true,
  })

  const choose = async (id: string) => {
    setIsChosen(true)
    lastChoice.current = id
    try {
      const { data: details } = await getAddressDetails({ query: { id, session_id } })
      // Who types meanwhile has changed their mind.
      if (lastChoice.current === id) onFound(details.result.address_components ?? {})
    } catch (error) {
      recordError(error)
      setIsChosen(false)
    }
  }
  return {
    isOn,
    predictions: isSearching ? (data ?? EMPTY_ARRAY) : EMPTY_ARRAY,
    choose: (id: string) => void choose(id),
    /** The user types again. */
    resume: () => {
      lastChoice.current = ''
      setIsChosen(false)
    },
  }
}
