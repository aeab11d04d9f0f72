import { useTranslation } from 'react-i18next'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Button } from '@veltra/design/button'
import { ButtonRow } from '@veltra/design/button-group'
import { Layout } from '@veltra/design/layout'
import { spacing } from '@veltra/design/tokens/metrics'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useCloseOrSettlePosition } from '../hooks/useCloseOrSettlePosition'
import { isFuturesPosition, type AnyPosition } from '../position'

const BUTTONS = 'Trades.Positions.DetailsTable'

/** What can be done with an open position. */
export const OpenPositionCloseSettleButtons = ({ position }: { position: AnyPosition }) => {
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  const { navigate } = useNavigation()
  const closeOrSettle = useCloseOrSettlePosition()

  const settle = () => {
    closeOrSettle(position, true)
    trackEvent('Settle Button Pressed')
  }
  const close = () => {
    closeOrSettle(position)
    trackEvent('Close Button Pressed')
  }
  const changeOrSettle = isFuturesPosition(position)
    ? {
        text: t(`${BUTTONS}.edit`),
        onPress: () => {
          const { base, quote, instrument } = position
          navigate(Routes.FuturesEditPositionPanel, { base, quote, instrument })
        },
      }
    : { text: t(`${BUTTONS}.settle-position`), onPress: settle }

  return (
    <Layout
      spacingHorizontal={6}
      spacingTop={4}
      style={{ paddingBottom: bottom ? bottom + spacing[3] : spacing[6] }}
    >
      <ButtonRow gap={4}>
        <Button emphasis="medium" size="lg" {...changeOrSettle} />
        <Button
          tone="negative"
          emphasis="medium"
          size="lg"
          text={t(`${BUTTONS}.close-position`)}
          onPress={close}
        />
      </ButtonRow>
    </Layout>
  )
}
