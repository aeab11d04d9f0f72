import { useTranslation } from 'react-i18next'
import { LoadFailure } from '@veltra/common-components/list-state'
import { ToastService } from '@veltra/common-components/toast'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Screen } from '@veltra/design/screen'
import { goInTurn } from '@veltra/navigation/goInSteps'
import { navigatorRef } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { isAndroid } from '@veltra/platform/os'
import { useLedgerEntrySearch } from '../hooks/useLedgerEntrySearch'

/** Leads from a link to the entry that it names, with the history behind it. */
export const DeepLinkLedgerEntryDetail = () => {
  const { t } = useTranslation()
  const { refId } = useParams<Routes.DeepLinkLedgerEntryDetail>()
  const { navigate, goBack } = useNavigation()
  const whenInFront = useWhenInFront()
  const leave = useLeaveScreen()
  const { hasFailed, searchAgain } = useLedgerEntrySearch(refId, async record => {
    if (!record) {
      leave()
      return ToastService.show({ title: t('LedgerEntryDetail.notFound'), tone: 'info' })
    }
    if (!(await whenInFront())) return
    const { asset: assetId, id: ledgerId, type } = record
    goInTurn(
      navigatorRef,
      () => navigate(Routes.PortfolioHistory, { defaultTab: 'spot' }),
      () => navigate(Routes.LedgerEntryDetail, { assetId, ledgerId, type }),
    )
  })
  return (
    <Screen header={<Screen.NavBar {...(isAndroid ? { onBack: goBack } : { onClose: goBack })} />}>
      <Layout flex align="center" justify="center">
        {hasFailed ? <LoadFailure refetch={searchAgain} /> : <LoadingSpinner />}
      </Layout>
    </Screen>
  )
}
