import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { ContextMenuButton } from '@veltra/design/context-menu'
import { IconButton } from '@veltra/design/icon-button'
import { DotsHorizontal } from '@veltra/design/icons/DotsHorizontal'
import { applySettings } from '@veltra/portfolio/balances/actions'
import { showAllAssetsSelector } from '@veltra/portfolio/balances/selectors'

/** Lets the lists of assets leave out what is hardly worth anything. */
export const SmallBalancesIconButton = ({ testID }: { testID?: string }) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const showAllAssets = useSelector(showAllAssetsSelector)
  const label = t(showAllAssets ? 'Portfolio.hideSmallBalances' : 'Portfolio.showSmallBalances')
  const toggle = () => {
    trackEvent(showAllAssets ? 'Hide Small Balances Selected' : 'Show Small Balances Selected')
    dispatch(applySettings({ showAllAssets: !showAllAssets }))
  }
  return (
    <ContextMenuButton
      items={[{ id: 'id', label }]}
      onChange={toggle}
      accessibilityLabel={t('Portfolio.smallBalances')}
      testID={testID}
    >
      <IconButton icon={DotsHorizontal} tone="neutral" emphasis="medium" size="xs" />
    </ContextMenuButton>
  )
}
