import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Text } from '@veltra/design/text'
import { marginUpdateUserFlags } from '@veltra/margin/account/actions'

const TEXTS = 'Account.settings.marginTrading.disableMargin'

/** Asks before margin trading ends. */
export const DisableMarginTrading = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const sheet = useBottomSheetRef()
  const disable = () => {
    dispatch(marginUpdateUserFlags({ marginEnabled: false }))
    void sheet.current?.dismiss()
  }
  return (
    <BottomSheet ref={sheet} title={t(`${TEXTS}.title`)}>
      <Text type="body1" tone="neutral" textAlign="center" spacingBottom={6}>
        {t(`${TEXTS}.mainContent`)}
      </Text>
      <Button text={t(`${TEXTS}.title`)} onPress={disable} />
    </BottomSheet>
  )
}
