/*
 * Clicks the rendered parts and checks what comes out: the end state of a small Redux store for
 * SortByOption, the calls of a mock for FloatingMenuItem. The sort cases share one body that
 * builds the store from the start state, clicks the options in order and compares the result.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { createStore, type UnknownAction } from 'redux'
import { expect, it, vi } from 'vitest'
import { Star } from '@veltra/design/icons/Star'
import { createAction } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'
import type { SortDirection } from '@veltra/market-data/collections'
import { FloatingMenuItem, SortByOption } from '.'

type Sort = { key: string; direction?: SortDirection }

const setKey = createAction('SORT_BY', (key: string) => ({ key }))
const setDirection = createAction('SORT_BY_DIRECTION', (direction: SortDirection) => ({ direction }))
/**
 * The selectors are typed for the app's whole state, while this store holds just a Sort.
 */
const read = (state: RootState) => state as unknown as Sort

it.each<[name: string, start: Sort, presses: string[], end: Sort]>([
  [
    'turns around with a press on the current option',
    { key: 'price', direction: 'desc' },
    ['price'],
    { key: 'price', direction: 'asc' },
  ],
  [
    'turns back with the next one',
    { key: 'price', direction: 'desc' },
    ['price', 'price'],
    { key: 'price', direction: 'desc' },
  ],
  [
    'keeps its direction with another option',
    { key: 'price', direction: 'asc' },
    ['volume'],
    { key: 'volume', direction: 'asc' },
  ],
  ['starts downwards', { key: 'price' }, ['price'], { key: 'price', direction: 'desc' }],
])('a list %s', (_name, start, presses, end) => {
  // Merges the payload of each action over the state. Redux's own first action has no payload, and
  // spreading undefined adds nothing, so the store begins with `start`.
  const store = createStore((state: Sort = start, action: UnknownAction) => ({
    ...state,
    ...(action.payload as object),
  }))
  render(
    <Provider store={store}>
      <SortByOption
        sortByOptions={['volume', 'price']}
        sortBySelector={state => read(state).key}
        sortByDirectionSelector={state => read(state).direction}
        actionSortBy={setKey}
        actionSortByDirection={setDirection}
      />
    </Provider>,
  )
  // Each click is rendered before the next, so the second press on 'price' sees 'asc' and sends
  // 'desc'.
  for (const key of presses) fireEvent.click(screen.getByText(`Shared.sortBy.${key}`))
  expect(store.getState()).toEqual(end)
})

it('tells which item of a menu was pressed, unless it is disabled', () => {
  const onPress = vi.fn()
  render(
    <>
      <FloatingMenuItem action="edit" text="Edit" iconLeft={Star} onPress={onPress} />
      <FloatingMenuItem action="cancel" text="Cancel" iconLeft={Star} onPress={onPress} disabled />
    </>,
  )
  for (const text of ['Edit', 'Cancel']) fireEvent.click(screen.getByText(text))
  // Compares all calls at once, so a call from the disabled item or a press event passed along
  // would fail.
  expect(onPress.mock.calls).toEqual([['edit']])
})
