import { useEffect, useMemo, useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { useSelectorWhenFocused } from '@veltra/common-components/hooks/useSelectorWhenFocused'
import { recordError } from '@veltra/app-shared/recordError'
import type { Selector } from '@veltra/framework/state'

/** The room that lists leave below their last row for the card. It grows with the letters, as the card does. */
export const FTUE_CARD_HEIGHT = 84

const selectNothing = () => null
let selectStep: Selector<string | null> = selectNothing

/** Lists are there before what the step is worked out from, as the card is, too. */
const useHasStep = () => {
  const [select, setSelect] = useState(() => selectStep)
  useEffect(() => {
    if (select !== selectNothing) return
    import('./ftue')
      .then(({ ftueStepSelector }) => {
        selectStep = ftueStepSelector
        setSelect(() => ftueStepSelector)
      })
      .catch(recordError)
  }, [select])
  return !!useSelectorWhenFocused(select)
}

/** The end of a list that the card for the next step lies over. */
export const useFTUECardListStyle = ({
  listHasMore,
  listIsEmpty,
}: {
  listHasMore: boolean
  listIsEmpty: boolean
}) => {
  const hasStep = useHasStep()
  const paddingBottom = FTUE_CARD_HEIGHT * Math.max(1, useWindowDimensions().fontScale)
  return {
    listContainerStyle: useMemo(
      () => (hasStep && !listIsEmpty ? { paddingBottom } : undefined),
      [hasStep, listIsEmpty, paddingBottom],
    ),
    listFooterStyle: useMemo(
      () => (hasStep && listHasMore ? { marginBottom: -16 } : undefined),
      [hasStep, listHasMore],
    ),
  }
}
