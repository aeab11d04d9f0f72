import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { Switch } from '@veltra/design/switch'
import { Text } from '@veltra/design/text'
import { marginUpdateUserFlags } from '@veltra/margin/account/actions'
import { marginEligibilityStatusSelector } from '@veltra/user-account/marginEligibility/selectors'
import {
  marginEcpStatusSelector,
  marginIsEnabledSelector,
  marginUserRefCurrencySelector,
} from '@veltra/margin/account/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

const TEXTS = 'Account.settings.marginTrading'

const Value = ({ children }: { children?: string }) => (
  <Text type="body2" tone="neutral">
    {children}
  </Text>
)

/** Whether the user is certified for margin. */
export const MarginEligibility = () => {
  const { t, i18n } = useTranslation()
  const { navigate } = useNavigation()
  // The margin account knows only who is certified.
  const isRejected = useSelector(marginEligibilityStatusSelector) === 'REJECTED'
  const status = useSelector(marginEcpStatusSelector)
  const key = `${TEXTS}.ecpStatus.${isRejected ? 'Rejected' : status}`
  return (
    <AccountSectionItem
      isLastItem
      title={t(`${TEXTS}.marginEligibility`)}
      right={<Value>{t(i18n.exists(key) ? key : `${TEXTS}.ecpStatus.Unknown`)}</Value>}
      onPress={() => navigate(Routes.MarginTradingStartCertification)}
    />
  )
}

/** Turns margin trading on at once, and off after a question. */
export const AccessControl = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const isEnabled = useSelector(marginIsEnabledSelector)
  const title = t(`${TEXTS}.access`)
  const toggle = () =>
    isEnabled
      ? navigate(Routes.MarginTradingDisablePanel)
      : dispatch(marginUpdateUserFlags({ marginEnabled: true }))
  return (
    <AccountSectionItem
      isLastItem
      hasSwitch
      title={title}
      right={
        <Switch
          selected={isEnabled}
          onChange={toggle}
          accessibilityLabel={title}
          testID="marginAccessToggle"
        />
      }
      onPress={toggle}
    />
  )
}

/** In which currency margin is counted. */
export const Currency = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <AccountSectionItem
      isLastItem
      title={t(`${TEXTS}.marginCurrency`)}
      right={<Value>{useSelector(marginUserRefCurrencySelector) ?? ''}</Value>}
      onPress={() => navigate(Routes.MarginTradingCurrency)}
    />
  )
}
