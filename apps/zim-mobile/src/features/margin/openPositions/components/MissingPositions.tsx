import { useOpenPositionsCount } from '@veltra/orders/hooks/useNumberOfOpenPositions'
import { MissingPart } from '@veltra/orders/lists/MissingPart'

/** Says which positions the list lacks because they could not be loaded. */
export const MissingPositions = () =>
  useOpenPositionsCount().lacks.map(source => (
    <MissingPart key={source} list="positions" source={source} spacingTop={4} />
  ))
