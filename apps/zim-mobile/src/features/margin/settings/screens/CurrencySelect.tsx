import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { CurrencyChoice } from '@veltra/common-components/currency-choice/CurrencyChoice'
import { CurrencyScreen } from '@veltra/common-components/currency-choice/CurrencyScreen'
import { ListState } from '@veltra/common-components/list-state/ListState'
import { useLoadedRows } from '@veltra/common-components/list-state/useLoadedRows'
import { marginGetRefCurrencies, marginUpdateUserFlags } from '@veltra/margin/account/actions'
import {
  marginCurrencyOptionsSelector,
  marginUserRefCurrencySelector,
} from '@veltra/margin/account/selectors'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** In which currency margin is to be counted. */
export const CurrencySelect = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const options = useLoadedRows(
    Object.entries(useSelector(marginCurrencyOptionsSelector)),
    marginGetRefCurrencies(),
  )
  const chosen = useSelector(marginUserRefCurrencySelector)

  const choose = (refCurrency: string) => {
    dispatch(marginUpdateUserFlags({ refCurrency }))
    goBack()
  }
  return (
    <CurrencyScreen title={t('Account.settings.marginTrading.referenceCurrency')}>
      <ListState of={options} empty={t('Account.settings.marginTrading.noCurrencies')}>
        {rows => <CurrencyChoice currencies={rows} chosen={chosen} onChoose={choose} />}
      </ListState>
    </CurrencyScreen>
  )
}
