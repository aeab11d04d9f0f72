import { render } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { RowList } from './RowList.tsx'

interface ListProps {
  onViewableItemsChanged: (change: { viewableItems: { index: number }[] }) => void
}

const list = vi.hoisted(() => ({ props: undefined as unknown }))
vi.mock('@shopify/flash-list', () => {
  const FlashList = (props: ListProps) => {
    list.props = props
    return null
  }
  return { default: { FlashList }, FlashList }
})

it('tells which rows are seen also when others take their places on a phone', () => {
  const seen: string[] = []
  const draw = (data: readonly string[]) => (
    <RowList
      data={data}
      keyExtractor={row => row}
      renderItem={() => <></>}
      stickyHeader={<></>}
      onViewableItemsChanged={({ viewableItems }) => seen.push(viewableItems.map(({ item }) => item).join())}
    />
  )
  const { rerender } = render(draw(['BTC', 'ETH', 'SOL']))
  const { onViewableItemsChanged } = list.props as ListProps
  onViewableItemsChanged({ viewableItems: [{ index: 0 }, { index: 1 }, { index: 2 }] })
  expect(seen.at(-1)).toBe('BTC,ETH')
  rerender(draw(['ADA', 'BTC', 'ETH', 'SOL']))
  expect(seen.at(-1)).toBe('ADA,BTC')
  rerender(draw(['SOL']))
  expect(seen.at(-1)).toBe('SOL')
})
