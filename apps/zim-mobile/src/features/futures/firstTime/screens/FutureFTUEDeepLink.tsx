import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Screen } from '@veltra/design/screen'
import { checkFuturesAvailabilitySelector } from '@veltra/futures/slice/access'
import { resetRoot } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

const openAbove = (screen: Routes) =>
  resetRoot({
    index: 1,
    routes: [{ name: Routes.Root }, { name: Routes.FuturesFTUE, state: { routes: [{ name: screen }] } }],
  })

const DESTINATIONS = {
  disabled: () => resetRoot({ index: 0, routes: [{ name: Routes.Root }] }),
  ftueStart: () => openAbove(Routes.FuturesGetStarted),
  ftueEnd: () => openAbove(Routes.FuturesLearnMore),
}

/** Waits until it is known what a link to futures can show. */
export const FutureFTUEDeepLink = () => {
  const { goBack } = useNavigation()
  const availability = useSelector(checkFuturesAvailabilitySelector)
  useEffect(() => {
    if (availability) DESTINATIONS[availability]()
  }, [availability])
  return (
    <Screen header={<Screen.NavBar onClose={goBack} />}>
      <Layout flex justify="center">
        <LoadingSpinner />
      </Layout>
    </Screen>
  )
}
