import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Button, type ButtonProps } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { areLeveragePreferencesKnownSelector } from '@veltra/futures/orderForm/selectors'
import type { FuturesPosition } from '@veltra/futures/symbols/records'
import { ReadOnlyPosition } from '@veltra/orders/rows/ReadOnlyPosition'
import { MarginNotification } from './MarginNotification'

interface PositionSheetProps {
  position: FuturesPosition
  isIsolated: boolean
  isInsideModal?: boolean
  applyButton: Pick<ButtonProps, 'loading' | 'disabled' | 'onPress'>
  /** What can be changed. */
  children: ReactNode
}

/** An open position, and what the user changes of it. */
export const PositionSheet = ({
  position,
  isIsolated,
  isInsideModal,
  applyButton,
  children,
}: PositionSheetProps) => {
  const { t } = useTranslation()
  const isMarginKnown = useSelector(areLeveragePreferencesKnownSelector)
  return (
    <BottomSheet isInsideModal={isInsideModal} accessibilityLabel={t('ActionSheet.EditPosition')}>
      <ReadOnlyPosition
        base={position.base}
        quote={position.quote}
        instrument={position.instrument}
        leverage={position.leverage}
        side={position.type}
        volume={position.volume_open}
        net={position.net}
        percentageText={position.profitAndLoss}
      />
      <Layout spacingVertical={5}>{isMarginKnown && <MarginNotification isIsolated={isIsolated} />}</Layout>
      {children}
      <Button text={t('EditFuturesTrade.applyChanges')} spacingTop={6} {...applyButton} />
    </BottomSheet>
  )
}
