import { TopBanners, type ExtraBanner } from '@veltra/common-components/banners/TopBanners'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { NavBar } from '@veltra/design/nav-bar'
import { Screen } from '@veltra/design/screen'

const BANNERS: readonly ExtraBanner[] = ['belgium-regulatory', 'uk-regulatory']

export const PortfolioLoading = () => (
  <Screen
    header={
      <Screen.NavBar>
        <NavBar.Top>
          <TopBanners extraBanners={BANNERS} />
        </NavBar.Top>
      </Screen.NavBar>
    }
  >
    <Layout flex align="center" justify="center">
      <LoadingSpinner />
    </Layout>
  </Screen>
)
