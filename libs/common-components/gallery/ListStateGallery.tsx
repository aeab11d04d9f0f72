import { Text } from '@veltra/design/text'
import { ListState } from '../list-state'

const refetch = () => undefined
const LISTS = {
  content: { data: ['BTC/USD', 'ETH/USD'], isError: false, refetch },
  empty: { data: [], isError: false, refetch },
  failed: { isError: true, refetch },
  loading: { isError: false, refetch },
}

export const ListStateGallery = () =>
  Object.entries(LISTS).map(([state, list]) => (
    <ListState key={state} of={list} empty="No open orders">
      {names => names.map(name => <Text key={name}>{name}</Text>)}
    </ListState>
  ))
