import { NumberValue } from './NumberValue'

/** An amount that has to be loaded. */
export interface Figure {
  /** The last known one; absent before any has come. */
  readonly value?: number
  /** The last load of it has failed. */
  readonly hasFailed: boolean
}

/** What is known of a sum. Whoever shows it says what it lacks. */
export interface Sum<Source extends string> {
  /** Of all figures that are known. */
  readonly value: number
  /** Could not be loaded, and count nothing. */
  readonly lacks: readonly Source[]
  /** Could not be loaded again, and count what they did before. */
  readonly outdated: readonly Source[]
  /** Some figures are still to come. */
  readonly isLoading: boolean
}

/** Of a sum that can't be told at all nothing is shown, and no zero. */
export const isSumUnknown = ({ value, lacks }: Pick<Sum<string>, 'value' | 'lacks'>) =>
  value === 0 && lacks.length > 0

/** What never came is no zero, and what fails to come again leaves the figure that is there. */
export const getFigureStatus = ({ value, hasFailed }: Figure) => {
  if (value === undefined) return hasFailed ? 'missing' : 'loading'
  return hasFailed ? 'outdated' : 'known'
}

export const addUp = <Source extends string>(
  figures: Readonly<Partial<Record<Source, Figure>>>,
): Sum<Source> => {
  const entries = Object.entries(figures) as [Source, Figure][]
  const findAll = (status: ReturnType<typeof getFigureStatus>) =>
    entries.filter(([, figure]) => getFigureStatus(figure) === status).map(([source]) => source)
  return {
    value: entries
      .flatMap(([, { value }]) => value ?? [])
      .reduce((sum, value) => sum.add(value), new NumberValue(0))
      .toNumber(),
    lacks: findAll('missing'),
    outdated: findAll('outdated'),
    isLoading: findAll('loading').length > 0,
  }
}
