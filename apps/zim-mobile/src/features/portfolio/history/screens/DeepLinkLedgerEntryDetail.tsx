import { LoadFailure } from '@veltra/common-components/list-state'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Screen } from '@veltra/design/screen'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { isAndroid } from '@veltra/platform/os'
import { useLedgerEntrySearch } from '../hooks/useLedgerEntrySearch'

/** Leads from a link to the entry that it names, with the history behind it. */
export const DeepLinkLedgerEntryDetail = () => {
  const { refId } = useParams<Routes.DeepLinkLedgerEntryDetail>()
  const { navigate, goBack } = useNavigation()
  const leave = useLeaveScreen()
  const { hasFailed, searchAgain } = useLedgerEntrySearch(refId, record => {
    if (!record) return leave()
    navigate(Routes.PortfolioHistory, { defaultTab: 'spot' })
    navigate(Routes.LedgerEntryDetail, { assetId: record.asset, ledgerId: record.id, type: record.type })
  })
  return (
    <Screen header={<Screen.NavBar {...(isAndroid ? { onBack: goBack } : { onClose: goBack })} />}>
      <Layout flex align="center" justify="center">
        {hasFailed ? <LoadFailure refetch={searchAgain} /> : <LoadingSpinner />}
      </Layout>
    </Screen>
  )
}
