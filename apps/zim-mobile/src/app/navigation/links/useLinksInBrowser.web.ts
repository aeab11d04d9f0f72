import { getActionFromState, type LinkingOptions, type ParamListBase } from '@react-navigation/native'
import { useEffect } from 'react'
import { navigatorRef, whenReady } from '@veltra/navigation/navigationService'
import { APP_SCHEME } from '@veltra/platform/appScheme'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { readOwnLink } from './ownLinks'

/** In a browser React Navigation follows only the address; this follows the links that the app itself opens. */
export const useLinksInBrowser = (linking: LinkingOptions<ParamListBase>) => {
  const open = useEffectEvent((url: string) => {
    const { getStateFromPath, config } = linking
    const link = readOwnLink(url)
    const state = link !== undefined && getStateFromPath?.(link, config as never)
    if (!state) return
    const action = getActionFromState(state, config as never)
    if (action) navigatorRef.dispatch(action)
    else navigatorRef.resetRoot(state)
  })
  const readAddress = useEffectEvent(async () => {
    const url = await linking.getInitialURL?.()
    // React Navigation has opened the page's own address.
    if (!url?.startsWith(APP_SCHEME)) return
    await whenReady()
    open(url)
  })

  useEffect(() => {
    void readAddress()
    return linking.subscribe?.(url => open(url)) ?? undefined
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [])
}
