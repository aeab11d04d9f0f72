import { useTranslation } from 'react-i18next'
import { TopBanners } from '@veltra/common-components/banners'
import { ListSummaryItem } from '@veltra/common-components/info-rows'
import { Layout } from '@veltra/design/layout'
import { NavBar } from '@veltra/design/nav-bar'
import { Screen } from '@veltra/design/screen'
import { SwipeToConfirm } from '@veltra/design/swipe-to-confirm'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { FUTURES_BANNERS } from '../components/banners'
import { TransferConfirmationHeading } from '../components/TransferConfirmationHeading'
import { useTransferReview } from '../hooks/useTransferReview'
import { getOtherWallet } from '../state/transfer'

/** The last look at a transfer before it is sent. */
export const TransferReview = () => {
  const { t } = useTranslation()
  const { goBack: back } = useNavigation()
  const { assetName, amount, transferTo, isOver, isSubmitting, submit } = useTransferReview()
  if (isOver) return null
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar title={t('Transfer.Review.title')} onBack={isSubmitting ? undefined : back}>
          <NavBar.Top>
            <TopBanners extraBanners={FUTURES_BANNERS} />
          </NavBar.Top>
        </Screen.NavBar>
      }
      footer={
        <Layout gap={4} spacingHorizontal={5}>
          <SwipeToConfirm text={t('Shared.swipeToConfirm')} isLoading={isSubmitting} onComplete={submit} />
        </Layout>
      }
    >
      <Screen.ScrollView>
        <Layout spacingHorizontal={5}>
          <TransferConfirmationHeading
            assetName={assetName}
            amount={amount}
            title={t('Transfer.Review.heading')}
          />
          <ListSummaryItem
            label={t('Transfer.from')}
            value={t(`Transfer.Review.${getOtherWallet(transferTo)}`)}
          />
          <ListSummaryItem isLast label={t('Transfer.to')} value={t(`Transfer.Review.${transferTo}`)} />
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
