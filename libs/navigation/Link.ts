import type { ParamsOf, RouteName } from './RouteParams'

type Params = Record<string, unknown>
type Parsers = Record<string, (value: string) => unknown>

/** A path of the app's own scheme and of its site, with the screen that it opens. */
export interface Link {
  /** The pattern of the path, as React Navigation takes it. */
  path: string
  to: RouteName
  /** Names the tab whose first screen has the tab's own name. */
  tab?: RouteName
  /** Opens only for who is signed in. */
  isPrivate?: true
  /** Opens a panel or a sheet, which needs the app beneath. Others that open alone lead there by themselves. */
  isPanel?: true
  /** The one-time secret that the link carries in its query. */
  secret?: string
  parse?: Parsers
  /** The address that a browser shows for the screen, where it isn't the path itself. */
  getAddress?: (params: Params) => string
  /** A stack whose screens show the address, too, where they have none of their own. */
  standsFor?: RouteName
}

/** What a path such as "goToPair/:base/:quote?" says, as texts. */
type PathParams<Path extends string> = Path extends `${infer First}/${infer Rest}`
  ? PathParams<First> & PathParams<Rest>
  : Path extends `:${infer Name}?`
    ? { [Key in Name]?: string }
    : Path extends `:${infer Name}`
      ? { [Key in Name]: string }
      : unknown

/** Without parsers their names are any text. */
type Known<Keys> = string extends Keys ? never : Keys

/** What the screen gets: the texts of the path as their parsers read them, and the secret. */
type Given<Path extends string, Parse extends Parsers, Secret extends string> = {
  [Key in keyof PathParams<Path>]: Key extends Known<keyof Parse>
    ? ReturnType<Parse[Key]>
    : PathParams<Path>[Key]
} & { [Key in Secret]?: string }

type KeysOf<Type> = Type extends unknown ? keyof Type : never

type Fits<Offered, Taken> = [keyof Offered] extends [never]
  ? undefined extends Taken
    ? true
    : object extends Taken
      ? true
      : false
  : [Offered, keyof Offered] extends [NonNullable<Taken>, KeysOf<NonNullable<Taken>>]
    ? true
    : false

/** Refuses a screen that takes other parameters than the link has for it. */
type Opened<Name extends RouteName, Offered> =
  Fits<Offered, ParamsOf<Name>> extends true ? unknown : { takes: ParamsOf<Name>; butGets: Offered }

/**
 * A link with all that its screen needs. What a path says comes from anywhere, so a parameter that is more than a text has
 * a parser, `(text: string) => …`, which leaves out what it doesn't know.
 *
 *   link('goToFilledOrder/:orderId', Routes.FilledOrder, { isPrivate: true })
 */
export const link = <
  Path extends string,
  Name extends RouteName,
  Parse extends Parsers,
  Secret extends string = never,
>(
  path: Path,
  to: Name & Opened<Name, Given<Path, Parse, Secret>>,
  options?: Pick<Link, 'tab' | 'isPrivate' | 'isPanel' | 'standsFor'> & {
    secret?: Secret
    parse?: Parse
    getAddress?: (params: NonNullable<ParamsOf<Name>>) => string
  },
) => ({ path, to, ...options }) as Link

/** Stands for "none" in a link's path, as the pattern of markets needs an instrument. */
export const NO_INSTRUMENT = '__INVALID_INSTRUMENT__'
