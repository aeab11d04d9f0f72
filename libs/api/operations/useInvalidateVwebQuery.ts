import { useQueryClient } from '@tanstack/react-query'
import { vwebHandlers, type InvalidateVwebQuery } from './vwebHandlers'

/** Gives the function with which the rules of a change mark reads as out of date. */
export const useInvalidateVwebQuery = (): InvalidateVwebQuery => {
  const client = useQueryClient()
  return name => client.invalidateQueries({ queryKey: vwebHandlers[name].handler.cacheScope })
}
