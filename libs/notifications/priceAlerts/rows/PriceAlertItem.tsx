/*
 * Draws the row of one alert: the icons and label of its market, and a sentence with the price and
 * currency that set it off. The price gets its decimals from alertPriceDecimalsSelector, and the
 * store tells whether the alert is being deleted and whether a press may open the market. Callers
 * add their own content through two slots, one inside the pressable part and one beside it.
 */
import { memo, type ReactNode } from 'react'
import { Trans } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { notificationCenterEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { AssetPairLabel } from '@veltra/common-components/market-rows/AssetPairLabel'
import { ZimAssetPairIcon } from '@veltra/design/asset-icon'
import { useSpacingStyle } from '@veltra/design/hooks'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { Text } from '@veltra/design/text'
import { spacing } from '@veltra/design/tokens/metrics'
import { Touchable } from '@veltra/design/touchable'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { FormattedPriceAlertItem } from '../priceAlertItem'
import { alertPriceDecimalsSelector } from '../priceDecimals'
import { deletingPriceAlertIdsSelector } from '../selectors'

interface PriceAlertItemProps extends SpacingProps {
  item: FormattedPriceAlertItem
  /** At the end of what opens the market. */
  right?: ReactNode
  /** At the end of the row. */
  options?: ReactNode
}

/** What sets an alert off. A press opens its market. */
export const PriceAlertItem = memo(({ item, right, options, ...props }: PriceAlertItemProps) => {
  const { id, base, quote, instrument, marketDescription, predicate, alertTriggerPrice } = item
  const { spacingStyle } = useSpacingStyle(props)
  const { navigate } = useNavigation()
  // The decimals are selected first and handed to the formatter. They are never fewer than the
  // alert price itself has, so 0.00000095 gets at least 8 and isn't rounded away to zero.
  const formatter = useParameterizedSelector(AssetPriceFormatter, {
    base,
    quote,
    numDecimals: useParameterizedSelector(alertPriceDecimalsSelector, {
      base,
      quote,
      instrument,
      price: alertTriggerPrice,
    }),
  })
  // The ids are there just while a request to delete runs, so the row can be used again if the
  // request fails.
  const isDeleting = useSelector(deletingPriceAlertIdsSelector).includes(id)
  // Turns off the press on the market alone. The options stay usable, as they are outside the
  // Touchable.
  const canOpen = useSelector(notificationCenterEnabledSelector)
  // The route takes exchange codes. For an alert on a pair the instrument is undefined, and for a
  // future it names the contract, which base and quote alone would not.
  const open = () => {
    trackEvent('Price Alert Details')
    navigate(Routes.AssetPairDetails, { baseSymbol: base, quoteSymbol: quote, instrument })
  }
  // The options are a sibling of the Touchable, so that pressing them doesn't also open the
  // market. What is passed as right belongs to the press.
  return (
    <View style={[priceAlertItemStyles.row, spacingStyle, isDeleting && styles.deleting]}>
      <Touchable style={styles.market} activeOpacity={0.6} disabled={!canOpen} onPress={open}>
        <ZimAssetPairIcon base={base} quote={quote} />
        <View style={priceAlertItemStyles.details}>
          <AssetPairLabel base={base} quote={quote} marketDescription={marketDescription} />
          <Text type="body2" tone="neutral" numberOfLines={2}>
            <Trans
              i18nKey={`priceAlerts.alertMessage.${predicate}`}
              // A condition that is new has no words yet.
              defaults="<0>{{price}}</0> {{currency}}"
              values={{ price: formatter.format(alertTriggerPrice), currency: getCommonAssetName(quote) }}
              components={[<Text key="price" type="body2" />]}
            />
          </Text>
        </View>
        {right}
      </Touchable>
      {options}
    </View>
  )
})

/**
 * Exported for LoadingPriceAlertItem, which has to line up with this row.
 */
export const priceAlertItemStyles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  details: { flex: 1, marginStart: spacing[4], gap: spacing[1] },
})

/**
 * With pointerEvents set to none the whole row ignores presses, options included, so the same
 * alert can't be deleted twice from here while a request runs.
 */
const styles = StyleSheet.create({
  market: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  deleting: { opacity: 0.5, pointerEvents: 'none' },
})
