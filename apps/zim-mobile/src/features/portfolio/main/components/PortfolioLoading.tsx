import { useDispatch, useSelector } from 'react-redux'
import { TopBanners, type ExtraBanner } from '@veltra/common-components/banners/TopBanners'
import { LoadFailure } from '@veltra/common-components/list-state'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { NavBar } from '@veltra/design/nav-bar'
import { Screen } from '@veltra/design/screen'
import { loadTickers } from '@veltra/market-data/tickers/actions'
import { havePricesFailedSelector } from '@veltra/portfolio/balances/errorStates'

const BANNERS: readonly ExtraBanner[] = ['belgium-regulatory', 'uk-regulatory']

export const PortfolioLoading = () => {
  const dispatch = useDispatch()
  const isError = useSelector(havePricesFailedSelector)
  return (
    <Screen
      header={
        <Screen.NavBar>
          <NavBar.Top>
            <TopBanners extraBanners={BANNERS} />
          </NavBar.Top>
        </Screen.NavBar>
      }
    >
      {isError ? (
        <LoadFailure refetch={() => dispatch(loadTickers())} />
      ) : (
        <Layout flex align="center" justify="center">
          <LoadingSpinner />
        </Layout>
      )}
    </Screen>
  )
}
