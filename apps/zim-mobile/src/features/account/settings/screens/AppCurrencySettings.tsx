import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { CurrencyChoice } from '@veltra/common-components/currency-choice/CurrencyChoice'
import { CurrencyScreen } from '@veltra/common-components/currency-choice/CurrencyScreen'
import { AppQuoteCurrencies } from '@veltra/market-data/assets/appQuoteCurrencies'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { setDisplayCurrency } from '@veltra/user-account/preferences/setDisplayCurrency'

/** In which currency the app shows what things are worth. */
export const AppCurrencySettings = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const currencies = [...useSelector(AppQuoteCurrencies)]

  const choose = (asset: string) => {
    trackEvent('Default currency set', { Currency: asset })
    dispatch(setDisplayCurrency(asset))
    goBack()
  }
  return (
    <CurrencyScreen title={t('Account.settings.appCurrency.label')}>
      <CurrencyChoice currencies={currencies} chosen={useSelector(quoteSelector)} onChoose={choose} />
    </CurrencyScreen>
  )
}
