import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { IconButton } from '@veltra/design/icon-button'
import { ChevronDown } from '@veltra/design/icons/ChevronDown'
import { ChevronTop } from '@veltra/design/icons/ChevronTop'
import {
  setShowOtherBalances,
  setShowOtherOrders,
  setShowOtherPositions,
} from '@veltra/market-data/assetPairDetails/actions'
import {
  showOtherBalancesSelector,
  showOtherOrdersSelector,
  showOtherPositionsSelector,
} from '@veltra/market-data/assetPairDetails/fields'
import { MAX_ITEM_DISPLAY_COUNT } from '../constants'

const OTHER_ITEMS = {
  orders: { selector: showOtherOrdersSelector, setVisible: setShowOtherOrders },
  positions: { selector: showOtherPositionsSelector, setVisible: setShowOtherPositions },
  balances: { selector: showOtherBalancesSelector, setVisible: setShowOtherBalances },
}

interface TransactionListOptions {
  currentTab: keyof typeof OTHER_ITEMS
  /** All of them, however many are shown. */
  itemsOfAssetPair?: readonly unknown[]
  itemsOfNotAssetPair?: readonly unknown[]
}

const NONE: readonly unknown[] = []

/** A tab with a second group of rows, which the user can fold. It stays as it is on every market. */
export const useSectionTransactionList = ({
  currentTab,
  itemsOfAssetPair = NONE,
  itemsOfNotAssetPair = NONE,
}: TransactionListOptions) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { selector, setVisible } = OTHER_ITEMS[currentTab]
  const areOtherItemsVisible = useSelector(selector)
  const toggleOtherItemsButton = useMemo(
    () => (
      <IconButton
        icon={areOtherItemsVisible ? ChevronDown : ChevronTop}
        emphasis="medium"
        size="xs"
        tone="neutral"
        accessibilityLabel={t(`MarketDetails.shared.${areOtherItemsVisible ? 'fold' : 'unfold'}`)}
        onPress={() => dispatch(setVisible(!areOtherItemsVisible))}
      />
    ),
    [t, dispatch, setVisible, areOtherItemsVisible],
  )
  return {
    areOtherItemsVisible,
    toggleOtherItemsButton,
    hasMoreItems: Math.max(itemsOfAssetPair.length, itemsOfNotAssetPair.length) > MAX_ITEM_DISPLAY_COUNT,
  }
}
