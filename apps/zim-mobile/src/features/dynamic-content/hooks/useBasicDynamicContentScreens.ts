import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { dynamicContentConfigSelector } from '@veltra/app-shared/flags/featureSelectors'
import { dynamicContentFactsSelector } from '../state/facts'
import { isItemVisible } from '../state/isItemVisible'

/** The screens that the exchange adds to the app for this user. */
export const useBasicDynamicContentScreens = () => {
  const { config } = useSelector(dynamicContentConfigSelector)
  const facts = useSelector(dynamicContentFactsSelector)
  const basicDynamicContentScreens = useMemo(
    () =>
      (config ?? []).filter(item => item.type === 'screen' && isItemVisible({ item, facts, route: item.id })),
    [config, facts],
  )
  return { basicDynamicContentScreens }
}
