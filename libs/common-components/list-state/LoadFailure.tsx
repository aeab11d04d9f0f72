import { ListState } from './ListState'

/** In place of something that could not be loaded. */
export const LoadFailure = ({ refetch }: { refetch: () => unknown }) => (
  <ListState of={{ isError: true, refetch }} empty="">
    {() => null}
  </ListState>
)
