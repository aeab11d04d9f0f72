import { useState } from 'react'
import { shallowEqual } from 'react-redux'
import type { ParameterizedSelector, RootState } from '@veltra/framework/state'
import { useSelectorWhenFocused } from './useSelectorWhenFocused'

const bind = <Params, Result>(selector: ParameterizedSelector<Params, Result>, params: Params) => ({
  params,
  select: (state: RootState) => selector(state, params),
})

/** As `useSelectorWhenFocused`, for a selector with parameters, which may be a new record at each render. */
export const useParameterizedSelectorWhenFocused = <Params, Result>(
  selector: ParameterizedSelector<Params, Result>,
  params: Params,
) => {
  const [bound, setBound] = useState(() => bind(selector, params))
  if (!shallowEqual(bound.params, params)) setBound(bind(selector, params))
  return useSelectorWhenFocused(bound.select)
}
