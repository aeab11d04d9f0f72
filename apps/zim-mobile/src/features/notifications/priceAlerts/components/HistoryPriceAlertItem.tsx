import { isSameDay } from 'date-fns'
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { useToday } from '@veltra/app-shared/formatting/today'
import { dateTimePresets } from '@veltra/app-shared/intl/dateTimePresets'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { Bell } from '@veltra/design/icons/Bell'
import { Text, type TextProps } from '@veltra/design/text'
import { spacing } from '@veltra/design/tokens/metrics'
import { createPriceAlert } from '@veltra/notifications/priceAlerts/formActions'
import {
  normalizeAlertPrice,
  type FormattedHistoryPriceAlertItem,
} from '@veltra/notifications/priceAlerts/priceAlertItem'
import { PriceAlertItem } from '@veltra/notifications/priceAlerts/rows/PriceAlertItem'
import { PriceAlertItemOptionsButton } from '@veltra/notifications/priceAlerts/rows/PriceAlertItemOptionsButton'
import { showAlertFailure } from '@veltra/notifications/priceAlerts/showAlertFailure'

const DAY: Intl.DateTimeFormatOptions = { month: 'short', day: 'numeric' }

/** Takes Unix seconds. */
const TriggeredAt = ({ time, type }: { time: number | string; type: TextProps['type'] }) => {
  const { t, i18n } = useTranslation()
  const today = useToday()
  const date = new Date(Number(time) * 1000)
  const day = isSameDay(date, today) ? t('Shared.today') : date.toLocaleDateString(i18n.language, DAY)
  return (
    <View style={styles.time}>
      {[dateTimePresets.TIME_SIMPLE(i18n.language)(date), day].map(text => (
        <Text key={text} type={type} tone="neutral" textAlign="right">
          {text}
        </Text>
      ))}
    </View>
  )
}

const useReactivate = (item: FormattedHistoryPriceAlertItem) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  return () => {
    const { base, quote, instrument, predicate, alertTriggerPrice } = item
    const assetId = `${getCommonAssetName(base)}/${getCommonAssetName(quote)}`
    const price = normalizeAlertPrice(alertTriggerPrice)
    dispatch(
      createPriceAlert({
        pairName: assetId,
        predicate,
        price,
        instrument,
        onSuccess: () => {
          ToastService.show({ title: t('priceAlerts.reactivate.successToastTitle'), icon: Bell })
          trackEvent('Price alert reactivated', { assetId, trigger: predicate, price })
        },
        onError: code => showAlertFailure(createPriceAlert.type, code),
      }),
    )
  }
}

interface HistoryPriceAlertItemProps {
  item: FormattedHistoryPriceAlertItem
  timeTextType?: TextProps['type']
}

/** An alert that has gone off, to be set again. */
export const HistoryPriceAlertItem = memo(({ item, timeTextType = 'body2' }: HistoryPriceAlertItemProps) => {
  const { t } = useTranslation()
  const reactivate = useReactivate(item)
  return (
    <PriceAlertItem
      item={item}
      spacingHorizontal={5}
      right={<TriggeredAt time={item.triggeredAt} type={timeTextType} />}
      options={
        <PriceAlertItemOptionsButton
          items={[{ id: 'reactivate', label: t('priceAlerts.contextMenu.reactivate') }]}
          onChange={reactivate}
        />
      }
    />
  )
})

const styles = StyleSheet.create({ time: { alignItems: 'flex-end', marginStart: spacing[3] } })
