/*
 * Shows the sort options and the menu items of a filter panel. The sort options work on redux, so
 * the sample brings a small store: a press dispatches one of two actions, the reducer merges its
 * payload into the state, and the selectors hand the new key and direction back to the options.
 * The menu items are static and differ in tone.
 */
import { useState } from 'react'
import { Provider } from 'react-redux'
import { createStore } from 'redux'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Bell } from '@veltra/design/icons/Bell'
import { CloseCircle } from '@veltra/design/icons/CloseCircle'
import { Deposit } from '@veltra/design/icons/Deposit'
import { Edit } from '@veltra/design/icons/Edit'
import { Star } from '@veltra/design/icons/Star'
import { Layout } from '@veltra/design/layout'
import { createAction } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import type { SortDirection } from '@veltra/market-data/collections'
import { FloatingMenuItem, SortByOption } from '../filter-panel'

/**
 * The literal types matter: the type of a sort key is derived from this list, so a key added here
 * is accepted by the action and the state as well.
 */
const KEYS = ['volume', 'last24HrChange', 'price', 'ticker', 'listDate', 'historicalVolatility'] as const
type Sort = { key: (typeof KEYS)[number]; direction: SortDirection }

/**
 * The payload is named like the field of the state that it sets, since the reducer spreads it in.
 */
const sortBy = createAction('SAMPLE/SORT_BY', (key: Sort['key']) => ({ key }))
const sortByDirection = createAction('SAMPLE/SORT_BY_DIRECTION', (direction: SortDirection) => ({
  direction,
}))

/**
 * Each action changes one field and leaves the other. From volume, descending, sorting by price
 * gives price, descending.
 */
const sortReducer = createReducer<Sort>({ key: 'volume', direction: 'desc' }, on => [
  on(sortBy, (state, { payload }) => ({ ...state, ...payload })),
  on(sortByDirection, (state, { payload }) => ({ ...state, ...payload })),
])

/**
 * For the menu items, which show their looks only.
 */
const ignore = () => undefined

/**
 * The store is made once for each mounted sample, so two samples sort independently and a new
 * mount starts from volume again. Its whole state is the sort itself, not the app's root state,
 * which is why both selectors cast before they read.
 */
export const SortSample = () => {
  const [store] = useState(() => createStore(sortReducer))
  return (
    <Provider store={store}>
      <SortByOption
        sortByOptions={KEYS}
        sortBySelector={state => (state as unknown as Sort).key}
        sortByDirectionSelector={state => (state as unknown as Sort).direction}
        actionSortBy={sortBy}
        actionSortByDirection={sortByDirection}
      />
    </Provider>
  )
}

export const FilterGallery = () => (
  <>
    <Specimens title="sort options">
      <Layout flex>
        <SortSample />
      </Layout>
    </Specimens>
    <Specimens title="menu items: primary, neutral, positive, warning, negative, disabled">
      <Layout flex>
        <FloatingMenuItem action="watch" text="Add to watchlist" iconLeft={Star} onPress={ignore} />
        <FloatingMenuItem
          action="alert"
          text="Set a price alert"
          iconLeft={Bell}
          tone="neutral"
          onPress={ignore}
        />
        <FloatingMenuItem
          action="deposit"
          text="Deposit"
          iconLeft={Deposit}
          tone="positive"
          onPress={ignore}
        />
        <FloatingMenuItem action="edit" text="Edit" iconLeft={Edit} tone="warning" onPress={ignore} />
        <FloatingMenuItem
          action="cancel"
          text="Cancel order"
          iconLeft={CloseCircle}
          tone="negative"
          onPress={ignore}
        />
        <FloatingMenuItem action="stake" text="Stake" iconLeft={Star} disabled onPress={ignore} />
      </Layout>
    </Specimens>
  </>
)
