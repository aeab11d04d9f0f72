import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { localeSelector } from '@veltra/app-shared/appShared/selectors'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useTheme } from '@veltra/design/theme'
import { setExpirationDate } from '@veltra/order-form/draft/actions'
import { assetPairIdSelector, expirationDateSelector } from '@veltra/order-form/draft/selectors'
import { DateWheel, openDateDialog } from '@veltra/platform/datePicker'
import { useDatePicker } from './useDatePicker'

const { fontFamily } = Foundation.typography.plex[16].medium

/** Until when the order waits in the book. */
export const ExpirationDatePanel = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const pair = useSelector(assetPairIdSelector)
  const sheet = useBottomSheetRef()
  const theme = useTheme()
  const locale = useSelector(localeSelector)
  const picker = useDatePicker(useSelector(expirationDateSelector))
  const { date, onDateChange } = picker
  const range = { minDate: picker.minimumDate, maxDate: picker.maximumDate }
  const shownDate = date ?? picker.minimumDate

  const confirm = () => {
    if (!date) return
    dispatch(setExpirationDate(pair, date))
    void sheet.current?.dismiss()
  }
  return (
    <BottomSheet
      ref={sheet}
      title={t('CreateTrade.ExpirationDate.pickerTitle')}
      footer={
        <Button text={t('CreateTrade.ExpirationDate.button')} size="xl" disabled={!date} onPress={confirm} />
      }
    >
      <Layout gap={5} spacingBottom={6}>
        <Text type="body1" tone="neutral" textAlign="center">
          {t('CreateTrade.ExpirationDate.pickerSubtitle')}
        </Text>
        {openDateDialog ? (
          <Button
            text={t('DATETIME_SHORT', { val: shownDate })}
            emphasis="medium"
            tone="neutral"
            size="lg"
            onPress={() =>
              openDateDialog?.({ ...range, hasTime: true, date: shownDate, onConfirm: onDateChange })
            }
          />
        ) : (
          <DateWheel
            {...range}
            hasTime
            date={shownDate}
            onChange={onDateChange}
            onSubmit={confirm}
            locale={locale}
            theme={theme}
            fontFamily={fontFamily}
            accessibilityLabel={t('CreateTrade.ExpirationDate.pickerTitle')}
          />
        )}
      </Layout>
    </BottomSheet>
  )
}
