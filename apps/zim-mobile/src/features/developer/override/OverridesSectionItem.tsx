import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import * as actions from '@veltra/api/apiSlice/actions/override'
import { apiOverrideSelector } from '@veltra/api/apiSlice/selectors'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { PasswordInput, TextInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Switch } from '@veltra/design/switch'
import { Text } from '@veltra/design/text'
import { showDialog } from '@veltra/platform/dialogs'

const ADDRESSES = [
  ['siteUrl', 'Api URL - eg: https://api.example.com', actions.storeApiOverrideSiteUrl],
  ['wsUrl', 'WS - eg: wss://ws.example.com', actions.setWsUrl],
  ['wsPrivateUrl', 'WS private - eg: wss://ws-auth.example.com', actions.setWsPrivateUrl],
  ['wsFrontendUrl', 'WS FE - eg: wss://ws-fe.example.com', actions.setWsFrontendUrl],
  ['futuresUrl', 'Futures URL - eg: https://futures.example.com', actions.setFuturesUrl],
  ['futuresWsUrl', 'Futures WS - eg: wss://futures.example.com/ws', actions.setFuturesWebSocketUrl],
] as const

const CREDENTIALS = [
  ['cfId', 'CF_ID (Cloudflare)', actions.storeApiOverrideCfId],
  ['cfSecret', 'CF_SECRET (Cloudflare)', actions.storeApiOverrideCfSecret],
] as const

/** Stands for what is in use, so that nobody who picks up the phone can read it. */
const HIDDEN = '...'

const WARNING =
  'If you are logged in - you would be logged out. Also the app would be closed after changing this setting!'

/** Has the app use another exchange. While it does, nothing can be changed. */
export const OverridesSectionItem = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const override = useSelector(apiOverrideSelector)
  const { enabled, siteUrl } = override

  const ask = (isEnabled: boolean) =>
    void showDialog({
      title: t('Shared.warning'),
      message: WARNING,
      cancelable: true,
      buttons: [
        { text: t('Shared.ok'), onPress: () => dispatch(actions.setApiOverrideEnabled(isEnabled)) },
        { text: t('Shared.cancel'), style: 'cancel' },
      ],
    })
  return (
    <Layout gap={3}>
      <Text>{'Environment override'}</Text>
      {ADDRESSES.map(([field, label, store]) => (
        <TextInput
          key={field}
          size="md"
          label={label}
          keyboardType="url"
          autoCapitalize="none"
          autoCorrect={false}
          readOnly={enabled}
          value={override[field] ?? ''}
          onChange={text => dispatch(store(text))}
        />
      ))}
      {CREDENTIALS.map(([field, label, store]) => (
        <PasswordInput
          key={field}
          size="md"
          label={label}
          readOnly={enabled}
          showPasswordAccessibilityLabel={`Show ${label}`}
          hidePasswordAccessibilityLabel={`Hide ${label}`}
          value={enabled ? HIDDEN : (override[field] ?? '')}
          onChange={text => dispatch(store(text))}
        />
      ))}
      <HorizontalInfoRow
        left="Override active"
        right={
          <Switch
            selected={enabled}
            disabled={!siteUrl}
            onChange={ask}
            accessibilityLabel="Override active"
          />
        }
      />
    </Layout>
  )
}
