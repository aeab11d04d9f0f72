import { Text } from '@veltra/design/text'
import { ListState } from '../list-state'

const rows = ['BTC/USD', 'ETH/USD']
const refetch = () => undefined
const LISTS = [
  { data: rows, isError: false, refetch },
  { data: [], isError: false, refetch },
  { isError: true, refetch },
]

export const ListStateGallery = () =>
  LISTS.map((list, index) => (
    <ListState key={index} of={list} empty="No open orders">
      {names => names.map(name => <Text key={name}>{name}</Text>)}
    </ListState>
  ))
