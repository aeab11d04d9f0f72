/*
 * Draws one button per sort key, with the current key and direction read from the store through
 * the caller's selectors. A press dispatches one of the caller's two actions, and the changed
 * store then redraws the buttons. No choice is kept in the component, so the reducer behind the
 * actions must update what the selectors read.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import type { UnknownAction } from 'redux'
import { Button } from '@veltra/design/button'
import { ArrowDown } from '@veltra/design/icons/ArrowDown'
import { ArrowTop } from '@veltra/design/icons/ArrowTop'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { Selector } from '@veltra/framework/state'
import type { SortDirection } from '@veltra/market-data/collections'

export type SortByOptionProps<Key extends string> = {
  /** Each has its name in the texts, under "Shared.sortBy". */
  sortByOptions: readonly Key[]
  sortBySelector: Selector<Key | undefined>
  sortByDirectionSelector: Selector<SortDirection | undefined>
  actionSortBy: (key: Key) => UnknownAction
  actionSortByDirection: (direction: SortDirection) => UnknownAction
}

/** Chooses by what a list is sorted. A press on the current choice turns the list around. */
export const SortByOption = <Key extends string>({
  sortByOptions,
  sortBySelector,
  sortByDirectionSelector,
  actionSortBy,
  actionSortByDirection,
}: SortByOptionProps<Key>) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const current = useSelector(sortBySelector)
  const direction = useSelector(sortByDirectionSelector)
  // A direction that isn't set shows as down. A press on the current key then dispatches 'desc',
  // as it does after 'asc'; only 'desc' turns to 'asc'.
  const isUp = direction === 'asc'

  return (
    <View>
      <Text accessibilityRole="header" spacingBottom={3}>
        {t('Shared.settings.sortBy.heading')}
      </Text>
      <Layout horizontal wrap>
        {sortByOptions.map(key => {
          const name = t(`Shared.sortBy.${key}`)
          // With no current key no button is marked, and a press on any of them chooses its key.
          // Another key dispatches `actionSortBy` alone, so 'price' upwards becomes 'volume'
          // upwards unless the reducer changes the direction.
          const isCurrent = key === current
          return (
            <Button
              key={key}
              text={name}
              size="sm"
              emphasis={isCurrent ? 'high' : 'medium'}
              iconRight={isCurrent ? (isUp ? ArrowTop : ArrowDown) : undefined}
              spacingBottom={2}
              spacingEnd={2}
              accessibilityState={{ selected: isCurrent }}
              accessibilityLabel={
                isCurrent ? t(`Shared.settings.sortBy.${isUp ? 'up' : 'down'}`, { name }) : name
              }
              onPress={() =>
                void dispatch(
                  isCurrent
                    ? actionSortByDirection(direction === 'desc' ? 'asc' : 'desc')
                    : actionSortBy(key),
                )
              }
            />
          )
        })}
      </Layout>
    </View>
  )
}
